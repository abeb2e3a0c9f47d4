#pragma once

#include "module/msgBox/MoveCityBox.h"

/// Moves a city to a place that the server picks.
class RandomCityBoxView : public MoveCityBox
{
public:
    RandomCityBoxView() { bgH = 370; }

protected:
    void initUI() override;
    void onConfirmed() override;
};
