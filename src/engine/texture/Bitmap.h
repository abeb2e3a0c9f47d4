#pragma once

#include "engine/display/Color.h"

#include <filesystem>
#include <optional>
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
    static std::optional<Bitmap> decode(const std::vector<unsigned char>& file);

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
