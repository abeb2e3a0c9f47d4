#pragma once

#include "uicomponents/Style.h"

namespace ui
{

/// The styles of the components by their classes' names. The default table is installed with the first look
/// into it, unless somebody has brought styles of their own before.
class StyleManager
{
public:
    using Styles = std::map<std::string, StylePtr, std::less<>>;

    /// Null when there is none.
    StylePtr getStyle(std::string_view name);

    /// Replaces each style that has the same name.
    void setStyles(const Styles& styles);

private:
    Styles table;
    bool initedStyle = false;
};

} // namespace ui
