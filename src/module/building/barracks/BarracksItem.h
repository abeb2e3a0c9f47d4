#pragma once

#include "module/sub/LevelUpItemView.h"

struct ConstructInfo;

/// A kind of soldier or fortification, and how many the city has. A tap leads to where more are recruited.
class BarracksItem : public LevelUpItemView
{
public:
    explicit BarracksItem(const ConstructInfo& shown);

protected:
    void onTriggered(Event& event) override;

private:
    const ConstructInfo& unit;
};
