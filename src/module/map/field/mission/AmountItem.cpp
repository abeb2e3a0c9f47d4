#include "module/map/field/mission/AmountItem.h"

#include "core/view/Placing.h"
#include "module/comp/SpecialInput.h"
#include "module/comp/TextInput.h"
#include "module/comp/TouchImage.h"
#include "module/comp/ValueBar.h"
#include "utils/NumUtil.h"

#include <algorithm>
#include <utility>

namespace
{

constexpr float margin = 24;
constexpr float textX = 152;
constexpr float right = AmountItem::width - margin;
constexpr float boxWidth = 148;
constexpr float boxHeight = 44;
constexpr float boxX = right - boxWidth;
constexpr float top = 12;
constexpr int maxDigits = 10;
constexpr double sliderStep = 100;

} // namespace

AmountItem::AmountItem(Settings row) : settings(std::move(row))
{
    settings.max = std::max(settings.max, 0);
    chosen = std::clamp(settings.value, 0, settings.max);
}

void AmountItem::initUI()
{
    View::initUI();
    buildPicture();
    buildText({.text = settings.name,
               .area = {textX, top, boxX - textX - 8, boxHeight},
               .size = 22,
               .color = parchment::value,
               .align = TextAlign::left,
               .isOneLine = true});
    buildNumber();
    buildSlider();
    buildImage("mission_hr", 10, H - 4, width - 20);
}

void AmountItem::buildPicture()
{
    Image& picture = buildImage(settings.picture);
    Image& frame = buildImage("sub_technology_frame", margin, 7);
    centerOn(picture, frame);
}

/// A finger that comes down on the number may also want to scroll: only a tap opens the keyboard.
void AmountItem::buildNumber()
{
    numberBox = &addChild<TouchImage>(Picture("comp_input_bg_148_44"));
    numberBox->setPosition(boxX, top);
    numberBox->setName("input_amount");
    number = &buildInput({.size = 22, .color = parchment::text, .maxChars = maxDigits, .restrict = "0-9"},
                         {.area = {boxX + 6, top, boxWidth - 12, boxHeight}, .name = "text_amount"});
    number->setText(std::to_string(chosen));
    number->setTouchable(false);
}

void AmountItem::buildSlider()
{
    constexpr float y = 58;
    constexpr float labelY = 110;
    slider = &addChild<ValueBar>();
    slider->setPosition(textX, y);
    slider->setWidth(right - textX);
    slider->step = sliderStep;
    slider->setMax(settings.max);
    slider->setValue(chosen);
    buildText({.text = "0",
               .area = {textX, labelY, 40, 26},
               .size = 18,
               .color = parchment::label,
               .align = TextAlign::left});
    maxText = &buildText({.text = NumUtil::withCommas(settings.max),
                          .area = {boxX, labelY, boxWidth, 26},
                          .size = 18,
                          .color = parchment::label,
                          .align = TextAlign::right});
}

void AmountItem::setMax(int most)
{
    settings.max = std::max(most, 0);
    maxText->setText(NumUtil::withCommas(settings.max));
    slider->setMax(settings.max); // Tells of the new choice.
}

void AmountItem::addListeners()
{
    View::addListeners();
    slider->addEventListener(UiEvent::change, this, &AmountItem::onSlid);
    number->addEventListener(UiEvent::change, this, &AmountItem::onTyped);
}

void AmountItem::onTriggered(Event& event)
{
    event.stop();
    if (event.target == numberBox)
    {
        SpecialInput::ins().update(*number);
    }
}

void AmountItem::onSlid(Event& event)
{
    event.stop();
    choose(static_cast<int>(slider->value()));
}

void AmountItem::onTyped(Event& event)
{
    event.stop();
    choose(number->number());
}

void AmountItem::choose(int amount)
{
    chosen = std::clamp(amount, 0, settings.max);
    number->setText(std::to_string(chosen));
    slider->setValue(chosen);
    dispatchEvent(UiEvent::change, engine::Payload(chosen), true);
}
