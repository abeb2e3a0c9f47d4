#pragma once

#include "engine/Geometry.h"

#include <string_view>

namespace engine
{

/// A pair of shaders on the graphics card.
class GraphicsProgram
{
public:
    /// The fragment shader colours one pixel from `picture` at `texturePoint`, `tint` and `effect`. Colours
    /// have premultiplied alpha.
    explicit GraphicsProgram(std::string_view fragmentBody);

    /// `area`: the points that fill the viewport.
    void use(const Rect& area) const;
    void setEffect(float x, float y = 0, float z = 0) const;

private:
    unsigned int id;
    int areaLocation;
    int effectLocation;
};

} // namespace engine
