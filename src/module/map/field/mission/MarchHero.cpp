/*
 * Lets the player pick the leader of a march and shows the pick. A tap on the frame opens the hero
 * field; when that field reports a change, the portrait, the frame and the empty mark are brought
 * in line with its hero id. The field alone holds the choice, so heroId() asks it each time.
 */
#include "module/map/field/mission/MarchHero.h"

#include "core/view/Placing.h"
#include "module/comp/TouchImage.h"
#include "module/hero/HeroLogic.h"
#include "module/map/field/mission/MarchRow.h"
#include "module/map/field/mission/MissionLogic.h"

namespace mission
{

namespace
{

/// Whose leader may be a hero.
constexpr bool canTakeHero(MissionLogic::Kind kind)
{
    return kind == MissionLogic::MISSION_MAP_FIELD_INVADE ||
           kind == MissionLogic::MISSION_MAP_FIELD_STATION ||
           kind == MissionLogic::MISSION_MAP_FIELD_ATTACK || kind == MissionLogic::MISSION_MAP_FIELD_CONQUER;
}

} // namespace

void MarchHero::initUI()
{
    View::initUI();
    // Built without a texture; onChosen() gives it one.
    portrait = &buildImage(nullptr);
    frame = &addChild<TouchImage>(Picture("comp_item_bg2"));
    frame->setPosition(marchRow::left + (marchRow::pictureWidth - frame->width()) / 2,
                       (marchRow::height - frame->height()) / 2);
    emptyPlace = &buildImage("comp_no_hero");
    centerOn(*emptyPlace, *frame);
    buildText({.text = L("0150070"),
               .area = {marchRow::fieldX, marchRow::labelY, marchRow::fieldWidth, 30},
               .color = parchment::label,
               .align = TextAlign::left});
    // For a mission outside canTakeHero() the field gets an empty list, so it has no hero to
    // offer.
    const bool hasHero = canTakeHero(MissionLogic::ins().currentType);
    heroes = &addChild<HeroField>(L("0150074"),
                                  hasHero ? HeroLogic::ins().getCurrentCityHeros() : std::vector<HeroPtr>());
    heroes->setPosition(marchRow::fieldX, marchRow::fieldY);
    heroes->addEventListener(UiEvent::change, this, &MarchHero::onChosen);
}

int MarchHero::heroId() const
{
    return heroes->heroId();
}

void MarchHero::onChosen()
{
    const HeroPtr hero = HeroLogic::ins().find(heroes->heroId());
    portrait->setTexture(hero ? Picture("hero_" + std::to_string(hero->photoid)) : nullptr);
    frame->setTexture(Picture(hero ? "comp_item_bg" : "comp_item_bg2"));
    // Centred after both textures are set, since a new texture may change the size that the
    // placement rests on.
    centerOn(*portrait, *frame);
    emptyPlace->setVisible(!hero);
}

void MarchHero::onTriggered(Event& event)
{
    // Stopped whatever was tapped, so that it goes no further up.
    event.stop();
    if (event.target == frame)
    {
        playTapSound();
        heroes->open();
    }
}

} // namespace mission
