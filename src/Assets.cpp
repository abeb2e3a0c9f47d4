#include "Assets.h"

#include "core/Singleton.h"
#include "core/notice/Dispatcher.h"
#include "engine/platform/Log.h"
#include "engine/platform/MainLoop.h"
#include "net/LinkView.h"

#include <map>
#include <string>

namespace
{

constexpr std::string_view registerFolder = "asset/texture/reg";

struct Folder : engine::AssetManager
{
    bool isLoaded = false;
};

/// Knows the folders that somebody holds, and tells when one has been loaded.
class FolderLoader : public Dispatcher, public Singleton<FolderLoader>
{
public:
    using Opener = std::function<void(const FolderPictures&)>;

    void load(const PictureFolder& wanted, Opener open)
    {
        std::shared_ptr<Folder> folder = find(wanted.path);
        if (!folder)
        {
            folder = std::make_shared<Folder>();
            folders.insert_or_assign(std::string(wanted.path), folder);
        }
        if (!folder->isLoaded)
        {
            folder->enqueue(wanted.path);
        }
        loadQueue(*folder, wanted.tag,
                  [folder, open = std::move(open)]
                  {
                      folder->isLoaded = true;
                      open(folder);
                  });
    }

    void loadQueue(engine::AssetManager& pictures, std::string_view tag, std::function<void()> onLoaded)
    {
        pictures.loadThen(*this,
                          [this, visit = visits, tag = std::string(tag), onLoaded = std::move(onLoaded)]
                          {
                              // Small folders are done at once, but whoever asked is still busy.
                              engine::MainLoop::ins().post(*this, [this, visit, tag, onLoaded]
                                                           { finish(visit, tag, onLoaded); });
                          });
    }

    /// Nothing opens any more when its pictures have come.
    void giveUp() { ++visits; }

    std::shared_ptr<Folder> find(std::string_view path) const
    {
        const auto folder = folders.find(path);
        return folder == folders.end() ? nullptr : folder->second.lock();
    }

    engine::TexturePtr texture(std::string_view name) const
    {
        for (const auto& [path, held] : folders)
        {
            const std::shared_ptr<Folder> folder = held.lock();
            if (folder && folder->hasTexture(name))
            {
                return folder->texture(name);
            }
        }
        engine::log::error("no folder that is held has a picture \"{}\"", name);
        return nullptr;
    }

private:
    void finish(int visit, const std::string& tag, const std::function<void()>& onLoaded)
    {
        if (visit != visits)
        {
            return; // Whoever asked has left the game.
        }
        engine::log::trace("load {} finish", tag);
        LinkView::ins().hideWaiting(); // First, so that no screen opens below it.
        sendEvent(Assets::LOAD_RES_EVENT, tag);
        onLoaded();
    }

    std::map<std::string, std::weak_ptr<Folder>, std::less<>> folders;
    int visits = 0; ///< To the game, since it was started.
};

} // namespace

void Assets::loadThen(const PictureFolder& folder, std::function<void(const FolderPictures&)> onLoaded)
{
    LinkView::ins().showWaiting("");
    FolderLoader::ins().load(folder, std::move(onLoaded));
}

FolderPictures Assets::hold(const PictureFolder& folder)
{
    return FolderLoader::ins().find(folder.path);
}

engine::TexturePtr Assets::getTexture(std::string_view name)
{
    return FolderLoader::ins().texture(name);
}

void Assets::getRegAtlas(engine::AssetManager& manager)
{
    FolderLoader::ins().giveUp();
    LinkView::ins().showWaiting("");
    LoadRes(registerFolder, TAG_REG, &manager);
}

void Assets::LoadRes(std::string_view path, std::string_view tag, engine::AssetManager* manager)
{
    if (manager)
    {
        manager->enqueue(path);
        FolderLoader::ins().loadQueue(*manager, tag, [] {});
    }
    else
    {
        FolderLoader::ins().load({path, tag}, [](const FolderPictures&) {});
    }
}
