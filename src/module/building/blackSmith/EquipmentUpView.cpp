#include "module/building/blackSmith/EquipmentUpView.h"

#include "Assets.h"
#include "config/WorkshopConfig.h"
#include "core/view/Clips.h"
#include "core/view/TextLook.h"
#include "module/building/blackSmith/EnhancingChance.h"
#include "module/comp/Panels.h"
#include "module/equipment/EquipmentLogic.h"
#include "module/equipment/PieceHead.h"
#include "module/equipment/PiecePlaces.h"
#include "module/msgBox/MsgBox.h"
#include "module/msgBox/MsgTips.h"
#include "module/props/PropsView.h"
#include "net/ServerEventType.h"
#include "net/protocol/Message.h"
#include "net/requests/MessageSender.h"
#include "utils/NumUtil.h"

#include <algorithm>
#include <array>

namespace
{

constexpr float headY = 262;
constexpr float costY = 382;
constexpr float stonesY = 446;
constexpr float enhanceY = 725; // The guide lights the button.
constexpr float lineHeight = 44;

/// "Attack: 20   Speed Up: 5"; three have less room between them.
std::string describe(const std::vector<Property>& bonuses)
{
    const bool isCrowded = bonuses.size() > 2;
    std::string text;
    for (const Property& bonus : bonuses)
    {
        text += text.empty() ? "" : isCrowded ? "  " : "   ";
        text += bonus.name + (isCrowded ? ":" : ": ") + std::to_string(bonus.value);
    }
    return text;
}

} // namespace

void EquipmentUpView::initUI()
{
    SmithPanel::initUI();
    buildPanel("0106009");
    details = &addChild<Container>();
    sketch = &addSketch(*details, enhanceY + 20, Sketch::bridge);
    head = &details->addChild<PieceHead>();
    head->setPosition(left, headY);
    bonusText = &buildText(
        {.area = {left + PieceHead::textX, headY + PieceHead::lineY, contentWidth - PieceHead::textX, 32},
         .align = TextAlign::left,
         .isOneLine = true,
         .name = "piece_bonuses",
         .parent = details});
    costText = &buildText({.area = {left, costY, 400, lineHeight},
                           .color = parchment::value,
                           .align = TextAlign::left,
                           .isOneLine = true,
                           .name = "enhancing_cost",
                           .parent = details});
    plusBtn = &buildButton({.picture = "comp_button_plus_green",
                            .x = plusX,
                            .y = costY,
                            .name = "button_stones",
                            .parent = details});
    buildImage({.picture = "comp_hr_item", .x = 24, .y = costY + lineHeight + 8, .parent = details});
    enhanceBtn = &buildButton({.up = Assets::getTexture("enhance_button_up"),
                               .down = Assets::getTexture("enhance_button_down"),
                               .caption = L("0106008"),
                               .y = enhanceY,
                               .isOrder = true,
                               .name = "button_enhance",
                               .parent = details});
    enhanceBtn->setX((static_cast<float>(stageW) - enhanceBtn->width()) / 2);
    buildText({.text = L("0106014"),
               .area = {left, enhanceY + 74, contentWidth, 32},
               .size = 18,
               .color = parchment::label,
               .parent = details});
    chance = &addChild<EnhancingChance>();
    chance->setPosition(left, stonesY);

    pieces = EquipmentLogic::ins().equipmentArr;
    row = &buildRow();
    row->addEventListener(UiEvent::change, this, &EquipmentUpView::onPieceTapped);
    constexpr std::size_t fullRow = 4;
    row->fill(placesOf(pieces), pieces.size() >= fullRow);
    if (pieces.empty())
    {
        buildNothing();
        return;
    }
    choose(pieces.front());
}

void EquipmentUpView::buildNothing()
{
    details->setVisible(false);
    addSketch(*this, panelBottom - 6, Sketch::bridge);
    buildText({.text = L("0106015"), .area = {left + 40, 400, contentWidth - 80, 90}, .size = 22});
}

void EquipmentUpView::addListeners()
{
    SmithPanel::addListeners();
    addListener(ServerEventType::EQUIPMENTUPDATA, this, &EquipmentUpView::onEnhanced);
    addListener(EquipmentLogic::EQUIPMENT_INFO_BACK, this, &EquipmentUpView::onEquipment);
}

