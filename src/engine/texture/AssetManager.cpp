#include "engine/texture/AssetManager.h"

#include "engine/platform/Folders.h"
#include "engine/platform/Log.h"
#include "engine/platform/MainLoop.h"

#include <SDL_thread.h>
#include <pugixml.hpp>
#include <strings.h>

#include <algorithm>
#include <chrono>
#include <deque>
#include <future>
#include <optional>
#include <set>
#include <thread>
#include <utility>

namespace engine
{

namespace fs = std::filesystem;

/// A picture on its way, with the description of its regions when it is the page of an atlas.
struct PictureFile
{
    fs::path path;
    std::string name;
    float scale = 1; ///< Pixels a point.
    std::unique_ptr<pugi::xml_document> atlas;
};

namespace
{
using XmlPtr = std::unique_ptr<pugi::xml_document>;

constexpr std::string_view sharpMark = "@2x";
constexpr std::chrono::milliseconds longestStep(8); // Half a frame.

bool comesBefore(const std::string& a, const std::string& b)
{
    return strcasecmp(a.c_str(), b.c_str()) < 0;
}

/// Describes a picture that stands alone; where there is a sharper one beside it, that one is taken.
std::optional<PictureFile> loosePicture(const fs::path& file)
{
    if (file.extension() != ".png" && file.extension() != ".jpg")
    {
        return std::nullopt;
    }
    std::string name = file.stem().string();
    if (name.ends_with(sharpMark))
    {
        name.resize(name.size() - sharpMark.size());
    }
    const fs::path sharp = file.parent_path() / (name + std::string(sharpMark) + file.extension().string());
    std::error_code ignored;
    const bool isSharp = fs::exists(sharp, ignored);
    return PictureFile{isSharp ? sharp : file, std::move(name), isSharp ? 2.0F : 1.0F, nullptr};
}

XmlPtr readXml(const fs::path& file)
{
    auto document = std::make_unique<pugi::xml_document>();
    if (const auto result = document->load_file(file.c_str()); !result)
    {
        log::warning("{}: {}", file.string(), result.description());
        return nullptr;
    }
    return document;
}

/// For a thread of its own, for which SDL must not keep anything afterwards.
std::optional<Bitmap> readAside(const fs::path& file)
{
    std::optional<Bitmap> bitmap = Bitmap::read(file);
    SDL_TLSCleanup();
    return bitmap;
}

/// One picture of an atlas. Its numbers are pixels of the page, unlike those of a texture.
TexturePtr cutRegion(const Texture& page, float pageScale, const pugi::xml_node& region)
{
    const auto number = [&region](const char* name, float otherwise)
    { return region.attribute(name).as_float(otherwise); };

    const Rect part{number("x", 0), number("y", 0), number("width", 0), number("height", 0)};
    const auto width = static_cast<float>(page.store()->width());
    const auto height = static_cast<float>(page.store()->height());
    const float scale = number("scale", pageScale);
    const Texture::Piece piece{
        {number("left", 0) / scale, number("top", 0) / scale, part.width / scale, part.height / scale},
        {part.x / width, part.y / height, part.width / width, part.height / height}};
    return std::make_shared<const Texture>(
        page.store(), std::vector{piece},
        Rect{0, 0, number("fullWidth", part.width) / scale, number("fullHeight", part.height) / scale},
        false);
}
} // namespace

/// One call of load(): other threads decode the next few pictures while this one makes textures of them.
struct AssetManager::Loading
{
    std::vector<PictureFile> files;
    std::set<fs::path> known;
    std::deque<std::future<std::optional<Bitmap>>> decoding;
    std::size_t finished = 0;
    std::weak_ptr<const void> owner;
    Progress progress;

    bool isFinished() const { return finished == files.size(); }

    void add(PictureFile file)
    {
        if (known.insert(file.path).second)
        {
            files.push_back(std::move(file));
        }
    }

    void decodeAhead()
    {
        const std::size_t ahead = std::clamp(std::thread::hardware_concurrency(), 2U, 8U);
        while (decoding.size() < ahead && finished + decoding.size() < files.size())
        {
            const fs::path& path = files[finished + decoding.size()].path;
            decoding.push_back(std::async(std::launch::async, [path] { return readAside(path); }));
        }
    }

    /// Says whether the next picture is there; waits a moment for it rather than turning idly.
    bool isNextReady()
    {
        decodeAhead();
        return decoding.front().wait_for(std::chrono::milliseconds(2)) == std::future_status::ready;
    }

    std::optional<Bitmap> takeNext()
    {
        std::optional<Bitmap> bitmap = decoding.front().get();
        decoding.pop_front();
        ++finished;
        return bitmap;
    }

