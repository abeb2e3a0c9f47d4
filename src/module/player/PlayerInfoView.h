#pragma once

#include "core/view/View.h"

struct SimpleCity;
class Slip;

/// The lord: portrait, name, rank and strength, and the list of the cities.
class PlayerInfoView : public View
{
protected:
    void initUI() override;
    void addListeners() override;
    void onTriggered(Event& event) override;

private:
    void buildPanel();
    void buildPortrait();
    void buildFacts();
    void buildCityList();
    std::shared_ptr<Container> buildCityRow(const SimpleCity& city);
    TextField& buildLine(const std::string& text, float x, float y, float size = 19);

    void rebuild();
    void onCitiesChanged();
    void showStrength();
    static void offerBoosters(int type);
    void switchCity(int cityId);

    Button* portrait = nullptr;
    Button* attackBtn = nullptr;
    Button* defenceBtn = nullptr;
    TextField* cityText = nullptr;
    TextField* attackText = nullptr;
    TextField* defenceText = nullptr;
    std::shared_ptr<Slip> list;
};
