#include "engine/clock/Easing.h"

#include <cmath>
#include <numbers>

namespace engine
{

namespace
{
double cubic(double time)
{
    return time * time * time;
}

/// Runs a little backwards first.
double back(double time)
{
    constexpr double overshoot = 1.70158;
    return time * time * ((overshoot + 1) * time - overshoot);
}

double elastic(double time)
{
    constexpr double period = 0.3;
    const double fromEnd = time - 1;
    return -std::exp2(10 * fromEnd) * std::sin((fromEnd - period / 4) * 2 * std::numbers::pi / period);
}

double exponential(double time)
{
    return std::exp2(10 * (time - 1));
}

double reversed(double (*curve)(double), double time)
{
    return 1 - curve(1 - time);
}

double bothWays(double (*curve)(double), double time)
{
    return time < 0.5 ? curve(2 * time) / 2 : (1 + reversed(curve, 2 * time - 1)) / 2;
}
} // namespace

double ease(Easing easing, double time)
{
    if (time <= 0 || time >= 1)
    {
        return time <= 0 ? 0 : 1; // Not every curve meets its ends exactly.
    }
    switch (easing)
    {
    case Easing::linear:
        return time;
    case Easing::easeIn:
        return cubic(time);
    case Easing::easeOut:
        return reversed(cubic, time);
    case Easing::easeInOut:
        return bothWays(cubic, time);
    case Easing::easeInBack:
        return back(time);
    case Easing::easeOutBack:
        return reversed(back, time);
    case Easing::easeInOutBack:
        return bothWays(back, time);
    case Easing::easeInElastic:
        return elastic(time);
    case Easing::easeOutElastic:
        return reversed(elastic, time);
    case Easing::easeInExponential:
        return exponential(time);
    case Easing::easeOutExponential:
        return reversed(exponential, time);
    }
    return time;
}

} // namespace engine
