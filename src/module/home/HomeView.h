#pragma once

#include "core/view/View.h"

/// The screen under every other one: a map with the bars around it.
class HomeView : public View
{
public:
    HomeView();

protected:
    void initUI() override;
    void addListeners() override;
    void onAddToStage() override;
    void onTriggered(Event& event) override;

private:
    void openTown();
    void openCity();
    void openField();
    void showMap(std::shared_ptr<View> map);
    void pulse(bool isFirst);

    int wantedMap = 0; ///< Counts, for the world map takes a moment to load.
    Container* mapCtn = nullptr;
    Container* townAndCityCtn = nullptr; ///< What the world map has no use for.
    Button* buffBtn = nullptr;
    Button* btnQues = nullptr;
};
