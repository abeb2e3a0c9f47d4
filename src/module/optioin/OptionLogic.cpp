#include "module/optioin/OptionLogic.h"

#include "conf/LogicEventType.h"
#include "module/msgBox/MsgBox.h"
#include "module/optioin/CookieLogic.h"
#include "module/sign/SignPlug.h"

#include <nlohmann/json.hpp>

#include <array>

namespace
{

/// Why an account can't be linked, by the service's result from 1 on.
constexpr std::array<std::string_view, 5> refusals{"0156016", "0156017", "0156018", "0156019", "0156020"};
constexpr std::string_view noConnection = "0156014";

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
    const SignService::Account account{accountName, pw};
    SignService::formal(*this, CookieLogic::ins().userName(), account, captcha, mail,
                        {[this, account](const nlohmann::json& answer)
                         { onUpgraded(answer.value("ret", -1), account); },
                         {}});
}

/// The player may have left the page meanwhile, and the guest's name opens the town no more.
void OptionLogic::onUpgraded(int result, const SignService::Account& account)
{
    if (result == 0)
    {
        CookieLogic::ins().setAccount(account.name, account.password);
        SignPlug::ins().isSysID = 0;
        sendEvent(LogicEventType::WEB_FULL_MEMBER);
    }
    else if (result > 0 && result <= static_cast<int>(refusals.size()))
    {
        MsgBox::ins().showMsg(L(refusals[static_cast<std::size_t>(result - 1)]));
    }
}
