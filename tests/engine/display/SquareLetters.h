#pragma once

#include "engine/platform/Folders.h"
#include "engine/text/Font.h"
#include "engine/texture/Bitmap.h"

#include <fstream>
#include <string_view>

/// A font whose letters are squares of 8 points, 2 apart, on a base line below them. A line is 10 high.
inline void registerSquareLetters()
{
    using namespace std::literals;
    engine::setAppFolder(engine::dataFolder());
    engine::Bitmap(8, 8, 0xFFFFFFFF).writePng(engine::dataFolder() / "squares.png");
    std::ofstream description(engine::dataFolder() / "squares.xml");
    description << R"(<font face="Squares" size="10" lineHeight="10" base="8" picture="squares.png">)"
                   R"(<char code="32" advance="10"/>)";
    for (const char32_t letter : U"abcd-中（。\u0301\u05D0\u05D1"sv)
    {
        description << "<char code=\"" << static_cast<int>(letter)
                    << R"(" width="8" height="8" advance="10"/>)";
    }
    description << "</font>";
    description.close();
    engine::FontLibrary::ins().registerBitmapFont("squares.xml");
}
