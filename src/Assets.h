#pragma once

#include "engine/texture/AssetManager.h"

#include <string_view>

/// Pictures that only one screen needs. They are loaded when it is opened and given back when it closes.
///
/// Show the waiting overlay, ask for the pictures, and open the screen when "LoadFinish" brings its tag; the
/// overlay is gone by then.
class Assets
{
public:
    static constexpr std::string_view LOAD_RES_EVENT = "LoadFinish";

    static constexpr std::string_view TAG_TASK = "tag_task";
    static constexpr std::string_view TAG_PLAYERINFO = "tag_playerInfo";
    static constexpr std::string_view TAG_VIP = "tag_vip";
    static constexpr std::string_view TAG_CITYINFO = "tag_cityinfo";
    static constexpr std::string_view TAG_HERO_BG = "tag_hero_bg";
    static constexpr std::string_view TAG_CHAT = "tag_chat";
    static constexpr std::string_view TAG_ALLIANCE = "tag_alliance";
    static constexpr std::string_view TAG_REG = "tag_reg";

    static void getTaskAtlas();
    static void getPlayerInfoAtlas(); ///< With those of VIP.
    static void getVipAtlas();
    static void getCityInfoAtlas();
    static void getTreaAtlas();
    static void getChatAtlas();
    static void getAllianceAtlas();

    /// The pictures of the sign-in screen, which go back to where start-up had put them. Shows the waiting
    /// overlay itself.
    static void getRegAtlas(engine::AssetManager& manager);

    static void disposeTaskAtlas();
    static void disposePlayerInfoAtlas(); ///< With those of VIP.
    static void disposeCityInfoAtlas();
    static void disposeTreaAtlas();
    static void disposeChatAtlas();
    static void disposeAllianceAtlas();

    /// Loads a folder and all below it, by default to the pictures of getTexture. Every load ends with one
    /// "LoadFinish", also when files are missing.
    static void LoadRes(std::string_view path, std::string_view tag, engine::AssetManager* manager = nullptr);

    /// Null when no loaded folder holds such a picture.
    static engine::TexturePtr getTexture(std::string_view name);
};
