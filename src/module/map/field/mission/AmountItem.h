#pragma once

#include "core/view/View.h"

#include <string>

class TextInput;
class TouchImage;
class ValueBar;

/// A row in which the player chooses how many of something, with a slider or by typing the number. The
/// bubbling "change" tells that it was done.
class AmountItem : public View
{
public:
    static constexpr float H = 148;
    static constexpr float width = 528;

    struct Settings
    {
        Picture picture; ///< Stands in a frame of 119 x 131.
        std::string name;
        int max = 1;
        int value = 0; ///< Chosen at the start.
    };

    explicit AmountItem(Settings row);

    int value() const { return chosen; }
    int max() const { return settings.max; }

    /// What was chosen stays, as far as there is so much.
    void setMax(int most);

protected:
    void initUI() override;
    void addListeners() override;
    void onTriggered(Event& event) override;

private:
    void buildPicture();
    void buildNumber();
    void buildSlider();
    void onSlid(Event& event);
    void onTyped(Event& event);
    void choose(int amount);

    Settings settings;
    int chosen = 0;
    TextInput* number = nullptr;
    TouchImage* numberBox = nullptr;
    ValueBar* slider = nullptr;
    TextField* maxText = nullptr;
};
