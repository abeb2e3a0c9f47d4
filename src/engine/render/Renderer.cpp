#include "engine/render/Renderer.h"

#include "engine/display/DisplayObject.h"
#include "engine/render/GraphicsProgram.h"
#include "engine/text/GlyphAtlas.h"

#include <GLES2/gl2.h>

#include <algorithm>
#include <array>
#include <cmath>
#include <cstddef>
#include <numbers>

namespace engine
{

namespace
{
constexpr std::size_t quadsPerCall = 65536 / 4; // What 16-bit indices reach.

constexpr std::string_view plainFragment = "gl_FragColor = sampled * tint;";
constexpr std::string_view effectFragment = R"(
        vec4 color = mix(sampled, vec4(sampled.a), silhouette) * tint;
        float grey = dot(color.rgb, vec3(0.299, 0.587, 0.114));
        gl_FragColor = vec4(mix(vec3(grey), color.rgb, 1.0 + saturation), color.a);
    )";

std::vector<std::uint16_t> quadIndices()
{
    std::vector<std::uint16_t> indices;
    indices.reserve(quadsPerCall * 6);
    for (std::size_t corner = 0; corner < quadsPerCall * 4; corner += 4)
    {
        for (const std::size_t offset : {0, 1, 2, 1, 3, 2})
        {
            indices.push_back(static_cast<std::uint16_t>(corner + offset));
        }
    }
    return indices;
}

/// The scale or a little more: a fixed value for all scales that are nearly the same.
float sharpnessStep(float scale)
{
    constexpr float stepsPerDoubling = 4;
    constexpr float tolerance = 0.01F;
    return scale <= 0
               ? 0
               : std::exp2(std::ceil(std::log2(scale) * stepsPerDoubling - tolerance) / stepsPerDoubling);
}

std::uint8_t toByte(float value)
{
    return static_cast<std::uint8_t>(std::clamp(value, 0.0F, 255.0F) + 0.5F);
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
    plain = std::make_unique<GraphicsProgram>(plainFragment);
    effects = std::make_unique<GraphicsProgram>(effectFragment);
    glGenBuffers(1, &vertexBuffer);
    glGenBuffers(1, &indexBuffer);
    const std::vector<std::uint16_t> indices = quadIndices();
    glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, indexBuffer);
    glBufferData(GL_ELEMENT_ARRAY_BUFFER, static_cast<GLsizeiptr>(indices.size() * sizeof(std::uint16_t)),
                 indices.data(), GL_STATIC_DRAW);
}

void Renderer::drawFrame(DisplayObject& root, Point size, int pixelWidth, int pixelHeight,
                         AlphaColor background)
{
    frame.clear();
    GlyphAtlas::ins().beginFrame();
    pixelsPerPoint = {static_cast<float>(pixelWidth) / size.x, static_cast<float>(pixelHeight) / size.y};
    state = {.clip = {0, 0, size.x, size.y}};
    draw(root);

    glViewport(0, 0, pixelWidth, pixelHeight);
    glDisable(GL_SCISSOR_TEST);
    const auto part = [background](int shift)
    { return static_cast<float>((background >> shift) & 0xFF) / 255; };
    glClearColor(part(16), part(8), part(0), part(24));
    glClear(GL_COLOR_BUFFER_BIT);
    submit(size, pixelWidth, pixelHeight);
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
    DrawList* const outer = target;
    target = &content;
    child.render(*this);
    target = outer;

    const auto copy = [this, &content](Point offset, bool silhouette, const VertexColor& color)
    {
        for (const DrawList::Batch& batch : content.batches)
        {
            DrawState batchState = batch.state;
            batchState.silhouette |= silhouette;
            for (std::size_t quad = batch.firstQuad; quad < batch.firstQuad + batch.quadCount; ++quad)
            {
                Vertex* const corners = target->addQuad(batchState);
                for (std::size_t corner = 0; corner < 4; ++corner)
                {
                    corners[corner] = content.vertices[quad * 4 + corner];
                    corners[corner].x += offset.x;
                    corners[corner].y += offset.y;
                    corners[corner].color = silhouette ? color : corners[corner].color;
                }
            }
        }
    };

    if (glow.above)
    {
        copy({}, false, {});
    }
    // Copies of the shape on rings around it add up to a soft edge.
    const int rings = glow.blur > 2 ? 3 : 1;
    constexpr int copiesOnRing = 8;
    const float outerAlpha = std::exchange(state.alpha, state.alpha * glow.alpha);
    state.alpha *= std::min(1.0F, glow.strength * (rings == 1 ? 0.6F : 0.22F));
    const VertexColor color = vertexColor(glow.color);
    state.alpha = outerAlpha;
    for (int ring = 1; ring <= rings; ++ring)
    {
        const float radius = glow.blur * static_cast<float>(ring) / static_cast<float>(rings);
        for (int index = 0; index < copiesOnRing; ++index)
        {
            const float turn = (static_cast<float>(index) + 0.5F * static_cast<float>(ring)) / copiesOnRing;
            const float angle = turn * 2 * std::numbers::pi_v<float>;
            copy({glow.offsetX + radius * std::cos(angle), glow.offsetY + radius * std::sin(angle)}, true,
                 color);
        }
    }
    if (!glow.above)
    {
        copy({}, false, {});
    }
}

