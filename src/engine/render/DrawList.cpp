#include "engine/render/DrawList.h"

#include "engine/text/GlyphAtlas.h"

#include <algorithm>

namespace engine
{

void DrawList::append(const DrawList& other)
{
    for (const Batch& batch : other.batches)
    {
        if (batches.empty() || !(batches.back().state == batch.state))
        {
            batches.push_back({batch.state, vertices.size() / 4, 0});
        }
        batches.back().quadCount += batch.quadCount;
        const auto first = other.vertices.begin() + static_cast<std::ptrdiff_t>(batch.firstQuad * 4);
        vertices.insert(vertices.end(), first, first + static_cast<std::ptrdiff_t>(batch.quadCount * 4));
    }
}

Rect DrawList::bounds() const
{
    if (vertices.empty())
    {
        return {};
    }
    const auto [left, right] = std::ranges::minmax(vertices, {}, &Vertex::x);
    const auto [top, bottom] = std::ranges::minmax(vertices, {}, &Vertex::y);
    return {left.x, top.y, right.x - left.x, bottom.y - top.y};
}

bool DrawList::isStale() const
{
    return glyphGeneration != GlyphAtlas::ins().generation() ||
           contextGeneration != TextureStore::currentGeneration();
}

} // namespace engine
