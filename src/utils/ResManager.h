#pragma once

#include "core/notice/Dispatcher.h"
#include "engine/texture/Bitmap.h"
#include "engine/texture/Texture.h"

#include <functional>
#include <map>
#include <string>
#include <string_view>
#include <vector>

/// Loads the building pictures while the game starts and keeps them decoded for the whole run: a tap on the
/// map asks for single pixels.
class ResManager : public Dispatcher
{
public:
    /// Hears the share of the files that have been tried, 1 after the last.
    using ProgressHandler = std::function<void(double ratio)>;

    template<class Names>
    void enqueue(const Names& names)
    {
        fileNames.assign(names.begin(), names.end());
    }

    /// A file that can't be read is left out, and loading goes on. Does nothing without names.
    void loadQueue(ProgressHandler onProgress);

    /// Null when that file was not loaded.
    engine::TexturePtr getTexture(std::string_view name);
    static const engine::Bitmap* getBitmapData(std::string_view name);

private:
    void loadSome();

    std::vector<std::string> fileNames;
    std::size_t next = 0;
    ProgressHandler progress;
    std::map<std::string, engine::TexturePtr, std::less<>> textures;
};
