#pragma once

#include "core/view/Display.h"

#include <optional>
#include <string>

/// How the caption of a SelectButton looks.
struct SelectCaption
{
    std::string fontName;
    float fontSize = 12;
    engine::Color colorUp = engine::black;
    engine::Color colorDown = engine::black;
    bool bold = false;
    std::optional<engine::HorizontalAlign> halign; ///< Nothing: centred.
    float lhAlign = 0;                             ///< The caption's x when it is aligned.
};

/// A picture with two states: a check box by itself, a tab or a radio button in a SelectGroup. Every setting
/// of the state sends "change", which does not bubble.
class SelectButton : public Container
{
public:
    SelectButton(TexturePtr upState, TexturePtr downState, std::string text = "", SelectCaption style = {});

    bool isSelected() const { return selected; }
    void setSelected(bool isSelected);

    /// Whether a touch changes the state by itself; on at the start.
    bool isAuto() const { return togglesItself; }
    void setAuto(bool isAuto) { togglesItself = isAuto; }

    TextField& captionField() { return *caption; }

protected:
    void onMade() override;

private:
    void buildCaption();
    void onTouch(const engine::TouchEvent& event);

    TexturePtr upTexture;
    TexturePtr downTexture;
    std::string text;
    SelectCaption style;
    Image* up = nullptr;
    Image* down = nullptr;
    TextField* caption = nullptr;
    bool selected = false;
    bool togglesItself = true;
};
