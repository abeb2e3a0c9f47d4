#include "module/force/StrongholdInfo.h"

#include "conf/LogicEventType.h"
#include "core/view/Placing.h"
#include "core/view/TextLook.h"
#include "module/activity/award/AwardItemIcon.h"
#include "module/comp/PopupConfirmView.h"
#include "module/comp/Scale9Image.h"
#include "module/fight/PrizeTile.h"
#include "module/fight/unit/UnitLook.h"
#include "module/force/ForceLogic.h"
#include "module/force/ForceTroopView.h"
#include "net/ProtocolCode.h"
#include "net/RequestEvents.h"
#include "net/protocol/Message.h"

namespace
{

constexpr float margin = 50;
constexpr float costY = 212;
constexpr float enemiesY = 290;
constexpr float prizesY = enemiesY + 150;
constexpr float rowY = 36; ///< Below a heading.
constexpr float tileDistance = 90;
constexpr float tileWidth = 85;

template<class T>
std::vector<T> readAll(const std::vector<Record>& records)
{
    return {records.begin(), records.end()};
}

} // namespace

StrongholdInfo::StrongholdInfo(const Message& level)
    : levelId(level.getInt("iLevelID")), levelName(level.getText("szLevelName")),
      description(level.getText("szLevelDesc")), tokens(level.getInt("iNeedToken")),
      remainTimes(level.getInt("iRemainTimes")), soldiers(level.getInts("soldiers")),
      prizes(readAll<PrizeVO>(level.getList("prizes")))
{
    bgH = 760;
    constexpr double seconds = 0.5;
    const Point corner{-static_cast<float>(stageW) / 2, -static_cast<float>(stageH) / 2};
    opening = {.away = corner, .seconds = seconds, .easing = Easing::easeOutBack};
    closing = {.away = corner, .seconds = seconds, .easing = Easing::easeInBack};
}

void StrongholdInfo::initUI()
{
    PopupFrameView::initUI();
    buildHead(levelName);
    buildText({.text = description,
               .area = {bg->x() + margin, bg->y() + 98, bg->width() - 2 * margin, 100},
               .align = TextAlign::left});
    buildCosts();
    buildEnemies();
    buildPrizes();
    buildAction();
}

void StrongholdInfo::buildCosts()
{
    const float x = bg->x() + margin;
    const float y = bg->y() + costY;
    const auto buildLine = [this, x](float lineY) -> TextField&
    {
        return buildText({.area = {x, lineY, bg->width() - 2 * margin, 30},
                          .size = 22,
                          .color = parchment::value,
                          .align = TextAlign::left});
    };
    TextField& cost = buildLine(y);
    showFact(cost, L("0152007"), std::to_string(tokens));
    Image& token = buildImage("comp_res_icon_token_2s", x + cost.textBounds().right() + 10);
    token.setY(y + (cost.height() - token.height()) / 2);
    timesText = &buildLine(y + 34);
}

void StrongholdInfo::buildHeading(std::string_view textId, float y)
{
    buildText({.text = L(textId),
               .area = {bg->x() + margin, bg->y() + y, bg->width() - 2 * margin, 30},
               .size = 22,
               .color = parchment::label,
               .align = TextAlign::left});
}

void StrongholdInfo::buildEnemies()
{
    buildHeading("0152005", enemiesY);
    float x = bg->x() + margin;
    for (const int soldier : soldiers)
    {
        auto& card = addChild<Container>();
        Image& picture =
            buildImage({.picture = "soild_" + std::to_string(UnitLook::lookOf(soldier)), .parent = &card});
        const Image& frame = buildImage({.picture = "sub_technology_frame", .parent = &card});
        centerOn(picture, frame);
        card.setPosition(x, bg->y() + enemiesY + rowY);
        card.setScale(tileWidth / std::max(frame.width(), 1.0F));
        x += tileDistance;
    }
}

void StrongholdInfo::buildPrizes()
{
    buildHeading("0152006", prizesY);
    float x = bg->x() + margin;
    for (const PrizeVO& prize : prizes)
    {
        auto& tile = addChild<AwardItemIcon>(tileOf(prize, *asset));
        tile.setPosition(x, bg->y() + prizesY + rowY);
        tile.setScale(tileWidth / std::max(tile.width(), 1.0F));
        x += tileDistance;
    }
}

void StrongholdInfo::buildAction()
{
    actionBtn = &buildButton({.picture = "comp_button_blue_247_69",
                              .caption = L("0152009"),
                              .y = bg->y() + bgH - 112,
                              .name = "button_attack"});
    actionBtn->setX((static_cast<float>(stageW) - actionBtn->width()) / 2);
    showTimes();
}

void StrongholdInfo::showTimes()
{
    showFact(*timesText, L("0152008"), std::to_string(remainTimes));
    actionBtn->setCaption(L(remainTimes > 0 ? "0152009" : "0152010"));
}

void StrongholdInfo::addListeners()
{
    PopupFrameView::addListeners();
    addListener(LogicEventType::NEW_DAY, this, &StrongholdInfo::onNewDay);
    addListener(LogicEventType::FORCE_ATTACK, this, &StrongholdInfo::leave);
    for (const int order : {ProtocolCode::ForceAttack, ProtocolCode::ForceResetTimes})
    {
        // Nobody pays twice: the next card tells what has been done.
        addListener(lossOf(order), this, &StrongholdInfo::leave);
    }
    addListener(LogicEventType::FORCE_RESET_TIMES, this, &StrongholdInfo::onNewTimes);
}

void StrongholdInfo::onTriggered(Event& event)
{
    if (event.target != actionBtn)
    {
        PopupFrameView::onTriggered(event);
        return;
    }
    playTapSound();
    if (remainTimes > 0)
    {
        chooseTroops();
    }
    else
    {
        askForNewTimes();
    }
}

/// The other dialog covers this one, but for the cross at the corner.
void StrongholdInfo::chooseTroops()
{
    const auto troops = engine::make<ForceTroopView>(levelId);
    troops->addEventListener(UiEvent::removedFromStage, this, &StrongholdInfo::onTroopsClosed);
    troops->show();
    closeBtn->setVisible(false);
}

void StrongholdInfo::onTroopsClosed()
{
    closeBtn->setVisible(true);
}

void StrongholdInfo::askForNewTimes()
{
    const auto asked = engine::make<PopupConfirmView>(L("0152011"));
    asked->addEventListener(CommonEventType::OK, this, &StrongholdInfo::onNewTimesWanted);
    asked->show();
    question = asked;
}

void StrongholdInfo::onNewTimesWanted()
{
    ForceLogic::ins().reqResetTimes(levelId);
}

/// Nobody pays for attempts that the new day brings for free.
void StrongholdInfo::onNewDay()
{
    if (const auto asked = question.lock())
    {
        asked->close();
    }
    close();
}

void StrongholdInfo::onNewTimes(const Message& reply)
{
    remainTimes = reply.getInt("iTimes");
    showTimes();
}
