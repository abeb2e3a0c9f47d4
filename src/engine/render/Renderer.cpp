#include "engine/render/Renderer.h"

#include "engine/display/DisplayObject.h"
#include "engine/render/Framebuffer.h"
#include "engine/render/Painter.h"
#include "engine/text/GlyphAtlas.h"

#include <algorithm>
#include <cmath>
#include <utility>

namespace engine
{

namespace
{
/// The next power of two: letters may shrink to half their size before they look rough.
float sharpnessStep(float scale)
{
    constexpr float tolerance = 0.01F;
    return scale <= 0 ? 0 : std::exp2(std::ceil(std::log2(scale) - tolerance));
}

/// In steps, so that a layer can be used again when the object has hardly changed its size.
int layerSize(float pixels)
{
    constexpr int step = 16;
    constexpr int most = 2048 / step;
    return std::min(static_cast<int>(pixels) / step + 1, +most) * step;
}

/// Whether a parallelogram lies wholly beyond one edge of the rectangle.
bool isOutside(const Rect& area, Point corner, Point across, Point down)
{
    const auto misses = [](float begin, float end, float from, float first, float second)
    {
        const float lower = std::min(first, 0.0F) + std::min(second, 0.0F);
        const float upper = std::max(first, 0.0F) + std::max(second, 0.0F);
        return from + upper <= begin || from + lower >= end;
    };
    return misses(area.x, area.right(), corner.x, across.x, down.x) ||
           misses(area.y, area.bottom(), corner.y, across.y, down.y);
}

std::uint8_t toByte(float value)
{
    return static_cast<std::uint8_t>(std::clamp(value + 0.5F, 0.0F, 255.0F));
}
} // namespace

Renderer::Renderer() : whitePixel(std::make_shared<TextureStore>(Bitmap(1, 1, 0xFFFFFFFF)))
{
    contextLost();
}

Renderer::~Renderer() = default;

void Renderer::contextLost()
{
    TextureStore::contextLost();
    painter = std::make_unique<Painter>();
}

void Renderer::drawFrame(DisplayObject& root, Point size, int pixelWidth, int pixelHeight,
                         AlphaColor background)
{
    frame.clear();
    GlyphAtlas::ins().beginFrame();
    pixelsPerPoint = {static_cast<float>(pixelWidth) / size.x, static_cast<float>(pixelHeight) / size.y};
    const Rect area{0, 0, size.x, size.y};
    state = {.clip = area};
    draw(root);
    paintLayers();
    painter->paint(frame, area, pixelWidth, pixelHeight, background);
}

void Renderer::draw(DisplayObject& child)
{
    if (!child.isVisible() || child.alpha() <= 0)
    {
        return;
    }
    const State outer = state;
    state.matrix = child.matrix().within(outer.matrix);
    state.alpha *= child.alpha();
    state.saturation = std::clamp(outer.saturation + child.saturation(), -1.0F, 1.0F);
    if (child.glow() && !child.drawsOwnGlow())
    {
        drawGlow(child, *child.glow());
    }
    else
    {
        child.render(*this);
    }
    state = outer;
}

void Renderer::drawGlow(DisplayObject& child, const Glow& glow)
{
    DrawList content;
    DrawList* const outer = std::exchange(target, &content);
    child.render(*this);
    target = outer;
    if (content.vertices.empty())
    {
        return;
    }
    if (glow.above)
    {
        target->append(content);
        addGlow(content, glow);
    }
    else
    {
        addGlow(content, glow);
        target->append(content);
    }
}

/// Has the shape of the content drawn onto a layer of its own, from where it is blurred and tinted.
void Renderer::addGlow(const DrawList& content, const Glow& glow)
{
    const float edge = glow.blur + 1;
    Rect area = content.bounds();
    area = {area.x - edge, area.y - edge, area.width + 2 * edge, area.height + 2 * edge};
    const auto layer =
        freeLayer(layerSize(area.width * pixelsPerPoint.x), layerSize(area.height * pixelsPerPoint.y));
    layers.push_back({content, area, layer});

    DrawState look{.texture = layer, .clip = state.clip};
    look.blur = {glow.blur / area.width, glow.blur / area.height};
    look.strength = glow.strength / state.alpha; // The layer shows the object as pale as it is.
    const VertexColor color = vertexColor(glow.color, state.alpha * glow.alpha);
    const float left = area.x + glow.offsetX;
    const float top = area.y + glow.offsetY;
    Vertex* const corners = target->addQuad(look);
    corners[0] = {left, top, 0, 1, color}; // What the card draws stands on its head.
    corners[1] = {left + area.width, top, 1, 1, color};
    corners[2] = {left, top + area.height, 0, 0, color};
    corners[3] = {left + area.width, top + area.height, 1, 0, color};
}

std::shared_ptr<TextureStore> Renderer::freeLayer(int width, int height)
{
    const auto isFree = [width, height](const std::shared_ptr<TextureStore>& layer)
    { return layer.use_count() == 1 && layer->width() == width && layer->height() == height; };
    if (const auto known = std::ranges::find_if(layerPictures, isFree); known != layerPictures.end())
    {
        return *known;
    }
    return layerPictures.emplace_back(std::make_shared<TextureStore>(width, height));
}

void Renderer::paintLayers()
{
    for (const Layer& layer : layers)
    {
        const Framebuffer target(*layer.picture);
        painter->paint(layer.content, layer.area, layer.picture->width(), layer.picture->height(), 0);
    }
    layers.clear();
    std::erase_if(layerPictures, [](const auto& layer) { return layer.use_count() == 1; });
}

VertexColor Renderer::vertexColor(Color tint, float alpha)
{
    if (alpha == 1)
    {
        const auto part = [tint](int shift) { return static_cast<std::uint8_t>(tint >> shift); };
        return {part(16), part(8), part(0), 255};
    }
    const auto part = [alpha, tint](int shift)
    { return toByte(static_cast<float>((tint >> shift) & 0xFF) * alpha); };
    return {part(16), part(8), part(0), toByte(255 * alpha)};
}

void Renderer::colorQuad(const Rect& area, Color color)
{
    quad(whitePixel, area, {0, 0, 1, 1}, color);
}

void Renderer::quad(const std::shared_ptr<TextureStore>& texture, const Rect& area, const Rect& uv,
                    Color tint, bool smoothing)
{
    const Matrix& m = state.matrix;
    const Point corner = m.apply({area.x, area.y});
    const Point across{m.a * area.width, m.b * area.width};
    const Point down{m.c * area.height, m.d * area.height};
    if (isOutside(state.clip, corner, across, down))
    {
        return;
    }
    const VertexColor color = vertexColor(tint, state.alpha);
    Vertex* const corners = target->addQuad(texture, state.clip, smoothing, state.saturation);
    corners[0] = {corner.x, corner.y, uv.x, uv.y, color};
    corners[1] = {corner.x + across.x, corner.y + across.y, uv.right(), uv.y, color};
    corners[2] = {corner.x + down.x, corner.y + down.y, uv.x, uv.bottom(), color};
    corners[3] = {corner.x + across.x + down.x, corner.y + across.y + down.y, uv.right(), uv.bottom(), color};
}

bool Renderer::canSee(const Rect& area) const
{
    return !state.matrix.bounds(area).intersection(state.clip).isEmpty();
}

Point Renderer::sharpness() const
{
    const Matrix& m = state.matrix;
    if (m.b == 0 && m.c == 0)
    {
        return {pixelsPerPoint.x * std::abs(m.a), pixelsPerPoint.y * std::abs(m.d)};
    }
    const float both =
        std::max(pixelsPerPoint.x, pixelsPerPoint.y) * std::max(std::hypot(m.a, m.b), std::hypot(m.c, m.d));
    return {both, both};
}

Point Renderer::roughSharpness() const
{
    const Point exact = sharpness();
    if (target != &frame)
    {
        return exact; // What is kept should look good for long.
    }
    return {pixelsPerPoint.x * sharpnessStep(exact.x / pixelsPerPoint.x),
            pixelsPerPoint.y * sharpnessStep(exact.y / pixelsPerPoint.y)};
}

Point Renderer::snap(Point local) const
{
    const Matrix& m = state.matrix;
    if (m.b != 0 || m.c != 0 || m.a == 0 || m.d == 0)
    {
        return local;
    }
    const Point onStage = m.apply(local);
    return {(std::round(onStage.x * pixelsPerPoint.x) / pixelsPerPoint.x - m.tx) / m.a,
            (std::round(onStage.y * pixelsPerPoint.y) / pixelsPerPoint.y - m.ty) / m.d};
}

Renderer::ClipScope::ClipScope(Renderer& renderer, const std::optional<Rect>& clip)
    : owner(renderer), previous(renderer.state.clip)
{
    if (clip)
    {
        owner.state.clip = previous.intersection(owner.state.matrix.bounds(*clip));
    }
}

Renderer::ClipScope::~ClipScope()
{
    owner.state.clip = previous;
}

std::shared_ptr<const DrawList> Renderer::record(const std::function<void(Renderer&)>& render)
{
    constexpr float everywhere = 1e6F;
    auto recorded = std::make_shared<DrawList>();
    recorded->glyphGeneration = GlyphAtlas::ins().generation();
    recorded->contextGeneration = TextureStore::currentGeneration();
    const State outer =
        std::exchange(state, {.clip = {-everywhere, -everywhere, 2 * everywhere, 2 * everywhere}});
    DrawList* const outerTarget = std::exchange(target, recorded.get());
    // It may still be growing, as popups do when they open.
    const float growth = std::max(1.0F, sharpnessStep(std::hypot(outer.matrix.a, outer.matrix.b)));
    const Point outerPixels =
        std::exchange(pixelsPerPoint, {pixelsPerPoint.x * growth, pixelsPerPoint.y * growth});
    render(*this);
    pixelsPerPoint = outerPixels;
    target = outerTarget;
    state = outer;
    return recorded;
}

void Renderer::replay(const DrawList& recorded)
{
    const auto faded = [alpha = state.alpha](std::uint8_t part)
    { return toByte(static_cast<float>(part) * alpha); };
    for (const DrawList::Batch& batch : recorded.batches)
    {
        DrawState batchState = batch.state;
        batchState.clip = state.clip.intersection(state.matrix.bounds(batch.state.clip));
        batchState.saturation = std::clamp(batch.state.saturation + state.saturation, -1.0F, 1.0F);
        for (std::size_t quad = batch.firstQuad; quad < batch.firstQuad + batch.quadCount; ++quad)
        {
            Vertex* const corners = target->addQuad(batchState);
            for (std::size_t corner = 0; corner < 4; ++corner)
            {
                const Vertex& source = recorded.vertices[quad * 4 + corner];
                const Point place = state.matrix.apply({source.x, source.y});
                const VertexColor& color = source.color;
                corners[corner] = {
                    place.x,
                    place.y,
                    source.u,
                    source.v,
                    {faded(color.red), faded(color.green), faded(color.blue), faded(color.alpha)}};
            }
        }
    }
}

} // namespace engine
