/*
 * Layers are built up in a float pixel matrix and read from or written to picture files. A shape
 * usually becomes distances in `measure`, then coverage in `deeper` or `band`, and `paint`, `keep`
 * or `erase` applies that mask to the pixels in place. Whole pictures go through `draw` or
 * `drawLight`, which bring them to this canvas's scale and blend them where they overlap. Methods
 * such as `resized`, `blurred` and `graded` leave their source alone and return a new canvas.
 * Since colours are stored multiplied with alpha, no colour channel should exceed it, and steps
 * that could push one past it clamp afterwards. Masks and textures are read at the canvas's own
 * pixel indices, so they must have its size.
 */
#include "art/paint/Canvas.h"

#include <opencv2/imgcodecs.hpp>
#include <opencv2/imgproc.hpp>

#include <algorithm>
#include <cmath>
#include <memory>
#include <stdexcept>

namespace art
{
namespace
{

// Rounds to the nearest pixel but never below 1, so an empty or tiny size still gives a usable
// matrix: 0.2 points at scale 2 is 0.4, which rounds to 0 and becomes 1.
int pixelCount(double points, double scale)
{
    return std::max(1, static_cast<int>(std::lround(points * scale)));
}

/// Runs over the pixels where `top`, laid at (x, y), meets `ground`.
template<class Blend>
void overlay(cv::Mat4f& ground, const cv::Mat4f& top, int x, int y, Blend blend)
{
    // Clipping here is what allows negative or far-off places. A top 10 pixels wide at x = -3
    // leaves columns 0 to 6 of the ground, and `column - x` then reads columns 3 to 9 of the top.
    // Without any overlap the rectangle is empty and neither loop runs.
    const cv::Rect place = cv::Rect(x, y, top.cols, top.rows) & cv::Rect(0, 0, ground.cols, ground.rows);
    for (int row = place.y; row < place.br().y; ++row)
    {
        cv::Vec4f* below = ground[row];
        const cv::Vec4f* above = top[row - y];
        for (int column = place.x; column < place.br().x; ++column)
        {
            blend(below[column], above[column - x]);
        }
    }
}

} // namespace

Canvas::Canvas(double width, double height, double pixelsPerPoint)
    : pixels(pixelCount(height, pixelsPerPoint), pixelCount(width, pixelsPerPoint), cv::Vec4f::all(0)),
      scale(pixelsPerPoint)
{
}

// Passing a matrix copies only its header, so the canvas shares pixels with the caller's matrix.
// Callers that go on to change the result pass a clone.
Canvas::Canvas(cv::Mat4f picture, double pixelsPerPoint) : pixels(std::move(picture)), scale(pixelsPerPoint)
{
}

Canvas Canvas::read(const std::string& file, double pixelsPerPoint)
{
    // The unchanged mode keeps the alpha channel and 16-bit depth, which the default mode would
    // drop.
    const cv::Mat stored = cv::imread(file, cv::IMREAD_UNCHANGED);
    if (stored.empty())
    {
        throw std::runtime_error("cannot read the picture " + file);
    }
    const double full = stored.depth() == CV_16U ? 65535 : 255;
    cv::Mat values;
    stored.convertTo(values, CV_32F, 1 / full);

    Canvas result(cv::Mat4f(values.rows, values.cols), pixelsPerPoint);
    const int channels = values.channels();
    for (int y = 0; y < values.rows; ++y)
    {
        const float* from = values.ptr<float>(y);
        for (int x = 0; x < values.cols; ++x, from += channels)
        {
            // Pictures without an alpha channel count as fully opaque.
            const float alpha = channels == 4 ? from[3] : 1;
            const bool grey = channels == 1;
            // OpenCV stores blue first, so index 2 is red; a grey picture repeats its single
            // channel. Multiplying with alpha here brings the file's plain colours into the
            // canvas's form.
            result.pixels(y, x) = {from[grey ? 0 : 2] * alpha, from[grey ? 0 : 1] * alpha, from[0] * alpha,
                                   alpha};
        }
    }
    return result;
}

void Canvas::write(const std::string& file) const
{
    cv::Mat4b stored(pixels.rows, pixels.cols);
    for (int y = 0; y < pixels.rows; ++y)
    {
        for (int x = 0; x < pixels.cols; ++x)
        {
            const cv::Vec4f& pixel = pixels(y, x);
            const float alpha = std::clamp(pixel[3], 0.F, 1.F);
            // Undoes the multiplication with alpha and scales to bytes in one factor; alpha 0 gets
            // 0 to avoid a division by zero. Red 0.25 at alpha 0.5 gives 0.25 * 510 = 127.5,
            // stored as 128. The channels are written blue first, as OpenCV expects.
            const float toByte = alpha > 0 ? 255 / alpha : 0;
            stored(y, x) = {
                cv::saturate_cast<uchar>(pixel[2] * toByte), cv::saturate_cast<uchar>(pixel[1] * toByte),
                cv::saturate_cast<uchar>(pixel[0] * toByte), cv::saturate_cast<uchar>(alpha * 255)};
        }
    }
    // PNG compression is lossless, so the level affects only file size and time.
    if (!cv::imwrite(file, stored, {cv::IMWRITE_PNG_COMPRESSION, 4}))
    {
        throw std::runtime_error("cannot write the picture " + file);
    }
}

Mask Canvas::measure(const Shape& shape) const
{
    Mask distances(pixels.rows, pixels.cols);
    for (int y = 0; y < distances.rows; ++y)
    {
        for (int x = 0; x < distances.cols; ++x)
        {
            // Half a pixel is added to measure at the pixel's centre: at scale 2 the first pixel
            // is measured at 0.25 points.
            distances(y, x) = static_cast<float>(shape((x + 0.5) / scale, (y + 0.5) / scale));
        }
    }
    return distances;
}

Mask Canvas::deeper(const Mask& distances, double from) const
{
    // Turns distance into an edge one pixel wide, centred on `from`. At scale 2 and `from` 1, a
    // distance of 0.75 gives 0, 1 gives 0.5 and 1.25 gives 1.
    Mask coverage = (distances - from) * scale + 0.5;
    return cv::max(cv::min(coverage, 1), 0);
}

Mask Canvas::band(const Mask& distances, double from, double to) const
{
    // Both edges are soft, because each term is. `from` must not be greater than `to`, or the
    // difference turns negative.
    return deeper(distances, from) - deeper(distances, to);
}

Mask Canvas::drawMask(const std::function<void(cairo_t*)>& draw) const
{
    // An A8 surface stores alpha alone, which is why the drawing colour does not matter.
    const std::unique_ptr<cairo_surface_t, decltype(&cairo_surface_destroy)> surface(
        cairo_image_surface_create(CAIRO_FORMAT_A8, pixels.cols, pixels.rows), cairo_surface_destroy);
    // Declared after the surface, so the context is destroyed first.
    const std::unique_ptr<cairo_t, decltype(&cairo_destroy)> context(cairo_create(surface.get()),
                                                                     cairo_destroy);
    // Lets the callback work in points, whatever the canvas's scale.
    cairo_scale(context.get(), scale, scale);
    draw(context.get());
    // Cairo may still hold pending drawing; the bytes must not be read before this flush.
    cairo_surface_flush(surface.get());
    // Only wraps cairo's memory, with its stride because rows may be padded. The conversion below
    // makes the copy that outlives the surface.
    const cv::Mat1b bytes(pixels.rows, pixels.cols, cairo_image_surface_get_data(surface.get()),
                          static_cast<std::size_t>(cairo_image_surface_get_stride(surface.get())));
    Mask coverage;
    bytes.convertTo(coverage, CV_32F, 1.0 / 255);
    return coverage;
}

void Canvas::paint(Colour colour, const Mask& coverage)
{
    for (int y = 0; y < pixels.rows; ++y)
    {
        for (int x = 0; x < pixels.cols; ++x)
        {
            const float share = coverage(y, x);
            // What is there keeps `1 - share` and the new colour adds `share`, in alpha as well.
            // Black at 0.25 over opaque white leaves 0.75 in each colour and alpha 1.
            pixels(y, x) = pixels(y, x) * (1 - share) +
                           cv::Vec4f(colour.red * share, colour.green * share, colour.blue * share, share);
        }
    }
}

void Canvas::paint(const Texture& texture, const Mask& coverage)
{
    for (int y = 0; y < pixels.rows; ++y)
    {
        for (int x = 0; x < pixels.cols; ++x)
        {
            const float share = coverage(y, x);
            const cv::Vec3f& colour = texture(y, x);
            // The same blend as for a single colour, but the colour is looked up for each pixel,
            // so the texture needs the canvas's size too.
            pixels(y, x) = pixels(y, x) * (1 - share) +
                           cv::Vec4f(colour[0] * share, colour[1] * share, colour[2] * share, share);
        }
    }
}

void Canvas::paint(Colour colour, const Shape& shape)
{
    paint(colour, deeper(shape, 0));
}

void Canvas::erase(const Mask& coverage)
{
    keep(1 - coverage);
}

void Canvas::keep(const Mask& coverage)
{
    for (int y = 0; y < pixels.rows; ++y)
    {
        for (int x = 0; x < pixels.cols; ++x)
        {
            // Scales alpha along with the colours, so they stay in proportion.
            pixels(y, x) *= coverage(y, x);
        }
    }
}

void Canvas::shade(const Mask& factors)
{
    for (int y = 0; y < pixels.rows; ++y)
    {
        for (int x = 0; x < pixels.cols; ++x)
        {
            cv::Vec4f& pixel = pixels(y, x);
            for (int channel = 0; channel < 3; ++channel)
            {
                // Brightening stops at alpha: colour 0.4 at alpha 0.5 with factor 1.5 would be 0.6
                // and becomes 0.5. Negative factors, which a measured shape can yield outside its
                // edge, end at 0.
                pixel[channel] = std::clamp(pixel[channel] * factors(y, x), 0.F, pixel[3]);
            }
        }
    }
}

void Canvas::shade(double factor)
{
    shade(Mask(pixels.rows, pixels.cols, static_cast<float>(factor)));
}

void Canvas::tint(const Texture& factors)
{
    for (int y = 0; y < pixels.rows; ++y)
    {
        for (int x = 0; x < pixels.cols; ++x)
        {
            cv::Vec4f& pixel = pixels(y, x);
            for (int channel = 0; channel < 3; ++channel)
            {
                // Only the upper limit is enforced, so the factors must not be negative.
                pixel[channel] = std::min(pixel[channel] * factors(y, x)[channel], pixel[3]);
            }
        }
    }
}

void Canvas::draw(const Canvas& picture, double x, double y, double opacity)
{
    const auto share = static_cast<float>(opacity);
    // The place is rounded to whole pixels, so the picture is not resampled for its position: x =
    // 2.4 at scale 2 is 4.8 and becomes column 5. `atScale` hands back a separate copy, so a
    // canvas can even be drawn onto itself. Opacity weighs the picture's colours and alpha alike.
    overlay(pixels, picture.atScale(scale).pixels, static_cast<int>(std::lround(x * scale)),
            static_cast<int>(std::lround(y * scale)),
            [share](cv::Vec4f& below, const cv::Vec4f& above)
            { below = below * (1 - above[3] * share) + above * share; });
}

void Canvas::drawCentred(const Canvas& picture, Point centre, double opacity)
{
    // Width and height are in points by the picture's own scale, so the centre holds when the two
    // scales differ.
    draw(picture, centre.x - picture.width() / 2, centre.y - picture.height() / 2, opacity);
}

void Canvas::drawStanding(const Canvas& picture, Point foot)
{
    draw(picture, foot.x - picture.width() / 2, foot.y - picture.height());
}

void Canvas::drawLight(const Canvas& picture, double x, double y, double strength)
{
    const auto share = static_cast<float>(strength);
    overlay(pixels, picture.atScale(scale).pixels, static_cast<int>(std::lround(x * scale)),
            static_cast<int>(std::lround(y * scale)),
            [share](cv::Vec4f& below, const cv::Vec4f& above)
            {
                below += above * share;
                // Alpha has to be capped before the colours, because they are limited by it. Red
                // 0.8 on an opaque pixel plus light of 0.5 at strength 0.5 makes 1.05 and ends at
                // 1.
                below[3] = std::min(below[3], 1.F);
                for (int channel = 0; channel < 3; ++channel)
                {
                    below[channel] = std::min(below[channel], below[3]);
                }
            });
}

void Canvas::drawShadow(const Canvas& picture, double x, double y, Shadow shadow)
{
    // A Gaussian has almost faded out at three times its sigma, so this margin keeps the blur from
    // being cut off. The default blur of 2 gives 6 points.
    const double margin = std::ceil(shadow.blur * 3);
    Canvas dark(picture.width() + 2 * margin, picture.height() + 2 * margin, scale);
    dark.draw(picture, margin, margin);
    for (cv::Vec4f& pixel : dark.pixels)
    {
        // Keeps only the outline: black, with the picture's alpha weakened by the strength.
        pixel = {0, 0, 0, pixel[3] * static_cast<float>(shadow.strength)};
    }
    // Takes the margin back before adding the offset. With the defaults, a picture at (10, 10) has
    // its shadow canvas drawn at (5, 6.5).
    draw(dark.blurred(shadow.blur), x - margin + shadow.right, y - margin + shadow.down);
}

void Canvas::drawWithShadow(const Canvas& picture, double x, double y, Shadow shadow)
{
    // The shadow goes first so that the picture covers it.
    drawShadow(picture, x, y, shadow);
    draw(picture, x, y);
}

Canvas Canvas::resized(double newWidth, double newHeight) const
{
    // The scale stays the same, so the new size in points changes the number of pixels.
    const cv::Size size(pixelCount(newWidth, scale), pixelCount(newHeight, scale));
    if (size == pixels.size())
    {
        return *this;
    }
    // Averaging areas suits shrinking; if either side grows, cubic interpolation is used instead.
    const bool smaller = size.width <= pixels.cols && size.height <= pixels.rows;
    cv::Mat4f result;
    cv::resize(pixels, result, size, 0, 0, smaller ? cv::INTER_AREA : cv::INTER_CUBIC);
    for (cv::Vec4f& pixel : result)
    {
        // Cubic interpolation can overshoot its input, so alpha is brought back to 0 to 1 first
        // and the colours then to at most alpha.
        pixel[3] = std::clamp(pixel[3], 0.F, 1.F);
        for (int channel = 0; channel < 3; ++channel)
        {
            pixel[channel] = std::clamp(pixel[channel], 0.F, pixel[3]);
        }
    }
    return {result, scale};
}

Canvas Canvas::fitted(double boxWidth, double boxHeight) const
{
    // The tighter side decides: a 40 by 20 picture in a 30 by 30 box has factors 0.75 and 1.5, and
    // becomes 30 by 15.
    const double factor = std::min(boxWidth / width(), boxHeight / height());
    return resized(width() * factor, height() * factor);
}

Canvas Canvas::atScale(double pixelsPerPoint) const
{
    if (std::abs(pixelsPerPoint - scale) < 1e-6)
    {
        return *this;
    }
    // `resized` still counts in the old scale, so the size grows by the ratio and the scale is
    // replaced afterwards. Ten points at scale 2 are 20 pixels; for scale 3 they become 15 points,
    // 30 pixels, which are 10 points again.
    const double factor = pixelsPerPoint / scale;
    Canvas result = resized(width() * factor, height() * factor);
    result.scale = pixelsPerPoint;
    return result;
}

Canvas Canvas::cropped(Box part) const
{
    Canvas result(part.width, part.height, scale);
    // Drawing with a negative offset moves the part to the corner. Where the box reaches beyond
    // the picture, the result stays transparent.
    result.draw(*this, -part.x, -part.y);
    return result;
}

Canvas Canvas::trimmed() const
{
    // The limit lies just above 1/255, so the faintest 8-bit alpha still counts as empty.
    const cv::Mat visible = alpha() > 0.004F;
    const cv::Rect part = cv::boundingRect(visible);
    // A picture with nothing visible comes back whole. The clone is needed because a region
    // otherwise shares its pixels with this canvas.
    return part.empty() ? *this : Canvas(pixels(part).clone(), scale);
}

Canvas Canvas::mirrored() const
{
    cv::Mat4f result;
    cv::flip(pixels, result, 1);
    return {result, scale};
}

Canvas Canvas::flipped() const
{
    cv::Mat4f result;
    cv::flip(pixels, result, 0);
    return {result, scale};
}

Canvas Canvas::turned(double degrees) const
{
    // Pixel indices run from 0, so the middle of 5 columns is 2, not 2.5.
    const cv::Point2f centre(static_cast<float>(pixels.cols - 1) / 2,
                             static_cast<float>(pixels.rows - 1) / 2);
    // OpenCV turns counter-clockwise for positive angles; the minus makes positive degrees
    // clockwise. The size is kept, so corners that leave the frame are cut off and uncovered
    // places become transparent.
    const cv::Mat turn = cv::getRotationMatrix2D(centre, -degrees, 1);
    cv::Mat4f result;
    cv::warpAffine(pixels, result, turn, pixels.size(), cv::INTER_LINEAR, cv::BORDER_CONSTANT);
    return {result, scale};
}

Canvas Canvas::blurred(double points) const
{
    // `blur` works in place, so it gets a clone.
    cv::Mat result = pixels.clone();
    blur(result, points * scale, points * scale);
    return {result, scale};
}

Canvas Canvas::sharpened(double strength, double points) const
{
    const Canvas soft = blurred(points);
    Canvas result(pixels.clone(), scale);
    for (int y = 0; y < pixels.rows; ++y)
    {
        for (int x = 0; x < pixels.cols; ++x)
        {
            cv::Vec4f& pixel = result.pixels(y, x);
            for (int channel = 0; channel < 3; ++channel)
            {
                // The difference from a blurred copy is the fine detail, and adding part of it
                // back strengthens edges: 0.6 against a soft 0.5 at strength 0.5 gives 0.65. Alpha
                // is left alone, so the outline does not change.
                const float detail = pixel[channel] - soft.pixels(y, x)[channel];
                pixel[channel] =
                    std::clamp(pixel[channel] + detail * static_cast<float>(strength), 0.F, pixel[3]);
            }
        }
    }
    return result;
}

Canvas Canvas::graded(double saturation, double contrast, double brightness, Colour tint) const
{
    const cv::Vec3f tints(tint.red, tint.green, tint.blue);
    Canvas result(pixels.clone(), scale);
    for (cv::Vec4f& pixel : result.pixels)
    {
        const float alpha = pixel[3];
        const float grey = pixel[0] * 0.3F + pixel[1] * 0.59F + pixel[2] * 0.11F;
        for (int channel = 0; channel < 3; ++channel)
        {
            double value = grey + (pixel[channel] - grey) * saturation;
            // Contrast pivots on `alpha / 2`, which is middle grey for a colour multiplied with
            // alpha. For an opaque pixel, 0.7 at contrast 1.2 becomes 0.74, before brightness and
            // tint multiply it.
            value = ((value - alpha / 2) * contrast + alpha / 2) * brightness * tints[channel];
            pixel[channel] = std::clamp(static_cast<float>(value), 0.F, alpha);
        }
    }
    return result;
}

Mask Canvas::alpha() const
{
    Mask result;
    cv::extractChannel(pixels, result, 3);
    return result;
}

Mask smoothStep(double from, double to, const Mask& values)
{
    Mask result(values.rows, values.cols);
    std::transform(values.begin(), values.end(), result.begin(),
                   [=](float value)
                   {
                       // `from` and `to` must differ. From 0 to 4, the value 1 has share 0.25 and
                       // yields about 0.156. With `from` above `to` the edge falls instead of
                       // rising.
                       const double share = std::clamp((value - from) / (to - from), 0.0, 1.0);
                       return static_cast<float>(share * share * (3 - 2 * share));
                   });
    return result;
}

Texture colourise(const Mask& values, const Ramp& ramp)
{
    // The ramp is searched 512 times here rather than once for each pixel.
    std::array<cv::Vec3f, 512> table;
    for (std::size_t i = 0; i < table.size(); ++i)
    {
        const Colour colour = ramp.at(static_cast<float>(i) / (table.size() - 1));
        table[i] = {colour.red, colour.green, colour.blue};
    }
    Texture result(values.rows, values.cols);
    // Clamping keeps the index inside the table, and the cast rounds down: 0.5 * 511 = 255.5 reads
    // entry 255.
    std::transform(
        values.begin(), values.end(), result.begin(),
        [&](float value)
        { return table[static_cast<std::size_t>(std::clamp(value, 0.F, 1.F) * (table.size() - 1))]; });
    return result;
}

Mask relief(const Mask& heights, double scale, double strength, double least, double most)
{
    // Neighbours on both sides lie two pixels apart, hence the 2; the scale turns a rise per pixel
    // into a rise per point.
    const double perPoint = strength * scale / 2;
    Mask factors(heights.rows, heights.cols);
    for (int y = 0; y < heights.rows; ++y)
    {
        // At the borders the pixel stands in for its missing neighbour, so no read leaves the
        // mask.
        const int above = std::max(0, y - 1);
        const int below = std::min(heights.rows - 1, y + 1);
        for (int x = 0; x < heights.cols; ++x)
        {
            const int left = std::max(0, x - 1);
            const int right = std::min(heights.cols - 1, x + 1);
            // Ground rising to the right or downwards faces the light and gets a factor above 1.
            // At scale 2 and strength 1, a rise of 0.1 per pixel to the right gives 0.7 * 0.2 =
            // 0.14, so the factor is 1.14.
            const double slope =
                0.7 * (heights(y, right) - heights(y, left)) + (heights(below, x) - heights(above, x));
            factors(y, x) = static_cast<float>(std::clamp(1 + slope * perPoint, least, most));
        }
    }
    return factors;
}

Texture shaded(const Texture& texture, const Mask& factors)
{
    Texture result(texture.rows, texture.cols);
    for (int y = 0; y < texture.rows; ++y)
    {
        for (int x = 0; x < texture.cols; ++x)
        {
            // The product is not limited, so factors above 1 can lift a colour past 1.
            result(y, x) = texture(y, x) * factors(y, x);
        }
    }
    return result;
}

void blur(cv::Mat& picture, double sigmaX, double sigmaY)
{
    // A wide blur looks the same when it is done on a smaller copy.
    constexpr double widest = 6;
    // Shrinks just enough to bring sigma down to `widest`: sigma 24 on 400 columns shrinks by 4 to
    // 100 columns, blurs with sigma 6 and stretches back to 400. Each direction has its own
    // factor.
    const double shrinkX = std::max(1.0, sigmaX / widest);
    const double shrinkY = std::max(1.0, sigmaY / widest);
    const cv::Size full = picture.size();
    const cv::Size small(std::max(1, static_cast<int>(std::ceil(full.width / shrinkX))),
                         std::max(1, static_cast<int>(std::ceil(full.height / shrinkY))));
    if (small != full)
    {
        cv::resize(picture, picture, small, 0, 0, cv::INTER_AREA);
    }
    // The kernel size is left to OpenCV, which needs a sigma above 0; 0.01 in effect leaves that
    // direction unblurred. Repeating the border pixels keeps the edges from fading towards black.
    cv::GaussianBlur(picture, picture, {}, std::max(0.01, sigmaX / shrinkX), std::max(0.01, sigmaY / shrinkY),
                     cv::BORDER_REPLICATE);
    if (small != full)
    {
        cv::resize(picture, picture, full, 0, 0, cv::INTER_LINEAR);
    }
}

} // namespace art
