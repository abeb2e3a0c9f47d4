#pragma once

#include "engine/render/DrawList.h"
#include "engine/render/GraphicsProgram.h"

namespace engine
{

/// Sends draw lists to the graphics card. All vertices of a list travel at once: a buffer for each batch
/// would cost three times as much. What it makes there goes with the graphics context.
class Painter
{
public:
    Painter();

    /// Fills the current target, so many pixels large, with what lies in an area of the list's points.
    void paint(const DrawList& list, const Rect& area, int pixelWidth, int pixelHeight,
               AlphaColor background);

private:
    const GraphicsProgram& programFor(const DrawState& state) const;
    void drawBatch(const DrawList::Batch& batch);

    GraphicsProgram plain;
    GraphicsProgram saturating;
    GraphicsProgram glowing;
    unsigned int vertexBuffer = 0;
    unsigned int indexBuffer = 0;
};

} // namespace engine
