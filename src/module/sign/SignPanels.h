#pragma once

#include "core/view/View.h"
#include "module/sign/SignAttempt.h"

#include <string>
#include <vector>

class CaptchaImage;

/// A band across the sign-in screen with something to do on it. What the player wants goes up as an event of
/// its own; taps on buttons end here.
class SignPanel : public View
{
public:
    // Bubbling, without data unless one is named.
    static constexpr std::string_view playNow = "sign_play_now";
    static constexpr std::string_view signIn = "sign_in";                ///< On the account panel: go ahead.
    static constexpr std::string_view registerAccount = "sign_register"; ///< On the register panel: go ahead.
    static constexpr std::string_view openSignIn = "sign_open_sign_in";
    static constexpr std::string_view openRegister = "sign_open_register";
    static constexpr std::string_view openServers = "sign_open_servers";
    static constexpr std::string_view chooseServer = "sign_choose_server"; ///< Carries the zone.
    static constexpr std::string_view back = "sign_back";
    static constexpr std::string_view retry = "sign_retry";

    /// While an answer is awaited nothing can be changed or sent again.
    virtual void setLocked(bool isLocked);

protected:
    void onTriggered(Event& event) override;

    void buildBand(float height);
    void buildReturn();

    /// A button that sends an event of the panel.
    Button& buildAction(std::string_view action, const std::string& picture, const std::string& text,
                        Point place, float size);

    float bandTop = 0;
    Button* mainButton = nullptr; ///< Sends what the panel is for.
};

/// Without a list of servers there is nothing to do but to ask again.
class SignRetryPanel : public SignPanel
{
public:
    explicit SignRetryPanel(std::string whatIsWrong) : reason(std::move(whatIsWrong)) {}

protected:
    void initUI() override;

private:
    std::string reason;
};

/// Play at once, sign in, or choose another server.
class SignHomePanel : public SignPanel
{
public:
    explicit SignHomePanel(std::string server) : serverName(std::move(server)) {}

protected:
    void initUI() override;

private:
    std::string serverName;
};

class SignServerPanel : public SignPanel
{
public:
    SignServerPanel(std::vector<ServerEntry> list, int chosen) : servers(std::move(list)), chosenZone(chosen)
    {
    }

protected:
    void initUI() override;
    void onTriggered(Event& event) override;

private:
    void buildServer(const ServerEntry& server, Point place);

    std::vector<ServerEntry> servers;
    int chosenZone;
};

/// What the panels share that take the name and password of an account.
class SignAccountPanel : public SignPanel
{
public:
    explicit SignAccountPanel(SignService::Account start) : account(std::move(start)) {}

    SignService::Account typed() const;
    void setLocked(bool isLocked) override;

protected:
    static constexpr float entryGround = 296;

    void buildAccount(float nameY, float passwordY);

    /// An entry in the middle of the band, below its label.
    TextInput& buildEntry(std::string_view labelId, const std::string& name, float y,
                          const TextInputSettings& settings, float groundWidth = entryGround);

    SignService::Account account;
    TextInput* nameEntry = nullptr;
    TextInput* passwordEntry = nullptr;
};

/// Signs in with an account that exists.
class SignLoginPanel : public SignAccountPanel
{
public:
    using SignAccountPanel::SignAccountPanel;

protected:
    void initUI() override;
};

class SignRegisterPanel : public SignAccountPanel
{
public:
    using SignAccountPanel::SignAccountPanel;

    std::string repeatedPassword() const;
    std::string captcha() const;

    /// Asks for other digits.
    void loadCaptcha();
    void setLocked(bool isLocked) override;

protected:
    void initUI() override;
    void addListeners() override;

private:
    void onCaptcha(const TexturePtr& picture, const std::string& error);

    TextInput* repeatEntry = nullptr;
    TextInput* captchaEntry = nullptr;
    CaptchaImage* captchaPicture = nullptr;
};
