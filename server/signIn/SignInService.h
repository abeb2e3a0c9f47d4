#pragma once

#include "server/signIn/Accounts.h"
#include "server/signIn/Mailbox.h"
#include "server/signIn/WebCall.h"

#include <httplib.h>
#include <nlohmann/json.hpp>

#include <atomic>
#include <functional>
#include <map>
#include <string>
#include <thread>

namespace practice
{

/// The web service through which players sign in. It listens on this machine only and answers on threads of
/// its own, but asks the world by mail.
class SignInService
{
public:
    /// What players read before they sign in.
    struct Notice
    {
        enum Type
        {
            none = 1,
            closable = 2,
            permanent = 3,
            link = 4 ///< Its button opens `address`.
        };

        Type type = none;
        std::string text;
        std::string address;
    };

    SignInService(World& home, int gamePort);
    ~SignInService();

    int port() const { return httpPort; }

    /// Answers everybody who waits. The caller owns the world.
    void turn() { mailbox.answerAll(); }

    /// The digits of the picture that was shown last.
    const std::string& captchaDigits() const { return lastDigits; }

    Notice notice;
    std::atomic<int> delayMilliseconds = 0; ///< Before every answer.
    std::atomic<bool> isDown = false;       ///< Then every call fails.

private:
    using Query = httplib::Params;
    using Json = nlohmann::json;
    using Answer = Json (SignInService::*)(const httplib::Request& request);

    void serve(const std::string& path, Answer answer);
    void show(const std::string& path, const std::function<WebPage(const WebCall&)>& page);
    void handle(httplib::Response& response, const std::function<void()>& answer);
    void showCaptcha(httplib::Response& response);
    bool isCaptchaRight(const httplib::Request& request) const;

    Json tellNotice(const httplib::Request& request);
    Json listServers(const httplib::Request& request);
    Json login(const httplib::Request& request);
    Json addGuest(const httplib::Request& request);
    Json registerAccount(const httplib::Request& request);
    Json upgrade(const httplib::Request& request);
    Json admit(const Account& account) const;
    Json answerTo(const SignIn& result) const;

    World& world;
    Accounts accounts;
    int gamePort;
    int httpPort = 0;
    std::map<std::string, std::string> captchas; ///< Digits by the visitor's cookie.
    std::string lastDigits;
    Mailbox mailbox;
    httplib::Server http;
    std::thread thread;
};

} // namespace practice
