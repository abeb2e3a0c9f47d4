#pragma once

#include "core/view/View.h"
#include "module/hero/HeroBaseInfo.h"

class HeroField;

/// A tribe, and the hero who is to go there. Another hero changes at once what the tribe pays.
class TribePage : public View
{
public:
    /// `tribe`: counted from 1.
    explicit TribePage(int tribe);

    void setConquerable(bool canBeConquered);

protected:
    void initUI() override;
    void addListeners() override;
    void onTriggered(Event& event) override;

private:
    void buildPanel(const std::string& title, float y, float height, TextAlign align);
    void buildImprovement();
    void buildHeroField();
    void showHero();
    void showTier(int tier);
    void improve();
    void openVip();

    const int tribe;
    bool isVipComing = false;
    Container* tierPlace = nullptr;
    Container* heroPlace = nullptr;
    HeroField* heroField = nullptr;
    Button* improveBtn = nullptr;
    Button* conquerBtn = nullptr;
};
