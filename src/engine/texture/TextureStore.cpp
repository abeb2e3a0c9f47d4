/*
 * Holds the pixels of one texture and hands them to OpenGL ES when they are needed. The work
 * happens in bind(): it uploads the whole picture if the store's generation is not that of the
 * context, then sends the rows that changeRows() has marked, then adjusts the filter. The
 * context's generation and the byte count are shared by the stores, so contextLost() outdates them
 * together without visiting one.
 */
#include "engine/texture/TextureStore.h"

#include <GLES2/gl2.h>

#include <algorithm>
#include <utility>
#include <vector>

namespace engine
{

namespace
{
/// 0xAARRGGBB with straight alpha becomes red, green, blue, alpha in memory, multiplied by the alpha.
std::uint32_t toCard(AlphaColor color)
{
    // Adding 127 before the division rounds to the nearest value. For 0x80FF0000 red becomes (255
    // * 128 + 127) / 255 = 128, and the result 0x80000080 lies in little-endian memory as 80 00 00
    // 80.
    const std::uint32_t alpha = color >> 24;
    const auto part = [color, alpha](int shift) { return (((color >> shift) & 0xFF) * alpha + 127) / 255; };
    return alpha << 24 | part(0) << 16 | part(8) << 8 | part(16);
}
} // namespace

TextureStore::TextureStore(Bitmap bitmap, Reload reloadFile)
    : columns(bitmap.width()), rows(bitmap.height()), pixels(std::move(bitmap)), reload(std::move(reloadFile))
{
}

TextureStore::TextureStore(int width, int height) : columns(width), rows(height)
{
}

TextureStore::~TextureStore()
{
    // After a lost context the number may already name another texture, and contextLost() has
    // taken these bytes off the total.
    if (id != 0 && generation == contextGeneration)
    {
        glDeleteTextures(1, &id);
        allBytes -= bytes();
    }
}

void TextureStore::contextLost()
{
    ++contextGeneration;
    allBytes = 0;
}

unsigned int TextureStore::bind(bool smoothing)
{
    // A new store has generation 0 while the context starts at 1, so the first bind uploads.
    if (generation != contextGeneration)
    {
        upload();
    }
    glBindTexture(GL_TEXTURE_2D, id);
    if (dirtyEnd > dirtyBegin)
    {
        sendRows(*pixels, dirtyBegin, dirtyEnd - dirtyBegin);
        dirtyBegin = dirtyEnd = 0;
    }
    if (isSmooth != smoothing)
    {
        isSmooth = smoothing;
        const GLint filter = smoothing ? GL_LINEAR : GL_NEAREST;
        glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, filter);
        glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAG_FILTER, filter);
    }
    return id;
}

void TextureStore::upload()
{
    glGenTextures(1, &id);
    glBindTexture(GL_TEXTURE_2D, id);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_S, GL_CLAMP_TO_EDGE);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_T, GL_CLAMP_TO_EDGE);
    // The default minifying filter expects mipmaps; without them the texture would be incomplete.
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, GL_LINEAR);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAG_FILTER, GL_LINEAR);
    glTexImage2D(GL_TEXTURE_2D, 0, GL_RGBA, columns, rows, 0, GL_RGBA, GL_UNSIGNED_BYTE, nullptr);
    isSmooth = true;
    generation = contextGeneration;
    allBytes += bytes();
    dirtyBegin = dirtyEnd = 0;

    if (!pixels && !reload)
    {
        return; // The card draws it.
    }
    if (!pixels)
    {
        pixels = reload();
    }
    if (!pixels || pixels->width() != columns || pixels->height() != rows)
    {
        pixels.emplace(columns,
                       rows); // The file has gone or changed meanwhile: better nothing than a wrong part.
    }
    sendRows(*pixels, 0, rows);
    // The next upload can fetch the pixels again, so the copy is dropped.
    if (reload)
    {
        pixels.reset();
    }
}

void TextureStore::sendRows(const Bitmap& bitmap, int firstRow, int rowCount) const
{
    constexpr int together = 64; // Few enough to stay near the processor until they are sent.
    const auto width = static_cast<std::size_t>(columns);
    std::vector<std::uint32_t> converted(width * std::min(together, rowCount));
    for (int row = firstRow; row < firstRow + rowCount; row += together)
    {
        // 150 rows go in steps of 64, 64 and 22.
        const int count = std::min(together, firstRow + rowCount - row);
        std::transform(bitmap.pixels().data() + width * row, bitmap.pixels().data() + width * (row + count),
                       converted.begin(), toCard);
        glTexSubImage2D(GL_TEXTURE_2D, 0, 0, row, columns, count, GL_RGBA, GL_UNSIGNED_BYTE,
                        converted.data());
    }
}

// Needs a store that holds its bitmap, as one made from a bitmap without a reload does. Only one
// range is kept: rows 10 to 20 and then 40 to 50 are sent as 10 to 50.
void TextureStore::changeRows(const std::function<void(Bitmap&)>& paint, int firstRow, int rowCount)
{
    paint(*pixels);
    const bool isClean = dirtyBegin == dirtyEnd;
    dirtyBegin = isClean ? firstRow : std::min(dirtyBegin, firstRow);
    dirtyEnd = isClean ? firstRow + rowCount : std::max(dirtyEnd, firstRow + rowCount);
}

} // namespace engine
