#include "art/tool/FontSheet.h"

#include "art/paint/Lettering.h"
#include "art/tool/Packing.h"

#include <opencv2/imgproc.hpp>

#include <fstream>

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

} // namespace

void writeBitmapFont(const std::filesystem::path& folder)
{
    const Lettering style{.size = letterSize, .fill = {{0, colours::white}}, .outline = 0};
    const double lineHeight = lettering("X", 1, style).height();
    Canvas page(pageSize, pageSize, 1);
    FreeSpace space(pageSize, pageSize);
    std::ofstream xml(folder / "Heading.fnt.xml");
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
    xml << "</font>\n";
    page.write(folder / "Heading.png");
}

} // namespace art
