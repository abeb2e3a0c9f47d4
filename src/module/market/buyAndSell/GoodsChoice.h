#pragma once

#include "config/MarketLimits.h"
#include "core/view/View.h"

class NumberChoice;
class SelectGroup;

/// A resource of the current city, and how much of it: no more than there is, nor than the marketplace
/// allows. The bubbling "change" tells of both.
class GoodsChoice : public View
{
public:
    /// Which of the marketplace's limits holds.
    explicit GoodsChoice(int MarketLimits::*allowed) : limit(allowed) {}

    int resource() const; ///< See MarketResource.
    int amount() const;
    int stock() const;
    int most() const;

protected:
    void initUI() override;

private:
    void buildResources();
    void onResourceChosen(Event& event);

    int MarketLimits::*limit;
    SelectGroup* resources = nullptr;
    NumberChoice* number = nullptr;
};
