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

    /// Puts the box on top and lets it grow, also when it was just closing.
    void open(float panelHeight, float panelY);

    /// Lets it shrink, then takes it off its layer. Its buttons answer no more.
    void shrink(Point to, float alpha, std::function<void()> onClosed);

    void buildPanel(float panelHeight);
    TextField& buildMessage(const Rect& area);
    Button& buildBoxButton(float size);

    static constexpr float panelWidth = 528;
    Container* box = nullptr;
};
