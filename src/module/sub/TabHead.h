#pragma once

#include "core/view/View.h"

/// What stands in the head of a screen with tabs or pages: the way home, the title and the balance.
class TabHead : public View
{
public:
    explicit TabHead(std::string screenTitle) : title(std::move(screenTitle)) {}

    /// Inside a screen, a way back can stand in the place of the way home.
    void showHome(bool isShown) { home->setVisible(isShown); }

protected:
    void initUI() override;
    void onTriggered(Event& event) override;

private:
    std::string title;
    Button* home = nullptr;
};