VertexColor Renderer::vertexColor(Color tint) const
{
    const auto part = [this, tint](int shift)
    { return toByte(static_cast<float>((tint >> shift) & 0xFF) * state.alpha); };
    return {part(16), part(8), part(0), toByte(255 * state.alpha)};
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
    const float left = corner.x + std::min(0.0F, across.x) + std::min(0.0F, down.x);
    const float right = corner.x + std::max(0.0F, across.x) + std::max(0.0F, down.x);
    const float top = corner.y + std::min(0.0F, across.y) + std::min(0.0F, down.y);
    const float bottom = corner.y + std::max(0.0F, across.y) + std::max(0.0F, down.y);
    if (right <= state.clip.x || left >= state.clip.right() || bottom <= state.clip.y ||
        top >= state.clip.bottom())
    {
        return;
    }

    if (drawState.texture != texture)
    {
        drawState.texture = texture;
    }
    drawState.clip = state.clip;
    drawState.smoothing = smoothing;
    drawState.saturation = state.saturation;
    const VertexColor color = vertexColor(tint);
    Vertex* const corners = target->addQuad(drawState);
    corners[0] = {corner.x, corner.y, uv.x, uv.y, color};
    corners[1] = {corner.x + across.x, corner.y + across.y, uv.right(), uv.y, color};
    corners[2] = {corner.x + down.x, corner.y + down.y, uv.x, uv.bottom(), color};
    corners[3] = {corner.x + across.x + down.x, corner.y + across.y + down.y, uv.right(), uv.bottom(), color};
}

Point Renderer::sharpness() const
{
    const Matrix& m = state.matrix;
    if (m.b == 0 && m.c == 0)
    {
        return {pixelsPerPoint.x * sharpnessStep(std::abs(m.a)),
                pixelsPerPoint.y * sharpnessStep(std::abs(m.d))};
    }
    const float both = std::max(pixelsPerPoint.x, pixelsPerPoint.y) *
                       sharpnessStep(std::max(std::hypot(m.a, m.b), std::hypot(m.c, m.d)));
    return {both, both};
}

Point Renderer::snap(Point local) const
{
    const Matrix& m = state.matrix;
    if (m.a != 1 || m.b != 0 || m.c != 0 || m.d != 1)
    {
        return local;
    }
    return {std::round((local.x + m.tx) * pixelsPerPoint.x) / pixelsPerPoint.x - m.tx,
            std::round((local.y + m.ty) * pixelsPerPoint.y) / pixelsPerPoint.y - m.ty};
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

bool DrawList::isStale() const
{
    return glyphGeneration != GlyphAtlas::ins().generation();
}

void Renderer::applyClip(const Rect& clip, Point scale, int pixelHeight) const
{
    const auto round = [](float value) { return static_cast<int>(std::lround(value)); };
    const int left = round(clip.x * scale.x);
    const int right = round(clip.right() * scale.x);
    const int top = round(clip.y * scale.y);
    const int bottom = round(clip.bottom() * scale.y);
    glScissor(left, pixelHeight - bottom, std::max(0, right - left), std::max(0, bottom - top));
}

void Renderer::submit(Point size, int pixelWidth, int pixelHeight)
{
    lastBatchCount = 0;
    glEnable(GL_BLEND);
    glBlendFunc(GL_ONE, GL_ONE_MINUS_SRC_ALPHA);
    glEnable(GL_SCISSOR_TEST);
    glBindBuffer(GL_ARRAY_BUFFER, vertexBuffer);
    glBufferData(GL_ARRAY_BUFFER, static_cast<GLsizeiptr>(frame.vertices.size() * sizeof(Vertex)),
                 frame.vertices.data(), GL_STREAM_DRAW);
    glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, indexBuffer);
    for (const unsigned int attribute : {0U, 1U, 2U})
    {
        glEnableVertexAttribArray(attribute);
    }

    const Point scale{static_cast<float>(pixelWidth) / size.x, static_cast<float>(pixelHeight) / size.y};
    const GraphicsProgram* current = nullptr;
    for (const DrawList::Batch& batch : frame.batches)
    {
        const bool needsEffects = batch.state.silhouette || batch.state.saturation != 0;
        const GraphicsProgram* const program = needsEffects ? effects.get() : plain.get();
        if (program != current)
        {
            program->use(size);
            current = program;
        }
        if (needsEffects)
        {
            program->setEffects(batch.state);
        }
        applyClip(batch.state.clip, scale, pixelHeight);
        batch.state.texture->bind(batch.state.smoothing);
        for (std::size_t done = 0; done < batch.quadCount; done += quadsPerCall)
        {
            const std::size_t start = (batch.firstQuad + done) * 4 * sizeof(Vertex);
            const auto offset = [start](std::size_t member)
            { return reinterpret_cast<const void*>(start + member); };
            glVertexAttribPointer(0, 2, GL_FLOAT, GL_FALSE, sizeof(Vertex), offset(offsetof(Vertex, x)));
            glVertexAttribPointer(1, 2, GL_FLOAT, GL_FALSE, sizeof(Vertex), offset(offsetof(Vertex, u)));
            glVertexAttribPointer(2, 4, GL_UNSIGNED_BYTE, GL_TRUE, sizeof(Vertex),
                                  offset(offsetof(Vertex, color)));
            const std::size_t count = std::min(quadsPerCall, batch.quadCount - done);
            glDrawElements(GL_TRIANGLES, static_cast<GLsizei>(count * 6), GL_UNSIGNED_SHORT, nullptr);
            ++lastBatchCount;
        }
    }
}

} // namespace engine
