#pragma once

#include "core/view/View.h"
#include "module/hero/HeroBaseInfo.h"

#include <vector>

class DragSelect;

/// The hero who defends the city. A touch on the name opens a drum with everybody who can; the next touch
/// beside it closes the drum and appoints whoever was chosen. A city without a defender gets the first of
/// them at once. Whoever is refused makes way for the city's own again.
class DefenceHero : public View
{
public:
    static constexpr float height = 132;

protected:
    void initUI() override;
    void addListeners() override;
    void removeListeners() override;

private:
    void buildField();
    void chooseAtStart();
    void showDefender();
    void showHero(const HeroBaseInfo* hero);
    void onTouchAnywhere(const TouchEvent& event);
    void onDrumTurned(Event& event);
    void closeDrum();

    std::vector<HeroPtr> heroes; ///< Who isn't captured.
    int chosen = 0;
    Image* portrait = nullptr;
    Image* emptyPlace = nullptr;
    Image* frame = nullptr;
    Container* field = nullptr;
    TextField* nameText = nullptr;
    DragSelect* drum = nullptr;
};
