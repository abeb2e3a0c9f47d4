/*
 * Builds the addresses of the web service's calls, sends them as GET requests and turns each reply
 * into a JSON answer, a number, an id or a picture. The calls that take Callbacks run through ask,
 * readAnswer and finish, which shows the player a text before onFailure runs. formal, findUser and
 * captcha send their requests themselves, since they report failure to the caller alone. A refusal
 * in the ret field is an ordinary answer on this path; refusalText puts it into words. Nothing is
 * kept between calls.
 */
#include "module/sign/SignService.h"

#include "conf/BootConf.h"
#include "engine/platform/HttpClient.h"
#include "engine/platform/Json.h"
#include "engine/platform/Log.h"
#include "model/lang/UITextConf.h"
#include "module/msgBox/MsgBox.h"

#include <map>
#include <optional>
#include <string_view>
#include <utility>

namespace
{

using engine::HttpReply;
using SignService::addressOf;

std::string clientType()
{
    return std::to_string(BootConf::CLIENT_TYPE);
}

void showText(std::string_view id)
{
    MsgBox::ins().showMsg(uiText(id));
}

// Takes nothing but a JSON object: a list, a bare number or a text counts as unreadable, since the
// fields are looked up by name.
std::optional<nlohmann::json> parse(const std::string& body)
{
    nlohmann::json answer = engine::readJson(body);
    return answer.is_object() ? std::optional(std::move(answer)) : std::nullopt;
}

/// Nearly all answers are encoded like addresses.
std::optional<nlohmann::json> readAnswer(const HttpReply& reply)
{
    return reply.isSuccess() ? parse(engine::decodeUri(reply.body)) : std::nullopt;
}

// Hands over the answer or, failing that, shows the text and tells the caller. An exception of the
// JSON library from within onAnswer, such as for a field of the wrong type, ends as a failure too,
// so onFailure may follow an onAnswer that has done part of its work. Other exceptions pass
// through. onAnswer has to be set; onFailure may be empty.
void finish(const std::optional<nlohmann::json>& answer, std::string_view failureText,
            const SignService::Callbacks& callbacks)
{
    try
    {
        if (answer)
        {
            callbacks.onAnswer(*answer);
            return;
        }
    }
    catch (const nlohmann::json::exception& mistake)
    {
        engine::log::warning("the sign-in service answered with an odd field: {}", mistake.what());
    }
    showText(failureText);
    if (callbacks.onFailure)
    {
        callbacks.onFailure();
    }
}

void ask(const engine::Tracked& owner, const std::string& address, SignService::Callbacks callbacks)
{
    // The callbacks move into the handler because the reply comes after this call has returned.
    // The text tells where it went wrong: 0100032 when a reply came but can't be used, 0100035
    // when the request itself failed.
    engine::HttpClient::ins().get(
        owner, address,
        [callbacks = std::move(callbacks)](const HttpReply& reply)
        { finish(readAnswer(reply), reply.isSuccess() ? "0100032" : "0100035", callbacks); });
}

// Shared by login and findUser. loginAgain sends the client type as well and so builds its own.
std::string loginAddress(const SignService::Account& account)
{
    return addressOf(
        "/index/login",
        {{"accountName", account.name}, {"password", account.password}, {"UDID", BootConf::UDID}});
}

} // namespace

// The first pair follows a question mark, later ones an ampersand: "/index/x" with a = 1 and b = 2
// becomes "/index/x?a=1&b=2" behind SIGN_SERVER. Without pairs there is no question mark. Only the
// values are encoded, so a key must already be fit for an address.
std::string SignService::addressOf(std::string_view path, Query query)
{
    std::string address = BootConf::SIGN_SERVER + std::string(path);
    char separator = '?';
    for (const auto& [key, value] : query)
    {
        address += separator + std::string(key) + "=" + engine::HttpClient::encode(value);
        separator = '&';
    }
    return address;
}

void SignService::getNotice(const engine::Tracked& owner, Callbacks callbacks)
{
    ask(owner,
        addressOf("/notice/getNotice", {{"clientVersion", CLIENT_VERSION}, {"clientType", clientType()}}),
        std::move(callbacks));
}

void SignService::getServerInfo(const engine::Tracked& owner, Callbacks callbacks)
{
    ask(owner,
        addressOf("/server/getServerInfo", {{"clientVersion", CLIENT_VERSION}, {"clientType", clientType()}}),
        std::move(callbacks));
}

void SignService::getBareServerInfo(const engine::Tracked& owner, Callbacks callbacks)
{
    ask(owner, addressOf("/server/getServerInfo"), std::move(callbacks));
}

void SignService::login(const engine::Tracked& owner, const Account& account, Callbacks callbacks)
{
    ask(owner, loginAddress(account), std::move(callbacks));
}

