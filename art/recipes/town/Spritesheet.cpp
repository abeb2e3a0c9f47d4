/*
 * Reads an animation's grid out of init.lua with regular expressions and cuts single frames from
 * its sheet. The constructor settles file, grid and scale; after that, each request for a frame or
 * its side colour reads a picture from disk again and cuts the cell of that index.
 */
#include "art/recipes/town/Spritesheet.h"

#include "art/paint/Sources.h"

#include <fstream>
#include <regex>
#include <sstream>
#include <stdexcept>

namespace art
{

Spritesheet::Spritesheet(const std::string& folder, const std::string& animation)
{
    const std::filesystem::path home = sources::file(folder);
    std::ostringstream text;
    text << std::ifstream(home / "init.lua").rdbuf();
    const std::string description = text.str();
    // "walk_se" looks up "walk"; a name without an underscore is kept whole, as find then returns
    // npos.
    const std::string basic = animation.substr(0, animation.find('_'));
    std::smatch block;
    // The block may hold others, such as its hotspot.
    if (!std::regex_search(description, block,
                           std::regex("\\b" + basic + R"(\s*=\s*\{((?:[^{}]|\{[^{}]*\})*)\})")))
    {
        throw std::runtime_error(folder + " has no animation " + basic);
    }
    const std::string entries = block[1];
    // An entry that is absent yields the fallback, so a block without a grid counts as one single
    // frame.
    const auto number = [&](const std::string& pattern, int otherwise)
    {
        std::smatch found;
        return std::regex_search(entries, found, std::regex(pattern)) ? std::stoi(found[1]) : otherwise;
    };
    frames = number(R"(frames\s*=\s*(\d+))", 1);
    columns = number(R"(columns\s*=\s*(\d+))", 1);
    rows = number(R"(rows\s*=\s*(\d+))", 1);
    hotspot = {static_cast<double>(number(R"(hotspot\s*=\s*\{\s*(-?\d+))", 0)),
               static_cast<double>(number(R"(hotspot\s*=\s*\{\s*-?\d+\s*,\s*(-?\d+))", 0))};
    file = home / (animation + "_4.png");
    scale = 4;
    if (!std::filesystem::exists(file))
    {
        file = home / (animation + "_1.png");
        scale = 1;
    }
}

cv::Rect Spritesheet::cell(int index, cv::Size sheet) const
{
    const cv::Size size(sheet.width / columns, sheet.height / rows);
    // Cells run row by row: with 5 columns, index 7 is column 2 of row 1.
    return {cv::Point(index % columns * size.width, index / columns * size.height), size};
}

Canvas Spritesheet::frame(int index) const
{
    const Canvas sheet = Canvas::read(file.string());
    // A cv::Mat section shares its memory with the whole sheet; the clone gives the frame pixels
    // of its own.
    return {sheet.pixels(cell(index, sheet.pixels.size())).clone(), scale};
}

Mask Spritesheet::sideColour(int index) const
{
    std::filesystem::path marks = file;
    // For example, "walk_se_4.png" becomes "walk_se_4_pc.png".
    marks.replace_filename(file.stem().string() + "_pc.png");
    const Canvas sheet = Canvas::read(marks.string());
    Mask marked;
    cv::extractChannel(sheet.pixels(cell(index, sheet.pixels.size())), marked, 0);
    return marked;
}

} // namespace art
