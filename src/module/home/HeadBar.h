#pragma once

#include "core/view/View.h"

/// The strip along the top: the lord, the city, the balance and the resources. Each part opens its screen.
class HeadBar : public View
{
protected:
    void initUI() override;
};
