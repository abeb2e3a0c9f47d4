#include "module/building/lnn/RecruitView.h"

#include "conf/LogicEventType.h"
#include "config/LordLimits.h"
#include "display/RowList.h"
#include "module/building/lnn/LnnLogic.h"
#include "module/building/lnn/OfferItem.h"
#include "module/hero/HeroLogic.h"
#include "module/item/ItemLogic.h"
#include "module/props/PropsView.h"
#include "module/sub/LevelUpItemView.h"
#include "net/ProtocolCode.h"
#include "net/RequestEvents.h"
#include "utils/NumUtil.h"

namespace
{

constexpr int heroHunting = 179;

constexpr float headY = 162;
constexpr float headHeight = 80;
constexpr float headMiddle = headY + headHeight / 2;

} // namespace

void RecruitView::initUI()
{
    View::initUI();
    buildHead();
    list = &addConstructList(*this, headY + headHeight + 8);
    refresh();
}

void RecruitView::buildHead()
{
    constexpr float margin = 17; // The advanced button needs the room.
    buildImage("sub_button_information_down", margin, headY, static_cast<float>(stageW) - 2 * margin,
               headHeight);
    constexpr float textY = headMiddle - 15;
    buildImage("comp_res_icon_population_2s", 48, headMiddle - 16, 32, 32);
    txtHeroNum = &buildText({.area = {86, textY, 80, 30},
                             .color = parchment::value,
                             .align = TextAlign::left,
                             .name = "text_heroes"});
    buildImage("comp_icon_times", 190, headMiddle - 16);
    txtTime = &buildText({.area = {228, textY, 160, 30},
                          .color = parchment::value,
                          .align = TextAlign::left,
                          .name = "text_time"});
    constexpr float buttonSize = 60;
    constexpr float buttonY = headMiddle - buttonSize / 2;
    btnRefresh = &buildButton({.picture = "comp_button_refresh",
                               .x = 457 - buttonSize / 2,
                               .y = buttonY,
                               .isOrder = true,
                               .name = "button_refresh"});
    btnAdvance = &buildButton({.picture = "advenced_hero",
                               .x = 492,
                               .y = buttonY,
                               .isOrder = true,
                               .name = "button_refresh_advanced"});
}

void RecruitView::addListeners()
{
    View::addListeners();
    addListener(LogicEventType::LNN_GET_HERO_LIST, this, &RecruitView::refresh);
    addListener(LogicEventType::LNN_RECRUIT_HERO, this, &RecruitView::refresh);
    addListener(LogicEventType::HERO_INFO_REFRESH, this, &RecruitView::showHeroCount);
    addListener(refusalOf(ProtocolCode::RecruitInnHero), this, &RecruitView::askServer);
    addListener(LogicEventType::TIME_SECOND, this, &RecruitView::onSecond);
}

void RecruitView::initData()
{
    lesson.teach(GuideScript::innLesson,
                 {{.sign = {.tipStr = "0120038", .isShowArrow = true}},
                  {.sign = {.light = Rect{450, 195, 15, 15},
                            .control = "button_refresh",
                            .hand = Point{320, 240},
                            .handType = GuideSign::right,
                            .tipStr = "0120039"},
                   .callFunction = [] { LnnLogic::ins().reqRefreshLnnHero(0, heroHunting); }}});
}

void RecruitView::showHeroCount()
{
    txtHeroNum->setText(NumUtil::outOf(HeroLogic::ins().allHero.size(), LordLimits::heroes));
}

void RecruitView::refresh()
{
    showHeroCount();
    list->clearRows();
    for (int index = 0; const InnHero& hero : LnnLogic::ins().getHeroList())
    {
        if (hero.configid != 0)
        {
            list->addRow<OfferItem>(hero, index);
        }
        ++index;
    }
    onSecond();
}

void RecruitView::askServer()
{
    LnnLogic::ins().reqRefreshLnnHero();
}

void RecruitView::onSecond()
{
    txtTime->setText(NumUtil::timeLeft(LnnLogic::ins().secondsLeft()));
    LnnLogic::ins().reqDueHeroes();
}

void RecruitView::onTriggered(Event& event)
{
    event.stop();
    playTapSound();
    if (event.target == btnRefresh)
    {
        invite(heroHunting, PropsLogic::Type_InnRefreshHero);
    }
    else if (event.target == btnAdvance)
    {
        invite(180, PropsLogic::Type_InnRefreshHero2);
    }
}

void RecruitView::invite(int item, int useType)
{
    if (ItemLogic::ins().getUserItemCount(item) > 0)
    {
        LnnLogic::ins().reqRefreshLnnHero(0, item);
        return;
    }
    PropsView::ins().setListByType(useType, {item});
    PropsView::ins().show();
}
