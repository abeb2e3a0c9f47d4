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

    const std::string& label();
    void setLabel(std::string text);
    void setIcon(std::shared_ptr<DisplayObject> icon);
    IconLabel& iconLabel();

protected:
    void configUI() override;
    void configStyle() override;
    void drawBackground() override;

private:
    std::shared_ptr<IconLabel> caption;
    std::string firstLabel;
    bool beginsAsToggle;
};

} // namespace ui
