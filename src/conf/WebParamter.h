#pragma once

#include "core/Singleton.h"

#include <nlohmann/json.hpp>

#include <cstdint>
#include <optional>
#include <string>

/// What the game needs to reach and enter a game server, gathered while the player signs in. The connection
/// takes it over from here.
class WebParamter : public Singleton<WebParamter>
{
public:
    WebParamter();

    /// Takes every known key, in whatever case it is written: "USERID", "NETWORK" or "PLATTYPE", "ZONEID",
    /// "WEBURL", "HTTPURL", "RESURL", "LANGUAGE", "EXPIRETIME", "HASHKEY", "USERKEY", "IP", "PORT", "CPORT",
    /// "TESTPLATTYPE". What is not given stays as it is.
    void setWebParamter(const nlohmann::json& webParamters);

    /// Takes the parameters of the configured test server, and gives them back.
    nlohmann::json TestParam();

    std::uint32_t UserID = 0; ///< The account's id x 1000 + the zone.
    std::string UserKey;
    std::int32_t ZoneID = 0;
    std::uint32_t NetWork = 0;
    std::int32_t TestNetWork = -1; ///< Stands for NetWork when it is above 0.
    std::string Language = "en_US";

    std::string HashKey;          ///< The signature of the sign-in …
    std::uint32_t ExpireTime = 0; ///< … and when it ends.

    std::string IP;
    std::int32_t Port = 0;
    std::int32_t Cport = 0; ///< Where the server tells who may connect.

    std::string WebUrl;
    std::string ResUrl;
    const std::string& HttpUrl() const { return httpUrl ? *httpUrl : WebUrl; }
    void setHttpUrl(std::string address) { httpUrl = std::move(address); }

    nlohmann::json param; ///< What setWebParamter was last given, whole.

private:
    std::optional<std::string> httpUrl;
};
