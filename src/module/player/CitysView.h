#pragma once

#include "module/comp/PopupFrameView.h"

/// The player's cities as numbered lots. A tap makes a city the current one.
class CitysView : public PopupFrameView
{
public:
    CitysView();

protected:
    void initUI() override;
    void onTriggered(Event& event) override;

private:
    void buildCities(float top);
    void buildAdvice(float top);
    DragButton& buildCityItem(int index, float top, std::string_view picture, const std::string& caption);
};
