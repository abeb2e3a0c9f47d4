#pragma once

#include "core/Singleton.h"
#include "core/logic/Logic.h"
#include "module/sign/SignService.h"

#include <string>

/// Links a guest's town to an account of its own.
class OptionLogic : public Logic, public Singleton<OptionLogic>
{
public:
    /// Asks for a picture with digits, unless one is on its way already.
    bool reqCaptcha();

    void reqFullMember(const std::string& accountName, const std::string& pw, const std::string& captcha,
                       const std::string& mail);

private:
    void onUpgraded(int result, const SignService::Account& account);

    bool isCaptchaPending = false;
};
