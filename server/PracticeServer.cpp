#include "server/PracticeServer.h"

#include "server/Queues.h"
#include "server/Secrets.h"

#include <chrono>
#include <utility>

namespace practice
{

std::int64_t clockTime()
{
    using namespace std::chrono;
    return duration_cast<std::chrono::milliseconds>(system_clock::now().time_since_epoch()).count();
}

PracticeServer::PracticeServer(Settings wishes)
    : game(world), signIn(world, game.port()), settings(std::move(wishes))
{
    if (!settings.worldFile.empty())
    {
        WorldFile(settings.worldFile).load(world);
    }
    if (world.signingKey.empty())
    {
        world.signingKey = secrets::randomText(40);
    }
    world.speed = settings.speed;
    turn();
}

PracticeServer::~PracticeServer()
{
    save();
}

std::string PracticeServer::signInAddress() const
{
    return "http://127.0.0.1:" + std::to_string(signIn.port());
}

void PracticeServer::turn()
{
    constexpr int saveInterval = 2000;
    const std::int64_t now = milliseconds();
    world.now = now / 1000;
    signIn.turn();
    finishTasks(world);
    game.turn(now);
    if (now >= saveAt)
    {
        save();
        saveAt = now + saveInterval;
    }
}

void PracticeServer::save() const
{
    if (!settings.worldFile.empty())
    {
        WorldFile(settings.worldFile).save(world);
    }
}

} // namespace practice
