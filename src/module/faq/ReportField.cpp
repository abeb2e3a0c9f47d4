/*
 * Lays a hint over a text input and shows it while the input is empty. Each change of the input
 * reaches onChanged, which switches the hint and, once the entry has been emptied again, may
 * replace its words.
 */
#include "module/faq/ReportField.h"

#include "module/comp/InputBg.h"

void ReportField::initUI()
{
    View::initUI();
    constexpr float margin = 12;
    constexpr float top = 8;
    constexpr float lineHeight = 28;
    addChild<InputBg>(settings.size.x, settings.size.y);
    TextInputSettings rules = settings.rules;
    rules.color = parchment::text;
    rules.hAlign = engine::HorizontalAlign::left;
    rules.vAlign = engine::VerticalAlign::top;
    // The margin counts on both sides: an entry 320 wide leaves 296 for the text.
    const float width = settings.size.x - 2 * margin;
    input = &buildInput(rules, {.area = {margin, top, width, settings.size.y - top}, .name = settings.name});
    input->addEventListener(UiEvent::change, this, &ReportField::onChanged);
    hint = &buildText({.text = settings.hint,
                       .area = {margin, top, width, lineHeight},
                       .color = parchment::label,
                       .align = TextAlign::left});
}

void ReportField::onChanged()
{
    hint->setVisible(text().empty());
    // A std::function that holds nothing counts as false, so without laterHint the first hint
    // comes back.
    if (text().empty() && settings.laterHint)
    {
        hint->setText(settings.laterHint());
    }
}