    void report() const
    {
        if (!owner.expired())
        {
            progress(files.empty() ? 1 : static_cast<double>(finished) / static_cast<double>(files.size()));
        }
    }
};

AssetManager::AssetManager() = default;
AssetManager::~AssetManager() = default;

void AssetManager::enqueue(std::string_view path)
{
    const fs::path start = appFolder() / path;
    std::error_code error;
    if (!fs::exists(start, error))
    {
        log::warning("there is no file or folder {}", start.string());
        return;
    }
    std::vector<fs::path> files;
    if (fs::is_regular_file(start, error))
    {
        files.push_back(start);
    }
    fs::recursive_directory_iterator entry(start, error);
    for (; !error && entry != fs::recursive_directory_iterator(); entry.increment(error))
    {
        files.push_back(entry->path());
    }
    std::ranges::sort(files); // Devices list a folder in different orders.
    queue.insert(queue.end(), files.begin(), files.end());
}

void AssetManager::load(const Tracked& owner, Progress progress)
{
    const auto loading = std::make_shared<Loading>();
    loading->owner = owner.lifetime();
    loading->progress = std::move(progress);

    const std::vector<fs::path> files = std::exchange(queue, {});
    for (const fs::path& file : files)
    {
        if (file.extension() == ".xml")
        {
            readDescription(file, *loading);
        }
    }
    for (const fs::path& file : files) // By now the pages of the atlases are known and left out.
    {
        if (std::optional<PictureFile> picture = loosePicture(file))
        {
            loading->add(std::move(*picture));
        }
    }
    if (loading->isFinished())
    {
        loading->report();
        return;
    }
    advance(loading);
}

void AssetManager::loadThen(const Tracked& owner, std::function<void()> onLoaded)
{
    load(owner,
         [onLoaded = std::move(onLoaded)](double ratio)
         {
             if (ratio == 1)
             {
                 onLoaded();
             }
         });
}

void AssetManager::readDescription(const fs::path& file, Loading& loading)
{
    XmlPtr document = readXml(file);
    if (!document)
    {
        return;
    }
    const pugi::xml_node atlas = document->child("atlas");
    if (!atlas)
    {
        const std::string name = file.stem().string();
        documents.insert_or_assign(name, Loaded<XmlPtr>{std::move(document), file});
        return;
    }
    const fs::path page = file.parent_path() / atlas.attribute("picture").as_string();
    loading.add({page, page.stem().string(), atlas.attribute("scale").as_float(1), std::move(document)});
}

void AssetManager::advance(const std::shared_ptr<Loading>& loading)
{
    const auto start = std::chrono::steady_clock::now();
    const std::size_t before = loading->finished;
    while (!loading->isFinished() && std::chrono::steady_clock::now() - start < longestStep &&
           loading->isNextReady())
    {
        const PictureFile& file = loading->files[loading->finished];
        if (std::optional<Bitmap> bitmap = loading->takeNext())
        {
            addPicture(file, std::move(*bitmap));
        }
        else
        {
            log::warning("{} can't be read as a picture", file.path.string());
        }
    }
    if (!loading->isFinished())
    {
        MainLoop::ins().post(*this, [this, loading] { advance(loading); });
    }
    if (loading->finished > before)
    {
        loading->report(); // Comes last: whoever hears it may be done with us.
    }
}

void AssetManager::addPicture(const PictureFile& file, Bitmap bitmap)
{
    const auto reload = [path = file.path] { return Bitmap::read(path); };
    const TexturePtr picture = Texture::fromBitmap(std::move(bitmap), file.scale, false, reload);
    if (!file.atlas)
    {
        pictures.insert_or_assign(file.name, Loaded<TexturePtr>{picture, file.path});
        return;
    }
    for (const pugi::xml_node& region : file.atlas->child("atlas").children("region"))
    {
        pictures.insert_or_assign(region.attribute("name").as_string(),
                                  Loaded<TexturePtr>{cutRegion(*picture, file.scale, region), file.path});
    }
}

TexturePtr AssetManager::texture(std::string_view name) const
{
    const auto entry = pictures.find(name);
    if (entry == pictures.end())
    {
        log::error("there is no picture \"{}\"", name);
        return nullptr;
    }
    return entry->second.content;
}

bool AssetManager::hasTexture(std::string_view name) const
{
    return pictures.contains(name);
}

std::vector<TexturePtr> AssetManager::textures(std::string_view prefix) const
{
    std::vector<TexturePtr> result;
    for (const std::string& name : textureNames(prefix))
    {
        result.push_back(pictures.at(name).content);
    }
    return result;
}

std::vector<std::string> AssetManager::textureNames(std::string_view prefix) const
{
    std::vector<std::string> names;
    for (auto entry = pictures.lower_bound(prefix); entry != pictures.end(); ++entry)
    {
        if (!entry->first.starts_with(prefix))
        {
            break;
        }
        names.push_back(entry->first);
    }
    std::ranges::stable_sort(names, comesBefore);
    return names;
}

void AssetManager::addTexture(std::string name, TexturePtr texture)
{
    pictures.insert_or_assign(std::move(name), Loaded<TexturePtr>{std::move(texture), {}});
}

const pugi::xml_document* AssetManager::xml(std::string_view name) const
{
    const auto entry = documents.find(name);
    return entry == documents.end() ? nullptr : entry->second.content.get();
}

void AssetManager::unload(std::string_view path)
{
    fs::path start = appFolder() / path;
    if (!start.has_filename())
    {
        start = start.parent_path();
    }
    const auto isBelow = [&start](const auto& entry)
    { return std::ranges::mismatch(start, entry.second.file).in1 == start.end(); };
    std::erase_if(pictures, isBelow);
    std::erase_if(documents, isBelow);
}

void AssetManager::clear()
{
    pictures.clear();
    documents.clear();
}

} // namespace engine
