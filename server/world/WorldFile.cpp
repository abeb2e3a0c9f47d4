#include "server/world/WorldFile.h"

#include "server/world/OlderWorlds.h"

#include <fstream>
#include <stdexcept>

namespace practice
{

namespace
{

using Json = nlohmann::json;

/// As a map of them would be kept, but without neighbours who are the same at every start.
Json describeLords(const World& world)
{
    Json lords = Json::array();
    for (const auto& [id, lord] : world.lords)
    {
        if (!isNeighbour(id) || world.changedNeighbours.contains(id))
        {
            lords.push_back({id, lord});
        }
    }
    return lords;
}

Json describe(const World& world)
{
    return {{"signingKey", world.signingKey},
            {"accounts", world.accounts},
            {"lords", describeLords(world)},
            {"lastId", world.lastId},
            {"skippedSeconds", world.skippedSeconds},
            {"zones", world.zones},
            {"states", world.states}};
}

void read(Json file, World& world)
{
    modernise(file);
    file.at("signingKey").get_to(world.signingKey);
    file.at("accounts").get_to(world.accounts);
    file.at("lords").get_to(world.lords);
    for (const auto& [id, lord] : world.lords)
    {
        if (isNeighbour(id))
        {
            world.changedNeighbours.insert(id);
        }
    }
    file.at("lastId").get_to(world.lastId);
    world.now = file.value("now", world.now);
    world.skippedSeconds = file.value("skippedSeconds", world.skippedSeconds);
    world.zones = file.value("zones", world.zones);
    world.states = file.value("states", world.states);
}

} // namespace

void WorldFile::load(World& world) const
{
    if (!std::filesystem::exists(file))
    {
        return;
    }
    std::ifstream stream(file);
    try
    {
        read(Json::parse(stream), world);
    }
    catch (const Json::exception& trouble)
    {
        throw std::runtime_error(file.string() + ": " + trouble.what());
    }
}

void WorldFile::save(const World& world)
{
    using std::filesystem::perms;
    Json state = describe(world);
    std::string text = state.dump();
    if (text == written)
    {
        return;
    }
    state["now"] = world.now; // Time alone changes nothing.
    const std::filesystem::path fresh = file.string() + ".new";
    std::ofstream stream(fresh);
    std::filesystem::permissions(fresh, perms::owner_read | perms::owner_write); // It holds the signing key.
    stream << state << std::flush;
    if (!stream)
    {
        throw std::runtime_error(fresh.string() + " can't be written");
    }
    stream.close();
    std::filesystem::rename(fresh, file);
    written = std::move(text);
}

} // namespace practice
