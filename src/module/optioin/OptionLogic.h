#pragma once

#include "core/Singleton.h"
#include "core/logic/Logic.h"
#include "module/sign/SignService.h"

#include <optional>
#include <string>

/// Links a guest's town to an account of its own.
class OptionLogic : public Logic, public Singleton<OptionLogic>
{
public:
    /// Asks for a picture with digits, unless one is on its way already.
    bool reqCaptcha();

    /// Does nothing while an earlier answer is awaited.
    void reqFullMember(const std::string& accountName, const std::string& pw, const std::string& captcha,
                       const std::string& mail);

private:
    struct Linking
    {
        std::string guest;
        SignService::Account account;
    };

    void onAnswer(int result);
    void onUpgraded(int result);

    bool isCaptchaPending = false;
    std::optional<Linking> linking; ///< Whose answer is awaited.
};
