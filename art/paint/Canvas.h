#pragma once

#include "art/paint/Colour.h"
#include "art/paint/Shape.h"

#include <cairo.h>
#include <opencv2/core.hpp>

#include <functional>
#include <string>

namespace art
{

/// One value a pixel: a coverage from 0 to 1, a height, or a distance in points.
using Mask = cv::Mat1f;

/// Colours without transparency, red, green and blue from 0 to 1.
using Texture = cv::Mat3f;

struct Shadow
{
    double right = 1;
    double down = 2.5;
    double blur = 2;
    double strength = 0.5;
};

/// A picture that is painted layer by layer. Places and lengths are points of the stage;
/// `scale` says how many pixels one point has. Pixels are red, green, blue and alpha from
/// 0 to 1, the colours already multiplied with alpha.
class Canvas
{
public:
    Canvas(double width, double height, double pixelsPerPoint);
    Canvas(cv::Mat4f picture, double pixelsPerPoint);
    /// A copy has pixels of its own.
    Canvas(const Canvas& other) : pixels(other.pixels.clone()), scale(other.scale) {}
    Canvas(Canvas&& other) noexcept = default;
    Canvas& operator=(const Canvas& other)
    {
        pixels = other.pixels.clone();
        scale = other.scale;
        return *this;
    }
    Canvas& operator=(Canvas&& other) noexcept = default;
    ~Canvas() = default;

    /// A PNG file. `pixelsPerPoint` 1 makes a point of each of its pixels.
    static Canvas read(const std::string& file, double pixelsPerPoint = 1);
    void write(const std::string& file) const;

    double width() const { return pixels.cols / scale; }
    double height() const { return pixels.rows / scale; }
    Box box() const { return {0, 0, width(), height()}; }

    /// How far inside the shape each pixel lies.
    Mask measure(const Shape& shape) const;
    /// The pixels that lie deeper than `from` in measured distances, with soft edges …
    Mask deeper(const Mask& distances, double from) const;
    Mask deeper(const Shape& shape, double from) const { return deeper(measure(shape), from); }
    /// … and of those only the ones above `to`.
    Mask band(const Mask& distances, double from, double to) const;
    /// Draws with cairo, in points and in any colour, and returns the coverage.
    Mask drawMask(const std::function<void(cairo_t*)>& draw) const;

    void paint(Colour colour, const Mask& coverage);
    void paint(const Texture& texture, const Mask& coverage);
    /// Over everything.
    void paint(const Texture& texture) { paint(texture, Mask::ones(pixels.size())); }
    void paint(Colour colour, const Shape& shape);
    /// Makes transparent where the coverage is 1.
    void erase(const Mask& coverage);
    /// Makes transparent where the coverage is 0.
    void keep(const Mask& coverage);
    void fade(double share) { pixels *= share; }
    /// Brightens (factor over 1) or darkens the colours where the mask says.
    void shade(const Mask& factors);
    /// The factor of each place.
    void shade(const Shape& factors) { shade(measure(factors)); }
    void shade(double factor);
    /// Multiplies the colours, as coloured light does.
    void tint(const Texture& factors);

    void draw(const Canvas& picture, double x, double y, double opacity = 1);
    void drawCentred(const Canvas& picture, Point centre, double opacity = 1);
    /// `foot` is the middle of the picture's lower edge.
    void drawStanding(const Canvas& picture, Point foot);
    /// Adds light instead of covering.
    void drawLight(const Canvas& picture, double x, double y, double strength = 1);
    void drawShadow(const Canvas& picture, double x, double y, Shadow shadow = {});
    void drawWithShadow(const Canvas& picture, double x, double y, Shadow shadow = {});

    Canvas resized(double newWidth, double newHeight) const;
    /// As large as fits into the box without stretching.
    Canvas fitted(double boxWidth, double boxHeight) const;
    /// The same picture for another number of pixels a point.
    Canvas atScale(double pixelsPerPoint) const;
    Canvas cropped(Box part) const;
    /// Without its empty borders.
    Canvas trimmed() const;
    Canvas mirrored() const;
    Canvas flipped() const;
    Canvas turned(double degrees) const;
    Canvas blurred(double points) const;
    Canvas sharpened(double strength = 0.5, double points = 0.5) const;
    /// saturation 0 is grey, 1 unchanged.
    Canvas graded(double saturation, double contrast, double brightness, Colour tint = {1, 1, 1}) const;

    Mask alpha() const;

    cv::Mat4f pixels;
    double scale = 1;
};

/// A soft edge: 0 below `from`, 1 above `to`.
Mask smoothStep(double from, double to, const Mask& values);

/// Colours by a value from 0 to 1 in each pixel.
Texture colourise(const Mask& values, const Ramp& ramp);

/// Brightness factors of a surface whose height is given in points, lit from the upper left.
Mask relief(const Mask& heights, double scale, double strength, double least = 0.45, double most = 1.55);

Texture shaded(const Texture& texture, const Mask& factors);

/// Blur that works for any width in reasonable time.
void blur(cv::Mat& picture, double sigmaX, double sigmaY);

} // namespace art
