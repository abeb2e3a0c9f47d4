#pragma once

#include "module/building/blackSmith/SmithPanel.h"
#include "module/equipment/Weapon.h"
#include "module/guide/GuideScript.h"

#include <vector>

struct Message;
class EnhancingChance;
class PieceHead;

/// Where equipment gets its levels. A failure can cost more than the stones.
class EquipmentUpView : public SmithPanel
{
protected:
    void initUI() override;
    void addListeners() override;
    void initData() override;
    void onTriggered(Event& event) override;
    void askStores() override;

private:
    void buildNothing();

    void choose(const WeaponPtr& piece);
    void showPiece(const WeaponPtr& piece);
    void announceTop();

    void onPieceTapped(int index);
    void onEquipment();
    void enhance();
    void onEnhanced(const Message& reply);
    void celebrate();
    void endShow(Event& event);
    void endEnhancing();

    std::vector<WeaponPtr> pieces; ///< As the row shows them.
    WeaponPtr chosen;              ///< Null while there is none.
    PlaceRow* row = nullptr;
    Container* details = nullptr; ///< Whatever makes no sense without a piece.
    Image* sketch = nullptr;      ///< For pieces that can't grow.
    PieceHead* head = nullptr;
    TextField* bonusText = nullptr;
    TextField* costText = nullptr;
    EnhancingChance* chance = nullptr;
    Button* plusBtn = nullptr;
    Button* enhanceBtn = nullptr;
    GuideScript lesson;
};
