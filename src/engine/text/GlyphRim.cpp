/*
 * Makes a soft halo from a letter's alpha: `drawRim` copies it into a larger picture, blurs it
 * along the rows and then along the columns, and strengthens the result. The margin and the blur
 * share one list of weights, which keeps the spread within the picture.
 */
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
    // The lower limit keeps the division below away from zero.
    const float deviation = std::max(0.4F, 0.6F * blur);
    std::vector<float> weights;
    float sum = 0;
    // A blur of 2 gives a deviation of 1.2 and a limit of 4.6, so distances 0 to 4 and five
    // weights.
    for (int distance = 0; static_cast<float>(distance) < 3 * deviation + 1; ++distance)
    {
        const float ratio = static_cast<float>(distance) / deviation;
        weights.push_back(std::exp(-ratio * ratio / 2));
        // Every weight but the first is used on both sides. Counting it twice makes the whole
        // spread add up to 1.
        sum += weights.back() * (distance == 0 ? 1.0F : 2.0F);
    }
    std::ranges::for_each(weights, [sum](float& weight) { weight /= sum; });
    return weights;
}

/// Spreads every value to those `step` places apart. The edges are empty, so nothing gets into another row.
std::vector<float> blurred(const std::vector<float>& values, const std::vector<float>& weights,
                           std::size_t step)
{
    std::vector<float> result(values.size());
    for (std::size_t distance = 0; distance < weights.size(); ++distance)
    {
        // At distance 0 both additions below hit the same value, so each brings half.
        const float weight = distance == 0 ? weights[0] / 2 : weights[distance];
        const std::size_t shift = distance * step;
        for (std::size_t index = shift; index < values.size(); ++index)
        {
            result[index] += weight * values[index - shift];
            result[index - shift] += weight * values[index];
        }
    }
    return result;
}
} // namespace

GlyphPicture drawRim(const GlyphPicture& letter, const GlyphRim& rim)
{
    constexpr float gain = 4; // Letters are thin: blurred alone they would hardly darken anything.
    const std::vector<float> weights = blurWeights(rim.blur);
    // One more than the farthest distance: five weights reach four pixels, which stay inside a
    // margin of five.
    const auto edge = static_cast<int>(weights.size());
    GlyphPicture picture{Bitmap(letter.bitmap.width() + 2 * edge, letter.bitmap.height() + 2 * edge),
                         letter.left - edge, letter.top + edge};
    const auto width = static_cast<std::size_t>(picture.bitmap.width());
    std::vector<float> values(picture.bitmap.pixels().size());
    for (int y = 0; y < letter.bitmap.height(); ++y)
    {
        const auto row =
            letter.bitmap.pixels().begin() + static_cast<std::ptrdiff_t>(y) * letter.bitmap.width();
        std::transform(row, row + letter.bitmap.width(),
                       values.begin() + static_cast<std::ptrdiff_t>((y + edge) * width + edge),
                       [](AlphaColor pixel) { return static_cast<float>(pixel >> 24); });
    }
    // Two passes in one direction each give the same as a blur over the whole square, with far
    // fewer steps.
    values = blurred(blurred(values, weights, 1), weights, width);
    std::ranges::transform(values, picture.bitmap.pixels().begin(),
                           [&rim](float value)
                           {
                               // Limited before `rim.alpha` applies, which is thus the greatest
                               // opacity. With strength 1 and alpha 0.5, a value of 40 becomes
                               // 160, then 80; a value of 100 is capped at 255 first.
                               const float alpha = std::min(255.0F, value * gain * rim.strength) * rim.alpha;
                               return static_cast<AlphaColor>(std::lround(alpha)) << 24 | white;
                           });
    return picture;
}

} // namespace engine
