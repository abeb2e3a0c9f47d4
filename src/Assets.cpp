#include "Assets.h"

#include "core/Singleton.h"
#include "core/notice/Dispatcher.h"
#include "engine/platform/Log.h"
#include "engine/platform/MainLoop.h"
#include "net/LinkView.h"

#include <string>

namespace
{

constexpr std::string_view taskFolder = "asset/task/";
constexpr std::string_view playerFolder = "asset/playerinfo/";
constexpr std::string_view vipFolder = "asset/playerinfo/vip/";
constexpr std::string_view cityFolder = "asset/cityinfo/";
constexpr std::string_view heroFolder = "asset/hero/";
constexpr std::string_view chatFolder = "asset/chat/";
constexpr std::string_view allianceFolder = "asset/alliance/";
constexpr std::string_view registerFolder = "asset/texture/reg";

/// Holds the pictures, and tells when a folder has been loaded.
class FolderLoader : public Dispatcher, public Singleton<FolderLoader>
{
public:
    void load(std::string_view path, std::string_view tag, engine::AssetManager& target)
    {
        target.enqueue(path);
        target.loadThen(*this,
                        [this, tag = std::string(tag)]
                        {
                            // Small folders are done at once, but whoever asked is still busy.
                            engine::MainLoop::ins().post(*this, [this, tag] { finish(tag); });
                        });
    }

    engine::AssetManager pictures;

private:
    void finish(const std::string& tag)
    {
        engine::log::trace("load {} finish", tag);
        LinkView::ins().hideWaiting(); // Before the event, so that no screen opens below it.
        sendEvent(Assets::LOAD_RES_EVENT, tag);
    }
};

} // namespace

void Assets::LoadRes(std::string_view path, std::string_view tag, engine::AssetManager* manager)
{
    FolderLoader::ins().load(path, tag, manager ? *manager : FolderLoader::ins().pictures);
}

engine::TexturePtr Assets::getTexture(std::string_view name)
{
    return FolderLoader::ins().pictures.texture(name);
}

void Assets::getTaskAtlas()
{
    LoadRes(taskFolder, TAG_TASK);
}

void Assets::getPlayerInfoAtlas()
{
    LoadRes(playerFolder, TAG_PLAYERINFO);
}

void Assets::getVipAtlas()
{
    LoadRes(vipFolder, TAG_VIP);
}

void Assets::getCityInfoAtlas()
{
    LoadRes(cityFolder, TAG_CITYINFO);
}

void Assets::getTreaAtlas()
{
    LoadRes(heroFolder, TAG_HERO_BG);
}

void Assets::getChatAtlas()
{
    LoadRes(chatFolder, TAG_CHAT);
}

void Assets::getAllianceAtlas()
{
    LoadRes(allianceFolder, TAG_ALLIANCE);
}

void Assets::getRegAtlas(engine::AssetManager& manager)
{
    LinkView::ins().showWaiting("");
    LoadRes(registerFolder, TAG_REG, &manager);
}

void Assets::disposeTaskAtlas()
{
    FolderLoader::ins().pictures.unload(taskFolder);
}

void Assets::disposePlayerInfoAtlas()
{
    FolderLoader::ins().pictures.unload(playerFolder);
}

void Assets::disposeCityInfoAtlas()
{
    FolderLoader::ins().pictures.unload(cityFolder);
}

void Assets::disposeTreaAtlas()
{
    FolderLoader::ins().pictures.unload(heroFolder);
}

void Assets::disposeChatAtlas()
{
    FolderLoader::ins().pictures.unload(chatFolder);
}

void Assets::disposeAllianceAtlas()
{
    FolderLoader::ins().pictures.unload(allianceFolder);
}
