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

    void setLabel(std::string text);

    /// With the markup that readMarkup() knows.
    void setHtmlText(std::string text);

    // What was last set, in either way.
    const std::string& label() const { return content; }
    const std::string& text() const { return content; }
    const std::string& htmlText() const { return content; }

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
