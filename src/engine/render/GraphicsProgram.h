#pragma once

#include "engine/render/DrawList.h"

#include <string_view>

namespace engine
{

/// A pair of shaders on the graphics card.
class GraphicsProgram
{
public:
    /// The fragment shader colours one pixel from `sampled` and `tint`, both with premultiplied alpha.
    explicit GraphicsProgram(std::string_view fragmentBody);

    /// `size`: the points that fill the viewport.
    void use(Point size) const;
    void setEffects(const DrawState& state) const;

private:
    unsigned int id;
    int sizeLocation;
    int saturationLocation;
    int silhouetteLocation;
};

} // namespace engine
