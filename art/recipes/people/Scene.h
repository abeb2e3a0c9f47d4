#pragma once

#include "art/paint/Canvas.h"
#include "art/tool/Recipe.h"

namespace art
{

/// A scene under construction: a painted landscape on which things are set from back to front.
class Scene
{
public:
    /// `top` says how much of the landscape above the view is left out, in points.
    Scene(const Order& order, Canvas landscape, double zoom, double left, double top);

    /// A small painted thing on its foot; bricks that look like the mark of a side become brown.
    void add(const std::string& name, Point foot, double height, bool isMirrored = false);

    struct House
    {
        const char* name;
        Point foot;
        double height;
    };
    /// They are painted with light from the right.
    void addHouses(std::initializer_list<House> houses);

    /// Somebody in half length; the lower end has to be hidden by what comes after.
    void addPerson(const std::string& name, Point foot, double height, bool isMirrored = false);

    void light(Point centre, double width, double height, Colour colour, double strength);
    /// A column of smoke that leans with the wind.
    void smoke(Point foot, double height, double width, Colour colour);
    void flames(Point foot, double height);
    /// Light of two colours over everything so far.
    void grade(Colour upper, Colour lower, double strength);

    /// The finished scene in its golden frame.
    Canvas framed();

    Canvas canvas;

private:
    /// With a shadow to its lower right.
    void stand(const Canvas& picture, Point foot, Shadow shadow);
};

} // namespace art
