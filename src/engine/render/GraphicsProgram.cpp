#include "engine/render/GraphicsProgram.h"

#include "engine/platform/Log.h"

#include <GLES2/gl2.h>

#include <array>
#include <string>

namespace engine
{

namespace
{
constexpr const char* vertexShader = R"(
    uniform vec2 size;
    attribute vec2 position;
    attribute vec2 coordinate;
    attribute vec4 color;
    varying vec2 texturePoint;
    varying vec4 tint;
    void main()
    {
        texturePoint = coordinate;
        tint = color;
        gl_Position = vec4(2.0 * position.x / size.x - 1.0, 1.0 - 2.0 * position.y / size.y, 0.0, 1.0);
    })";

constexpr std::string_view fragmentHead = R"(
    precision mediump float;
    uniform sampler2D picture;
    uniform float saturation;
    uniform float silhouette;
    varying vec2 texturePoint;
    varying vec4 tint;
    void main()
    {
        vec4 sampled = texture2D(picture, texturePoint);
    )";

unsigned int compile(unsigned int kind, const char* source)
{
    const unsigned int shader = glCreateShader(kind);
    glShaderSource(shader, 1, &source, nullptr);
    glCompileShader(shader);
    int isCompiled = 0;
    glGetShaderiv(shader, GL_COMPILE_STATUS, &isCompiled);
    if (!isCompiled)
    {
        std::array<char, 512> message{};
        glGetShaderInfoLog(shader, message.size(), nullptr, message.data());
        log::error("shader: {}", message.data());
    }
    return shader;
}
} // namespace

GraphicsProgram::GraphicsProgram(std::string_view fragmentBody) : id(glCreateProgram())
{
    const std::string fragment = std::string(fragmentHead).append(fragmentBody).append("}");
    glAttachShader(id, compile(GL_VERTEX_SHADER, vertexShader));
    glAttachShader(id, compile(GL_FRAGMENT_SHADER, fragment.c_str()));
    glBindAttribLocation(id, 0, "position");
    glBindAttribLocation(id, 1, "coordinate");
    glBindAttribLocation(id, 2, "color");
    glLinkProgram(id);
    sizeLocation = glGetUniformLocation(id, "size");
    saturationLocation = glGetUniformLocation(id, "saturation");
    silhouetteLocation = glGetUniformLocation(id, "silhouette");
}

void GraphicsProgram::use(Point size) const
{
    glUseProgram(id);
    glUniform2f(sizeLocation, size.x, size.y);
}

void GraphicsProgram::setEffects(const DrawState& state) const
{
    glUniform1f(saturationLocation, state.saturation);
    glUniform1f(silhouetteLocation, state.silhouette ? 1.0F : 0.0F);
}

} // namespace engine
