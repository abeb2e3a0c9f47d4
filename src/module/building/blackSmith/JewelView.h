#pragma once

#include "module/building/blackSmith/SmithPanel.h"

#include <vector>

struct ItemInfo;
struct Message;

/// Four equal gems become one of the next level, in a circle of light.
class JewelView : public SmithPanel
{
protected:
    void initUI() override;
    void addListeners() override;
    void onTriggered(Event& event) override;
    void askStores() override;

private:
    void buildDetails();
    void buildCircle();

    std::vector<Place> takeGems();
    void showGem(int index);
    void choose(int index);
    void showCircle(const ItemInfo& gem);
    void addGem(int item, int place);
    void addGlow(int place);

    void onItems();
    void onTransmuted(const Message& reply);
    void gather();
    void turnLight();
    void endShow();

    std::vector<ItemInfo*> gems; ///< As the row shows them.
    int chosen = 0;              ///< An item; 0: none.
    int sent = 0;                ///< The gem that is being transmuted.
    bool isLocked = false;
    bool isShowing = false; ///< The success; the new list waits for its end.
    PlaceRow* row = nullptr;
    Container* picture = nullptr;
    TextField* nameText = nullptr;
    TextField* countText = nullptr;
    TextField* noteText = nullptr;
    Container* lights = nullptr; ///< Below the gems.
    Container* circle = nullptr; ///< The gems.
    Button* plusBtn = nullptr;
    Button* transmuteBtn = nullptr;
};
