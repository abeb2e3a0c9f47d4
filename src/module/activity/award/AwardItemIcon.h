#pragma once

#include "core/view/View.h"
#include "module/activity/award/ItemVO.h"

/// The tile of one reward.
class AwardItemIcon : public View
{
public:
    explicit AwardItemIcon(ItemVO item);

    ItemVO data;

protected:
    void initUI() override;

private:
    void buildPicture(float width, float height);
};
