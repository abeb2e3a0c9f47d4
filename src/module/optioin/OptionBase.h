#pragma once

#include "core/view/View.h"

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
class OptionBase : public View
{
public:
    static constexpr std::string_view openEvent = "open";

    void show() override;
    void close() override;

protected:
    /// Where the page comes from and goes to.
    virtual float hiddenX() const { return static_cast<float>(stageW); }

    Container& buildFrame(const std::string& title, float h = 660, float y = 85);
    void open(OptionPage page);
};
