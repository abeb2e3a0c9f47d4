#pragma once

#include "core/view/View.h"

/// People, lambs and eagles over the town.
class TownSheepView : public View
{
protected:
    void initUI() override;
};

/// The same over the land around it.
class CitySheepView : public View
{
protected:
    void initUI() override;
};
