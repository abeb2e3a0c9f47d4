#pragma once

#include "core/view/View.h"

class HeroField;
class TouchImage;

namespace mission
{

/// Who leads a march: a portrait, and beside it the field where a hero is chosen. Add it after everything
/// that the drum of heroes may cover.
class MarchHero : public View
{
public:
    int heroId() const; ///< 0: none.

protected:
    void initUI() override;
    void onTriggered(Event& event) override;

private:
    void onChosen();

    HeroField* heroes = nullptr;
    Image* portrait = nullptr;
    TouchImage* frame = nullptr;
    Image* emptyPlace = nullptr;
};

} // namespace mission
