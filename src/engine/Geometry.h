#pragma once

#include <algorithm>
#include <cmath>

namespace engine
{

struct Point
{
    float x = 0;
    float y = 0;

    auto operator<=>(const Point&) const = default;
    Point operator+(Point other) const { return {x + other.x, y + other.y}; }
    Point operator-(Point other) const { return {x - other.x, y - other.y}; }
    float distanceTo(Point other) const { return std::hypot(x - other.x, y - other.y); }
};

struct Rect
{
    float x = 0;
    float y = 0;
    float width = 0;
    float height = 0;

    bool operator==(const Rect&) const = default;
    float right() const { return x + width; }
    float bottom() const { return y + height; }
    bool isEmpty() const { return width <= 0 || height <= 0; }
    bool contains(Point point) const
    {
        return point.x >= x && point.x < right() && point.y >= y && point.y < bottom();
    }

    /// What both have in common; empty when they don't touch.
    Rect intersection(const Rect& other) const
    {
        const float left = std::max(x, other.x);
        const float top = std::max(y, other.y);
        return {left, top, std::max(0.0F, std::min(right(), other.right()) - left),
                std::max(0.0F, std::min(bottom(), other.bottom()) - top)};
    }

    /// The smallest rectangle around both; an empty one does not count.
    Rect unionWith(const Rect& other) const
    {
        if (isEmpty() || other.isEmpty())
        {
            return isEmpty() ? other : *this;
        }
        const float left = std::min(x, other.x);
        const float top = std::min(y, other.y);
        return {left, top, std::max(right(), other.right()) - left, std::max(bottom(), other.bottom()) - top};
    }
};

/// Maps points of one space to another: x' = a x + c y + tx, y' = b x + d y + ty.
struct Matrix
{
    float a = 1;
    float b = 0;
    float c = 0;
    float d = 1;
    float tx = 0;
    float ty = 0;

    Point apply(Point p) const { return {a * p.x + c * p.y + tx, b * p.x + d * p.y + ty}; }

    /// First this mapping, then the outer one.
    Matrix within(const Matrix& outer) const
    {
        return {outer.a * a + outer.c * b,
                outer.b * a + outer.d * b,
                outer.a * c + outer.c * d,
                outer.b * c + outer.d * d,
                outer.a * tx + outer.c * ty + outer.tx,
                outer.b * tx + outer.d * ty + outer.ty};
    }

    /// Whether everything ends up on one line or point, where nobody can see it.
    bool isFlat() const { return a * d == b * c; }

    /// The way back. What is squeezed to nothing has none and answers with a mapping to the origin.
    Matrix inverse() const
    {
        const float determinant = a * d - b * c;
        if (determinant == 0)
        {
            return {0, 0, 0, 0, 0, 0};
        }
        return {d / determinant,
                -b / determinant,
                -c / determinant,
                a / determinant,
                (c * ty - d * tx) / determinant,
                (b * tx - a * ty) / determinant};
    }

    /// The smallest upright rectangle around the mapped one.
    Rect bounds(const Rect& r) const
    {
        const Point p[4] = {apply({r.x, r.y}), apply({r.right(), r.y}), apply({r.x, r.bottom()}),
                            apply({r.right(), r.bottom()})};
        const auto [left, right] = std::minmax({p[0].x, p[1].x, p[2].x, p[3].x});
        const auto [top, bottom] = std::minmax({p[0].y, p[1].y, p[2].y, p[3].y});
        return {left, top, right - left, bottom - top};
    }
};

} // namespace engine
