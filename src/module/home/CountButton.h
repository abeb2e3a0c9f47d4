#pragma once

#include "module/comp/DragButton.h"

/// A button of the main bar with a badge that counts what waits behind it.
class CountButton : public DragButton
{
public:
    using DragButton::DragButton;

    /// 0 or less: no badge.
    void setCount(int value);

protected:
    void onMade() override;

private:
    Container* badge = nullptr;
    TextField* number = nullptr;
};
