#pragma once

#include <cstdint>
#include <span>

struct SDL_RWops;
struct SDL_Surface;

namespace engine
{

/// What the first bytes of a picture file tell, before anybody reserves memory for its pixels.
struct PictureHead
{
    std::uint32_t width = 0;
    std::uint32_t height = 0;
    SDL_Surface* (*load)(SDL_RWops* file) = nullptr; ///< Reads this kind of picture and no other.
};

/// Knows PNG, JPEG and BMP; the head of anything else is empty.
PictureHead readPictureHead(std::span<const unsigned char> file);

} // namespace engine
