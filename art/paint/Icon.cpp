/*
 * Turns a named drawing into a bare silhouette, and a silhouette into a plain relief in three
 * tones. The drawing's shapes come from our own list or else from the JSON icon set; they are
 * wrapped in an SVG document and rendered by librsvg through cairo into a mask. The relief works
 * on a finer mask than its result: it cuts out the filled part, paints outline and lit body there,
 * and draws that back at its old place. The two halves share no state, so a mask from elsewhere
 * can be embossed too.
 */
#include "art/paint/Icon.h"

#include "art/paint/IconDrawings.h"
#include "art/paint/Material.h"
#include "art/paint/Sources.h"

#include <librsvg/rsvg.h>
#include <nlohmann/json.hpp>
#include <opencv2/imgproc.hpp>

#include <cmath>
#include <fstream>
#include <memory>
#include <stdexcept>
#include <utility>

namespace art
{
namespace
{

// Parsed at the first call and kept until the program ends. If reading fails, the exception leaves
// the static unset, and the next call tries again.
const nlohmann::json& iconSet()
{
    static const nlohmann::json set = []
    {
        std::ifstream stream(sources::file("icons/icons.json"));
        return nlohmann::json::parse(stream).at("icons");
    }();
    return set;
}

// Our own drawings come first, so one of them hides an icon of the same name in the set.
std::string shapesOf(const std::string& name)
{
    if (std::optional<std::string> drawing = ownDrawing(name))
    {
        return *std::move(drawing);
    }
    const auto found = iconSet().find(name);
    if (found == iconSet().end())
    {
        throw std::runtime_error("the icon set has no '" + name + "'");
    }
    return found->at("body").get<std::string>();
}

struct GObjectDeleter
{
    void operator()(void* object) const { g_object_unref(object); }
};

// For each pixel on the chosen side of 0.5, the distance in mask pixels to the nearest one on the
// other side; pixels on that other side get 0.
Mask distanceTo(const Mask& mask, bool inside)
{
    const cv::Mat marked = inside ? cv::Mat(mask > 0.5F) : cv::Mat(mask <= 0.5F);
    Mask distances;
    cv::distanceTransform(marked, distances, cv::DIST_L2, cv::DIST_MASK_PRECISE);
    return distances;
}

/// Where a silhouette lies, with a margin in its pixels. Begins and ends with a pixel of the result.
cv::Rect surroundings(const Mask& silhouette, double margin, int oversampling)
{
    const cv::Rect filled = cv::boundingRect(cv::Mat(silhouette > 0));
    if (filled.empty())
    {
        return {};
    }
    // Rounds up to whole pixels of the result. A margin of 43.2 with an oversampling of 4 becomes
    // 44, then 44 / 4 + 1 = 12 pixels of the result, which is 48 in the mask.
    const int room = (static_cast<int>(std::ceil(margin)) / oversampling + 1) * oversampling;
    const cv::Point corner(filled.x / oversampling * oversampling - room,
                           filled.y / oversampling * oversampling - room);
    const cv::Point end((filled.br().x / oversampling + 1) * oversampling + room,
                        (filled.br().y / oversampling + 1) * oversampling + room);
    return cv::Rect(corner, end) & cv::Rect({}, silhouette.size());
}

} // namespace

Mask iconMask(const std::string& name, int pixels, double turnDegrees, bool mirrored)
{
    const std::string svg = R"(<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 512 512" color="#000">)" +
                            shapesOf(name) + "</svg>";
    const std::unique_ptr<RsvgHandle, GObjectDeleter> handle(
        rsvg_handle_new_from_data(reinterpret_cast<const guint8*>(svg.data()), svg.size(), nullptr));
    if (!handle)
    {
        throw std::runtime_error("the icon '" + name + "' cannot be read");
    }
    const Canvas sheet(pixels, pixels, 1);
    return sheet.drawMask(
        [&](cairo_t* context)
        {
            const double middle = pixels / 2.0;
            // Cairo applies the last transformation first: the middle moves to the origin, then
            // the drawing is mirrored, turned and moved back. Mirroring after the turn would
            // reverse its direction.
            cairo_translate(context, middle, middle);
            cairo_rotate(context, turnDegrees * CV_PI / 180);
            cairo_scale(context, mirrored ? -1 : 1, 1);
            cairo_translate(context, -middle, -middle);
            const RsvgRectangle viewport{0, 0, static_cast<double>(pixels), static_cast<double>(pixels)};
            rsvg_handle_render_document(handle.get(), context, &viewport, nullptr);
        });
}

Canvas embossed(const Mask& silhouette, double scale, int oversampling, const IconStyle& style)
{
    // Mask pixels a point: a scale of 2 with an oversampling of 4 gives 8, so a mask 256 wide
    // makes a result of 32 points.
    const double fine = scale * oversampling;
    Canvas result(silhouette.cols / fine, silhouette.rows / fine, scale);
    const cv::Rect part = surroundings(silhouette, (style.outline + 4) * fine, oversampling);
    if (part.empty())
    {
        return result;
    }
    const Mask shape = silhouette(part).clone();
    Canvas picture(cv::Mat4f(shape.size(), cv::Vec4f::all(0)), fine);
    if (style.outline > 0)
    {
        const Mask outside = distanceTo(shape, false) / fine;
        picture.paint(colours::ink, picture.deeper(-outside, -style.outline));
    }
    // Heights rise with the distance from the edge and stop at the bevel. At 1.8, a pixel 1 point
    // inside is 1 high, and one 5 points inside lies on the flat top at 1.8.
    Mask heights = cv::min(distanceTo(shape, true) / fine, style.bevel);
    blur(heights, 0.35 * fine, 0.35 * fine);
    // The tones run over the whole height, also where only a part of it is filled.
    const Canvas column(cv::Mat4f(silhouette.rows, 1), fine);
    Texture tones;
    cv::repeat(Material(column).vertical(style.tones.ramp()).rowRange(part.y, part.br().y), 1, part.width,
               tones);
    picture.paint(shaded(tones, relief(heights, fine, 0.45, 0.6, 1.5)), shape);
    for (cv::Vec4f& pixel : picture.pixels)
    {
        for (int channel = 0; channel < 3; ++channel)
        {
            // Colours are premultiplied by the fourth channel, so none may exceed it; strong light
            // could push them beyond.
            pixel[channel] = std::min(pixel[channel], pixel[3]);
        }
    }
    // The corner lies on a whole pixel of the result, so shrinking doesn't shift the picture.
    result.draw(picture, part.x / fine, part.y / fine);
    return result;
}

} // namespace art
