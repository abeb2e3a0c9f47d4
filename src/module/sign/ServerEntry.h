#pragma once

#include <nlohmann/json_fwd.hpp>

#include <string>
#include <vector>

/// A game server as the sign-in service lists it.
struct ServerEntry
{
    int ServerId = 0; ///< The zone.
    std::string serverName;
    std::string serverIp;
    int Port = 0;
    int OutPort = 0;
};

/// The servers of the service's answer in their order. What is no server is left out: the service is not
/// ours.
std::vector<ServerEntry> readServers(const nlohmann::json& answer);
