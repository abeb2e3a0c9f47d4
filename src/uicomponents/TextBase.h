#pragma once

#include "engine/display/TextField.h"
#include "uicomponents/Component.h"

namespace ui
{

/// A text.
class TextBase : public Component
{
public:
    /// Made on first use: one line that is as long as its text.
    engine::TextField& textField();

    /// Takes another one, which may stand elsewhere.
    void setTextField(std::shared_ptr<engine::TextField> field);

    /// What was last set.
    const std::string& label() const { return content; }
    void setLabel(std::string text);

    /// With the markup that readMarkup() knows.
    void setHtmlText(std::string text);

protected:
    void configStyle() override;
    void drawLayout() override;

private:
    void show();

    std::shared_ptr<engine::TextField> field;
    std::string content;
    bool hasMarkup = false;
};

} // namespace ui
