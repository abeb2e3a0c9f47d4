#include "module/building/blackSmith/EquipmentUpView.h"

#include "Assets.h"
#include "config/WorkshopConfig.h"
#include "core/view/Clips.h"
#include "core/view/TextLook.h"
#include "engine/display/DoubleTap.h"
#include "module/comp/Panels.h"
#include "module/comp/RadioLines.h"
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
#include <utility>

namespace
{

constexpr float headY = 262;
constexpr float costY = 382;
constexpr float stonesY = 446;
constexpr float wandY = 548;
constexpr float chanceY = 640;
constexpr float enhanceY = 725; // The guide lights the button.
constexpr float lineHeight = 44;
constexpr float captionX = 46; // Beside a radio button.
constexpr float columnWidth = 230;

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

std::string_view stoneNameId(int stone)
{
    constexpr std::array names{std::pair(137, "0106017"), std::pair(138, "0106018"),
                               std::pair(139, "0106019")};
    const auto name = std::ranges::find(names, stone, &std::pair<int, const char*>::first);
    return name == names.end() ? "" : name->second;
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
    buildHelpers();
    chanceText = &buildText({.area = {left, chanceY, contentWidth, 60},
                             .size = 28,
                             .color = parchment::value,
                             .name = "enhancing_chance"});
    buildEnhancing();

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

void EquipmentUpView::buildHelpers()
{
    stonePart = &details->addChild<Container>();
    std::vector<RadioLine> lines;
    for (int index = 0; index < WorkshopConfig::mostStones; ++index)
    {
        const Rect area{index % 2 == 0 ? left : rightColumn,
                        stonesY + static_cast<float>(index / 2) * (lineHeight + 4), columnWidth, lineHeight};
        lines.push_back({"stones_" + std::to_string(index + 1), area});
        stoneTexts.push_back(
            &buildText({.area = {area.x + captionX, area.y, columnWidth - captionX, lineHeight},
                        .color = parchment::value,
                        .align = TextAlign::left,
                        .isOneLine = true,
                        .parent = stonePart}));
    }
    stoneChoice = &addRadios(*stonePart, lines);
    stoneChoice->setIndex(0, Announce::no);
    stoneChoice->addEventListener(UiEvent::change, this, &EquipmentUpView::showChance);
}

void EquipmentUpView::buildEnhancing()
{
    enhancing = &details->addChild<Container>();
    wandPart = &enhancing->addChild<Container>();
    wand = &buildSelectButton({.up = "comp_button_check_up",
                               .down = "comp_button_check_down",
                               .x = left,
                               .y = 4,
                               .name = "magic_wand",
                               .parent = wandPart});
    widen(*wand, contentWidth, lineHeight);
    buildText({.text = L("0106012"),
               .area = {left + captionX, 0, contentWidth - captionX, lineHeight},
               .color = parchment::value,
               .align = TextAlign::left,
               .parent = wandPart});
    enhanceBtn = &buildButton({.up = Assets::getTexture("enhance_button_up"),
                               .down = Assets::getTexture("enhance_button_down"),
                               .caption = L("0106008"),
                               .y = enhanceY,
                               .name = "button_enhance",
                               .parent = enhancing});
    enhanceBtn->setX((static_cast<float>(stageW) - enhanceBtn->width()) / 2);
    buildText({.text = L("0106014"),
               .area = {left, enhanceY + 74, contentWidth, 32},
               .size = 18,
               .color = parchment::label,
               .parent = details});
}

void EquipmentUpView::buildNothing()
{
    details->setVisible(false);
    addSketch(*this, panelBottom - 6, Sketch::bridge);
    showFact(*chanceText, L("0106013"), "-");
    chanceText->setY(490);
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
    choose(chosen ? EquipmentLogic::ins().find(chosen->weaponid) : nullptr);
}

/// Nothing happens for a piece that was sold or discarded meanwhile.
void EquipmentUpView::choose(WeaponPtr piece)
{
    if (!piece)
    {
        return;
    }
    chosen = std::move(piece);
    showPiece();
    showHelpers();
    const auto place = std::ranges::find(pieces, chosen->weaponid, &Weapon::weaponid);
    row->choose(static_cast<int>(place - pieces.begin()));
}

void EquipmentUpView::showPiece()
{
    head->introduce(
        {chosen->photoid, nameWithWearer(*chosen), std::to_string(chosen->level), smithStars(chosen->level)});
    bonusText->setText(describe(chosen->propertys));
    showFact(*costText, L("0106010") + " ",
             L("0106011") + NumUtil::withCommas(WorkshopConfig::enhancingCost(chosen->level)));
}

void EquipmentUpView::showHelpers()
{
    const bool isAtTop = chosen->level >= WorkshopConfig::topLevel;
    const bool canGrow = WorkshopConfig::canBeEnhanced(chosen->configid) && !isAtTop;
    const std::string_view stoneName = stoneNameId(WorkshopConfig::stoneFor(chosen->level));
    stonePart->setVisible(canGrow && !stoneName.empty());
    enhancing->setVisible(canGrow);
    sketch->setVisible(!canGrow);
    wandPart->setY(stonePart->isVisible() ? wandY : (stonesY + wandY) / 2);
    chanceText->setY(canGrow ? chanceY : enhanceY + 4);
    for (int count = 1; TextField* const text : stoneTexts)
    {
        text->setText(std::to_string(count++) + " " + L(stoneName));
    }
    stoneChoice->setIndex(0, Announce::no);
    showChance();
    if (isAtTop && WorkshopConfig::canBeEnhanced(chosen->configid))
    {
        MsgBox::ins().showMsg(L("0106020"));
    }
}

int EquipmentUpView::stones() const
{
    return stonePart->isVisible() ? stoneChoice->selectIndex() + 1 : 0;
}

void EquipmentUpView::showChance()
{
    if (!chosen)
    {
        MsgBox::ins().showMsg(L("0106021"));
        return;
    }
    if (!WorkshopConfig::canBeEnhanced(chosen->configid))
    {
        chanceText->setText(L("0106016"));
        return;
    }
    const int chance = WorkshopConfig::chance(chosen->level, stones(), wand->isSelected());
    const bool isAtTop = chosen->level >= WorkshopConfig::topLevel;
    showFact(*chanceText, isAtTop ? "" : L("0106013"), isAtTop ? "" : std::to_string(chance) + "%");
}

void EquipmentUpView::onTriggered(Event& event)
{
    if (event.target == wand)
    {
        showChance();
    }
    else if (event.target == enhanceBtn)
    {
        playTapSound();
        if (!engine::isDoubleTap())
        {
            enhance();
        }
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
    MessageSender::ins().upGradeTrea(chosen->weaponid, WorkshopConfig::stoneFor(chosen->level), stones(),
                                     wand->isSelected() ? 1 : 0);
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
    stoneChoice->setSelectIndex(0);
    enhanceBtn->setEnabled(true);
    reload();
}

void EquipmentUpView::askStores()
{
    EquipmentLogic::ins().reqEquipmentInfo();
}
