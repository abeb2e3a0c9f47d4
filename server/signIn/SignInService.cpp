#include "server/signIn/SignInService.h"

#include "net/protocol/Utf8.h"
#include "server/Feature.h"
#include "server/features/NewLord.h"
#include "server/game/Rehearsals.h"
#include "server/signIn/Captcha.h"
#include "server/signIn/Secrets.h"

#include <algorithm>
#include <array>
#include <chrono>
#include <future>
#include <stdexcept>

namespace practice
{

namespace
{

constexpr int signatureLifetime = 30 * 24 * 3600; ///< A long game must be able to reconnect.

struct Zone
{
    int id;
    std::string_view name;
};

constexpr std::array zones{Zone{1, "Practice Meadow"}, Zone{2, "Practice Hill"}, Zone{3, "Practice Harbor"}};

/// Names that are always answered in the same way, so that every refusal can be seen: "refusal7" with any
/// password gives 7. -1 asks for a new captcha.
constexpr std::string_view refusalName = "refusal";

std::optional<int> rehearsedRefusal(std::string_view name)
{
    if (!name.starts_with(refusalName))
    {
        return std::nullopt;
    }
    const std::string number(name.substr(refusalName.size()));
    return number.empty() ? -1 : std::atoi(number.c_str());
}

/// The game decodes answers as a whole address before it reads them.
std::string encodePercent(const std::string& text)
{
    std::string encoded;
    for (const char symbol : text)
    {
        encoded += symbol == '%' ? std::string("%25") : std::string(1, symbol);
    }
    return encoded;
}

/// Answers in JSON whether a command could be obeyed.
std::function<WebPage(const WebCall&)> obeying(Command command)
{
    return [command](const WebCall& call) -> WebPage
    {
        nlohmann::json answer = nlohmann::json::object();
        try
        {
            command(call);
        }
        catch (const WebError& mistake)
        {
            answer["error"] = mistake.what();
        }
        return {answer.dump() + "\n", "application/json"};
    };
}

/// Whoever types an address may send bytes that are no text. One of them in the world's file would end
/// saving.
httplib::Request repair(httplib::Request request)
{
    for (auto& [name, text] : request.params)
    {
        text = repairUtf8(text);
    }
    return request;
}

/// A page in the player's browser may call us, too, but nobody else's pages speak for the player. Browsers
/// say where a call comes from; games and curl say nothing.
bool isOurs(const httplib::Request& request)
{
    const std::string host = request.get_header_value("Host");
    const std::string name = host.substr(0, host.find(':', host.find(']') + 1));
    const std::string site = request.get_header_value("Sec-Fetch-Site");
    return (name.empty() || name == "127.0.0.1" || name == "localhost" || name == "[::1]") &&
           site != "cross-site" && site != "same-site"; // The latter is another port of this machine.
}

httplib::Server::HandlerResponse refuseStrangers(const httplib::Request& request, httplib::Response& response)
{
    if (isOurs(request))
    {
        return httplib::Server::HandlerResponse::Unhandled;
    }
    response.status = 403;
    return httplib::Server::HandlerResponse::Handled;
}

constexpr std::string_view captchaCookie = "captcha=";

std::string cookieOf(const httplib::Request& request)
{
    const std::string cookies = request.get_header_value("Cookie");
    const std::size_t begin = cookies.find(captchaCookie);
    if (begin == std::string::npos)
    {
        return "";
    }
    const std::size_t value = begin + captchaCookie.size();
    return cookies.substr(value, cookies.find(';', value) - value);
}

} // namespace

SignInService::SignInService(World& home, int gamePort) : world(home), accounts(home), gamePort(gamePort)
{
    http.set_keep_alive_max_count(1); // Or closing would wait for connections that stay open.
    http.set_pre_routing_handler(refuseStrangers);
    serve("/notice/getNotice", &SignInService::tellNotice);
    serve("/server/getServerInfo", &SignInService::listServers);
    serve("/index/../server/getServerInfo", &SignInService::listServers);
    serve("/index/login", &SignInService::login);
    serve("/index/demo", &SignInService::addGuest);
    serve("/index/reg", &SignInService::registerAccount);
    serve("/index/formal", &SignInService::upgrade);
    for (const Feature& feature : features())
    {
        for (const auto& [path, page] : feature.pages)
        {
            show(path, page);
        }
        for (const auto& [name, command] : feature.commands)
        {
            show("/operator/" + name, obeying(command));
        }
    }
    show("/operator/.*", obeying([](const WebCall&) { throw WebError("there is no such command"); }));
    http.Get("/index/captcha", [this](const httplib::Request&, httplib::Response& response)
             { handle(response, [this, &response] { showCaptcha(response); }); });
    httpPort = http.bind_to_any_port("127.0.0.1");
    if (httpPort <= 0)
    {
        throw std::runtime_error("no port is free for the sign-in service");
    }
    thread = std::thread([this] { http.listen_after_bind(); });
}

SignInService::~SignInService()
{
    mailbox.close();
    while (!http.is_running())
    {
        std::this_thread::yield(); // It could not be stopped before it has begun.
    }
    http.stop();
    thread.join();
}

void SignInService::serve(const std::string& path, Answer answer)
{
    http.Get(path,
             [this, path, answer](const httplib::Request& request, httplib::Response& response)
             {
                 handle(response,
                        [&]
                        {
                            const std::string text = (this->*answer)(repair(request)).dump();
                            const bool isDecoded = path != "/index/formal";
                            response.set_content(isDecoded ? encodePercent(text) : text, "application/json");
                        });
             });
}

void SignInService::show(const std::string& path, const std::function<WebPage(const WebCall&)>& page)
{
    const auto answer = [this, page](const httplib::Request& request, httplib::Response& response)
    {
        handle(response,
               [&]
               {
                   const WebPage shown = page({world, repair(request).params});
                   response.set_content(shown.text, shown.type);
               });
    };
    http.Get(path, answer);
    http.Post(path, answer);
}

void SignInService::handle(httplib::Response& response, const std::function<void()>& answer)
{
    std::this_thread::sleep_for(std::chrono::milliseconds(delayMilliseconds));
    response.status = 503;
    if (isDown)
    {
        return;
    }
    try
    {
        mailbox.ask(answer);
        response.status = 200;
    }
    catch (const std::future_error&)
    {
        return; // The server is closing.
    }
    catch (const std::exception& mistake)
    {
        response.status = 400;
        response.set_content(mistake.what(), "text/plain; charset=utf-8");
    }
}

void SignInService::showCaptcha(httplib::Response& response)
{
    constexpr std::size_t rememberedVisitors = 100;
    if (captchas.size() >= rememberedVisitors)
    {
        captchas.clear();
    }
    const std::string visitor = secrets::randomText(20);
    lastDigits = std::to_string(world.roll(1000, 9999));
    captchas[visitor] = lastDigits;
    response.set_header("Set-Cookie", std::string(captchaCookie) + visitor + "; Path=/; HttpOnly");
    response.set_content(drawCaptcha(lastDigits), "image/bmp");
}

/// A picture is good until the next one, since the game keeps showing it after a refusal.
bool SignInService::isCaptchaRight(const httplib::Request& request) const
{
    const auto captcha = captchas.find(cookieOf(request));
    return captcha != captchas.end() && captcha->second == request.get_param_value("extcode");
}

nlohmann::json SignInService::tellNotice(const httplib::Request&)
{
    return {{"type", notice.type}, {"content", notice.text}, {"ext", notice.address}};
}

nlohmann::json SignInService::listServers(const httplib::Request&)
{
    Json servers = Json::array();
    for (const Zone& zone : zones)
    {
        servers.push_back({{"ServerId", zone.id},
                           {"serverName", zone.name},
                           {"serverIp", "127.0.0.1"},
                           {"Port", gamePort},
                           {"OutPort", 0}}); // Nobody has to ask for permission to connect.
    }
    return {{"servers", servers}};
}

nlohmann::json SignInService::login(const httplib::Request& request)
{
    const std::string name = request.get_param_value("accountName");
    if (const std::optional<int> refusal = rehearsedRefusal(name))
    {
        return {{"ret", *refusal}};
    }
    const auto rehearsal = std::ranges::find(rehearsals, name, &Rehearsal::name);
    if (rehearsal != rehearsals.end())
    {
        return admit({.id = rehearsal->accountId});
    }
    if (name == oldtownName)
    {
        return admit({.id = oldtownAccount});
    }
    return answerTo(accounts.login(name, request.get_param_value("password")));
}

nlohmann::json SignInService::addGuest(const httplib::Request&)
{
    return admit(accounts.addGuest());
}

nlohmann::json SignInService::registerAccount(const httplib::Request& request)
{
    if (!isCaptchaRight(request))
    {
        return answerTo(SignInRefusal::wrongCaptcha);
    }
    return answerTo(
        accounts.add(request.get_param_value("accountName"), request.get_param_value("password")));
}

nlohmann::json SignInService::upgrade(const httplib::Request& request)
{
    const UpgradeResult result =
        isCaptchaRight(request)
            ? accounts.upgrade(request.get_param_value("testName"), request.get_param_value("accountName"),
                               request.get_param_value("password"))
            : UpgradeResult::wrongCaptcha;
    return {{"ret", result}};
}

nlohmann::json SignInService::answerTo(const SignIn& result) const
{
    if (const SignInRefusal* const refusal = std::get_if<SignInRefusal>(&result))
    {
        return {{"ret", *refusal}};
    }
    return admit(*std::get<const Account*>(result));
}

nlohmann::json SignInService::admit(const Account& account) const
{
    const std::int64_t expiryTime = world.now + signatureLifetime;
    Json answer{{"ret", 0},
                {"userId", account.id},
                {"key", secrets::sign(world.signingKey, account.id, expiryTime)},
                {"time", expiryTime},
                {"type", account.isGuest ? 1 : 0}};
    if (account.isGuest)
    {
        answer["accountName"] = account.name;
    }
    return answer;
}

} // namespace practice
