#pragma once

#include "core/view/View.h"

#include <functional>
#include <string_view>

/// Base of the message boxes: a box that grows out of the middle of the stage, above a blocker that keeps
/// touches from everything below.
class BoxView : public View
{
public:
    static constexpr std::string_view SHOWBOX = "showbox";
    static constexpr std::string_view CLOSEBOX = "closebox";

protected:
    BoxView();

    /// The blocker, and the panel in `box`; the texts and buttons follow.
    void buildBox(float panelHeight);
    TextField& buildMessage(float top, float height);
    Button& buildBoxButton(float labelSize);

    /// Puts the box on top and lets it grow, also when it was just closing.
    void open(float panelY);

    /// Lets it shrink, then takes it off its layer. Its buttons answer no more.
    void shrink(Point to, float alpha, std::function<void()> onClosed);

    static constexpr float panelWidth = 528;
    Container* box = nullptr; ///< Null until it is built, with the first message.
};
