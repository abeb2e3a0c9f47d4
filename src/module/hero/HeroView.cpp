#include "module/hero/HeroView.h"

#include "conf/PlugEventType.h"
#include "module/equipment/EquipmentInfo.h"
#include "module/equipment/EquipmentLogic.h"
#include "module/hero/HeroInfo.h"
#include "module/hero/HeroLogic.h"

#include <algorithm>

HeroView::HeroView()
{
    title = L("0110003");
    tabs = {{L("0110001"), "tab_hero"}, {L("0110002"), "tab_equipment"}};
}

std::shared_ptr<View> HeroView::makePage(int tab)
{
    if (tab == 0)
    {
        const auto page = engine::make<HeroInfo>(pageTop);
        info = page;
        return page;
    }
    return engine::make<EquipmentInfo>(pageTop);
}

void HeroView::initData()
{
    TabScreen::initData();
    if (!HeroLogic::ins().allHero.empty())
    {
        lesson.teach(GuideScript::heroLesson, lessonRows());
    }
}

/// How the first hero trains and puts on a helmet. Who does so already, or has none, is shown the rest.
std::vector<GuideRow> HeroView::lessonRows()
{
    constexpr int onTheHead = 1;
    const HeroPtr hero = HeroLogic::ins().allHero.front();
    const std::vector<WeaponPtr>& pieces = EquipmentLogic::ins().noWear;
    const auto found = std::ranges::find(pieces, onTheHead, &Weapon::type);
    const WeaponPtr helmet = found == pieces.end() ? nullptr : *found;
    const auto isTraining = [hero] { return hero->trainmode != 0; };
    const auto hasNoHelmet = [helmet] { return !helmet; };
    return {
        {.sign = {.tipStr = "0120032", .tipY = 400, .isShowArrow = true}},
        {.isDone = isTraining,
         .sign = {.light = Rect{50, 621, 30, 30},
                  .hand = Point{32, 502},
                  .handType = GuideSign::down,
                  .tipStr = "0120025",
                  .tipY = 200},
         .callFunction = [this] { info.lock()->chooseTraining(); }},
        {.isDone = isTraining,
         .sign = {.light = Rect{457, 668, 70, 70}, .hand = Point{330, 740}, .handType = GuideSign::right},
         .callFunction = [this] { info.lock()->train(); }},
        {.sign = {.light = Rect{300, 100, 240, 30},
                  .hand = Point{450, 260},
                  .handType = GuideSign::up,
                  .tipStr = "0120026"},
         .callFunction = [this] { openTab(1); }},
        {.isDone = hasNoHelmet,
         .sign = {.light = Rect{88, 730, 70, 70},
                  .hand = Point{280, 730},
                  .handType = GuideSign::left,
                  .tipStr = "0120033",
                  .tipY = 200},
         .callFunction =
             [this, hero, helmet] {
                 sendEvent(PlugEventType::OPEN_SUB_HERO_TREA_POPUP, PieceChoice{helmet, hero->heroid});
             }},
        {.isDone = hasNoHelmet,
         .sign = {.light = Rect{120, 600, 133, 30},
                  .hand = Point{150, 477},
                  .handType = GuideSign::down,
                  .isOnPopup = true},
         .callFunction =
             [this, hero, helmet]
         {
             HeroLogic::ins().reqWearTrea(hero->heroid, helmet->weaponid);
             sendEvent(PlugEventType::CLOSE_SUB_HERO_TREA_POPUP);
         }},
        {.isDone = hasNoHelmet, .sign = {.tipStr = "0120027"}},
    };
}
