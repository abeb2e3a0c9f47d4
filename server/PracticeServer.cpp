#include "server/PracticeServer.h"

#include "server/Feature.h"
#include "server/features/Neighbours.h"
#include "server/signIn/Secrets.h"
#include "server/world/Land.h"

#include <chrono>
#include <exception>
#include <iostream>
#include <utility>

namespace practice
{

std::int64_t clockTime()
{
    using namespace std::chrono;
    return duration_cast<std::chrono::milliseconds>(system_clock::now().time_since_epoch()).count();
}

PracticeServer::PracticeServer(Settings wishes)
    : game(world), signIn(world, game.port()), settings(std::move(wishes)), file(settings.worldFile)
{
    if (!settings.worldFile.empty())
    {
        file.load(world);
    }
    if (world.signingKey.empty())
    {
        world.signingKey = secrets::randomText(40);
    }
    world.speed = settings.speed;
    world.now = world.now == 0 ? milliseconds() / 1000 : world.now;
    inviteNeighbours(world);
    separateCities(world);
    for (auto& [id, lord] : world.lords)
    {
        startFeatures(world, lord);
    }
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
    if (hasAnswered || world.now != now / 1000)
    {
        passTime(world, now / 1000);
    }
    signIn.turn();
    hasAnswered = game.turn(now);
    if (now >= saveAt)
    {
        save();
        saveAt = now + saveInterval;
    }
}

void PracticeServer::save()
{
    if (settings.worldFile.empty())
    {
        return;
    }
    try
    {
        file.save(world);
    }
    catch (const std::exception& trouble)
    {
        std::cerr << "The world isn't saved: " << trouble.what() << '\n'; // Play goes on meanwhile.
    }
}

} // namespace practice
