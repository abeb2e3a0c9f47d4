#pragma once

#include "module/sub/LevelUpItemView.h"

struct ArmsTrainingInfo;

/// What one kind of soldier can be trained in. It opens only for a finger that keeps still.
class SoldierItem : public LevelUpItemView
{
public:
    explicit SoldierItem(const ArmsTrainingInfo& shown);

protected:
    void addListeners() override;
    void onTriggered(Event& event) override;

private:
    void onTouch(const TouchEvent& event);

    int id;
    bool hasMoved = false;
};
