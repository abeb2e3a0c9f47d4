#pragma once

#include "engine/display/Color.h"
#include "engine/render/DrawList.h"
#include "engine/texture/Texture.h"

#include <functional>
#include <memory>
#include <optional>

namespace engine
{

class DisplayObject;
class Painter;
struct Glow;

/// Collects what a frame shows, in as few pieces as possible, and has it painted.
class Renderer
{
public:
    Renderer();
    ~Renderer();

    /// Draws the tree below `root`. `size` in its points fills the viewport of so many pixels.
    void drawFrame(DisplayObject& root, Point size, int pixelWidth, int pixelHeight, AlphaColor background);

    /// The graphics context is new: everything on it is made again.
    void contextLost();

    // For display objects, while they render.

    /// Draws a child with its place, alpha, saturation and glow.
    void draw(DisplayObject& child);

    /// Fills an area of the current object's space with a part of a texture; `uv` spans 0 to 1 over the
    /// store.
    void quad(const std::shared_ptr<TextureStore>& texture, const Rect& area, const Rect& uv, Color tint,
              bool smoothing = true);
    void colorQuad(const Rect& area, Color color);

    /// Whether an area of the current object lies within the clips, at least in part.
    bool canSee(const Rect& area) const;

    /// Pixels of the screen for a point of the current object, across and down, to make letters as sharp as
    /// they can be.
    Point sharpness() const;

    /// The same or up to twice as many, in steps, so that a growing object doesn't need new letters in every
    /// frame.
    Point roughSharpness() const;

    /// Moves a point of the current object's space so that it falls onto a whole pixel, if the object is
    /// upright.
    Point snap(Point local) const;

    /// Limits drawing to a rectangle of the current object's space while it exists.
    class ClipScope
    {
    public:
        ClipScope(Renderer& renderer, const std::optional<Rect>& clip);
        ~ClipScope();
        ClipScope(const ClipScope&) = delete;
        ClipScope& operator=(const ClipScope&) = delete;

    private:
        Renderer& owner;
        Rect previous;
    };

    /// Keeps what `render` draws, in the current object's space, to be drawn many times.
    std::shared_ptr<const DrawList> record(const std::function<void(Renderer&)>& render);
    void replay(const DrawList& recorded);

private:
    struct State
    {
        Matrix matrix;
        float alpha = 1;
        float saturation = 0;
        Rect clip;
    };

    /// Something that is painted apart, before the frame, which shows the result.
    struct Layer
    {
        DrawList content;
        Rect area;
        std::shared_ptr<TextureStore> picture;
    };

    void drawGlow(DisplayObject& child, const Glow& glow);
    void addGlow(const DrawList& content, const Glow& glow);
    std::shared_ptr<TextureStore> freeLayer(int width, int height);
    void paintLayers();
    static VertexColor vertexColor(Color tint, float alpha);

    State state;
    DrawList frame;
    DrawList* target = &frame;
    Point pixelsPerPoint{1, 1};
    std::shared_ptr<TextureStore> whitePixel;
    std::unique_ptr<Painter> painter;
    std::vector<Layer> layers;
    std::vector<std::shared_ptr<TextureStore>> layerPictures; ///< Also those of the last frame.
};

} // namespace engine
