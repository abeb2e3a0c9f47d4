/*
 * Turns markup into a flat list of text runs. The text is parsed as XML under an added root, and a
 * recursive walk hands each element's look down to its children, so a run carries the colour,
 * underline and link of the elements around it.
 */
#include "uicomponents/Markup.h"

#include <pugixml.hpp>

#include <charconv>

namespace ui
{

namespace
{

engine::Color readColor(std::string_view digits, engine::Color otherwise)
{
    digits.remove_prefix(digits.starts_with('#') ? 1 : 0);
    engine::Color color = otherwise;
    // Leaves the colour untouched when no hex digit is found, so an element without the attribute
    // keeps the inherited one.
    std::from_chars(digits.data(), digits.data() + digits.size(), color, 16);
    return color;
}

void read(const pugi::xml_node& parent, const engine::TextRun& look, std::vector<engine::TextRun>& runs)
{
    constexpr std::string_view eventAddress = "event:";
    for (const pugi::xml_node& node : parent)
    {
        const std::string_view tag = node.name();
        engine::TextRun run = look;
        if (node.type() == pugi::node_pcdata || tag == "br")
        {
            run.text = tag == "br" ? "\n" : node.value();
            runs.push_back(run);
            continue;
        }
        const std::string_view address = node.attribute("href").value();
        run.color = readColor(node.attribute("color").value(), look.color);
        run.underline = look.underline || tag == "u";
        // "event:buy" gives the link "buy"; an address of another kind keeps the link from
        // outside.
        run.link = address.starts_with(eventAddress) ? address.substr(eventAddress.size()) : look.link;
        read(node, run, runs);
    }
}

} // namespace

std::vector<engine::TextRun> readMarkup(std::string_view text, engine::Color color)
{
    pugi::xml_document document;
    const std::string whole = "<text>" + std::string(text) + "</text>";
    // Without parse_ws_pcdata, pugixml would drop text made of spaces alone, such as the gap
    // between two elements.
    if (!document.load_string(whole.c_str(), pugi::parse_escapes | pugi::parse_ws_pcdata))
    {
        return {{.text = std::string(text), .color = color}};
    }
    std::vector<engine::TextRun> runs;
    read(document.document_element(), {.color = color}, runs);
    return runs;
}

} // namespace ui
