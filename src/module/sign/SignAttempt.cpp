/*
 * Runs one sign-in as two calls side by side: one for the account, one that shows whether the
 * service answers. Their answers may come in either order, and two flags, one of them shared with
 * the screen, let the later answer trigger the hand-over. An accepted account is first written to
 * the web parameters and to the device's store, and then the game login starts from those values.
 * An end normally goes through finish, after which the attempt may no longer exist, so nothing may
 * touch its members from then on.
 */
#include "module/sign/SignAttempt.h"

#include "conf/GameDefine.h"
#include "conf/WebParamter.h"
#include "engine/platform/Json.h"
#include "model/lang/UITextConf.h"
#include "module/msgBox/MsgBox.h"
#include "module/optioin/CookieLogic.h"
#include "module/sign/SignGameLogic.h"
#include "module/sign/SignPlug.h"

#include <cstdint>

using engine::numberIn;

namespace
{

constexpr std::uint32_t zonesPerAccount = 1000;

enum AccountType
{
    fullAccount = 0,
    guestAccount = 1
};

std::string textIn(const nlohmann::json& answer, const char* key)
{
    const auto value = answer.find(key);
    return value != answer.end() && value->is_string() ? value->get<std::string>() : std::string();
}

/// Nobody can read such an answer: whoever plays on would never find the town again.
bool isNamelessGuest(const nlohmann::json& answer)
{
    return numberIn(answer, "type", -1) == guestAccount && textIn(answer, "accountName").empty();
}

} // namespace

SignAttempt::SignAttempt(ServerEntry chosenServer, bool& canConnect, std::function<void(End)> whenEnded)
    : server(std::move(chosenServer)), bCanConnect(canConnect), onEnd(std::move(whenEnded))
{
}

// A remembered name decides the way: no name asks for a new guest, a name with a password logs in
// again, and a name alone ends at once.
void SignAttempt::playNow()
{
    const CookieLogic& store = CookieLogic::ins();
    const SignService::Account saved{store.userName(), store.password()};
    if (saved.name.empty())
    {
        SignService::demo(*this, onAccountCall());
    }
    else if (saved.password.empty())
    {
        finish(End::passwordWanted); // A new guest would take the place of the account.
        // Must return here: the attempt may be gone after finish, and no server call is wanted.
        return;
    }
    else
    {
        SignService::loginAgain(*this, saved, onAccountCall());
    }
    askForServers();
}

void SignAttempt::signIn(const SignService::Account& typed)
{
    // Kept so that rememberAccount can store what was typed once the service has accepted it.
    typedAccount = typed;
    SignService::login(*this, typed, onAccountCall());
    askForServers();
}

void SignAttempt::registerAccount(const SignService::Account& typed, const std::string& extcode)
{
    typedAccount = typed;
    SignService::reg(*this, typed, extcode, onAccountCall());
    askForServers();
}

// The callbacks hold a bare `this`, so each call also gets the attempt as its tracked owner.
SignService::Callbacks SignAttempt::onAccountCall()
{
    return {[this](const nlohmann::json& answer) { onAccount(answer); }, [this] { finish(End::failed); }};
}

// Failure here reports an end without ending the lifetime, unlike a failed account call. The
// listener can therefore hear of a second end later if it keeps the attempt.
void SignAttempt::askForServers()
{
    // Only that it answers counts: the player has chosen already.
    SignService::getBareServerInfo(*this, {[this](const nlohmann::json&) { onServers(); },
                                           [this] { onEnd(End::failed); }}); // The account may still come.
}

void SignAttempt::onServers()
{
    bCanConnect = true;
    if (bPassLogin)
    {
        handOver();
    }
}

