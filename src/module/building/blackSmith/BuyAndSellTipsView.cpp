#include "module/building/blackSmith/BuyAndSellTipsView.h"

#include "Assets.h"
#include "conf/GameDefine.h"
#include "config/BuildingDefine.h"
#include "core/view/TextLook.h"
#include "module/building/BuildingLogic.h"
#include "module/comp/Panels.h"
#include "module/equipment/PieceHead.h"
#include "module/msgBox/MsgChooseBox.h"
#include "net/requests/MessageSender.h"
#include "utils/NumUtil.h"

#include <algorithm>
#include <utility>

namespace
{

constexpr Rect panel{38, 240, 500, 480};
constexpr float left = 62;
constexpr float rightColumn = 308;
constexpr float headY = 268;
constexpr float linesY = 388;
constexpr float lineHeight = 36;
constexpr float buttonY = 628;

} // namespace

BuyAndSellTipsView::BuyAndSellTipsView()
{
    opening.alpha = 0.3F;
    keep(Assets::hold(Assets::trade));
}

BuyAndSellTipsView::BuyAndSellTipsView(const EquipmentVO& ware) : BuyAndSellTipsView()
{
    const int workshop = BuildingLogic::ins().getBuildRank(BuildingDefine::Workshop);
    offer = {.id = ware.configid,
             .photoid = ware.photoid,
             .name = ware.name,
             .level = ware.level,
             .grade = ware.grade,
             .neededLevel = "Lv:>" + std::to_string(ware.needrank),
             .price = static_cast<int>(ware.price),
             .isWare = true,
             .isLocked = WorkshopConfig::isLocked(ware.needrank, workshop)};
    offer.sockets.fill(L("0106036"));
    for (const EquipProVO& bonus : ware.propertys)
    {
        addBonus(bonus.proID, static_cast<int>(bonus.value));
    }
}

BuyAndSellTipsView::BuyAndSellTipsView(const Weapon& piece) : BuyAndSellTipsView()
{
    offer = {.id = piece.weaponid,
             .photoid = piece.photoid,
             .name = piece.name,
             .level = piece.level,
             .grade = piece.grade,
             .neededLevel = ">" + std::to_string(piece.needrank),
             .price = WorkshopConfig::sellingPrice(piece.configid, piece.grade, piece.level)};
    offer.sockets.fill(L("0106036"));
    for (const Property& bonus : piece.propertys)
    {
        addBonus(bonus.proID, bonus.value);
    }
    for (std::size_t index = 0; index < piece.holeinfos.size(); ++index)
    {
        const EquipmentHoldInfo& socket = piece.holeinfos[index];
        offer.emptySockets += socket.gemitemid == EquipmentHoldInfo::empty ? 1 : 0;
        if (socket.gemitemid > EquipmentHoldInfo::empty && index < offer.sockets.size())
        {
            offer.sockets[index] = std::to_string(socket.gemproperty);
            ++offer.gems;
        }
    }
}

void BuyAndSellTipsView::addBonus(int property, int value)
{
    constexpr std::array<std::string_view, 8> captionIds{"",        "0106030", "",        "0106031",
                                                         "0106032", "0106033", "0106034", "0106035"};
    const bool isKnown = property > 0 && property < static_cast<int>(captionIds.size());
    offer.bonuses.push_back((isKnown ? L(captionIds[property]) : "") + ": +" + std::to_string(value));
}

void BuyAndSellTipsView::initUI()
{
    View::initUI();
    auto& frame = addChild<Scale9Image>(Assets::getTexture("buyAndSellBG"), Rect{31, 30, 1, 1});
    frame.setSize(panel.width, panel.height);
    frame.setPosition(panel.x, panel.y);
    frame.setTouchable(false);
    finishDialogPanel(frame, panel.width, panel.height);
    closeBtn = &buildButton({.picture = "comp_button_close",
                             .x = panel.x + panel.width - 42,
                             .y = panel.y - 20,
                             .name = "button_close"});
    auto& head = addChild<PieceHead>();
    head.setPosition(left, headY);
    head.introduce({offer.photoid, offer.name, "LV." + std::to_string(offer.level), smithStars(offer.level)});
    buildFacts();
    if (offer.isLocked)
    {
        buildText({.text = L("0106029"),
                   .area = {left, buttonY, panel.width - 48, 69},
                   .size = 22,
                   .color = parchment::warning,
                   .name = "locked"});
        return;
    }
    tradeBtn = &buildButton({.picture = offer.isWare ? "comp_button_green_153_69" : "comp_button_blue_153_69",
                             .caption = L(offer.isWare ? "0106041" : "0106046"),
                             .x = 211,
                             .y = buttonY,
                             .size = offer.isWare ? 24.0F : 22.0F,
                             .name = "button_trade"});
}

void BuyAndSellTipsView::buildLine(std::string label, std::string value, float x, int line)
{
    TextField& text = buildText({.area = {x, linesY + static_cast<float>(line) * lineHeight, 230, lineHeight},
                                 .color = parchment::value,
                                 .align = TextAlign::left,
                                 .isOneLine = true});
    showFact(text, std::move(label), std::move(value));
}

/// "Defense: +32" in one piece: its number is the value.
void BuyAndSellTipsView::buildLine(const std::string& fact, float x, int line)
{
    const std::size_t value = std::min(fact.find_first_of("+>0123456789"), fact.size());
    buildLine(fact.substr(0, value), fact.substr(value), x, line);
}

void BuyAndSellTipsView::buildFacts()
{
    constexpr int mostBonuses = 3;
    buildLine(L("0106037"), std::string(GameDefine::EquipmentStatus[offer.grade]), left, 0);
    for (int line = 1; const std::string& bonus : offer.bonuses)
    {
        if (line <= mostBonuses)
        {
            buildLine(bonus, left, line++);
        }
    }
    buildLine(L("0106038"), std::string(GameDefine::IntelligenceName[offer.grade]), left, 4);
    buildLine(offer.neededLevel, left, 5);

    buildLine(L("0106040"), NumUtil::outOf(offer.gems, WorkshopConfig::socketCount), rightColumn, 0);
    buildLine(L("0106039"), NumUtil::outOf(offer.emptySockets, WorkshopConfig::socketCount), rightColumn, 1);
    for (int line = 2; const std::string& socket : offer.sockets)
    {
        buildLine(socket, rightColumn, line++);
    }
}

void BuyAndSellTipsView::onTriggered(Event& event)
{
    playTapSound();
    if (event.target == closeBtn)
    {
        close();
    }
    else if (event.target == tradeBtn)
    {
        ask();
    }
}

void BuyAndSellTipsView::ask()
{
    const std::string question = offer.isWare
                                     ? L("0106042") + NumUtil::withCommas(offer.price) + L("0106043")
                                     : L("0106044") + NumUtil::withCommas(offer.price) + L("0106045");
    confirm(*this, question,
            [this]
            {
                MessageSender::ins().buySellWeapon(offer.id, offer.isWare ? 1 : 0);
                close();
            });
}
