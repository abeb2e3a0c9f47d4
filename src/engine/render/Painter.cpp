#include "engine/render/Painter.h"

#include <GLES2/gl2.h>

#include <algorithm>
#include <array>
#include <cmath>
#include <cstddef>

namespace engine
{

namespace
{
constexpr std::size_t quadsPerCall = 65536 / 4; // What 16-bit indices reach.

constexpr std::string_view plainFragment = "gl_FragColor = texture2D(picture, texturePoint) * tint;";

constexpr std::string_view saturationFragment = R"(
        vec4 color = texture2D(picture, texturePoint) * tint;
        float grey = dot(color.rgb, vec3(0.299, 0.587, 0.114));
        gl_FragColor = vec4(mix(vec3(grey), color.rgb, 1.0 + effect.x), color.a);
    )";

// Looks around on three rings; effect: the blur across and down, and the strength.
constexpr std::string_view glowFragment = R"(
        float shape = texture2D(picture, texturePoint).a;
        float weights = 1.0;
        for (int ring = 1; ring <= 3; ++ring)
        {
            float distance = float(ring) / 3.0;
            float weight = 1.2 - distance;
            for (int place = 0; place < 8; ++place)
            {
                float angle = (float(place) + 0.5 * float(ring)) * 0.7853982;
                vec2 way = vec2(cos(angle), sin(angle)) * effect.xy * distance;
                shape += weight * texture2D(picture, texturePoint + way).a;
                weights += weight;
            }
        }
        gl_FragColor = tint * min(1.0, shape / weights * effect.z);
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

void clear(AlphaColor color)
{
    const auto part = [color](int shift) { return static_cast<float>((color >> shift) & 0xFF) / 255; };
    glDisable(GL_SCISSOR_TEST);
    glClearColor(part(16), part(8), part(0), part(24));
    glClear(GL_COLOR_BUFFER_BIT);
}

/// Every edge is rounded by itself, so that neighbours leave neither a gap nor an overlap.
void applyClip(const Rect& clip, const Rect& area, int pixelWidth, int pixelHeight)
{
    const auto pixel = [](float place, float length, int pixels)
    {
        const float exact = place / length * static_cast<float>(pixels);
        return static_cast<int>(std::lround(std::clamp(exact, 0.0F, static_cast<float>(pixels))));
    };
    const int left = pixel(clip.x - area.x, area.width, pixelWidth);
    const int right = pixel(clip.right() - area.x, area.width, pixelWidth);
    const int top = pixel(clip.y - area.y, area.height, pixelHeight);
    const int bottom = pixel(clip.bottom() - area.y, area.height, pixelHeight);
    glScissor(left, pixelHeight - bottom, std::max(0, right - left), std::max(0, bottom - top));
}
} // namespace

Painter::Painter() : plain(plainFragment), saturating(saturationFragment), glowing(glowFragment)
{
    glGenBuffers(1, &vertexBuffer);
    glGenBuffers(1, &indexBuffer);
    const std::vector<std::uint16_t> indices = quadIndices();
    glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, indexBuffer);
    glBufferData(GL_ELEMENT_ARRAY_BUFFER, static_cast<GLsizeiptr>(indices.size() * sizeof(std::uint16_t)),
                 indices.data(), GL_STATIC_DRAW);
}

const GraphicsProgram& Painter::programFor(const DrawState& state) const
{
    if (state.isGlow())
    {
        return glowing;
    }
    return state.saturation != 0 ? saturating : plain;
}

void Painter::paint(const DrawList& list, const Rect& area, int pixelWidth, int pixelHeight,
                    AlphaColor background)
{
    glViewport(0, 0, pixelWidth, pixelHeight);
    clear(background);
    glEnable(GL_BLEND);
    glBlendFunc(GL_ONE, GL_ONE_MINUS_SRC_ALPHA);
    glEnable(GL_SCISSOR_TEST);
    glBindBuffer(GL_ARRAY_BUFFER, vertexBuffer);
    glBufferData(GL_ARRAY_BUFFER, static_cast<GLsizeiptr>(list.vertices.size() * sizeof(Vertex)),
                 list.vertices.data(), GL_STREAM_DRAW);
    glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, indexBuffer);
    for (const unsigned int attribute : {0U, 1U, 2U})
    {
        glEnableVertexAttribArray(attribute);
    }

    const GraphicsProgram* current = nullptr;
    for (const DrawList::Batch& batch : list.batches)
    {
        const GraphicsProgram& program = programFor(batch.state);
        if (&program != current)
        {
            program.use(area);
            current = &program;
        }
        if (batch.state.isGlow())
        {
            program.setEffect(batch.state.blur.x, batch.state.blur.y, batch.state.strength);
        }
        else if (batch.state.saturation != 0)
        {
            program.setEffect(batch.state.saturation);
        }
        applyClip(batch.state.clip, area, pixelWidth, pixelHeight);
        drawBatch(batch);
    }
}

void Painter::drawBatch(const DrawList::Batch& batch)
{
    batch.state.texture->bind(batch.state.smoothing);
    for (std::size_t done = 0; done < batch.quadCount; done += quadsPerCall)
    {
        const std::size_t start = (batch.firstQuad + done) * 4 * sizeof(Vertex);
        const auto offset = [start](std::size_t member)
        {
            // That's how OpenGL takes places in its buffer.
            return reinterpret_cast<const void*>(start + member);
        };
        glVertexAttribPointer(0, 2, GL_FLOAT, GL_FALSE, sizeof(Vertex), offset(offsetof(Vertex, x)));
        glVertexAttribPointer(1, 2, GL_FLOAT, GL_FALSE, sizeof(Vertex), offset(offsetof(Vertex, u)));
        glVertexAttribPointer(2, 4, GL_UNSIGNED_BYTE, GL_TRUE, sizeof(Vertex),
                              offset(offsetof(Vertex, color)));
        const std::size_t count = std::min(quadsPerCall, batch.quadCount - done);
        glDrawElements(GL_TRIANGLES, static_cast<GLsizei>(count * 6), GL_UNSIGNED_SHORT, nullptr);
    }
}

} // namespace engine
