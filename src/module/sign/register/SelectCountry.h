#pragma once

#include "module/sign/register/NewLordChoice.h"
#include "module/sign/register/NewLordScreen.h"

/// Lets a new lord choose one of the seven nations, and founds the city.
class SelectCountry : public NewLordScreen
{
public:
    explicit SelectCountry(NewLordChoice newLord) : choice(std::move(newLord)) {}

protected:
    void initUI() override;
    void onTriggered(Event& event) override;

private:
    void onNationChosen(int position);

    NewLordChoice choice;
    int index = 0;
    Image* arms = nullptr; ///< Of the chosen nation.
    TextField* description = nullptr;
    Button* createBtn = nullptr;
    Button* backBtn = nullptr;
};
