#pragma once

#include "core/view/View.h"
#include "module/hero/HeroBaseInfo.h"

class SelectGroup;

/// The training ground of one hero: the choices, or what runs and how long it still takes. A hero whose state
/// has changed gets a new one, with the same line marked.
class HeroTrainView : public View
{
public:
    /// `markedLine`: -1 for none.
    explicit HeroTrainView(HeroPtr trainee, int markedLine = 0);

    void selectFirst();
    int marked() const;

    /// What a tap on the train button does, also while there is none.
    void train();

protected:
    void initUI() override;
    void onTriggered(Event& event) override;

private:
    void buildChoices();
    void buildSwitch();
    void buildFixed();
    void buildHeading(std::string_view textId);
    void buildRadios(int count);
    void buildTime();
    void onSwitched(int index);

    HeroPtr hero;
    int firstMarked;
    SelectGroup* choices = nullptr;
    Button* trainBtn = nullptr;
};
