#include "module/tower/TowerDetailsView.h"

#include "conf/LogicEventType.h"
#include "config/TowerPrizes.h"
#include "core/view/TextLook.h"
#include "module/comp/Panels.h"
#include "module/sub/TabScreen.h"
#include "module/tower/TowerLogic.h"
#include "module/tower/TowerPrizeTiles.h"
#include "module/tower/TowerRules.h"
#include "module/tower/TowerTroopView.h"
#include "net/protocol/Message.h"
#include "utils/NumUtil.h"

#include <algorithm>

namespace
{

constexpr int freeAttempts = 2;
constexpr int paidAttempts = 3;

constexpr float left = 48;
constexpr float textWidth = 480;
constexpr float recordY = 434;
constexpr float lineHeight = 40;
constexpr float attackY = 572;
constexpr float rewardsY = 666;

} // namespace

void TowerDetailsView::initUI()
{
    View::initUI();
    addPagePanel(*this, TabScreen::pageTop);
    buildIntroduction();
    buildRecord();
    buildRewards();
}

void TowerDetailsView::buildIntroduction()
{
    constexpr float y = TabScreen::pageTop + 24;
    constexpr float pictureWidth = 176;
    const Image& picture = buildImage("hundred tower", left, y);
    const float x = left + pictureWidth + 20;
    const float width = left + textWidth - x;
    buildText({.text = L("0155022"), .area = {x, y, width, 150}, .size = 22, .align = TextAlign::topLeft});
    rulesBtn = &buildButton({.picture = "comp_button_deail",
                             .x = left + textWidth - 44,
                             .y = y + picture.height() - 44,
                             .name = "button_rules"});
    buildText({.text = L("0155023"),
               .area = {rulesBtn->x() - 130, rulesBtn->y(), 120, 44},
               .size = 22,
               .color = parchment::label,
               .align = TextAlign::right});
}

void TowerDetailsView::buildRecord()
{
    const auto buildLine = [this](int line, const std::string& text, const std::string& name)
    {
        const float y = recordY + lineHeight * static_cast<float>(line);
        return &buildText({.text = text,
                           .area = {left, y, textWidth, lineHeight},
                           .size = 22,
                           .color = parchment::value,
                           .align = TextAlign::left,
                           .isOneLine = true,
                           .name = name});
    };
    buildImage("comp_hr_item", 24, recordY - 14);
    attemptsText = buildLine(0, L("0155024"), "text_attempts");
    layerText = buildLine(1, L("0155025"), "text_layer");
    rankText = buildLine(2, L("0155026"), "text_rank");
    buildImage("comp_hr_item", 24, attackY - 16);
    attackBtn = &buildButton({.picture = "comp_button_blue_247_69",
                              .caption = L("0155027"),
                              .y = attackY,
                              .name = "button_attack"});
    attackBtn->setX((static_cast<float>(stageW) - attackBtn->width()) / 2);
}

void TowerDetailsView::buildRewards()
{
    buildText({.text = L("0155028"),
               .area = {left, rewardsY, textWidth, 34},
               .size = 22,
               .color = parchment::title});
    buildImage("comp_hr_item", 24, rewardsY + 44);
    addPrizeTiles(*this, TowerPrizes::finest, {left, rewardsY + 66});
}

void TowerDetailsView::addListeners()
{
    View::addListeners();
    addListener(LogicEventType::TOWER_INFO, this, &TowerDetailsView::onInfo);
    addListener(LogicEventType::TOWER_ATTACK, this, &TowerDetailsView::askServer);
}

void TowerDetailsView::askServer()
{
    TowerLogic::ins().reqTowerInfo();
}

/// The free attempts are used first.
void TowerDetailsView::onInfo(const Message& reply)
{
    const int attempts = std::max(reply.getInt("leftTimes"), 0);
    const int freeLeft = std::max(attempts - paidAttempts, 0);
    attemptsText->setRuns(
        {{.text = L("0155024"), .color = parchment::label},
         {.text = NumUtil::outOf(freeLeft, freeAttempts) + L("0155029"), .color = parchment::gain},
         {.text = NumUtil::outOf(attempts - freeLeft, paidAttempts) + L("0155030"),
          .color = parchment::warning}});

    const int seconds = reply.getInt("bestLayerTime");
    showFact(*layerText, L("0155031"),
             std::to_string(reply.getInt("bestLayer")) +
                 (seconds == 0 ? "" : " (" + NumUtil::clockTime(seconds) + ")"));
    const int rank = reply.getInt("bestRank");
    showFact(*rankText, L("0155032"), rank > 0 ? NumUtil::withCommas(rank) : "-");
}

void TowerDetailsView::onTriggered(Event& event)
{
    event.stop();
    playTapSound();
    if (event.target == rulesBtn)
    {
        engine::make<TowerRules>()->show();
    }
    else if (event.target == attackBtn)
    {
        engine::make<TowerTroopView>()->show();
    }
}
