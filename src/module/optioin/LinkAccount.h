#pragma once

#include "module/optioin/OptionBase.h"

class CaptchaImage;
struct TextInputSettings;

/// Turns a guest's account into a full one, while the game goes on.
class LinkAccount : public OptionBase
{
protected:
    void initUI() override;
    void addListeners() override;
    void initData() override;
    void onTriggered(Event& event) override;

private:
    void buildForm();
    TextInput& buildEntry(const std::string& label, const std::string& name, const TextInputSettings& rules,
                          float width = 320);
    void renewCaptcha();
    void onCaptcha(const TexturePtr& picture);
    void link();
    std::string_view findMistake() const; ///< The id of the text that says it; empty when all is well.
    void onLinked();

    float nextY = 0;
    Button* backBtn = nullptr;
    Button* cancelBtn = nullptr;
    Button* linkBtn = nullptr;
    TextInput* account = nullptr;
    TextInput* password = nullptr;
    TextInput* repeated = nullptr;
    TextInput* captcha = nullptr;
    TextInput* mail = nullptr;
    CaptchaImage* captchaImage = nullptr;
};
