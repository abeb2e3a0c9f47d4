#pragma once

namespace engine
{

/// How a change is spread over its time. "Out" starts fast and ends gently.
enum class Easing
{
    linear,
    easeIn, ///< Cubic, like easeOut and easeInOut.
    easeOut,
    easeInOut,
    easeInBack,
    easeOutBack,
    easeInOutBack,
    easeInElastic,
    easeOutElastic,
    easeInExponential,
    easeOutExponential
};

/// The part of the change that is done when the part `time` of the duration is over; both 0 to 1.
double ease(Easing easing, double time);

} // namespace engine
