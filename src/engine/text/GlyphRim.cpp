#include "engine/text/GlyphRim.h"

#include <algorithm>
#include <cmath>

namespace engine
{

namespace
{
/// How much of a pixel reaches its neighbours at each distance, on one side.
std::vector<float> blurWeights(float blur)
{
    const float deviation = std::max(0.4F, 0.6F * blur);
    std::vector<float> weights;
    float sum = 0;
    for (int distance = 0; static_cast<float>(distance) < 3 * deviation + 1; ++distance)
    {
        const float ratio = static_cast<float>(distance) / deviation;
        weights.push_back(std::exp(-ratio * ratio / 2));
        sum += weights.back() * (distance == 0 ? 1.0F : 2.0F);
    }
    std::ranges::for_each(weights, [sum](float& weight) { weight /= sum; });
    return weights;
}

/// Values of a picture that can be blurred along either direction.
struct Coverage
{
    int width;
    int height;
    std::vector<float> values = std::vector<float>(static_cast<std::size_t>(width) * height);

    float& at(int x, int y) { return values[static_cast<std::size_t>(y) * width + x]; }

    Coverage blurred(const std::vector<float>& weights, int stepX, int stepY)
    {
        Coverage result{width, height};
        const int reach = static_cast<int>(weights.size()) - 1;
        for (int y = 0; y < height; ++y)
        {
            for (int x = 0; x < width; ++x)
            {
                for (int offset = -reach; offset <= reach; ++offset)
                {
                    const int fromX = x + offset * stepX;
                    const int fromY = y + offset * stepY;
                    if (fromX >= 0 && fromX < width && fromY >= 0 && fromY < height)
                    {
                        result.at(x, y) += weights[std::abs(offset)] * at(fromX, fromY);
                    }
                }
            }
        }
        return result;
    }
};
} // namespace

GlyphPicture drawRim(const GlyphPicture& letter, const GlyphRim& rim)
{
    constexpr float gain = 4; // Letters are thin: blurred alone they would hardly darken anything.
    const std::vector<float> weights = blurWeights(rim.blur);
    const int edge = static_cast<int>(weights.size());
    Coverage coverage{letter.bitmap.width() + 2 * edge, letter.bitmap.height() + 2 * edge};
    for (int y = 0; y < letter.bitmap.height(); ++y)
    {
        for (int x = 0; x < letter.bitmap.width(); ++x)
        {
            coverage.at(x + edge, y + edge) = static_cast<float>(letter.bitmap.pixel(x, y) >> 24);
        }
    }
    coverage = coverage.blurred(weights, 1, 0).blurred(weights, 0, 1);

    GlyphPicture picture{Bitmap(coverage.width, coverage.height), letter.left - edge, letter.top + edge};
    for (std::size_t index = 0; index < coverage.values.size(); ++index)
    {
        const float value = std::min(255.0F, coverage.values[index] * gain * rim.strength) * rim.alpha;
        picture.bitmap.pixels()[index] = static_cast<AlphaColor>(std::lround(value)) << 24 | white;
    }
    return picture;
}

} // namespace engine
