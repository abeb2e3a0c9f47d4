/*
 * Declares a goods list split into tabs: the overrides supply the number of entries and the look
 * of each, and the private describers each build an entry from one kind of goods.
 */
#pragma once

#include "module/shopAndBackpack/GoodsView.h"

struct ShardInfo;

/// Shows what the player owns, and uses items.
class StorageView : public GoodsView
{
public:
    StorageView();

protected:
    std::size_t countEntries(std::size_t tab) const override;
    PackEntry describe(std::size_t tab, std::size_t index) const override;
    void addListeners() override;
    void onTriggered(Event& event) override;

private:
    // Left incomplete here; the full type is needed where the table is defined.
    struct Tab;
    static const std::array<Tab, tabCount> tabs;

    PackEntry describeItem(std::size_t index) const;
    PackEntry describeEquipment(std::size_t index) const;
    PackEntry describeMaterial(std::size_t index) const;
    PackEntry describeHeroShard(std::size_t index) const;
    PackEntry describeEquipmentShard(std::size_t index) const;
    PackEntry describeShard(const ShardInfo& shard) const;
};
