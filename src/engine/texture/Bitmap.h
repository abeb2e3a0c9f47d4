#pragma once

#include "engine/display/Color.h"

#include <filesystem>
#include <optional>
#include <span>
#include <vector>

namespace engine
{

/// Decoded pixels, kept in memory: for touch tests and for textures made at run time.
class Bitmap
{
public:
    Bitmap(int width, int height, AlphaColor fill = 0);

    /// Nothing when the file is missing or isn't a picture.
    static std::optional<Bitmap> read(const std::filesystem::path& file);

    /// For small pictures that others send: PNG, JPEG or BMP. Whatever is longer or larger than these limits
    /// might take seconds or gigabytes, and gives nothing.
    static std::optional<Bitmap> decode(std::span<const unsigned char> file);
    static constexpr std::size_t longestFile = 1 << 16;
    static constexpr unsigned longestSide = 512;

    int width() const { return columns; }
    int height() const { return rows; }

    /// Straight alpha; outside the picture everything is transparent.
    AlphaColor pixel(int x, int y) const;
    void setPixel(int x, int y, AlphaColor color);

    /// Row by row, 0xAARRGGBB.
    const std::vector<AlphaColor>& pixels() const { return data; }
    std::vector<AlphaColor>& pixels() { return data; }

    bool writePng(const std::filesystem::path& file) const;

private:
    int columns;
    int rows;
    std::vector<AlphaColor> data;
};

} // namespace engine
