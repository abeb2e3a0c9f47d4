#include "module/comp/TextInput.h"

#include "core/view/TextLook.h"
#include "engine/text/Letters.h"
#include "module/comp/SoleTouch.h"
#include "module/comp/SpecialInput.h"

#include <charconv>
#include <limits>
#include <utility>

namespace
{

constexpr float blankAlpha = 0.4F;

/// A dot for each letter.
std::string masked(const std::string& text)
{
    std::string dots;
    for (std::size_t count = engine::splitLetters(text).size(); count > 0; --count)
    {
        dots += "•";
    }
    return dots;
}

} // namespace

TextInput::TextInput(float width, float height, TextInputSettings settings)
    : TextField(width, height, "", {.font = "", .size = settings.size, .color = settings.color}),
      rules(std::move(settings))
{
}

void TextInput::onMade()
{
    setAlign(rules.hAlign, rules.vAlign);
    setWordWrap(rules.wraps());
    setShrinkToFit(!rules.wraps()); // A long line stays inside its entry,
    setCutOff(rules.wraps());       // and so does a long text.
    addRim(*this);
    setText(rules.blankText);
    addEventListener(UiEvent::touch, this, &TextInput::onTouch);
}

int TextInput::number() const
{
    int number = 0;
    const auto result = std::from_chars(content.data(), content.data() + content.size(), number);
    return result.ec == std::errc::result_out_of_range ? std::numeric_limits<int>::max() : number;
}

void TextInput::setText(std::string text)
{
    content = std::move(text);
    const bool isPlaceholder = !rules.blankText.empty() && isBlank();
    TextField::setText(rules.masked && !isPlaceholder ? masked(content) : content);
    setAlpha(isPlaceholder ? blankAlpha : 1);
}

void TextInput::enterText(const std::string& text)
{
    setText(text);
    dispatchEvent(UiEvent::change, engine::Payload(content), true);
}

void TextInput::onTouch(const TouchEvent& event)
{
    if (soleTouch(event, TouchPhase::began) && !SpecialInput::ins().isOnStage())
    {
        SpecialInput::ins().update(*this);
    }
}
