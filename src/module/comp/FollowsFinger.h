#pragma once

/// Base of widgets that are dragged themselves, such as sliders: a list around them stays where it is then.
class FollowsFinger
{
protected:
    virtual ~FollowsFinger() = default;
};
