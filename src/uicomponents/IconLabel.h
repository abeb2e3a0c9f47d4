#pragma once

#include "uicomponents/TextBase.h"

namespace ui
{

/// A text with a small picture beside, above or below it.
class IconLabel : public TextBase
{
public:
    enum Align
    {
        CENTER,
        LEFT,
        RIGHT,
        TOP,
        BOTTOM
    };

    static constexpr float txtPad = 2;

    bool takesKeys() const override { return hasFocus; }

    /// A label on a button leaves the keyboard to the button.
    void setTakesKeys(bool takesThem) { hasFocus = takesThem; }

    const std::shared_ptr<DisplayObject>& icon() const { return picture; }
    void setIcon(std::shared_ptr<DisplayObject> icon);
    void setIcon(const DisplayClass& iconClass) { setIcon(iconClass ? iconClass() : nullptr); }

    /// Where the picture stands beside the text, and both together in the label.
    Align iconAlign() const { return iconSide; }
    void setIconAlign(Align side);
    Align align() const { return place; }
    void setAlign(Align newPlace);

    /// Of text and picture side by side.
    float actualWidth();

    /// A label is only a text and an icon.
    void setSkin(std::shared_ptr<DisplayObject>) override {}

protected:
    void configStyle() override;
    void drawLayout() override;

private:
    void layOutInColumn(engine::Point room);
    void layOutInRow(engine::Point room);

    /// Where something so long begins in the label.
    float start(float length, float room) const;

    std::shared_ptr<DisplayObject> picture;
    Align iconSide = LEFT;
    Align place = LEFT;
    bool hasFocus = true;
};

} // namespace ui
