#pragma once

#include "core/view/View.h"

/// Every kind of soldier that the barracks train.
class BarracksRecruit : public View
{
protected:
    void initUI() override;
};
