#include "module/building/blackSmith/DrillTipsView.h"

#include "conf/SoundConfig.h"
#include "config/WorkshopConfig.h"
#include "display/Slip.h"
#include "model/ItemInfo.h"
#include "model/MaterialShowTipsVO.h"
#include "module/comp/RadioLines.h"
#include "module/comp/Scale9Image.h"
#include "module/item/ItemLogic.h"
#include "module/material/MaterialLogic.h"
#include "module/props/PropsView.h"
#include "net/requests/MessageSender.h"
#include "utils/NumUtil.h"

#include <algorithm>
#include <utility>

namespace
{

using WorkshopConfig::DrillingCost;

constexpr float left = 54;
constexpr float contentWidth = 468;
constexpr float bandY = 222;
constexpr float listY = 268;
constexpr float listHeight = 350;
constexpr float rowHeight = 70;
constexpr float radioY = 17;
constexpr float frameSize = 102;
constexpr float okY = 668;

/// How much of it the player has.
int ownedOf(const DrillingCost& cost)
{
    return cost.type == DrillingCost::material ? MaterialLogic::ins().getMaterialCount(cost.id)
                                               : ItemLogic::ins().getUserItemCount(cost.id);
}

std::string nameOf(const DrillingCost& cost)
{
    if (cost.type == DrillingCost::material)
    {
        const MaterialShowTipsVO* const material = MaterialLogic::ins().getMaterialNameByID(cost.id);
        return material ? material->materialName : "";
    }
    const ItemInfo* const item = ItemLogic::ins().getItemInfo(cost.id);
    return item ? item->name : "";
}

std::string pictureOf(const DrillingCost& cost)
{
    return (cost.type == DrillingCost::material ? "material_" : "item") + std::to_string(cost.id);
}

} // namespace

DrillTipsView::DrillTipsView(WeaponPtr chosenPiece, int socketIndex)
    : piece(std::move(chosenPiece)), socket(socketIndex), oldGem(piece->holeinfos[socketIndex].gemitemid),
      work(oldGem < EquipmentHoldInfo::empty    ? Work::drill
           : oldGem == EquipmentHoldInfo::empty ? Work::inlay
                                                : Work::replace)
{
    bgH = 700;
    opening.alpha = 0.3F;
}

void DrillTipsView::initUI()
{
    PopupFrameView::initUI();
    okBtn = &buildButton({.picture = "comp_button_blue_153_69",
                          .caption = L("0106059"),
                          .x = work == Work::replace ? 369.0F : 211.0F,
                          .y = okY,
                          .name = "button_ok"});
    switch (work)
    {
    case Work::drill:
        buildHead(L("0106062"));
        buildBand("0106063", "");
        buildCosts();
        break;
    case Work::inlay:
        buildHead(L("0106064"));
        buildBand("0106065", "0106066");
        buildGems();
        break;
    case Work::replace:
        buildHead(L("0106070"));
        buildBand("0106071", "0106072");
        buildGems();
        buildExchange();
        break;
    }
}

void DrillTipsView::buildBand(std::string_view firstId, std::string_view secondId)
{
    buildImage("comp_detail_title_bg", left - 18, bandY, contentWidth + 36);
    constexpr float height = 38;
    buildText({.text = L(firstId),
               .area = {left, bandY, 240, height},
               .size = 18,
               .color = wood::label,
               .align = TextAlign::left});
    buildText({.text = L(secondId),
               .area = {left, bandY, contentWidth, height},
               .size = 18,
               .color = wood::label,
               .align = TextAlign::right});
}

void DrillTipsView::buildNote(std::string_view textId, const Rect& area)
{
    buildText({.text = L(textId), .area = area, .size = 18, .color = parchment::label});
}

void DrillTipsView::buildCosts()
{
    constexpr float lineHeight = 84;
    constexpr float pictureSize = 68;
    constexpr float scale = pictureSize / frameSize;
    const auto open = std::ranges::count_if(piece->holeinfos, [](const EquipmentHoldInfo& each)
                                            { return each.gemitemid >= EquipmentHoldInfo::empty; });
    float y = listY;
    for (const DrillingCost& cost : WorkshopConfig::drillingCosts(static_cast<int>(open)))
    {
        const float pictureY = y + (lineHeight - pictureSize) / 2;
        buildImage(pictureOf(cost), left + 6 * scale, pictureY + 6 * scale).setScale(scale);
        buildImage("comp_item_bg", left, pictureY).setScale(scale);
        buildImage("popup_hr", left, y + lineHeight - 2, contentWidth);
        buildText({.text = nameOf(cost) + " * " + std::to_string(cost.count),
                   .area = {left + pictureSize + 14, y, 230, lineHeight},
                   .size = 22,
                   .color = ownedOf(cost) >= cost.count ? parchment::value : parchment::warning,
                   .align = TextAlign::left,
                   .name = "cost_" + std::to_string(cost.id)});
        y += lineHeight;
    }
    drillBtn = &buildButton({.picture = "comp_button_green_153_69",
                             .caption = L("0106060"),
                             .x = 369,
                             .y = listY + 12,
                             .size = 18,
                             .name = "button_drill"});
    buildNote("0106061", {left, okY + 74, contentWidth, 30});
}

