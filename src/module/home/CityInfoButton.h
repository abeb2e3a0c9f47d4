#pragma once

#include "core/view/View.h"

/// The current city and where it lies. Opens the list of the player's cities.
class CityInfoButton : public View
{
protected:
    void initUI() override;
    void addListeners() override;
    void initData() override;
    void onTriggered(Event& event) override;

private:
    void refresh();

    TextField* _nameText = nullptr;
    TextField* _posText = nullptr;
};
