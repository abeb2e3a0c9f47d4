#pragma once

#include "core/view/Display.h"

#include <functional>
#include <memory>
#include <string_view>
#include <tuple>
#include <utility>

/// A folder of pictures that only a few screens need.
struct PictureFolder
{
    std::string_view path; ///< All below it belongs to it.
    std::string_view tag;  ///< Which "LoadFinish" brings.
};

/// The pictures of a folder. The last one who lets go of them frees them.
using FolderPictures = std::shared_ptr<const engine::AssetManager>;

/// Pictures that are loaded when a screen is opened and given back when it closes.
///
/// A plug opens such a screen in one line, behind the waiting overlay:
///
///     Assets::open<FalconView>(Assets::falconry, falconId);
///
/// The screen keeps the folder as long as it lives. A dialog that draws from it too may outlive the screen,
/// so its constructor says:
///
///     keep(Assets::hold(Assets::falconry));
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

    static constexpr PictureFolder task{"asset/task/", TAG_TASK};
    static constexpr PictureFolder playerInfo{"asset/playerinfo/", TAG_PLAYERINFO}; ///< With those of VIP.
    static constexpr PictureFolder vip{"asset/playerinfo/vip/", TAG_VIP};
    static constexpr PictureFolder cityInfo{"asset/cityinfo/", TAG_CITYINFO};
    static constexpr PictureFolder hero{"asset/hero/", TAG_HERO_BG};
    static constexpr PictureFolder chat{"asset/chat/", TAG_CHAT};
    static constexpr PictureFolder alliance{"asset/alliance/", TAG_ALLIANCE};
    static constexpr PictureFolder activity{"asset/activity/", "tag_activity"};
    static constexpr PictureFolder roulette{"asset/roulette/", "tag_roulette"};
    static constexpr PictureFolder mail{"asset/mail/", "tag_mail"};
    static constexpr PictureFolder field{"asset/field/", "tag_field"}; ///< The world map.
    static constexpr PictureFolder fight{"asset/fight/", "tag_fight"};
    static constexpr PictureFolder force{"asset/force/", "tag_force"};
    static constexpr PictureFolder tribe{"asset/tribe/", "tag_tribe"};
    static constexpr PictureFolder gems{"asset/gems/", "tag_gems"};    ///< The workshop's gems …
    static constexpr PictureFolder trade{"asset/trade/", "tag_trade"}; ///< … and its counter.

    // The timed events.
    static constexpr PictureFolder act{"asset/act/", "tag_act"}; ///< Their list.
    static constexpr PictureFolder newSever{"asset/newSever/", "tag_newSever"};
    static constexpr PictureFolder alliancePoint{"asset/alliancePoint/", "tag_alliance_point"};
    static constexpr PictureFolder topupOffer{"asset/SurprisedTopupOffer/", "tag_topup_offer"};

    /// Loads the folder, then makes a view with these arguments and shows it.
    template<class T, class... Arguments>
    static void open(const PictureFolder& folder, Arguments... arguments)
    {
        loadThen(folder,
                 [values = std::tuple(std::move(arguments)...)](const FolderPictures& pictures)
                 {
                     const auto view =
                         std::apply([](const auto&... each) { return engine::make<T>(each...); }, values);
                     view->keep(pictures);
                     view->show();
                 });
    }

    /// For whoever has more to do than to show a view. The pictures go at once unless somebody keeps them.
    static void loadThen(const PictureFolder& folder, std::function<void(const FolderPictures&)> onLoaded);

    /// Null when nobody has loaded the folder.
    static FolderPictures hold(const PictureFolder& folder);

    /// A picture of any folder that somebody holds; null when there is none with that name.
    static engine::TexturePtr getTexture(std::string_view name);

    /// The pictures of the sign-in screen, which go back to where start-up had put them. Shows the waiting
    /// overlay. Screens whose pictures are still on their way don't open any more.
    static void getRegAtlas(engine::AssetManager& manager);

    /// Loads a folder, by default to the pictures of getTexture. Every load ends with one "LoadFinish", also
    /// when files are missing, unless the player leaves the game first; without a manager, somebody has to
    /// hold the folder then.
    static void LoadRes(std::string_view path, std::string_view tag, engine::AssetManager* manager = nullptr);
};
