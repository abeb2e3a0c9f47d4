/*
 * Reads the queued pictures in short goes on the main loop and serves them as bitmaps or textures.
 * enqueue sets the names, loadQueue starts at the first, and loadSome posts itself again until all
 * have been tried. The bitmaps are shared by the whole program, whereas each manager makes its
 * textures on first request and keeps them.
 */
#include "utils/ResManager.h"

#include "conf/ResConf.h"
#include "engine/platform/Folders.h"
#include "engine/platform/Log.h"
#include "engine/platform/MainLoop.h"

#include <utility>

namespace
{

constexpr int millisecondsInOneGo = 8; // Leaves the frames room to show the progress.

// Created at first use. std::less<> lets a string_view be looked up without building a string.
std::map<std::string, engine::Bitmap, std::less<>>& bitmaps()
{
    static std::map<std::string, engine::Bitmap, std::less<>> loaded;
    return loaded;
}

std::string pathOf(std::string_view name, std::string_view variant = "")
{
    return std::string(ResConf::BASE_URL).append(name).append(variant).append(ResConf::SUFFIX);
}

void load(const std::string& name)
{
    const std::string path = pathOf(name);
    if (auto bitmap = engine::Bitmap::read(engine::appFolder() / path))
    {
        // A name that is loaded again replaces its bitmap.
        bitmaps().insert_or_assign(name, std::move(*bitmap));
        engine::log::trace("LOAD_COMPLETE: {}", path);
    }
    else
    {
        engine::log::trace("LOAD_ERROR: {}", path);
    }
}

} // namespace

void ResManager::loadQueue(ProgressHandler onProgress)
{
    if (!fileNames.empty())
    {
        next = 0;
        progress = std::move(onProgress);
        loadSome();
    }
}

void ResManager::loadSome()
{
    const auto& loop = engine::MainLoop::ins();
    const auto begin = loop.milliseconds();
    const std::size_t count = fileNames.size();
    // The time is checked between files only, so one slow file can overrun the limit.
    while (next < count && loop.milliseconds() - begin < millisecondsInOneGo)
    {
        load(fileNames[next++]);
        // next already counts the file just tried, read or not: the first of four reports 0.25.
        progress(static_cast<double>(next) / static_cast<double>(count));
    }
    if (next < count)
    {
        engine::MainLoop::ins().post(*this, [this] { loadSome(); });
    }
}

engine::TexturePtr ResManager::getTexture(std::string_view name)
{
    const engine::Bitmap* bitmap = getBitmapData(name);
    if (!bitmap)
    {
        return nullptr;
    }
    // Makes an empty entry when there is none; the reference lets the code below fill it in place.
    engine::TexturePtr& texture = textures[std::string(name)];
    if (!texture)
    {
        // What is looked at may be finer than what is touched. The graphics card has it, so that it need
        // not stay in memory as well.
        const auto read = [file = engine::appFolder() / pathOf(name, "@2x")]
        { return engine::Bitmap::read(file); };
        // The lambda owns its path, so it can also be called after this method has returned.
        const auto fine = read();
        texture =
            fine ? engine::Texture::fromSparseBitmap(*fine, 2, read) : engine::Texture::fromBitmap(*bitmap);
    }
    return texture;
}

const engine::Bitmap* ResManager::getBitmapData(std::string_view name)
{
    const auto bitmap = bitmaps().find(name);
    return bitmap == bitmaps().end() ? nullptr : &bitmap->second;
}
