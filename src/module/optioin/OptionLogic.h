#pragma once

#include "core/Singleton.h"
#include "core/logic/Logic.h"
#include "engine/texture/Texture.h"

#include <nlohmann/json_fwd.hpp>

#include <string>

/// Links a guest's town to an account of its own.
class OptionLogic : public Logic, public Singleton<OptionLogic>
{
public:
    /// Announces the picture when it is there. False while the last one is still on its way.
    bool reqCaptcha();

    /// Announces the success; a refusal is told to the player.
    void reqFullMember(const std::string& accountName, const std::string& pw, const std::string& captcha,
                       const std::string& mail);

private:
    void onCaptcha(const engine::TexturePtr& picture);
    void onFullMember(const nlohmann::json& answer);

    bool isCaptchaPending = false;
};
