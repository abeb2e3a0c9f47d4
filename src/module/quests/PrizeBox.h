#pragma once

#include "core/view/View.h"

#include <string>

/// What a prize tile shows.
struct PrizeData
{
    std::string picName; ///< In the shared asset manager; empty: no picture.
    int count = 0;       ///< 0: no number.
};

/// A prize: its picture in a frame, with the count in a corner. Its place is that of its middle.
///
///     addChild<PrizeBox>(PrizeData{.picName = "item156", .count = 2}).setPosition(x, y);
class PrizeBox : public View
{
public:
    explicit PrizeBox(PrizeData prize);

    const PrizeData data;

protected:
    void initUI() override;
};