// A result of 0 is acceptance, a positive one a refusal with a reason, and a negative one a wish
// for a captcha. The fallback of -1 puts an answer without a result in the last group.
void SignAttempt::onAccount(const nlohmann::json& answer)
{
    const std::int64_t ret = numberIn(answer, "ret", -1);
    if (answer.contains("servers")) // A list of servers, whatever else it says.
    {
        finish(End::failed);
    }
    else if (ret == 0 && isNamelessGuest(answer))
    {
        MsgBox::ins().showMsg(uiText("0100032"));
        finish(End::failed);
    }
    else if (ret == 0)
    {
        onSuccess(answer);
    }
    else if (ret > 0)
    {
        const std::string text = SignService::refusalText(static_cast<int>(ret));
        // A refusal without a text still ends as refused, just without a message.
        if (!text.empty())
        {
            MsgBox::ins().showMsg(text);
        }
        finish(End::refused);
    }
    else
    {
        finish(End::captchaWanted);
    }
}

void SignAttempt::onSuccess(const nlohmann::json& answer)
{
    takeAccount(answer);
    rememberAccount(answer);
    bPassLogin = true;
    // If the flag was already set, the account was the last thing missing. If not, it is set now,
    // and onServers hands over when its answer comes. Should that call fail instead, the account
    // is stored already and the next attempt need not wait.
    if (std::exchange(bCanConnect, true))
    {
        handOver();
    }
}

// The zone fills the last three decimal digits: account 12 in zone 7 gives 12007. Zones must stay
// below 1000, since zone 1007 of account 12 would equal zone 7 of account 13. The arithmetic is
// unsigned 32-bit and wraps from account 4294968 on.
std::uint32_t SignAttempt::playerId(std::int64_t account, int zone)
{
    return static_cast<std::uint32_t>(account) * zonesPerAccount + static_cast<std::uint32_t>(zone);
}

void SignAttempt::takeAccount(const nlohmann::json& answer)
{
    WebParamter::ins().setWebParamter({{"USERID", playerId(numberIn(answer, "userId", 0), server.ServerId)},
                                       {"HASHKEY", textIn(answer, "key")},
                                       {"EXPIRETIME", numberIn(answer, "time", 0)}});
    GameDefine::ZoneID = server.ServerId;
}

void SignAttempt::rememberAccount(const nlohmann::json& answer)
{
    const std::int64_t type = numberIn(answer, "type", -1);
    CookieLogic& store = CookieLogic::ins();
    // A guest is stored under the name the service gave, and the early return keeps typed values
    // out of the store.
    if (type == guestAccount)
    {
        store.setGuest(textIn(answer, "accountName"));
        store.setZoneId(server.ServerId);
        SignPlug::ins().isSysID = 1;
        return;
    }
    if (type == fullAccount)
    {
        SignPlug::ins().isSysID = 0;
    }
    // Set by signIn and registerAccount, not by playNow.
    if (typedAccount)
    {
        store.setAccount(typedAccount->name, typedAccount->password);
        store.setZoneId(server.ServerId);
    }
    else if (type == fullAccount && store.isGuest())
    {
        store.setAccount(store.userName(), store.password()); // It was taken for a guest's.
    }
}

void SignAttempt::handOver()
{
    // Copied because finish may destroy this attempt and its server with it; connectTo is static
    // and needs no attempt.
    const ServerEntry chosen = server;
    finish(End::handedOver); // Takes the waiting overlay away before the connection shows its own.
    connectTo(chosen);
}

void SignAttempt::connectTo(const ServerEntry& server)
{
    // Must be set before signIn, which resets the connection state and so connects anew with these
    // values.
    WebParamter::ins().setWebParamter({{"ZONEID", server.ServerId},
                                       {"IP", server.serverIp},
                                       {"PORT", server.Port},
                                       {"CPORT", server.OutPort}});
    SignGameLogic::ins().signIn();
}

void SignAttempt::finish(End how)
{
    const auto tell = onEnd; // Whoever hears it may destroy this attempt.
    // Comes before telling, as there may be no attempt left afterwards.
    endLifetime();
    tell(how);
}
