#pragma once

#include "module/comp/PopupFrameView.h"
#include "module/equipment/Weapon.h"

#include <vector>

struct ItemInfo;

/// What is done to one socket: what drilling costs, or which gem shall be set.
class DrillTipsView : public PopupFrameView
{
public:
    /// `socketIndex`: from 0.
    DrillTipsView(WeaponPtr chosenPiece, int socketIndex);

protected:
    void initUI() override;
    void onTriggered(Event& event) override;

private:
    enum class Work
    {
        drill,
        inlay,
        replace
    };

    void buildBand(std::string_view firstId, std::string_view secondId);
    void buildNote(std::string_view textId, const Rect& area);
    void buildCosts();
    void buildGems();
    void buildGem(const ItemInfo& item, bool fits, float y, Container& sheet);
    void buildExchange();
    void showGem(int item, float x, float y, Container& parent);
    void onGemChosen(int index);
    void order();

    WeaponPtr piece;
    int socket;
    int oldGem;
    Work work;
    int gem = 0;           ///< The chosen one; 0: none.
    std::vector<int> gems; ///< Those that fit.
    Container* newGem = nullptr;
    Button* okBtn = nullptr;
    Button* drillBtn = nullptr; ///< Leads to where drills are sold.
};
