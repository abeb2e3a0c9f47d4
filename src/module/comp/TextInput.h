#pragma once

#include "core/view/Display.h"

#include <string>

struct TextInputSettings
{
    float size = 18;
    engine::Color color = engine::black;
    bool wordWrap = false;
    int maxChars = 0;     ///< 0: no limit.
    std::string restrict; ///< Characters and ranges that may be typed, like "a-zA-Z0-9"; empty: all.
    engine::HorizontalAlign hAlign = engine::HorizontalAlign::center;
    engine::VerticalAlign vAlign = engine::VerticalAlign::center;
    std::string blankText;     ///< Shown dimmed while nothing has been entered.
    bool masked = false;       ///< For passwords: dots in place of the letters, also while they are typed.
    bool severalLines = false; ///< Keeps line breaks; its lines wrap, too.

    bool wraps() const { return wordWrap || severalLines; }
};

/// A place to enter text. A tap opens the editor, whose OK sends the bubbling "change" with the text.
class TextInput : public TextField
{
public:
    TextInput(float width, float height, TextInputSettings settings);

    const TextInputSettings& settings() const { return rules; }

    /// What was entered; the placeholder when nothing was.
    const std::string& text() const { return content; }

    /// What was entered as a number: 0 for nothing, and the largest one for more than a number can hold.
    int number() const;

    /// Fills the entry without an event.
    void setText(std::string text);

    /// What the player has entered: fills the entry and sends "change", also when nothing changed.
    void enterText(const std::string& text);

    /// Whether only the placeholder is there.
    bool isBlank() const { return content == rules.blankText; }

protected:
    void onMade() override;

private:
    void onTouch(const engine::TouchEvent& event);

    TextInputSettings rules;
    std::string content;
};
