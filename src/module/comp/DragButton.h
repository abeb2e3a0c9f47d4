#pragma once

#include "core/view/Display.h"

#include <any>

/// The button for rows of scrolling lists: a finger that moves further than 10 points drags the list and
/// never taps. Disabled it looks the same.
class DragButton : public Button
{
public:
    static constexpr float OFFSET = 10;

    explicit DragButton(TexturePtr up, std::string caption = "", TexturePtr down = nullptr);

    /// Whatever the owner wants to find again when the button is tapped, such as a row's number.
    std::any data;

    void setEnabled(bool isEnabled) override;

protected:
    void onMade() override;

private:
    void onTouch(const engine::TouchEvent& event);

    bool answersTaps = true;
    Point start;
};
