#pragma once

#include "core/view/View.h"
#include "module/equipment/Weapon.h"

#include <vector>

class SelectButton;
class SelectGroup;

/// The stones and the wand that help a piece to its next level, and the chance that they give. Its owner
/// places it where the stones begin.
class EnhancingChance : public View
{
public:
    static bool canGrow(const Weapon& piece);

    /// Nothing can be chosen before. A piece that can't grow is offered no help. News of the same piece leave
    /// the number of stones, unless it needs others now.
    void setPiece(const WeaponPtr& newPiece);

    /// For the next attempt: one, the fewest.
    void resetStones();

    int stones() const; ///< Of the kind that the piece's level wants.
    bool hasWand() const;

protected:
    void initUI() override;
    void onTriggered(Event& event) override;

private:
    void buildStones();
    void buildWand();
    void showChance();

    WeaponPtr piece;
    Container* stonePart = nullptr;
    std::vector<TextField*> stoneTexts;
    SelectGroup* stoneChoice = nullptr;
    Container* wandPart = nullptr;
    SelectButton* wand = nullptr;
    TextField* chanceText = nullptr;
};
