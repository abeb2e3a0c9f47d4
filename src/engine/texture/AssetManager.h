#pragma once

#include "engine/Lifetime.h"
#include "engine/texture/Texture.h"

#include <filesystem>
#include <functional>
#include <map>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

namespace pugi
{
class xml_document;
}

namespace engine
{

struct PictureFile;

/// Holds the pictures of one or more folders: atlases, loose pictures and XML files, by name.
class AssetManager : public Tracked
{
public:
    /// Hears how far a load has come; the last call is always exactly 1.
    using Progress = std::function<void(double ratio)>;

    AssetManager();
    ~AssetManager();
    AssetManager(const AssetManager&) = delete;
    AssetManager& operator=(const AssetManager&) = delete;

    /// Marks a file, or a folder with all below it, for the next load. Paths start at the application folder.
    void enqueue(std::string_view path);

    /// Reads what is marked, a little in every frame. A file that is missing or broken is reported and
    /// skipped. Without marked files the progress is 1 at once. `owner`: when it ends, nobody is told any
    /// more.
    void load(const Tracked& owner, Progress progress);

    /// The same for those who only wait for the end.
    void loadThen(const Tracked& owner, std::function<void()> onLoaded);

    /// Null, and a warning, when there is no such picture.
    TexturePtr texture(std::string_view name) const;
    bool hasTexture(std::string_view name) const;

    /// All whose names begin so, in name order ignoring case: the frames of a clip.
    std::vector<TexturePtr> textures(std::string_view prefix) const;
    std::vector<std::string> textureNames(std::string_view prefix) const;

    void addTexture(std::string name, TexturePtr texture);

    const pugi::xml_document* xml(std::string_view name) const;

    /// Forgets what was loaded from a file or folder, named as for enqueue().
    void unload(std::string_view path);

    /// Forgets everything; what is still shown somewhere stays until it is gone from there.
    void clear();

private:
    struct Loading;

    /// What was read, and the file that it came from.
    template<class T>
    struct Loaded
    {
        T content;
        std::filesystem::path file;
    };

    void readDescription(const std::filesystem::path& file, Loading& loading);
    void advance(const std::shared_ptr<Loading>& loading);
    void addPicture(const PictureFile& file, Bitmap bitmap);

    std::map<std::string, Loaded<TexturePtr>, std::less<>> pictures;
    std::map<std::string, Loaded<std::unique_ptr<pugi::xml_document>>, std::less<>> documents;
    std::vector<std::filesystem::path> queue;
};

} // namespace engine
