#pragma once

#include "core/view/PopupView.h"

#include <string_view>

/// Base of the message boxes: a panel with a text and a button or two.
class BoxView : public PopupView
{
public:
    static constexpr std::string_view SHOWBOX = "showbox";
    static constexpr std::string_view CLOSEBOX = "closebox";

    /// Nobody has read a text that is still on its way: whoever taps already meant what was there before.
    DisplayObject* hitTest(Point local) override;

protected:
    BoxView();

    /// The panel in `box`; the text and the buttons follow.
    void buildBox(float panelY, float panelHeight);
    TextField& buildMessage(float top, float height);
    Button& buildBoxButton(std::string name, float y, float labelSize = 22);

    static constexpr float panelWidth = 528;
    Container* box = nullptr; ///< Null until it is built, with the first message.
};
