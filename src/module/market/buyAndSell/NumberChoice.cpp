/*
 * Keeps one number in whole units and shows it in a text entry and on a slider. Typing and sliding
 * both end in setValue, which brings the number into range, rewrites both controls and announces
 * it. Only the text is in wholes and decimals; range, slider and event count in units.
 */
#include "module/market/buyAndSell/NumberChoice.h"

#include "module/comp/TextInput.h"
#include "module/comp/ValueBar.h"

#include <algorithm>
#include <charconv>
#include <cmath>

namespace
{

/// Nothing for a text like "0..5".
std::optional<double> readNumber(const std::string& text)
{
    double number = 0;
    const char* const end = text.data() + text.size();
    const auto [rest, error] = std::from_chars(text.data(), end, number);
    // from_chars reports an error for an empty text, and reads "0..5" only up to the second point;
    // both give nothing.
    return error == std::errc() && rest == end ? std::optional(number) : std::nullopt;
}

} // namespace

void NumberChoice::initUI()
{
    View::initUI();
    buildImage("comp_input_bg_123_44");
    const bool isWhole = range.unitsInWhole == 1;
    entry = &buildInput({.size = 20,
                         .color = parchment::value,
                         .maxChars = 10,
                         .restrict = isWhole ? "0-9" : "0-9.",
                         .hAlign = engine::HorizontalAlign::right},
                        {.area = {8, 0, 105, 44}, .name = range.name});
    slider = &addChild<ValueBar>();
    slider->setPosition(130, -5);
    slider->step = range.step;
    slider->setMin(range.least);
    slider->setMax(range.most);
    // Added after the bounds, so that a change caused by setting them cannot reach onSlid and
    // replace the starting number.
    entry->addEventListener(UiEvent::change, this, &NumberChoice::onTyped);
    slider->addEventListener(UiEvent::change, this, &NumberChoice::onSlid);
    setValue(units);
}

void NumberChoice::setMost(int most)
{
    // Stored before the slider learns of it, since a change from the slider leads to setValue,
    // which clamps by range.
    range.most = most;
    slider->setMax(most); // Brings the number down if need be.
}

void NumberChoice::onTyped(Event& event)
{
    event.stop();
    const std::optional<double> typed = readNumber(entry->text());
    // With 100 units in a whole, "2.5" becomes 250. Unreadable text brings the last number back.
    setValue(typed ? *typed * range.unitsInWhole : units);
}

void NumberChoice::onSlid(Event& event)
{
    event.stop();
    setValue(slider->value());
}

void NumberChoice::setValue(double wanted)
{
    // std::clamp requires that the lower bound is not above the upper one; if most is below least,
    // least wins.
    const double within = std::clamp<double>(wanted, range.least, std::max(range.least, range.most));
    // 0.29 * 100 falls just short of 29 in binary, and the cast alone would make it 28.
    units = static_cast<int>(range.unitsInWhole == 1 ? within : std::round(within));
    entry->setText(text());
    slider->setValue(units);
    dispatchEvent(UiEvent::change, engine::Payload(units), true);
}

std::string NumberChoice::text() const
{
    if (range.unitsInWhole == 1)
    {
        return std::to_string(units);
    }
    // 205 units with 100 in a whole leave part 5 and give "2.05"; without the added zero it would
    // read 2.5.
    const int part = units % range.unitsInWhole;
    return std::to_string(units / range.unitsInWhole) + (part < 10 ? ".0" : ".") + std::to_string(part);
}
