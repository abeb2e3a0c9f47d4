/*
 * Declares the lord's page, with raw pointers to the children that initUI makes and that later
 * events update or compare.
 */
#pragma once

#include "core/view/View.h"

struct SimpleCity;
class RowList;

/// The lord: portrait, name, level and strength, and the list of the cities.
class PlayerInfoView : public View
{
protected:
    void initUI() override;
    void addListeners() override;
    void onTriggered(Event& event) override;

private:
    void buildPortrait();
    void buildFacts();
    void buildCityList();
    void fillCityList();
    void addCity(const SimpleCity& city);
    TextField& buildFact(std::string_view labelId, const std::string& value, const Rect& area,
                         float size = 19);

    void rebuild();
    void onCitiesChanged();
    void showStrength();
    static void offerBoosters(int type);
    void switchCity(int cityId);

    // These pointers own nothing: they refer to children of the view, and rebuild replaces them
    // all.
    Button* portrait = nullptr;
    Button* attackBtn = nullptr;
    Button* defenceBtn = nullptr;
    // Rewritten by onCitiesChanged, the two below it by showStrength.
    TextField* cityText = nullptr;
    TextField* attackText = nullptr;
    TextField* defenceText = nullptr;
    Image* sketch = nullptr; ///< Only below a short list.
    RowList* list = nullptr;
};
