#pragma once

#include "core/view/View.h"
#include "module/equipment/Weapon.h"
#include "module/hero/HeroBaseInfo.h"

#include <vector>

struct Place;
class PlaceRow;
class SelectGroup;

/// A piece and the hero who is to wear it, for the popup that "plug_event_open_sub_hero_trea_popup" opens.
struct PieceChoice
{
    WeaponPtr piece;
    int heroid;
};

/// The second page of the hero screen: what a hero wears, and what lies about for them.
class EquipmentInfo : public View
{
public:
    explicit EquipmentInfo(float pageTop) : top(pageTop) {}

protected:
    void initUI() override;
    void addListeners() override;
    void onTriggered(Event& event) override;

private:
    void buildDoll();
    void buildTabs();
    std::vector<WeaponPtr> freePieces() const;
    std::vector<Place> freePlaces() const;

    void onTabChosen(Event& event);
    void onPieceTapped(int index);
    void refresh();
    void chooseHero(int index);
    void openPiece(const WeaponPtr& piece);

    float top;
    std::vector<HeroPtr> heroes;
    HeroPtr chosen;                  ///< Null while there is none.
    std::vector<Button*> emptySlots; ///< By the type of the pieces; what is worn lies over them.
    Container* worn = nullptr;
    SelectGroup* tabs = nullptr;
    PlaceRow* pieceRow = nullptr;
    PlaceRow* heroRow = nullptr;
};
