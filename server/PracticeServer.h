#pragma once

#include "net/ProtocolCode.h"
#include "server/game/GameServer.h"
#include "server/signIn/SignInService.h"
#include "server/world/World.h"
#include "server/world/WorldFile.h"

#include <cstdint>
#include <filesystem>
#include <functional>
#include <string>

namespace practice
{

/// Milliseconds since 1970.
std::int64_t clockTime();

struct Settings
{
    std::filesystem::path worldFile; ///< Without one the world ends with the server.
    double speed = 1;                ///< How many times faster than written buildings are built.
    std::function<std::int64_t()> clock = clockTime;
};

/// The world in which the game is played at one's desk and tested: a sign-in service and a game server that
/// share one world. Nothing moves but in `turn`, so a test can play the game and the world in turns:
///
///     practice::PracticeServer server;
///     server.world.lords.begin()->second.coins = 0;
///     server.game.trouble.refusals[ProtocolCode::BuyItem] = 1400012;
///     while (!done()) { server.turn(); client.turn(); }
class PracticeServer
{
public:
    explicit PracticeServer(Settings wishes = {});
    ~PracticeServer();

    /// Where players sign in: "http://127.0.0.1:…".
    std::string signInAddress() const;

    /// Does everything that is due and returns at once.
    void turn();

    /// Lets time pass.
    void skip(std::int64_t seconds) { world.skippedSeconds += seconds; }

    World world;
    GameServer game;
    SignInService signIn;

private:
    std::int64_t milliseconds() const { return settings.clock() + world.skippedSeconds * 1000; }
    void save();

    Settings settings;
    WorldFile file;
    bool hasAnswered = true;
    std::int64_t saveAt = 0; ///< Milliseconds.
};

} // namespace practice
