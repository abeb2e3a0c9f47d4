#pragma once

#include "core/view/Display.h"
#include "core/view/Palette.h"

#include <string>
#include <string_view>
#include <vector>

// What the builders of a View are told. Name the fields that matter, in this order; the others are right for
// most screens. Without a `parent` the new object becomes a child of the view itself.

/// A picture, given by itself or by its name in the shared asset manager.
class Picture
{
public:
    Picture() = default;
    Picture(std::nullptr_t) {}
    Picture(TexturePtr picture) : texture(std::move(picture)) {}
    Picture(std::string_view name);
    Picture(const char* name) : Picture(std::string_view(name)) {}
    Picture(const std::string& name) : Picture(std::string_view(name)) {}

    operator const TexturePtr&() const { return texture; }

private:
    TexturePtr texture;
};

/// Where a text stands in its area. Left and right are in the middle of the height; numbers in a column want
/// the right.
enum class TextAlign
{
    center,
    left,
    right,
    topLeft
};

///     buildText({.text = L("0134002"), .area = {x, y, 330, 34}, .align = TextAlign::left});
struct TextSettings
{
    std::string text;
    Rect area; ///< A width or height of 1 takes the size of the text in that direction.
    float size = 20;
    engine::Color color = parchment::text;
    TextAlign align = TextAlign::center;
    bool isOneLine = false; ///< For names: too many letters get smaller, but never break the line.
    std::string name;
    Container* parent = nullptr;
};

/// The name of a screen. One on parchment takes size 24 and parchment::title.
struct TitleSettings
{
    std::string text;
    Rect area;
    float size = 25;
    engine::Color color = wood::title;
    std::string name;
    Container* parent = nullptr;
};

/// For pictures that need more than a place.
///
///     buildImage({.picture = "comp_hr_item", .y = 62, .width = 500, .parent = &row});
struct ImageSettings
{
    static constexpr float ownSize = -1;

    Picture picture;
    float x = 0;
    float y = 0;
    float width = ownSize; ///< A picture that repeats is tiled, others are stretched.
    float height = ownSize;
    Container* parent = nullptr;
};

///     buildButton({.picture = "comp_button_blue_153_69", .caption = L("0101053"), .x = 310, .y = 700});
struct ButtonSettings
{
    std::string picture; ///< Without the "_up" and "_down" of its two pictures.
    Picture up;          ///< For pictures that are called otherwise or belong to a single screen.
    Picture down;        ///< Without one the button shrinks a little while it is pressed.
    std::string caption;
    float x = 0;
    float y = 0;
    float size = 22;
    engine::Color color = engine::white;
    bool isUsable = true; ///< See setUsable().
    bool isOrder = false; ///< Each tap costs, takes or sends something: a double tap counts once.
    std::string name;
    Container* parent = nullptr;
};

/// A check box, a radio button or a single tab.
///
///     buildSelectButton({.up = "comp_button_radio_up", .down = "comp_button_radio_green_down", .x = 315});
struct SelectSettings
{
    Picture up;
    Picture down; ///< While it is selected.
    std::string caption;
    float x = 0;
    float y = 0;
    float size = 18;
    engine::Color color = wood::faint;
    engine::Color selectedColor = wood::label;
    std::string name;
    Container* parent = nullptr;
};

/// Tabs side by side. The group's "change" tells the index of the one that is chosen.
///
///     auto& tabs = buildTabBar({.up = "comp_button_tab_up_2s",
///                             .down = "comp_button_tab_down_2s",
///                             .tabs = {{L("0113029"), "tab_birds"}, {L("0134009"), "tab_hunts"}},
///                             .x = 13,
///                             .y = 92,
///                             .gap = 10});
///     tabs.addEventListener(UiEvent::change, this, &FalconView::onTabChosen);
///     tabs.setSelectIndex(0);
struct TabSettings
{
    struct Tab
    {
        std::string caption;
        std::string name;
    };

    Picture up;
    Picture down;
    std::vector<Tab> tabs;
    float x = 0;
    float y = 0;
    float gap = 0; ///< Negative: they overlap.
    std::size_t inRow = 5;
    float size = 20;
    engine::Color color = wood::faint;
    engine::Color selectedColor = wood::label;
    Container* parent = nullptr;
};

/// Where an input stands; what it takes is told by TextInputSettings.
///
///     buildInput({.size = 20, .color = parchment::text, .maxChars = 30},
///                {.area = {60, 890, 380, 44}, .name = "input_friend"});
struct InputPlace
{
    Rect area;
    std::string name;
    Container* parent = nullptr;
};

/// A button that can't be used now turns grey and takes no touch.
void setUsable(DisplayObject& button, bool isUsable);
