#pragma once

#include "basedata/PlayerInfo.h"
#include "core/Singleton.h"
#include "core/logic/Logic.h"
#include "engine/platform/Timer.h"

#include <vector>

struct Message;

/// Keeps the player's record. Its arrival starts the game: every feature hears of it and asks for its own
/// data.
class PlayerInfoLogic : public Logic, public Singleton<PlayerInfoLogic>
{
public:
    PlayerInfoLogic();
    ~PlayerInfoLogic();

    void listen() override;
    void forget() override;

    void reqPlayerInfo();
    void reqPlayerDetailInfo();

    /// Makes a city the current one; the rest of the game follows when its record comes.
    void switchCity(int cityId);
    void reqGetNewGuidSteps();
    void reqSetNewGuidSteps(int iStep);

    /// Whether a step of the guide is still to come. What the server doesn't tell counts as done.
    bool isGuideStepOpen(int iStep) const;

    /// Marks an open step as done, here and on the server.
    void finishGuideStep(int iStep);
    void reqPlayerRename(int cid, const std::string& str);
    void reqVip();

    /// Somebody signs in. Nothing of another account may be seen by them.
    void welcome(std::uint32_t id, const std::string& key);

    /// The one record of this run, whoever signs in.
    PlayerInfo playerInfo;

    std::vector<int> arrNewGuidSteps; ///< 1 for each step of the guide that is done, from step 1 on.
    int payNum = 0;                   ///< What the player has paid in all.
    int token = 0;

private:
    void onPlayerInfo(const Message& reply);
    void onPlayerDetailInfo(const Message& reply);
    void onRename(const Message& reply);
    void onGuideSteps(const Message& reply);
    void onLevelUp(const Message& push);
    void onChestOpened(const Message& reply);
    void onPaid(const Message& reply);
    void onTokens(const Message& reply);
    void onLogin();
    void onRefused();
    void askForMissed();
    void onExitGame();

    bool areBelongingsDue = false; ///< With the next record: after a login, and after a refusal.

    /// Once after each login: a server that stays busy would tell so again and again.
    engine::Timer nextTry{30'000, [this] { askForMissed(); }, 1};
};
