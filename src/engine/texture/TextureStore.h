#pragma once

#include "engine/texture/Bitmap.h"

#include <functional>
#include <optional>

namespace engine
{

/// Pixels on the graphics card. They get there when they are first drawn, and again after the card has lost
/// them: from the file that they came from, or from the copy that is kept when there is no file.
class TextureStore
{
public:
    using Reload = std::function<std::optional<Bitmap>()>;

    explicit TextureStore(Bitmap bitmap, Reload reload = {});

    /// A picture that the card itself draws, and has to draw again when it has lost it.
    TextureStore(int width, int height);
    ~TextureStore();
    TextureStore(const TextureStore&) = delete;
    TextureStore& operator=(const TextureStore&) = delete;

    int width() const { return columns; }
    int height() const { return rows; }

    /// Makes it the current texture and tells its number on the card.
    unsigned int bind(bool smoothing);

    /// For pictures that grow, like the pages of letters: the rows in between are sent again.
    void changeRows(const std::function<void(Bitmap&)>& paint, int firstRow, int rowCount);

    /// All textures are sent again when they are next drawn.
    static void contextLost();

    /// Changes whenever the card has forgotten everything.
    static int currentGeneration() { return contextGeneration; }

    /// What all pictures take there.
    static std::size_t bytesOnCard() { return allBytes; }

private:
    void upload();
    void sendRows(const Bitmap& bitmap, int firstRow, int rowCount) const;
    std::size_t bytes() const { return static_cast<std::size_t>(columns) * rows * sizeof(std::uint32_t); }

    int columns;
    int rows;
    std::optional<Bitmap> pixels;
    Reload reload;
    unsigned int id = 0;
    int generation = 0; ///< Of the graphics context that knows the id.
    bool isSmooth = true;
    int dirtyBegin = 0;
    int dirtyEnd = 0;

    inline static int contextGeneration = 1;
    inline static std::size_t allBytes = 0;
};

} // namespace engine
