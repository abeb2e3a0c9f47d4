#pragma once

#include "module/props/PropsItemView.h"

/// An item that brings a buff. It shines when the player owns one, and sparkles when it is used.
class BuffProps : public PropsItemView
{
public:
    /// `sparks`: lies above the list, whose rows are made anew while an item still sparkles.
    BuffProps(const ItemInfo& itemData, Container& sparks) : PropsItemView(itemData), sparkles(sparks) {}

protected:
    void initUI() override;
    void use() override;

private:
    Container& sparkles;
};