void SignService::loginAgain(const engine::Tracked& owner, const Account& account, Callbacks callbacks)
{
    ask(owner,
        addressOf("/index/login", {{"accountName", account.name},
                                   {"password", account.password},
                                   {"UDID", BootConf::UDID},
                                   {"clientType", clientType()}}),
        std::move(callbacks));
}

void SignService::demo(const engine::Tracked& owner, Callbacks callbacks)
{
    ask(owner, addressOf("/index/demo", {{"UDID", BootConf::UDID}, {"clientType", clientType()}}),
        std::move(callbacks));
}

void SignService::reg(const engine::Tracked& owner, const Account& account, const std::string& extcode,
                      Callbacks callbacks)
{
    ask(owner,
        addressOf("/index/reg", {{"accountName", account.name},
                                 {"password", account.password},
                                 {"extcode", extcode},
                                 {"UDID", BootConf::UDID},
                                 {"clientType", clientType()}}),
        std::move(callbacks));
}

void SignService::formal(const engine::Tracked& owner, const std::string& testName, const Account& account,
                         const std::string& extcode, const std::string& mail,
                         std::function<void(int result)> onResult)
{
    const std::string address = addressOf("/index/formal", {{"testName", testName},
                                                            {"accountName", account.name},
                                                            {"password", account.password},
                                                            {"extcode", extcode},
                                                            {"mail", mail}});
    engine::HttpClient::ins().get(
        owner, address,
        [onResult = std::move(onResult)](const HttpReply& reply)
        {
            const auto answer = parse(reply.body); // This one isn't encoded.
            // The order matters: a failed request is noConnection whatever its body holds, and
            // only a readable answer is asked for ret. An answer without ret counts as unreadable
            // too. Other codes go through as they are, so a ret of 5 arrives as noGuest.
            onResult(!reply.isSuccess() ? noConnection
                     : !answer          ? unreadable
                                        : static_cast<int>(engine::numberIn(*answer, "ret", unreadable)));
        });
}

void SignService::findUser(const engine::Tracked& owner, const Account& account,
                           std::function<void(std::optional<std::int64_t> userId)> onFound)
{
    engine::HttpClient::ins().get(
        owner, loginAddress(account),
        [onFound = std::move(onFound)](const HttpReply& reply)
        {
            const auto answer = readAnswer(reply);
            // A missing ret counts as -1, so only a 0 that the service has stated makes the
            // account known. A refusal, a failed request and an unreadable answer all end in
            // nothing, and the caller can't tell them apart.
            const bool isKnown = answer && engine::numberIn(*answer, "ret", -1) == 0;
            onFound(isKnown ? std::optional(engine::numberIn(*answer, "userId", 0)) : std::nullopt);
        });
}

void SignService::captcha(
    const engine::Tracked& owner,
    std::function<void(const engine::TexturePtr& picture, const std::string& error)> onPicture)
{
    engine::HttpClient::ins().get(
        owner, addressOf("/index/captcha"),
        [onPicture = std::move(onPicture)](const HttpReply& reply)
        {
            // The body is taken byte for byte, without decodeUri, since it holds a picture and not
            // text.
            const std::vector<unsigned char> file(reply.body.begin(), reply.body.end());
            auto bitmap = reply.isSuccess() ? engine::Bitmap::decode(file) : std::nullopt;
            // The error text is filled in even when the picture came, so callers have to go by the
            // picture being null and not by the text being empty.
            onPicture(bitmap ? engine::Texture::fromBitmap(std::move(*bitmap)) : nullptr,
                      reply.isSuccess() ? "no picture came" : reply.error);
        });
}

// Tells one mistake at a time, the name's first: a name of 5 and a password of 3 give 0119008, and
// with a name of 6 the same password gives 0119009. Lengths are counted in bytes, so a letter that
// takes several bytes in the text's encoding counts more than once.
std::string_view SignService::findMistake(const Account& account)
{
    constexpr std::size_t shortest = 6;
    return account.name.size() < shortest ? "0119008" : account.password.size() < shortest ? "0119009" : "";
}

// Several codes share a text: 2, 7 and 8 all give 0119013. A code outside the table, such as 0 or
// the negative values of LinkResult, gives an empty string.
std::string SignService::refusalText(int ret)
{
    static const std::map<int, std::string_view> texts{
        {1, "0119012"},  {2, "0119013"},  {3, "0119014"}, {4, "0119015"}, {5, "0119016"},
        {6, "0119017"},  {7, "0119013"},  {8, "0119013"}, {9, "0119014"}, {10, "0119015"},
        {11, "0119018"}, {12, "0100033"}, {13, "0100034"}};
    const auto text = texts.find(ret);
    return text == texts.end() ? std::string() : uiText(text->second);
}
