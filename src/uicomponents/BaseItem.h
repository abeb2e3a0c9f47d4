#pragma once

#include "engine/display/Image.h"
#include "engine/display/TextField.h"
#include "uicomponents/AbstractButton.h"

#include <any>

namespace ui
{

/// What a row shows, and whatever its owner wants to find again.
struct ItemValue
{
    std::string label;
    std::any data;

    bool isEmpty() const { return label.empty() && !data.has_value(); }
};

/// A row that can be selected: a text on a ground whose colour tells the state. Without a value it is hidden.
/// Rows are as wide as they are told, and all equally high.
class BaseItem : public AbstractButton
{
public:
    static constexpr float rowHeight = 20;

    const ItemValue& value() const { return shown; }
    void show(ItemValue value);
    void hide();

    engine::Rect ownBounds() const override;

protected:
    static constexpr std::string_view UPDATE = "update";

    void onMade() override;
    void configStyle() override;
    void draw() override;
    void drawLayout() override;

    /// Makes what shows the value.
    virtual void initView();
    virtual void updateView();
    virtual void setState(MouseState state);

    /// From the style's table of colours.
    engine::Color getColor(std::string_view key) const;

private:
    ItemValue shown;
    StylePtr fillColor;
    std::shared_ptr<engine::Quad> ground;
    std::shared_ptr<engine::TextField> view;
};

} // namespace ui
