#pragma once

#include "engine/Geometry.h"
#include "engine/texture/TextureStore.h"

#include <cstdint>
#include <memory>
#include <vector>

namespace engine
{

/// A colour with premultiplied alpha, as the graphics card takes it.
struct VertexColor
{
    std::uint8_t red;
    std::uint8_t green;
    std::uint8_t blue;
    std::uint8_t alpha;
};

struct Vertex
{
    float x;
    float y;
    float u;
    float v;
    VertexColor color;
};

/// What the pictures of a batch have in common.
struct DrawState
{
    std::shared_ptr<TextureStore> texture;
    Rect clip; ///< On the stage; every edge is rounded to pixels by itself.
    bool smoothing = true;
    float saturation = 0;

    // Shows only the shape of the texture, blurred, in the colour of the vertices.
    Point blur; ///< In parts of the texture.
    float strength = 0;

    bool isGlow() const { return strength > 0; }

    bool operator==(const DrawState&) const = default;
    bool isPlain(const std::shared_ptr<TextureStore>& picture, const Rect& area, bool isSmooth,
                 float saturationChange) const
    {
        return texture == picture && clip == area && smoothing == isSmooth &&
               saturation == saturationChange && !isGlow();
    }
};

/// Quads ready to be drawn, in batches of the same state.
class DrawList
{
public:
    struct Batch
    {
        DrawState state;
        std::size_t firstQuad;
        std::size_t quadCount;
    };

    /// Room for the four corners of one more quad: upper left, upper right, lower left, lower right.
    Vertex* addQuad(const DrawState& state)
    {
        if (batches.empty() || !(batches.back().state == state))
        {
            batches.push_back({state, vertices.size() / 4, 0});
        }
        return extendBatch();
    }

    /// The same for a plain picture, without making a state when it continues the last batch.
    Vertex* addQuad(const std::shared_ptr<TextureStore>& texture, const Rect& clip, bool smoothing,
                    float saturation)
    {
        if (batches.empty() || !batches.back().state.isPlain(texture, clip, smoothing, saturation))
        {
            batches.push_back({{texture, clip, smoothing, saturation}, vertices.size() / 4, 0});
        }
        return extendBatch();
    }

    void append(const DrawList& other);

    /// The smallest rectangle around everything.
    Rect bounds() const;

    void clear()
    {
        vertices.clear();
        batches.clear();
    }

    /// Whether letters or pictures that it shows have been thrown away since.
    bool isStale() const;

    std::vector<Vertex> vertices;
    std::vector<Batch> batches;
    int glyphGeneration = 0;
    int contextGeneration = 0;

private:
    Vertex* extendBatch()
    {
        ++batches.back().quadCount;
        vertices.resize(vertices.size() + 4);
        return vertices.data() + vertices.size() - 4;
    }
};

} // namespace engine
