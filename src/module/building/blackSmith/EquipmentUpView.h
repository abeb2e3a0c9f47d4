#pragma once

#include "module/building/blackSmith/SmithPanel.h"
#include "module/equipment/Weapon.h"
#include "module/guide/GuideScript.h"

#include <vector>

struct Message;
class PieceHead;
class SelectButton;
class SelectGroup;

/// Where equipment gets its levels. Stones and wands raise the chance, and a failure can cost more than them.
class EquipmentUpView : public SmithPanel
{
protected:
    void initUI() override;
    void addListeners() override;
    void initData() override;
    void onTriggered(Event& event) override;
    void askStores() override;

private:
    void buildHelpers();
    void buildEnhancing();
    void buildNothing();

    void choose(WeaponPtr piece);
    void showPiece();
    void showHelpers();
    void showChance();
    int stones() const;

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
    Container* stonePart = nullptr;
    Container* enhancing = nullptr; ///< The wand and the button.
    Container* wandPart = nullptr;
    Image* sketch = nullptr; ///< In place of both.
    PieceHead* head = nullptr;
    TextField* bonusText = nullptr;
    TextField* costText = nullptr;
    TextField* chanceText = nullptr;
    std::vector<TextField*> stoneTexts;
    SelectGroup* stoneChoice = nullptr;
    SelectButton* wand = nullptr;
    Button* plusBtn = nullptr;
    Button* enhanceBtn = nullptr;
    GuideScript lesson;
};
