#pragma once

#include "core/view/View.h"

/// All technologies, first those whose next level can be researched now.
class RerdanaView : public View
{
protected:
    void initUI() override;
};
