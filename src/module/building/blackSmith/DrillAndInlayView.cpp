#include "module/building/blackSmith/DrillAndInlayView.h"

#include "config/WorkshopConfig.h"
#include "core/view/Clips.h"
#include "core/view/TextLook.h"
#include "module/building/blackSmith/DrillTipsView.h"
#include "module/comp/Panels.h"
#include "module/equipment/EquipmentLogic.h"
#include "module/equipment/PieceHead.h"
#include "module/equipment/PiecePlaces.h"
#include "module/item/ItemLogic.h"
#include "module/player/PlayerInfoLogic.h"
#include "module/props/PropsView.h"
#include "net/ServerEventType.h"
#include "net/protocol/Message.h"
#include "utils/NumUtil.h"

#include <algorithm>

namespace
{

constexpr float headY = 262;
constexpr float linesY = 384;
constexpr float lineHeight = 40;
constexpr float socketsY = 554;
constexpr float socketsPitch = 160;
constexpr float buttonWidth = 135;
constexpr float buttonsY = socketsY + PlaceRow::placeSize + 12;

std::string gemText(const EquipmentHoldInfo& socket, const std::array<std::string, 4>& labels)
{
    const auto family = WorkshopConfig::gemFamily(socket.gemitemid);
    return family == WorkshopConfig::Gem::none
               ? ""
               : labels[static_cast<std::size_t>(family)] + std::to_string(socket.gemproperty);
}

} // namespace

void DrillAndInlayView::initUI()
{
    SmithPanel::initUI();
    isLocked = PlayerInfoLogic::ins().playerInfo.point < prestigeForGems;
    pieces = EquipmentLogic::ins().equipmentArr;
    buildPanel("0106047");
    buildDetails();
    row = &buildRow();
    row->addEventListener(UiEvent::change, this, &DrillAndInlayView::onPieceTapped);
    row->fill(placesOf(pieces), !isLocked && !pieces.empty());
    if (!isLocked && !pieces.empty())
    {
        choose(pieces.front());
        return;
    }
    sketch = &addSketch(*this, panelBottom - 6, Sketch::mill);
    if (isLocked)
    {
        lockText = &buildNotice("0106048", parchment::warning, 420);
    }
    if (pieces.empty())
    {
        buildNotice("0106049", parchment::gain, 480);
    }
}

TextField& DrillAndInlayView::buildNotice(std::string_view textId, engine::Color color, float y)
{
    return buildText(
        {.text = L(textId), .area = {left + 30, y, contentWidth - 60, 60}, .size = 22, .color = color});
}

void DrillAndInlayView::buildDetails()
{
    details = &addChild<Container>();
    details->setVisible(false);
    head = &details->addChild<PieceHead>();
    head->setPosition(left, headY);
    socketText = &buildText({.area = {left + PieceHead::textX, headY + PieceHead::lineY, 240, 32},
                             .color = parchment::value,
                             .align = TextAlign::left,
                             .name = "socket_count",
                             .parent = details});
    plusBtn = &buildButton({.picture = "comp_button_plus_green",
                            .x = plusX,
                            .y = headY + PieceHead::lineY - 6,
                            .name = "button_gems",
                            .parent = details});
    for (int index = 0; index < socketCount; ++index)
    {
        const float y = linesY + static_cast<float>(index) * lineHeight;
        const auto line = [&](float x, engine::Color color)
        {
            return &buildText({.area = {x, y, 235, lineHeight},
                               .color = color,
                               .align = TextAlign::left,
                               .isOneLine = true,
                               .parent = details});
        };
        bonusTexts[index] = line(left, parchment::value);
        gemTexts[index] = line(rightColumn, parchment::gain);
    }
    buildImage({.picture = "comp_hr_item", .x = 24, .y = socketsY - 20, .parent = details});
    for (int index = 0; index < socketCount; ++index)
    {
        buildSocket(index);
    }
}

void DrillAndInlayView::buildSocket(int index)
{
    const float middle = static_cast<float>(stageW) / 2 + static_cast<float>(index - 1) * socketsPitch;
    pictures[index] = &details->addChild<Container>();
    pictures[index]->setPosition(middle - PlaceRow::placeSize / 2, socketsY);
    sockets[index] = &buildButton({.up = Texture::fromColor(PlaceRow::placeSize, PlaceRow::placeSize, 0),
                                   .x = middle - PlaceRow::placeSize / 2,
                                   .y = socketsY,
                                   .name = "socket_" + std::to_string(index + 1),
                                   .parent = details});
    buttons[index] = &buildButton({.picture = "comp_button_blue_135_69",
                                   .x = middle - buttonWidth / 2,
                                   .y = buttonsY,
                                   .name = "button_socket_" + std::to_string(index + 1),
                                   .parent = details});
    sockets[index]->setVisible(!isLocked);
    buttons[index]->setVisible(!isLocked);
    plusBtn->setVisible(!isLocked);
}

