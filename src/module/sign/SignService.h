#pragma once

#include "engine/Lifetime.h"
#include "engine/texture/Texture.h"

#include <nlohmann/json_fwd.hpp>

#include <cstdint>
#include <functional>
#include <initializer_list>
#include <optional>
#include <string>
#include <string_view>
#include <utility>

/// The web service that knows the accounts and the game servers.
///
/// Whoever asks hears nothing more once they are gone. What went wrong on the way is told to the player here.
namespace SignService
{

/// In the order in which the service wants them.
using Query = std::initializer_list<std::pair<std::string_view, std::string>>;

/// Where the service answers a call.
std::string addressOf(std::string_view path, Query query = {});

struct Callbacks
{
    std::function<void(const nlohmann::json&)> onAnswer;
    std::function<void()> onFailure; ///< No connection, or an answer that nobody can read.
};

void getNotice(const engine::Tracked& owner, Callbacks callbacks);
void getServerInfo(const engine::Tracked& owner, Callbacks callbacks);

/// The same list, as it goes along with every account call.
void getBareServerInfo(const engine::Tracked& owner, Callbacks callbacks);

struct Account
{
    std::string name;
    std::string password;
};

void login(const engine::Tracked& owner, const Account& account, Callbacks callbacks);

/// Signs in with the account that this device remembers.
void loginAgain(const engine::Tracked& owner, const Account& account, Callbacks callbacks);

/// Makes an account for a guest.
void demo(const engine::Tracked& owner, Callbacks callbacks);
void reg(const engine::Tracked& owner, const Account& account, const std::string& extcode,
         Callbacks callbacks);

/// What comes of linking an account, besides other refusals.
enum LinkResult
{
    unreadable = -2,
    noConnection = -1,
    linked = 0,
    noGuest = 5
};

/// Turns a guest's account into a full one. Tells the player nothing: without an answer it may have been done
/// all the same.
void formal(const engine::Tracked& owner, const std::string& testName, const Account& account,
            const std::string& extcode, const std::string& mail, std::function<void(int result)> onResult);

/// Looks whose account this is, without a word to the player. Nothing when nobody can sign in with it.
void findUser(const engine::Tracked& owner, const Account& account,
              std::function<void(std::optional<std::int64_t> userId)> onFound);

/// A picture with digits to be typed; null and the reason when it didn't come.
void captcha(const engine::Tracked& owner,
             std::function<void(const engine::TexturePtr& picture, const std::string& error)> onPicture);

/// What is wrong with an account before it is sent: the id of the text that says it, or nothing.
std::string_view findMistake(const Account& account);

/// Why an account call was refused; empty when there is nothing to say.
std::string refusalText(int ret);

} // namespace SignService
