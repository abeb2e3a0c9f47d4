/*
 * Turns the service's JSON answer into a list of servers, dropping the entries that can't be read.
 */
#include "module/sign/ServerEntry.h"

#include "engine/platform/Log.h"

#include <nlohmann/json.hpp>

#include <algorithm>

namespace
{

constexpr std::size_t mostServers = 999; ///< A player's id has room for no more.

ServerEntry readServer(const nlohmann::json& entry)
{
    // A missing key gives the default, but a value of the wrong type throws.
    return {entry.value("ServerId", 0), entry.value("serverName", ""), entry.value("serverIp", ""),
            entry.value("Port", 0), entry.value("OutPort", 0)};
}

} // namespace

std::vector<ServerEntry> readServers(const nlohmann::json& answer)
{
    std::vector<ServerEntry> servers;
    const auto list = answer.find("servers");
    // Without a proper array the result is an empty list, not an error.
    if (list == answer.end() || !list->is_array())
    {
        return servers;
    }
    for (std::size_t i = 0; i < std::min(list->size(), mostServers); ++i)
    {
        // Caught inside the loop, so one bad entry doesn't cost the rest.
        try
        {
            servers.push_back(readServer(list->at(i)));
        }
        catch (const nlohmann::json::exception& failure)
        {
            engine::log::warning("a server of the list can't be read: {}", failure.what());
        }
    }
    return servers;
}
