#pragma once

#include "core/view/PopupView.h"

enum class OptionPage
{
    menu,
    linkAccount,
    bugReport,
    help,
    sound
};

/// Base of the pages of the options: they slide in and out sideways, and can't be touched meanwhile.
/// A page sends the bubbling "open" with an OptionPage to make room for another one.
class OptionBase : public PopupView
{
public:
    static constexpr std::string_view openEvent = "open";

    OptionBase();

    void show() override;

protected:
    void onOpened() override { setTouchable(true); }

    Button& buildReturn();
    Container& buildFrame(const std::string& title, float h = 660, float y = 85);
    void open(OptionPage page);
};
