#pragma once

#include "core/view/View.h"

#include <string>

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
    void onLoaded(const std::string& tag);

    TextField* _nameText = nullptr;
    TextField* _posText = nullptr;
};
