#include "art/tool/Fonts.h"

#include "art/paint/Lettering.h"
#include "art/paint/Sources.h"
#include "art/tool/Packing.h"
#include "art/tool/PictureCache.h"

#include <opencv2/imgproc.hpp>

#include <array>
#include <fstream>
#include <sstream>

namespace art
{
namespace
{

constexpr int pageSize = 512;
constexpr double letterSize = 42;
constexpr int gap = 2;

std::string toUtf8(unsigned code)
{
    if (code < 0x80)
    {
        return {static_cast<char>(code)};
    }
    return {static_cast<char>(0xC0 | code >> 6), static_cast<char>(0x80 | (code & 0x3F))};
}

bool isLetter(unsigned code)
{
    return (code > 0x20 && code < 0x7F) || (code > 0xA0 && code <= 0xFF && code != 0xAD);
}

/// Writes the shipped bitmap font: a page of white letters and an XML file that says where each one lies. A
/// game may be reading them, so they stay as long as they are up to date.
void writeBitmapFont(const std::filesystem::path& folder)
{
    const Lettering style{.size = letterSize, .fill = {{0, colours::white}}, .outline = 0};
    const double lineHeight = lettering("X", 1, style).height();
    Canvas page(pageSize, pageSize, 1);
    FreeSpace space(pageSize, pageSize);
    std::ostringstream xml;
    xml << "<font face=\"Heading\" size=\"" << letterSize << "\" lineHeight=\"" << lineHeight << "\" base=\""
        << lineHeight * 0.74 << "\" picture=\"Heading.png\" scale=\"1\">\n"
        << "  <char code=\"32\" x=\"0\" y=\"0\" width=\"0\" height=\"0\" xOffset=\"0\" yOffset=\"0\" "
           "advance=\""
        << letterSize * 0.28 << "\"/>\n";
    for (unsigned code = 0x21; code <= 0xFF; ++code)
    {
        if (!isLetter(code))
        {
            continue;
        }
        const Canvas line = lettering(toUtf8(code), 1, style);
        const cv::Rect part = cv::boundingRect(cv::Mat(line.alpha() > 0.01F));
        const auto place = space.place(part.size() + cv::Size(gap, gap));
        if (part.empty() || !place)
        {
            continue;
        }
        line.pixels(part).copyTo(page.pixels(cv::Rect(*place, part.size())));
        xml << "  <char code=\"" << code << "\" x=\"" << place->x << "\" y=\"" << place->y << "\" width=\""
            << part.width << "\" height=\"" << part.height << "\" xOffset=\"1\" yOffset=\"" << part.y
            << "\" advance=\"" << part.width + 2.5 << "\"/>\n";
    }
    const std::string letters(reinterpret_cast<const char*>(page.pixels.data),
                              page.pixels.total() * page.pixels.elemSize());
    xml << "</font>\n<!-- letters " << contentHash(letters) << " -->\n";

    const std::filesystem::path file = folder / "Heading.fnt.xml";
    const std::filesystem::path picture = folder / "Heading.png";
    const bool areThere = std::filesystem::exists(file) && std::filesystem::exists(picture);
    if (!areThere || readFile(file) != xml.str())
    {
        std::filesystem::remove(file); // It vouches for the picture, which may stay unfinished.
        page.write(picture);
        std::ofstream(file) << xml.str();
    }
}

} // namespace

void installFonts(const std::filesystem::path& folder)
{
    struct Font
    {
        const char* name;
        const char* source;
    };
    // The game asks the fallback fonts in the order of their names.
    constexpr std::array fonts{
        Font{"Cabin-Bold.ttf", "cabin/700Bold/Cabin_700Bold.ttf"},
        Font{"Cinzel-Bold.ttf", "cinzel/800ExtraBold/Cinzel_800ExtraBold.ttf"},
        Font{"Fallback-10-Sans.ttf", "noto/NotoSans-Bold.ttf"},
        Font{"Fallback-20-Arabic.ttf", "noto/NotoSansArabic-Bold.ttf"},
        Font{"Fallback-21-Hebrew.ttf", "noto/NotoSansHebrew-Bold.ttf"},
        Font{"Fallback-22-Devanagari.ttf", "noto/NotoSansDevanagari-Bold.ttf"},
        Font{"Fallback-23-Bengali.ttf", "noto/NotoSansBengali-Bold.ttf"},
        Font{"Fallback-24-Tamil.ttf", "noto/NotoSansTamil-Bold.ttf"},
        Font{"Fallback-25-Thai.ttf", "noto/NotoSansThai-Bold.ttf"},
        Font{"Fallback-26-Armenian.ttf", "noto/NotoSansArmenian-Bold.ttf"},
        Font{"Fallback-27-Georgian.ttf", "noto/NotoSansGeorgian-Bold.ttf"},
        Font{"Fallback-40-Chinese.ttc", "noto-cjk/NotoSansCJK-Bold.ttc"},
        Font{"Fallback-50-Symbols.ttf", "noto/NotoSansSymbols-Bold.ttf"},
        Font{"Fallback-51-Symbols.ttf", "noto/NotoSansSymbols2-Regular.ttf"},
        Font{"Fallback-60-Emoji.ttf", "symbola/Symbola_hint.ttf"},
    };
    std::filesystem::create_directories(folder);
    writeBitmapFont(folder);
    for (const Font& font : fonts)
    {
        std::filesystem::copy_file(sources::file(font.source), folder / font.name,
                                   std::filesystem::copy_options::skip_existing);
    }
}

} // namespace art
