#pragma once

#include "module/sign/ServerEntry.h"
#include "module/sign/SignService.h"

#include <cstdint>
#include <functional>
#include <optional>
#include <string>

/// One try to get an account and to hand it over to the game connection, once. Destroy it to give up: answers
/// that come later change nothing any more.
class SignAttempt : public engine::Tracked
{
public:
    enum class End
    {
        handedOver,
        refused,
        captchaWanted,  ///< The service wants other digits.
        passwordWanted, ///< This device knows the account, but not its password any more.
        failed          ///< An account that comes all the same is remembered.
    };

    /// `canConnect` belongs to the screen: once the service has answered one attempt, the next ones need not
    /// wait for its server list.
    SignAttempt(ServerEntry chosenServer, bool& canConnect, std::function<void(End)> whenEnded);

    /// With the account that this device remembers, or as a new guest.
    void playNow();
    void signIn(const SignService::Account& typed);
    void registerAccount(const SignService::Account& typed, const std::string& extcode);

    /// Enters a server with the account that was signed in last.
    static void connectTo(const ServerEntry& server);

    /// What a game server calls the owner of an account.
    static std::uint32_t playerId(std::int64_t account, int zone);

private:
    SignService::Callbacks onAccountCall();
    void askForServers();
    void onServers();
    void onAccount(const nlohmann::json& answer);
    void onSuccess(const nlohmann::json& answer);
    void takeAccount(const nlohmann::json& answer);
    void rememberAccount(const nlohmann::json& answer);
    void handOver();
    void finish(End how);

    ServerEntry server;
    bool& bCanConnect;
    std::function<void(End)> onEnd;
    std::optional<SignService::Account> typedAccount; ///< As it was sent.
    bool bPassLogin = false;                          ///< An account has been given.
};
