#pragma once

#include "Assets.h"
#include "module/map/field/mission/BaseView.h"

class TroopList;

namespace mission
{

/// The step in which the player chooses the soldiers.
class Troop : public BaseView
{
public:
    explicit Troop(FolderPictures atlas);

    void getResult(MissionData& data) const override;

protected:
    void initUI() override;
    void onTriggered(Event& event) override;

private:
    FolderPictures pictures;
    TroopList* troops = nullptr;
    Button* nextBtn = nullptr;
};

} // namespace mission
