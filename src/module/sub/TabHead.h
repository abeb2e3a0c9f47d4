#pragma once

#include "core/view/View.h"

/// What stands in the head of a screen with tabs or pages: the way home, the title and the balance.
class TabHead : public View
{
public:
    explicit TabHead(std::string screenTitle) : title(std::move(screenTitle)) {}

protected:
    void initUI() override;
    void onTriggered(Event& event) override;

private:
    std::string title;
    Button* home = nullptr;
};
