#pragma once

#include "engine/texture/TextureStore.h"

namespace engine
{

/// While it exists everything is drawn onto a texture instead of the screen.
class Framebuffer
{
public:
    explicit Framebuffer(TextureStore& picture);
    ~Framebuffer();
    Framebuffer(const Framebuffer&) = delete;
    Framebuffer& operator=(const Framebuffer&) = delete;

private:
    unsigned int id = 0;
    int previous = 0;
};

/// What has been drawn onto the screen, or onto the texture that replaces it.
Bitmap readPixels(int width, int height);

} // namespace engine
