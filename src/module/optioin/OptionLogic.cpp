#include "module/optioin/OptionLogic.h"

#include "conf/LogicEventType.h"
#include "conf/WebParamter.h"
#include "module/msgBox/MsgBox.h"
#include "module/optioin/CookieLogic.h"
#include "module/sign/SignAttempt.h"
#include "module/sign/SignPlug.h"

#include <array>
#include <utility>

namespace
{

constexpr std::string_view noConnection = "0156014";

/// Why an account could not be linked; empty when there is nothing to say.
std::string_view reasonOf(int result)
{
    constexpr std::array<std::string_view, 5> refusals{"0156016", "0156017", "0156018", "0156019", "0156020"};
    switch (result)
    {
    case SignService::noConnection:
        return noConnection;
    case SignService::unreadable:
        return "0156015";
    default:
        return result > 0 && result <= static_cast<int>(refusals.size())
                   ? refusals[static_cast<std::size_t>(result - 1)]
                   : "";
    }
}

} // namespace

bool OptionLogic::reqCaptcha()
{
    if (isCaptchaPending)
    {
        return false;
    }
    isCaptchaPending = true;
    SignService::captcha(*this,
                         [this](const engine::TexturePtr& picture, const std::string&)
                         {
                             isCaptchaPending = false;
                             if (picture)
                             {
                                 sendEvent(LogicEventType::WEB_CAPTCHA, picture);
                             }
                             else
                             {
                                 MsgBox::ins().showMsg(L(noConnection));
                             }
                         });
    return true;
}

void OptionLogic::reqFullMember(const std::string& accountName, const std::string& pw,
                                const std::string& captcha, const std::string& mail)
{
    if (linking)
    {
        return;
    }
    linking = {.guest = CookieLogic::ins().userName(), .account = {accountName, pw}};
    SignService::formal(*this, linking->guest, linking->account, captcha, mail,
                        [this](int result) { onAnswer(result); });
}

/// The answer to this try or to an earlier one may have been lost. Then the new account is the player's own,
/// and the guest's name opens the town no more.
void OptionLogic::onAnswer(int result)
{
    if (result >= 0 && result != SignService::noGuest)
    {
        onUpgraded(result);
        return;
    }
    SignService::findUser(*this, linking->account,
                          [this, result](std::optional<std::int64_t> user)
                          {
                              const WebParamter& player = WebParamter::ins();
                              const bool isOurs =
                                  user && SignAttempt::playerId(*user, player.ZoneID) == player.UserID;
                              onUpgraded(isOurs ? SignService::linked : result);
                          });
}

/// The player may have left the page meanwhile, or the game.
void OptionLogic::onUpgraded(int result)
{
    const Linking ended = *std::exchange(linking, std::nullopt);
    if (CookieLogic::ins().userName() != ended.guest)
    {
        return; // Somebody else has signed in since.
    }
    if (result == SignService::linked)
    {
        CookieLogic::ins().setAccount(ended.account.name, ended.account.password);
        SignPlug::ins().isSysID = 0;
        sendEvent(LogicEventType::WEB_FULL_MEMBER);
    }
    else if (const std::string_view reason = reasonOf(result); !reason.empty())
    {
        MsgBox::ins().showMsg(L(reason));
    }
}
