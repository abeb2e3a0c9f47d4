/*
 * Keeps the table of styles and builds its defaults. The first getStyle() installs them through
 * setStyles(), unless setStyles() was called before; either way the same flag is set, so this
 * happens at most once. Building them looks the skins up by name in the application's registry,
 * and a class that isn't entered by then stays an empty one in its style.
 */
#include "uicomponents/StyleManager.h"

#include "uicomponents/Reflection.h"

namespace ui
{

namespace
{

// The result is const, so one style can stand under several names and inside others without one
// user changing it for the rest.
StylePtr make(Style::Entries entries)
{
    return std::make_shared<const Style>(std::move(entries));
}

// The lookup happens here and its result is stored, so a class entered or replaced later doesn't
// reach a style that is already made.
Style::Value classOf(std::string_view name)
{
    return Reflection::getClass(name);
}

// Adds the two nested styles that TextBase::configStyle() reads to whatever `more` brings.
// emplace() leaves existing entries alone, so a "textFieldStyle" or "textFormatStyle" already in
// `more` would win over the colour and size set here.
StylePtr labelStyle(double color, Style::Entries more = {})
{
    more.emplace("textFieldStyle", make({{"textColor", color}}));
    more.emplace("textFormatStyle", make({{"size", 12.0}}));
    return make(std::move(more));
}

StyleManager::Styles defaultStyles()
{
    // Colours are doubles because Style::Value has no integer type. A double holds such whole
    // numbers exactly, and TextBase casts them back to a colour.
    constexpr double caption = 0x274256;
    constexpr double chosenCaption = 0x00E1FB;
    const StylePtr scrollBar = make({{"upArrowSkinClass", classOf("ArrowUpSkin")},
                                     {"downArrowSkinClass", classOf("ArrowDownSkin")},
                                     {"thumbSkinClass", classOf("ThumbSkin")},
                                     {"trackSkinClass", classOf("TrackSkin")},
                                     {"scrollBarWidth", 13.0},
                                     {"arrowHeight", 13.0}});
    const StylePtr pane = make({{"bgClass", classOf("MenuBG")}, {"scrollBarStyle", scrollBar}});
    // The colours of the states are nested under one entry, to be fetched with style("fillColor")
    // and then number(). The explicit double is needed, as std::variant refuses the narrowing
    // conversion from int.
    const StylePtr item = make({{"fillColor", make({{"upColor", double{0xD6D3CE}},
                                                    {"overColor", double{0xB4AEA5}},
                                                    {"downColor", double{0xB4AEA5}},
                                                    {"disabledColor", double{0xD6D3CE}},
                                                    {"selectedUpColor", double{0x36D9CE}},
                                                    {"selectedOverColor", double{0x66D3CE}},
                                                    {"selectedDownColor", double{0x36D9CE}},
                                                    {"selectedDisabledColor", double{0x36D9CE}}})}});
    // The selected label has no "textFieldHolderClass" of its own; just the unselected one names a
    // holder.
    const StylePtr tabButton =
        make({{"skinClass", classOf("ButtonSkin")},
              {"labelStyle", labelStyle(caption, {{"textFieldHolderClass", classOf("CNTextHolder")}})},
              {"selectedLabelStyle", labelStyle(chosenCaption)}});
    return {
        {"ToolTip", make({{"skinClass", classOf("ToolTipSkin")}})},
        {"BaseButton", make({{"skinClass", classOf("ButtonSkin")}})},
        {"Button", make({{"skinClass", classOf("ButtonSkin")},
                         {"labelStyle", labelStyle(caption)},
                         {"selectedLabelStyle", labelStyle(chosenCaption)}})},
        {"ScrollBar", scrollBar},
        {"TextInput", make({{"skinClass", classOf("MenuBG")}})},
        {"Slider",
         make({{"thumbSkinClass", classOf("SliderThumbSkin")}, {"trackSkinClass", classOf("TrackSkin")}})},
        {"Stepper", make({{"skinClass", classOf("MenuBG")},
                          {"upSkinClass", classOf("ArrowUpSkin")},
                          {"downSkinClass", classOf("ArrowDownSkin")},
                          {"btnSize", 15.0}})},
        {"CheckBox", make({{"labelStyle", make({{"icon", classOf("CheckBoxIcon")}})}})},
        {"RadioButton", make({{"labelStyle", make({{"icon", classOf("RadioButtonIcon")}})}})},
        {"TabPanels", make({{"horSep", 0.0},
                            {"tabHeight", 24.0},
                            {"tabPaddingWidth", 10.0},
                            {"buttonStyle", tabButton},
                            {"defaultTitleButtonClass", std::string("TabPanelssDefaultTitleButtonView")}})},
        {"Dialog", make({{"viewClass", classOf("MessageBoxView")}})},
        {"MessageBox", make({{"viewClass", classOf("MessageBoxView")},
                             {"contentViewClass", classOf("MessageBoxContentView")}})},
        {"ScrollPane", pane},
        {"DoScrollPane", pane},
        {"DataGridItem", item},
        {"TileItem", item},
        {"BaseItem", item},
        {"ComboBox", make({{"buttonSkinClass", classOf("ArrowDownSkin")},
                           {"horScrollPolicy", std::string("off")},
                           {"skinClass", classOf("ComboBoxSkin")},
                           {"bgClass", classOf("MenuBG")},
                           {"scrollBarStyle", scrollBar}})},
        {"DataGridHolder", make({{"bgClass", classOf("DataGridBG")},
                                 {"headerBGClass", classOf("DataGridHeaderBG")},
                                 {"headerClass", classOf("DataGridHeaderItemView")},
                                 {"resizeCursorClass", classOf("ResizeCursor")}})},
    };
}

} // namespace

StylePtr StyleManager::getStyle(std::string_view name)
{
    // The flag decides, not the size of the table, so even a call of setStyles() with an empty map
    // keeps the defaults out.
    if (!initedStyle)
    {
        setStyles(defaultStyles());
    }
    const auto style = table.find(name);
    return style == table.end() ? nullptr : style->second;
}

// Merges into the table: names that aren't in `styles` keep what they had. A replaced style lives
// on for whoever still holds its pointer, and later lookups get the new one.
void StyleManager::setStyles(const Styles& styles)
{
    initedStyle = true;
    for (const auto& [name, style] : styles)
    {
        table.insert_or_assign(name, style);
    }
}

} // namespace ui
