#pragma once

#include "core/view/PopupView.h"

/// The guide's last words. They leave to where there is always advice.
class NewGuideTips : public PopupView
{
public:
    NewGuideTips();

protected:
    void initUI() override;
    void onTriggered(Event& event) override;
};
