#pragma once

#include "core/view/View.h"
#include "module/hero/HeroBaseInfo.h"

#include <string>
#include <vector>

class DragSelect;

/// Shows the chosen hero's name. A tap opens a drum with all who may be chosen, a touch anywhere else closes
/// it. "change" tells the id of the new one.
///
/// Add it after everything that the drum may cover:
///
///     heroes = &addChild<HeroField>(L("0152002"), HeroLogic::ins().getCurrentCityHeros());
class HeroField : public View
{
public:
    static constexpr float width = 320;

    /// `nobody`: what stands for no hero. It is the drum's first entry and chosen at the start.
    HeroField(std::string nobody, std::vector<HeroPtr> heroes);

    /// One of the heroes is always chosen, at the start the first. The drum begins with a heading, which
    /// changes nothing; without heroes it stays closed.
    HeroField(std::string nobody, std::vector<HeroPtr> heroes, std::string heading, float width);

    int heroId() const { return chosen; } ///< 0: none.

    /// Shows the drum, as a tap does. For a portrait that stands beside the field.
    void open();

protected:
    void initUI() override;
    void addListeners() override;

private:
    void onTouch(const TouchEvent& event);
    void onTouchAnywhere(const TouchEvent& event);
    void onDrumTurned(Event& event);

    const std::string nobody;
    const std::vector<HeroPtr> heroes;
    const std::string heading; ///< Empty: nobody can be chosen.
    const float fieldWidth = width;
    int chosen = 0;
    TextField* nameText = nullptr;
    DragSelect* drum = nullptr;
};
