#include "engine/render/Framebuffer.h"

#include <GLES2/gl2.h>

#include <algorithm>
#include <cstdint>
#include <vector>

namespace engine
{

Framebuffer::Framebuffer(TextureStore& picture)
{
    const unsigned int texture = picture.bind(true);
    glGetIntegerv(GL_FRAMEBUFFER_BINDING, &previous);
    glGenFramebuffers(1, &id);
    glBindFramebuffer(GL_FRAMEBUFFER, id);
    glFramebufferTexture2D(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, texture, 0);
}

Framebuffer::~Framebuffer()
{
    glBindFramebuffer(GL_FRAMEBUFFER, static_cast<unsigned int>(previous));
    glDeleteFramebuffers(1, &id);
}

Bitmap readPixels(int width, int height)
{
    // The card's rows begin at the bottom, its colours with red, and they are multiplied by their alpha.
    std::vector<std::uint8_t> bytes(static_cast<std::size_t>(width) * static_cast<std::size_t>(height) * 4);
    glReadPixels(0, 0, width, height, GL_RGBA, GL_UNSIGNED_BYTE, bytes.data());
    Bitmap result(width, height);
    for (int y = 0; y < height; ++y)
    {
        for (int x = 0; x < width; ++x)
        {
            const std::uint8_t* const pixel =
                &bytes[(static_cast<std::size_t>(height - 1 - y) * width + x) * 4];
            const AlphaColor alpha = pixel[3];
            const auto part = [alpha](AlphaColor value)
            { return alpha == 0 ? 0 : std::min<AlphaColor>(255, (value * 255 + alpha / 2) / alpha); };
            result.setPixel(x, y, alpha << 24 | part(pixel[0]) << 16 | part(pixel[1]) << 8 | part(pixel[2]));
        }
    }
    return result;
}

} // namespace engine
