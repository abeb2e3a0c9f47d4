#include "engine/render/Framebuffer.h"

#include <GLES2/gl2.h>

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

} // namespace engine
