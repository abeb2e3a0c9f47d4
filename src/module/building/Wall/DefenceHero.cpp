#include "module/building/Wall/DefenceHero.h"

#include "conf/GameDefine.h"
#include "conf/LogicEventType.h"
#include "core/view/Placing.h"
#include "module/comp/DragSelect.h"
#include "module/comp/InputBg.h"
#include "module/comp/Panels.h"
#include "module/comp/SoleTouch.h"
#include "module/comp/TouchBeside.h"
#include "module/hero/HeroLogic.h"
#include "module/map/town/TownLogic.h"
#include "net/ProtocolCode.h"
#include "net/RequestEvents.h"
#include "net/ServerEventType.h"

#include <algorithm>

namespace
{

constexpr float fieldX = 166;
constexpr float fieldY = 62;
constexpr float fieldWidth = 350;
constexpr float fieldHeight = 44;

} // namespace

void DefenceHero::initUI()
{
    View::initUI();
    std::ranges::copy_if(HeroLogic::ins().allHero, std::back_inserter(heroes),
                         [](const HeroPtr& hero) { return hero->status != GameDefine::HeroStatus_NoActive; });
    addPagePanel(*this, 0, height);
    portrait = &buildImage(Picture());
    emptyPlace = &buildImage("comp_no_hero");
    frame = &buildImage("comp_item_bg", 48, 15);
    centerOn(*emptyPlace, *frame);
    buildText({.text = L("0128001"),
               .area = {fieldX, 22, fieldWidth, 32},
               .size = 22,
               .color = parchment::value,
               .align = TextAlign::left});
    buildField();
    chooseAtStart();
}

void DefenceHero::buildField()
{
    constexpr float arrowWidth = 55;
    constexpr float edge = 14;
    field = &addChild<InputBg>(fieldWidth, fieldHeight, true);
    field->setPosition(fieldX, fieldY);
    field->setName("field_hero");
    nameText = &buildText({.area = {fieldX + edge, fieldY, fieldWidth - arrowWidth - edge, fieldHeight},
                           .align = TextAlign::left,
                           .isOneLine = true,
                           .name = "text_hero"});
    std::vector<std::string> names{L("0128003")};
    std::ranges::transform(heroes, std::back_inserter(names), &HeroBaseInfo::name);
    drum = &addChild<DragSelect>(std::move(names), fieldWidth);
    drum->setPosition(fieldX, fieldY);
    drum->setVisible(false);
}

void DefenceHero::chooseAtStart()
{
    showDefender();
    const CityInfo* const city = TownLogic::ins().cityInfo();
    if (city && city->citydefheroID == 0 && !heroes.empty())
    {
        showHero(heroes.front().get());
        TownLogic::ins().reqDefenceHero(chosen);
    }
}

/// The city's own, unless the player is just choosing another one.
void DefenceHero::showDefender()
{
    if (drum->isVisible())
    {
        return;
    }
    const CityInfo* const city = TownLogic::ins().cityInfo();
    const auto known = std::ranges::find(heroes, city ? city->citydefheroID : 0, &HeroBaseInfo::heroid);
    showHero(known == heroes.end() ? nullptr : known->get());
    drum->setSelectIndex(0); // It would offer whoever was refused as if they were chosen.
}

void DefenceHero::showHero(const HeroBaseInfo* hero)
{
    chosen = hero ? hero->heroid : 0;
    nameText->setText(hero ? hero->name : L("0128002"));
    portrait->setTexture(Picture(hero ? "hero_" + std::to_string(hero->photoid) : "comp_item_bg2"));
    centerOn(*portrait, *frame);
    emptyPlace->setVisible(!hero);
}

void DefenceHero::addListeners()
{
    View::addListeners();
    drum->addEventListener(UiEvent::change, this, &DefenceHero::onDrumTurned);
    addListener(LogicEventType::CITY_INFO, this, &DefenceHero::showDefender);
    addListener(ServerEventType::SETDEFHERO, this, &DefenceHero::showDefender);
    addListener(refusalOf(ProtocolCode::SetDEFHero), this, &DefenceHero::showDefender);
    listenToStage(UiEvent::touch, this, &DefenceHero::onTouchAnywhere);
}

/// Whoever leaves the page with an open drum has chosen, too.
void DefenceHero::removeListeners()
{
    closeDrum();
    View::removeListeners();
}

void DefenceHero::onTouchAnywhere(const TouchEvent& event)
{
    if (heroes.empty() || !soleTouch(event, TouchPhase::began))
    {
        return;
    }
    if (drum->isVisible() && isTouchedBeside(event, *drum))
    {
        closeDrum();
    }
    else if (event.on(*field))
    {
        drum->setVisible(true);
        nameText->setVisible(false);
    }
}

void DefenceHero::closeDrum()
{
    if (drum->isVisible())
    {
        drum->setVisible(false);
        nameText->setVisible(true);
        TownLogic::ins().reqDefenceHero(chosen);
    }
}

void DefenceHero::onDrumTurned(Event& event)
{
    event.stop();
    if (const int entry = drum->selectIndex(); entry > 0) // The first only says what to do.
    {
        showHero(heroes[entry - 1].get());
    }
}
