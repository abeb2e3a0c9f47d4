#include "module/equipment/EquipmentInfo.h"

#include "Assets.h"
#include "conf/PlugEventType.h"
#include "module/comp/DragButton.h"
#include "module/comp/PlaceRow.h"
#include "module/comp/SelectGroup.h"
#include "module/equipment/EquipmentLogic.h"
#include "module/equipment/PiecePlaces.h"
#include "module/hero/HeroLogic.h"
#include "module/hero/HeroPlaces.h"

#include <algorithm>
#include <array>

namespace
{

constexpr Point doll{23, 156};
constexpr float tabsY = 640;
constexpr float pieceRowY = 714; // The guide lights its first place.
constexpr float heroRowY = 830;
constexpr float rowPitch = 110;

/// By the type of the pieces, counted from 1.
struct Slot
{
    std::string_view name;
    Point place; ///< On the doll.
    int tab;     ///< Its place in the bar of tabs.
};
constexpr std::array slots{
    Slot{"head", {214, 14}, 1},    Slot{"armor", {214, 184}, 2}, Slot{"belt", {214, 354}, 3},
    Slot{"shield", {408, 184}, 4}, Slot{"weapon", {20, 14}, 0},  Slot{"charm", {20, 354}, 5},
    Slot{"mount", {408, 354}, 6},
};

} // namespace

void EquipmentInfo::initUI()
{
    View::initUI();
    heroes = HeroLogic::ins().allHero;
    buildDoll();
    buildTabs();
    pieceRow = &addChild<PlaceRow>(PlaceRow::Shape{.pitch = rowPitch});
    pieceRow->setName("row_pieces");
    pieceRow->setY(pieceRowY);
    pieceRow->addEventListener(UiEvent::change, this, &EquipmentInfo::onPieceTapped);
    pieceRow->fill(freePlaces());
    heroRow = &addChild<PlaceRow>(PlaceRow::Shape{.pitch = rowPitch});
    heroRow->setName("row_heroes");
    heroRow->setY(heroRowY);
    heroRow->addEventListener(UiEvent::change, this, &EquipmentInfo::chooseHero);
    heroRow->fill(placesOf(heroes));
    chooseHero(0);
}

void EquipmentInfo::buildDoll()
{
    buildImage(Assets::getTexture("treaBG"), doll.x, doll.y);
    for (const Slot& slot : slots)
    {
        const Point place = doll + slot.place;
        const std::string name(slot.name);
        emptySlots.push_back(&buildButton({.up = Assets::getTexture("trea_bg_" + name),
                                           .x = place.x + 6,
                                           .y = place.y + 6,
                                           .name = "slot_" + name}));
        buildImage("comp_item_bg", place.x, place.y);
    }
    worn = &addChild<Container>();
}

void EquipmentInfo::buildTabs()
{
    constexpr float width = 70;
    const float left = (static_cast<float>(stageW) - static_cast<float>(slots.size()) * width) / 2;
    std::vector<std::shared_ptr<SelectButton>> buttons; // The bar takes them over.
    SelectGroup::Tabs inOrder;
    for (const Slot& slot : slots)
    {
        const std::string picture = "comp_button_" + std::string(slot.name);
        const auto tab = engine::make<SelectButton>(Picture(picture + "_up"), Picture(picture + "_down"));
        tab->setName("tab_" + std::string(slot.name));
        tab->setPosition(left + static_cast<float>(slot.tab) * width, tabsY);
        buttons.push_back(tab);
        inOrder.emplace_back(*tab);
    }
    tabs = &addChild<SelectGroup>(inOrder);
    tabs->setIndex(0, Announce::no);
    tabs->addEventListener(UiEvent::change, this, &EquipmentInfo::onTabChosen);
}

void EquipmentInfo::addListeners()
{
    View::addListeners();
    addListener(EquipmentLogic::EQUIPMENT_INFO_BACK, this, &EquipmentInfo::refresh);
}

/// Those for the chosen place. Without heroes nobody could wear them.
std::vector<WeaponPtr> EquipmentInfo::freePieces() const
{
    std::vector<WeaponPtr> pieces;
    if (!heroes.empty())
    {
        std::ranges::copy_if(EquipmentLogic::ins().noWear, std::back_inserter(pieces),
                             [type = tabs->selectIndex() + 1](const WeaponPtr& piece)
                             { return piece->type == type; });
    }
    return pieces;
}

std::vector<Place> EquipmentInfo::freePlaces() const
{
    return placesOf(freePieces());
}

void EquipmentInfo::onTabChosen(Event& event)
{
    event.stop();
    playTapSound();
    pieceRow->fill(freePlaces());
}

void EquipmentInfo::onPieceTapped(int index)
{
    const std::vector<WeaponPtr> pieces = freePieces();
    if (index < static_cast<int>(pieces.size()))
    {
        openPiece(pieces[index]);
    }
}

void EquipmentInfo::refresh()
{
    pieceRow->update(freePlaces());
    const auto hero = std::ranges::find(heroes, chosen);
    chooseHero(hero == heroes.end() ? 0 : static_cast<int>(hero - heroes.begin()));
}

void EquipmentInfo::chooseHero(int index)
{
    worn->disposeChildren();
    if (index >= static_cast<int>(heroes.size()))
    {
        return;
    }
    chosen = heroes[index];
    for (const WeaponPtr& piece : EquipmentLogic::ins().equipmentArr)
    {
        if (piece->heroid == chosen->heroid && piece->type >= 1 &&
            piece->type <= static_cast<int>(slots.size()))
        {
            const std::string picture = "trea_" + std::to_string(piece->photoid);
            const Point place = doll + slots[piece->type - 1].place;
            buildDragButton({.up = picture,
                             .down = picture,
                             .x = place.x + 6,
                             .y = place.y + 6,
                             .name = "worn_" + std::string(slots[piece->type - 1].name),
                             .parent = worn},
                            piece);
        }
    }
    heroRow->choose(index);
}

void EquipmentInfo::onTriggered(Event& event)
{
    const auto* const button = dynamic_cast<DragButton*>(event.target);
    if (const auto* const piece = button ? std::any_cast<WeaponPtr>(&button->data) : nullptr)
    {
        openPiece(*piece);
    }
    else if (const auto slot = std::ranges::find(emptySlots, event.target); slot != emptySlots.end())
    {
        tabs->setSelectIndex(static_cast<int>(slot - emptySlots.begin())); // Shows what could lie there.
    }
}

void EquipmentInfo::openPiece(const WeaponPtr& piece)
{
    playTapSound();
    sendEvent(PlugEventType::OPEN_SUB_HERO_TREA_POPUP, PieceChoice{piece, chosen->heroid});
}
