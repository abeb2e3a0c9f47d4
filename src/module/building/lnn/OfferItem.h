#pragma once

#include "core/view/View.h"
#include "module/building/lnn/InnHero.h"

#include <cstdint>

class DragButton;

/// A hero at the inn. A tap on the row shows what they can do, the next one what they cost.
class OfferItem : public View
{
public:
    OfferItem(InnHero offer, int offerIndex) : hero(std::move(offer)), index(offerIndex) {}

protected:
    void initUI() override;
    void onTriggered(Event& event) override;

private:
    void buildSummary();
    void buildStats();
    std::int64_t price() const;

    InnHero hero;
    int index; ///< Its place in the server's list.
    DragButton* row = nullptr;
    Container* summary = nullptr;
    Container* stats = nullptr;
    DragButton* hireBtn = nullptr;
};
