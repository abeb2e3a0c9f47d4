#pragma once

#include "core/view/View.h"
#include "module/map/common/MapView.h"

/// Offers what can be built on an empty lot.
class BuildInfoView : public View
{
public:
    explicit BuildInfoView(LotChoice lot);

protected:
    void initUI() override;
    void onTriggered(Event& event) override;

private:
    LotChoice choice;
};
