#pragma once

#include "uicomponents/BaseButton.h"
#include "uicomponents/IconLabel.h"

namespace ui
{

/// The usual button: a skin, a text and an icon.
///
///     auto& more = addChild<ui::Button>("More");
///     more.setSkin(...);
class Button : public BaseButton
{
public:
    explicit Button(std::string text = "", bool isToggle = false);

    /// Takes the place of a picture and wears it as its skin. The label is written into the picture's child
    /// "txt_btnlabel", or else into the given field.
    explicit Button(std::shared_ptr<DisplayObject> source, bool isToggle = false,
                    std::shared_ptr<engine::TextField> labelField = nullptr, std::string text = "");

    const std::string& label();
    void setLabel(std::string text);
    const std::shared_ptr<DisplayObject>& icon() { return iconLabel().icon(); }
    void setIcon(std::shared_ptr<DisplayObject> icon);
    IconLabel& iconLabel();
    void setLabelTextField(std::shared_ptr<engine::TextField> field);

protected:
    void configUI() override;
    void configStyle() override;
    void drawBackground() override;

private:
    void takePlaceOf(DisplayObject& picture);

    std::shared_ptr<IconLabel> caption;
    std::shared_ptr<DisplayObject> source; ///< Until the button stands in its place.
    std::shared_ptr<engine::TextField> givenField;
    std::string firstLabel;
    bool beginsAsToggle;
};

} // namespace ui
