#pragma once

#include "core/view/View.h"

#include <vector>

/// The buttons that select, cut, copy and paste in the open text entry: phones have no keys for that.
class ClipboardBar : public View
{
public:
    /// Shows the buttons that can do something now.
    void refresh();

protected:
    void initUI() override;
    void onTriggered(Event& event) override;

private:
    std::vector<Button*> buttons;
};
