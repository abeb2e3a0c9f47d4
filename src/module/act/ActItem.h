#pragma once

#include "core/view/View.h"
#include "module/act/ActInfo.h"

/// A timed event in the list, or a row that says that there will be more.
class ActItem : public View
{
public:
    static constexpr float width = 502;
    static constexpr float height = 140;

    explicit ActItem(const ActInfo& event) : data(event) {}

    /// Opens the event's screen, if it has one.
    static void open(int kind);

protected:
    void initUI() override;

private:
    ActInfo data;
};