void DrillAndInlayView::addListeners()
{
    SmithPanel::addListeners();
    addListener(EquipmentLogic::EQUIPMENT_INFO_BACK, this, &DrillAndInlayView::onEquipment);
    addListener(ServerEventType::EQUIPMENTADDHOLE, this, &DrillAndInlayView::onWorked);
    addListener(ServerEventType::GEMINLAY, this, &DrillAndInlayView::onWorked);
}

void DrillAndInlayView::onPieceTapped(int index)
{
    choose(EquipmentLogic::ins().find(pieces[index]->weaponid));
}

void DrillAndInlayView::onEquipment()
{
    choose(chosen ? EquipmentLogic::ins().find(chosen->weaponid) : nullptr);
}

/// A piece that was sold or discarded meanwhile leaves the one before on show.
void DrillAndInlayView::choose(const WeaponPtr& piece)
{
    if (!piece)
    {
        return;
    }
    chosen = piece;
    details->setVisible(true);
    if (lockText)
    {
        sketch->setVisible(false);
        lockText->setY(buttonsY); // In place of the buttons.
    }
    head->introduce(
        {piece->photoid, nameWithWearer(*piece), std::to_string(piece->level), smithStars(piece->level)});
    showLines();
    showSockets();
    const auto place = std::ranges::find(pieces, piece->weaponid, &Weapon::weaponid);
    row->choose(static_cast<int>(place - pieces.begin()));
}

void DrillAndInlayView::showLines()
{
    const auto& holes = chosen->holeinfos;
    const auto& bonuses = chosen->propertys;
    const std::array<std::string, 4> labels{"", L("0106050"), L("0106051"), L("0106052")};
    for (std::size_t line = 0; line < socketCount; ++line)
    {
        const bool hasBonus = line < bonuses.size();
        showFact(*bonusTexts[line], hasBonus ? bonuses[line].name + ": " : "",
                 hasBonus ? std::to_string(bonuses[line].value) : "");
        gemTexts[line]->setText(line < holes.size() ? gemText(holes[line], labels) : "");
    }
    const auto filled =
        std::ranges::count_if(holes, [](const EquipmentHoldInfo& socket) { return socket.gemproperty > 0; });
    const auto opened = std::ranges::count_if(holes, [](const EquipmentHoldInfo& socket)
                                              { return socket.gemitemid >= EquipmentHoldInfo::empty; });
    showFact(*socketText, L("0106039"), NumUtil::outOf(filled, opened));
}

void DrillAndInlayView::showSockets()
{
    for (std::size_t index = 0; index < socketCount; ++index)
    {
        pictures[index]->disposeChildren();
        const bool exists = index < chosen->holeinfos.size();
        const int gem = exists ? chosen->holeinfos[index].gemitemid : EquipmentHoldInfo::closed;
        const bool isClosed = gem < EquipmentHoldInfo::empty;
        const bool isEmpty = gem == EquipmentHoldInfo::empty;
        buildImage({.picture = isClosed  ? "Material_close_bg"
                               : isEmpty ? "Material_open_bg"
                                         : "item" + std::to_string(gem),
                    .x = 6,
                    .y = 6,
                    .parent = pictures[index]});
        buildImage({.picture = "comp_item_bg", .parent = pictures[index]});
        buttons[index]->setCaption(L(isClosed ? "0106053" : isEmpty ? "0106054" : "0106055"));
        sockets[index]->setVisible(exists && !isLocked);
        buttons[index]->setVisible(exists && !isLocked);
    }
}

void DrillAndInlayView::onTriggered(Event& event)
{
    if (event.target == plusBtn)
    {
        playTapSound();
        PropsView::ins().setListByType(PropsLogic::Type_jewel);
        PropsView::ins().show();
        return;
    }
    for (int index = 0; index < socketCount; ++index)
    {
        if (chosen && (event.target == buttons[index] || event.target == sockets[index]))
        {
            playTapSound();
            worked = index;
            engine::make<DrillTipsView>(chosen, worked)->show();
        }
    }
}

void DrillAndInlayView::onWorked(const Message& reply)
{
    if (!reply.isSuccess())
    {
        return;
    }
    constexpr float ringSize = 136;
    constexpr float reach = (ringSize - PlaceRow::placeSize) / 2;
    isReloadDue = true;
    const DisplayObject& socket = *pictures[worked];
    MovieClip& ring = addClip(*this, "BUFF", 12, {socket.x() - reach, socket.y() - reach});
    ring.setLooping(false);
    ring.addEventListener(UiEvent::complete, this, &DrillAndInlayView::endShow);
}

void DrillAndInlayView::endShow(Event& event)
{
    event.target->dispose();
    reload();
}

void DrillAndInlayView::askStores()
{
    EquipmentLogic::ins().reqEquipmentInfo();
    ItemLogic::ins().reqItemInfo();
}
