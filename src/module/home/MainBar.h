#pragma once

#include "core/view/View.h"

class CountButton;
class Slip;

/// The strip along the bottom: the map switcher, and a row of buttons that scrolls.
class MainBar : public View
{
protected:
    void initUI() override;
    void addListeners() override;
    void initData() override;
    void askServer() override;
    void onTriggered(Event& event) override;

private:
    void buildButtons();
    void onQuests(int finished);
    void onMails();
    void onGuide();

    Slip* strip = nullptr;
    CountButton* questBtn = nullptr;
    CountButton* mailBtn = nullptr;
};
