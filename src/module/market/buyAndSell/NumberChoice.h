#pragma once

#include "core/view/View.h"

class TextInput;
class ValueBar;

/// A number to be typed or slid. It counts in whole units, such as hundredths for prices: binary fractions
/// would not add up. The bubbling "change" tells the number.
class NumberChoice : public View
{
public:
    struct Range
    {
        int least = 0;
        int most = 1;
        int step = 1;         ///< Of the slider's buttons.
        int unitsInWhole = 1; ///< 100: two decimals are shown.
        std::string name;     ///< Of the entry.
    };

    explicit NumberChoice(Range allowed) : range(std::move(allowed)), units(range.least) {}

    int value() const { return units; }

    /// A number above it falls to it.
    void setMost(int most);

protected:
    void initUI() override;

private:
    void onTyped(Event& event);
    void onSlid(Event& event);
    void setValue(double wanted);
    std::string text() const;

    Range range;
    int units;
    TextInput* entry = nullptr;
    ValueBar* slider = nullptr;
};
