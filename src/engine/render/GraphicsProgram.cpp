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
    uniform vec4 area;
    attribute vec2 position;
    attribute vec2 coordinate;
    attribute vec4 color;
    varying vec2 texturePoint;
    varying vec4 tint;
    void main()
    {
        texturePoint = coordinate;
        tint = color;
        vec2 place = (position - area.xy) / area.zw;
        gl_Position = vec4(2.0 * place.x - 1.0, 1.0 - 2.0 * place.y, 0.0, 1.0);
    })";

// With less precision, phones miss the right pixel of a large atlas.
constexpr std::string_view fragmentHead = R"(
    #ifdef GL_FRAGMENT_PRECISION_HIGH
    precision highp float;
    #else
    precision mediump float;
    #endif
    uniform sampler2D picture;
    uniform vec3 effect;
    varying vec2 texturePoint;
    varying vec4 tint;
    void main()
    {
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
    areaLocation = glGetUniformLocation(id, "area");
    effectLocation = glGetUniformLocation(id, "effect");
}

void GraphicsProgram::use(const Rect& area) const
{
    glUseProgram(id);
    glUniform4f(areaLocation, area.x, area.y, area.width, area.height);
}

void GraphicsProgram::setEffect(float x, float y, float z) const
{
    glUniform3f(effectLocation, x, y, z);
}

} // namespace engine
