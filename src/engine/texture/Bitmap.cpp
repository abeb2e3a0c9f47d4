#include "engine/texture/Bitmap.h"

#include "engine/texture/PictureHead.h"

#include <SDL_image.h>

#include <algorithm>
#include <memory>

namespace engine
{

namespace
{
struct SurfaceDeleter
{
    void operator()(SDL_Surface* surface) const { SDL_FreeSurface(surface); }
};
struct FileDeleter
{
    void operator()(SDL_RWops* file) const { SDL_RWclose(file); }
};
using SurfacePtr = std::unique_ptr<SDL_Surface, SurfaceDeleter>;

/// Shares the bitmap's pixels; SDL writes to them when it draws on the surface.
SurfacePtr surfaceOf(const Bitmap& bitmap)
{
    void* const bytes = const_cast<AlphaColor*>(bitmap.pixels().data());
    const int rowSize = bitmap.width() * static_cast<int>(sizeof(AlphaColor));
    return SurfacePtr(SDL_CreateRGBSurfaceWithFormatFrom(bytes, bitmap.width(), bitmap.height(), 32, rowSize,
                                                         SDL_PIXELFORMAT_ARGB8888));
}

std::optional<Bitmap> copyPixels(const SurfacePtr& decoded)
{
    if (!decoded)
    {
        return std::nullopt;
    }
    Bitmap bitmap(decoded->w, decoded->h);
    const SurfacePtr target = surfaceOf(bitmap);
    SDL_SetSurfaceBlendMode(decoded.get(), SDL_BLENDMODE_NONE); // The alpha is copied, too.
    const bool isCopied = target && SDL_BlitSurface(decoded.get(), nullptr, target.get(), nullptr) == 0;
    return isCopied ? std::optional(std::move(bitmap)) : std::nullopt;
}
} // namespace

Bitmap::Bitmap(int width, int height, AlphaColor fill)
    : columns(std::max(0, width)), rows(std::max(0, height)),
      data(static_cast<std::size_t>(columns) * static_cast<std::size_t>(rows), fill)
{
}

std::optional<Bitmap> Bitmap::read(const std::filesystem::path& file)
{
    return copyPixels(SurfacePtr(IMG_Load(file.string().c_str())));
}

std::optional<Bitmap> Bitmap::decode(std::span<const unsigned char> file)
{
    const PictureHead head = readPictureHead(file);
    if (!head.load || head.width > longestSide || head.height > longestSide || file.size() > longestFile)
    {
        return std::nullopt;
    }
    const std::unique_ptr<SDL_RWops, FileDeleter> bytes(
        SDL_RWFromConstMem(file.data(), static_cast<int>(file.size())));
    return bytes ? copyPixels(SurfacePtr(head.load(bytes.get()))) : std::nullopt;
}

AlphaColor Bitmap::pixel(int x, int y) const
{
    const bool isInside = x >= 0 && y >= 0 && x < columns && y < rows;
    return isInside ? data[static_cast<std::size_t>(y) * columns + x] : 0;
}

void Bitmap::setPixel(int x, int y, AlphaColor color)
{
    if (x >= 0 && y >= 0 && x < columns && y < rows)
    {
        data[static_cast<std::size_t>(y) * columns + x] = color;
    }
}

bool Bitmap::writePng(const std::filesystem::path& file) const
{
    const SurfacePtr surface = surfaceOf(*this);
    return surface && IMG_SavePNG(surface.get(), file.string().c_str()) == 0;
}

} // namespace engine
