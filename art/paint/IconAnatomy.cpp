/*
 * Cuts a mask into islands of ink and enclosed gaps, numbers them by area and gives them materials
 * from a line of text. The constructor finds the parts and writes into `owners`, for each pixel,
 * the index of its part; 0 stays for the ground and for whatever was too small to count. Materials
 * are assigned afterwards by kind and rank, so the same drawing must yield the same ranks for the
 * text to fit.
 */
#include "art/paint/IconAnatomy.h"

#include <opencv2/imgproc.hpp>

#include <algorithm>
#include <numeric>
#include <sstream>
#include <stdexcept>

namespace art
{
namespace
{

/// Whether a list like "2,5-7" or "a-c" names the part.
bool names(const std::string& list, const IconPart& part)
{
    const auto rankIn = [&](const std::string& number)
    {
        // A rank of 0 means that the number is of the other kind. For a gap, "c" gives 3 and "5"
        // gives 0; for an island it is the other way round.
        const bool isLetter = number[0] >= 'a';
        return isLetter != part.isGap ? 0 : isLetter ? number[0] - 'a' + 1 : std::stoi(number);
    };
    std::istringstream ranges(list);
    for (std::string range; std::getline(ranges, range, ',');)
    {
        const int first = rankIn(range.substr(0, range.find('-')));
        // Without a dash, `find` gives npos, and npos + 1 wraps to 0. Both ends are then the whole
        // text, so "4" works as 4 to 4.
        const int last = rankIn(range.substr(range.find('-') + 1));
        if (first > 0 && part.rank >= first && part.rank <= last)
        {
            return true;
        }
    }
    return false;
}

} // namespace

std::string IconPart::number() const
{
    return isGap ? std::string(1, static_cast<char>('a' + rank - 1)) : std::to_string(rank);
}

IconAnatomy::IconAnatomy(const Mask& drawing) : owners(cv::Mat1i::zeros(drawing.size()))
{
    addParts(drawing > 0.5F, false);
    addParts(drawing <= 0.5F, true);
}

void IconAnatomy::addParts(const cv::Mat1b& pixels, bool areGaps)
{
    constexpr int smallestArea = 40;
    constexpr std::size_t mostGaps = 26;
    cv::Mat1i labels;
    cv::Mat1i measures;
    cv::Mat centres;
    // Ink also joins across corners, but gaps don't. Otherwise a gap could leak through a thin
    // diagonal line of ink.
    const int count = cv::connectedComponentsWithStats(pixels, labels, measures, centres, areGaps ? 4 : 8);
    const auto areaOf = [&](int label) { return measures(label, cv::CC_STAT_AREA); };
    // Label 0 stands for the pixels outside the given mask, so the regions run from 1 to count -
    // 1.
    std::vector<int> order(static_cast<std::size_t>(count) - 1);
    std::iota(order.begin(), order.end(), 1);
    // What touches the border is the ground.
    std::erase_if(order, [&](int label)
                  { return areaOf(label) < smallestArea || measures(label, cv::CC_STAT_LEFT) == 0; });
    // Regions of equal area keep the order of their labels, so their numbers don't change from run
    // to run.
    std::ranges::stable_sort(order, std::greater{}, areaOf);
    if (areGaps && order.size() > mostGaps)
    {
        // Gaps are named by one letter, so those after z remain part of the ground.
        order.resize(mostGaps);
    }
    int rank = 0;
    for (const int label : order)
    {
        const cv::Rect box(measures(label, cv::CC_STAT_LEFT), measures(label, cv::CC_STAT_TOP),
                           measures(label, cv::CC_STAT_WIDTH), measures(label, cv::CC_STAT_HEIGHT));
        // The index must be taken before the part is appended, as it is the place where the part
        // will stand.
        owners.setTo(static_cast<int>(parts.size()), labels == label);
        parts.push_back({box, areGaps, ++rank, areGaps ? "" : "own"});
    }
}

void IconAnatomy::assignMaterials(const std::string& materials)
{
    std::istringstream words(materials);
    for (std::string word; words >> word;)
    {
        // Words without a colon, such as "facets", are for the painter.
        const std::size_t colon = word.find(':');
        if (colon == std::string::npos)
        {
            continue;
        }
        bool isUsed = false;
        for (IconPart& part : parts)
        {
            if (names(word.substr(colon + 1), part))
            {
                part.material = word.substr(0, colon);
                isUsed = true;
            }
        }
        // A word has to hit at least one part: "wood:9" fails on a drawing of four islands, but
        // "wood:2,9" passes.
        if (!isUsed)
        {
            throw std::runtime_error("the drawing has no parts for '" + word + "'");
        }
    }
}

} // namespace art