void EquipmentUpView::initData()
{
    SmithPanel::initData();
    lesson.teach(GuideScript::smithLesson,
                 {{.sign = {.tipStr = "0120040", .isShowArrow = true}},
                  {.isDone = [this] { return !chosen; },
                   .sign = {.light = Rect{205, 730, 170, 50},
                            .hand = Point{250, 600},
                            .handType = GuideSign::down,
                            .tipStr = "0120041",
                            .tipY = 300},
                   .callFunction = [this] { enhance(); }},
                  {.isDone = [this] { return chosen != nullptr; },
                   .sign = {.tipStr = "0106015", .tipY = 300, .isShowArrow = true}}});
}

void EquipmentUpView::onPieceTapped(int index)
{
    choose(EquipmentLogic::ins().find(pieces[index]->weaponid));
}

/// The row stays as it was built; only what is known of the piece is new.
void EquipmentUpView::onEquipment()
{
    const WeaponPtr before = chosen;
    const WeaponPtr now = before ? EquipmentLogic::ins().find(before->weaponid) : nullptr;
    if (now)
    {
        showPiece(now);
        if (now->level != before->level)
        {
            announceTop();
        }
    }
}

/// Nothing happens for a piece that was sold or discarded meanwhile.
void EquipmentUpView::choose(const WeaponPtr& piece)
{
    if (piece)
    {
        showPiece(piece);
        announceTop();
    }
}

void EquipmentUpView::showPiece(const WeaponPtr& piece)
{
    chosen = piece;
    const auto place = std::ranges::find(pieces, chosen->weaponid, &Weapon::weaponid);
    row->choose(static_cast<int>(place - pieces.begin()));
    head->introduce(
        {chosen->photoid, nameWithWearer(*chosen), std::to_string(chosen->level), smithStars(chosen->level)});
    bonusText->setText(describe(chosen->propertys));
    showFact(*costText, L("0106010") + " ",
             L("0106011") + NumUtil::withCommas(WorkshopConfig::enhancingCost(chosen->level)));
    const bool canGrow = EnhancingChance::canGrow(*chosen);
    enhanceBtn->setVisible(canGrow);
    sketch->setVisible(!canGrow);
    chance->setPiece(chosen);
}

void EquipmentUpView::announceTop()
{
    if (!EnhancingChance::canGrow(*chosen) && WorkshopConfig::canBeEnhanced(chosen->configid))
    {
        MsgBox::ins().showMsg(L("0106020"));
    }
}

void EquipmentUpView::onTriggered(Event& event)
{
    if (event.target == enhanceBtn)
    {
        playTapSound();
        enhance();
    }
    else if (event.target == plusBtn)
    {
        playTapSound();
        PropsView::ins().setListByType(PropsLogic::Type_equipmentStone);
        PropsView::ins().show();
    }
}

void EquipmentUpView::enhance()
{
    MessageSender::ins().upGradeTrea(chosen->weaponid, WorkshopConfig::stoneFor(chosen->level),
                                     chance->stones(), chance->hasWand() ? 1 : 0);
}

void EquipmentUpView::onEnhanced(const Message& reply)
{
    if (!reply.isSuccess())
    {
        return;
    }
    constexpr std::array failureIds{"0106022", "0106023", "0106024", "0106025"};
    const int result = reply.getInt("upresult", -1);
    isReloadDue = result >= 0;
    if (result == 0)
    {
        celebrate();
        return;
    }
    const bool isKnown = result > 0 && result <= static_cast<int>(failureIds.size());
    MsgTips::ins().showMsgTips(isKnown ? L(failureIds[result - 1]) : "", isKnown ? 0xFF0000 : engine::white);
    endEnhancing();
}

void EquipmentUpView::celebrate()
{
    constexpr float reach = 20; // Beyond the frame of the picture.
    MsgTips::ins().showMsgTips(L("0106026"));
    enhanceBtn->setEnabled(false);
    MovieClip& flare = addClip(*this, "equipmentUp", 12, {left - reach, headY - reach});
    flare.setLooping(false);
    flare.addEventListener(UiEvent::complete, this, &EquipmentUpView::endShow);
}

void EquipmentUpView::endShow(Event& event)
{
    event.target->dispose();
    endEnhancing();
}

void EquipmentUpView::endEnhancing()
{
    chance->resetStones();
    enhanceBtn->setEnabled(true);
    reload();
}

void EquipmentUpView::askStores()
{
    EquipmentLogic::ins().reqEquipmentInfo();
}