/// All gems that the player owns. Only those that fit can be chosen.
void DrillTipsView::buildGems()
{
    auto& list = addChild<Slip>(Slip::DIRECTION_VERTICAL, Rect{0, 0, contentWidth, listHeight});
    list.setPosition(left, listY);
    const auto sheet = engine::make<Container>();
    const WorkshopConfig::Gem wanted = WorkshopConfig::gemFor(piece->type);
    std::vector<RadioLine> lines;
    float y = 0;
    for (const ItemInfo* const item : ItemLogic::ins().itemArr)
    {
        const WorkshopConfig::Gem family = WorkshopConfig::gemFamily(item->itemID);
        if (family == WorkshopConfig::Gem::none || item->count == 0)
        {
            continue;
        }
        buildGem(*item, family == wanted, y, *sheet);
        if (family == wanted)
        {
            gems.push_back(item->itemID);
            lines.push_back({"gem_" + std::to_string(item->itemID), {0, y, contentWidth, rowHeight - 4}});
        }
        y += rowHeight;
    }
    addRadios(*sheet, lines).addEventListener(UiEvent::change, this, &DrillTipsView::onGemChosen);
    list.addItem(sheet);
    buildImage("popup_hr", left, listY + listHeight, contentWidth);
    if (!lines.empty()) // The first that fits may stand far below the others.
    {
        const float above = lines.front().area.y - rowHeight / 2;
        list.setContentPosition({0, -std::clamp(above, 0.F, std::max(y - listHeight, 0.F))});
    }
}

void DrillTipsView::buildGem(const ItemInfo& item, bool fits, float y, Container& sheet)
{
    constexpr float countX = 380;
    const float alpha = fits ? 1 : 0.5F;
    if (!fits)
    {
        buildImage({.picture = "comp_button_radio_up", .y = y + radioY, .parent = &sheet}).setAlpha(alpha);
    }
    buildText({.text = item.name,
               .area = {50, y, countX - 50, rowHeight},
               .color = parchment::value,
               .align = TextAlign::left,
               .parent = &sheet})
        .setAlpha(alpha);
    buildText({.text = NumUtil::withCommas(item.count),
               .area = {countX, y, contentWidth - countX, rowHeight},
               .color = parchment::value,
               .align = TextAlign::right,
               .parent = &sheet})
        .setAlpha(alpha);
    buildImage({.picture = "popup_hr", .y = y + rowHeight - 3, .width = contentWidth, .parent = &sheet});
}

/// The gem that is there now, beside the one that takes its place.
void DrillTipsView::buildExchange()
{
    constexpr float pictureY = 664;
    constexpr float pitch = 140;
    float x = left + 10;
    for (const std::string_view textId : {"0106067", "0106068"})
    {
        buildText({.text = L(textId),
                   .area = {x, pictureY - 32, frameSize, 30},
                   .size = 18,
                   .color = parchment::label});
        buildImage("comp_item_bg2", x, pictureY);
        x += pitch;
    }
    showGem(oldGem, left + 10, pictureY, *this);
    newGem = &addChild<Container>();
    newGem->setPosition(left + 10 + pitch, pictureY);
    buildNote("0106069", {left + 2 * pitch, okY + 74, contentWidth - 2 * pitch + 10, 60});
}

void DrillTipsView::showGem(int item, float x, float y, Container& parent)
{
    buildImage({.picture = "item" + std::to_string(item), .x = x + 6, .y = y + 6, .parent = &parent});
    buildImage({.picture = "comp_item_bg", .x = x, .y = y, .parent = &parent});
}

void DrillTipsView::onGemChosen(int index)
{
    gem = gems[index];
    if (newGem)
    {
        newGem->disposeChildren();
        showGem(gem, 0, 0, *newGem);
    }
}

void DrillTipsView::onTriggered(Event& event)
{
    if (event.target == okBtn)
    {
        playSound(SoundConfig::GEM_COMPOSE);
        order();
        close();
    }
    else if (event.target == drillBtn)
    {
        playTapSound();
        close(Animation::none);
        PropsView::ins().setListByType(PropsLogic::Type_dakong);
        PropsView::ins().show();
    }
    else
    {
        PopupFrameView::onTriggered(event);
    }
}

/// Whether it is possible is the server's decision.
void DrillTipsView::order()
{
    const int position = socket + 1;
    if (work == Work::drill)
    {
        MessageSender::ins().equipmentAddHole(piece->weaponid, position);
    }
    else
    {
        MessageSender::ins().GemInlay(piece->weaponid, position, gem);
    }
}
