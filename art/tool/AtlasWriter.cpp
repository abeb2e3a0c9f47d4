#include "art/tool/AtlasWriter.h"

#include "art/tool/Packing.h"

#include <opencv2/imgproc.hpp>

#include <algorithm>
#include <fstream>
#include <iterator>
#include <regex>

namespace art
{
namespace
{

constexpr int largestPage = 2048;
constexpr double bytesPerPixel = 4;
/// Round each region its border is repeated, so that stretched and turned pictures take in
/// nothing of their neighbours.
constexpr int border = 1;

/// A shadow is black and lets the ground shine through.
Canvas withoutShadow(Canvas picture)
{
    for (cv::Vec4f& pixel : picture.pixels)
    {
        const bool isBlack = pixel[0] + pixel[1] + pixel[2] < 0.5F / 255;
        if (isBlack && pixel[3] < 1)
        {
            pixel = cv::Vec4f::all(0);
        }
    }
    return picture;
}

} // namespace

/// A picture's name, and where in the whole picture its region lies.
struct AtlasWriter::Entry
{
    std::string name;
    cv::Point offset;
    /// Not always whole pixels: a picture of 165 points has 206.25 at 1.25 pixels a point.
    cv::Size2d fullSize;
};

struct AtlasWriter::Region
{
    /// Pictures that look the same share a place, also frames of a thing that only moves.
    std::vector<Entry> entries;
    double scale = 1;
    cv::Mat4f pixels;
    cv::Point place;
};

AtlasWriter::Result AtlasWriter::write(const std::vector<std::string>& keys)
{
    std::string content = "11 " + table.name;
    for (std::size_t i = 0; i < keys.size(); ++i)
    {
        content += '\n' + table.orders[i].name + ' ' + keys[i];
    }
    const std::filesystem::path folder = application / table.folder;
    const std::filesystem::path stamp = folder / ("." + table.fileName + ".made");
    std::string made;
    double megabytes = 0;
    std::ifstream last(stamp);
    last >> made >> megabytes;
    const std::string now = contentHash(content);
    if (made == now && areThere(last))
    {
        return {megabytes, false};
    }
    std::filesystem::create_directories(folder);
    std::filesystem::remove(stamp); // Whoever stops us now leaves half a file that must not count.
    megabytes = (table.isPacked ? writePacked(keys) : writeLoose(keys)) * bytesPerPixel / 1e6;
    std::ofstream next(stamp);
    next << now << ' ' << megabytes << '\n';
    std::ranges::copy(written, std::ostream_iterator<std::string>(next, "\n"));
    return {megabytes, true};
}

bool AtlasWriter::areThere(std::istream& names) const
{
    const std::filesystem::path folder = application / table.folder;
    std::string name;
    while (std::getline(names >> std::ws, name))
    {
        if (!std::filesystem::exists(folder / name))
        {
            return false;
        }
    }
    return true;
}

std::filesystem::path AtlasWriter::newFile(const std::string& name)
{
    written.push_back(name);
    return application / table.folder / name;
}

double AtlasWriter::writeLoose(const std::vector<std::string>& keys)
{
    double pixels = 0;
    for (std::size_t i = 0; i < keys.size(); ++i)
    {
        const Order& order = table.orders[i];
        const Canvas picture = cache.read(keys[i], order.scale);
        if (order.scale > 1)
        {
            picture.write(newFile(order.name + "@2x.png"));
        }
        // The program also asks the plain picture what a tap hits, and nobody hits a shadow.
        withoutShadow(picture).atScale(1).write(newFile(order.name + ".png"));
        pixels += static_cast<double>(picture.pixels.total());
    }
    return pixels;
}

/// Regions of equal looks have this in common.
std::string AtlasWriter::looks(const Region& region)
{
    cv::Mat4b pixels;
    region.pixels.convertTo(pixels, CV_8U, 255);
    const std::string_view bytes(reinterpret_cast<const char*>(pixels.data),
                                 pixels.total() * pixels.elemSize());
    return std::to_string(region.scale) + ' ' + std::to_string(pixels.cols) + ' ' +
           contentHash(std::string(bytes));
}

std::vector<AtlasWriter::Region> AtlasWriter::readRegions(const std::vector<std::string>& keys) const
{
    std::vector<Region> regions;
    std::map<std::string, std::size_t> known;
    for (std::size_t i = 0; i < keys.size(); ++i)
    {
        Region region = trimmed(table.orders[i], cache.read(keys[i], table.orders[i].scale));
        const auto [same, isNew] = known.emplace(looks(region), regions.size());
        if (!isNew)
        {
            regions[same->second].entries.push_back(region.entries.front());
            continue;
        }
        regions.push_back(std::move(region));
    }
    return regions;
}

double AtlasWriter::writePacked(const std::vector<std::string>& keys)
{
    std::vector<Region> regions = readRegions(keys);
    std::vector<cv::Size> sizes;
    std::ranges::transform(regions, std::back_inserter(sizes),
                           [](const Region& region)
                           { return region.pixels.size() + cv::Size(2 * border, 2 * border); });
    const Arrangement arrangement = arrangeClosely(sizes, largestPage);
    std::vector<std::vector<Region>> pages(arrangement.pageCount);
    for (std::size_t i = 0; i < regions.size(); ++i)
    {
        const auto& [page, corner] = arrangement.places[i];
        regions[i].place = corner + cv::Point(border, border);
        pages[page].push_back(std::move(regions[i]));
    }
    removeOldPages();
    for (std::size_t page = 0; page < pages.size(); ++page)
    {
        writePage(table.name + (page > 0 ? "_" + std::to_string(page) : ""), pages[page]);
    }
    return arrangement.area;
}

void AtlasWriter::writePage(const std::string& pageName, const std::vector<Region>& regions)
{
    cv::Size size;
    for (const Region& region : regions)
    {
        size.width = std::max(size.width, region.place.x + region.pixels.cols + border);
        size.height = std::max(size.height, region.place.y + region.pixels.rows + border);
    }
    Canvas page(cv::Mat4f(size, cv::Vec4f::all(0)), table.scale);
    std::ofstream xml(newFile(pageName + ".xml"));
    xml << "<atlas picture=\"" << pageName << ".png\" scale=\"" << table.scale << "\">\n";
    for (const Region& region : regions)
    {
        cv::Mat withBorder;
        cv::copyMakeBorder(region.pixels, withBorder, border, border, border, border, cv::BORDER_REPLICATE);
        withBorder.copyTo(page.pixels(
            cv::Rect(region.place.x - border, region.place.y - border, withBorder.cols, withBorder.rows)));
        for (const Entry& entry : region.entries)
        {
            writeEntry(xml, entry, region);
        }
    }
    xml << "</atlas>\n";
    page.write(newFile(pageName + ".png"));
}

void AtlasWriter::writeEntry(std::ostream& xml, const Entry& entry, const Region& region) const
{
    xml << "  <region name=\"" << entry.name << "\" x=\"" << region.place.x << "\" y=\"" << region.place.y
        << "\" width=\"" << region.pixels.cols << "\" height=\"" << region.pixels.rows << '"';
    if (entry.fullSize != cv::Size2d(region.pixels.size()))
    {
        xml << " left=\"" << entry.offset.x << "\" top=\"" << entry.offset.y << "\" fullWidth=\""
            << entry.fullSize.width << "\" fullHeight=\"" << entry.fullSize.height << '"';
    }
    if (region.scale != table.scale)
    {
        xml << " scale=\"" << region.scale << '"';
    }
    xml << "/>\n";
}

AtlasWriter::Region AtlasWriter::trimmed(const Order& order, const Canvas& picture)
{
    cv::Rect part = cv::boundingRect(cv::Mat(picture.alpha() > 0.004F));
    part = part.empty() ? cv::Rect(0, 0, 1, 1) : part;
    const cv::Size2d fullSize = cv::Size2d(order.width, order.height) * order.scale;
    return {.entries = {{.name = order.name, .offset = part.tl(), .fullSize = fullSize}},
            .scale = order.scale,
            .pixels = picture.pixels(part),
            .place = {}};
}

void AtlasWriter::removeOldPages() const
{
    const std::regex pages(table.name + R"((_\d+)?\.(xml|png))");
    for (const auto& entry : std::filesystem::directory_iterator(application / table.folder))
    {
        if (std::regex_match(entry.path().filename().string(), pages))
        {
            std::filesystem::remove(entry.path());
        }
    }
}

} // namespace art
