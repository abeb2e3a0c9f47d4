#include "engine/platform/HttpClient.h"

#include "engine/Guarded.h"
#include "engine/platform/Log.h"
#include "engine/platform/MainLoop.h"

#include <curl/curl.h>

#include <algorithm>
#include <charconv>
#include <list>

namespace engine
{

namespace
{
constexpr long timeoutMilliseconds = 30000;

template<auto free>
struct FreedBy
{
    void operator()(void* handle) const { free(handle); }
};
using EasyPtr = std::unique_ptr<CURL, FreedBy<curl_easy_cleanup>>;
using MultiPtr = std::unique_ptr<CURLM, FreedBy<curl_multi_cleanup>>;
using SharePtr = std::unique_ptr<CURLSH, FreedBy<curl_share_cleanup>>;

/// Taking less than it gets ends the transfer.
std::size_t append(const char* bytes, std::size_t, std::size_t count, void* target)
{
    auto& body = *static_cast<std::string*>(target);
    const bool isTooLong = count > HttpClient::longestAnswer - body.size();
    body.append(bytes, isTooLong ? 0 : count);
    return isTooLong ? 0 : count;
}

std::string describe(CURLcode result, int status)
{
    return result == CURLE_OK            ? "HTTP " + std::to_string(status)
           : result == CURLE_WRITE_ERROR ? "the answer is too long"
                                         : curl_easy_strerror(result);
}

bool isSafe(const std::string& address)
{
    return curl_strnequal(address.c_str(), "https:", 6) != 0;
}

/// One call on its way. The handle comes last, so that it ends before the memory that it writes to.
struct Transfer
{
    std::weak_ptr<const void> owner;
    HttpClient::Callback callback;
    HttpReply reply;
    EasyPtr handle;

    void finish(CURLcode result)
    {
        long status = 0;
        curl_easy_getinfo(handle.get(), CURLINFO_RESPONSE_CODE, &status);
        reply.status = result == CURLE_OK ? static_cast<int>(status) : 0;
        if (!reply.isSuccess())
        {
            reply.error = describe(result, reply.status);
            log::warning("a web service did not answer: {}", reply.error);
        }
        if (!owner.expired())
        {
            callGuarded("the answer of a web service", [this] { callback(reply); });
        }
    }
};

std::string encodeForm(const HttpClient::Fields& form)
{
    std::string body;
    for (const auto& [name, value] : form)
    {
        body += body.empty() ? "" : "&";
        body += HttpClient::encode(name) + "=" + HttpClient::encode(value);
    }
    return body;
}
} // namespace

struct HttpClient::Transfers
{
    SharePtr cookies{curl_share_init()};
    MultiPtr multi{curl_multi_init()};
    std::list<Transfer> running;

    Transfers() { curl_share_setopt(cookies.get(), CURLSHOPT_SHARE, CURL_LOCK_DATA_COOKIE); }

    ~Transfers()
    {
        for (const Transfer& transfer : running)
        {
            curl_multi_remove_handle(multi.get(), transfer.handle.get());
        }
    }

    CURL* prepare(const Tracked& owner, const std::string& address, Callback callback)
    {
        running.push_back({owner.lifetime(), std::move(callback), {}, EasyPtr(curl_easy_init())});
        Transfer& transfer = running.back();
        CURL* const handle = transfer.handle.get();
        curl_easy_setopt(handle, CURLOPT_URL, address.c_str());
        curl_easy_setopt(handle, CURLOPT_PROTOCOLS_STR, "http,https");
        // What was sent safely, a password perhaps, mustn't travel on in plain text.
        curl_easy_setopt(handle, CURLOPT_REDIR_PROTOCOLS_STR, isSafe(address) ? "https" : "http,https");
        curl_easy_setopt(handle, CURLOPT_FOLLOWLOCATION, 1L);
        curl_easy_setopt(handle, CURLOPT_SHARE, cookies.get());
        curl_easy_setopt(handle, CURLOPT_COOKIEFILE, ""); // Remembers cookies, though no file holds any.
        curl_easy_setopt(handle, CURLOPT_NOSIGNAL, 1L);
        curl_easy_setopt(handle, CURLOPT_TIMEOUT_MS, timeoutMilliseconds);
        curl_easy_setopt(handle, CURLOPT_WRITEFUNCTION, append);
        curl_easy_setopt(handle, CURLOPT_WRITEDATA, &transfer.reply.body);
        return handle;
    }

    void poll()
    {
        if (running.empty())
        {
            return;
        }
        int active = 0;
        curl_multi_perform(multi.get(), &active);
        int waiting = 0;
        while (const CURLMsg* const message = curl_multi_info_read(multi.get(), &waiting))
        {
            finish(message->easy_handle, message->data.result);
        }
    }

    void finish(const CURL* handle, CURLcode result)
    {
        const auto entry =
            std::ranges::find(running, handle, [](const Transfer& each) { return each.handle.get(); });
        curl_multi_remove_handle(multi.get(), entry->handle.get());
        std::list<Transfer> finished; // Taken out first: the callback may well begin another call.
        finished.splice(finished.end(), running, entry);
        finished.front().finish(result);
    }
};

HttpClient::HttpClient()
{
    curl_global_init(CURL_GLOBAL_DEFAULT);
    transfers = std::make_unique<Transfers>();
    MainLoop::ins().addSource(*this, [this] { transfers->poll(); });
}

HttpClient::~HttpClient() = default;

HttpClient& HttpClient::ins()
{
    static HttpClient* const client = new HttpClient; // Never destroyed: others may still use it at the end.
    return *client;
}

void HttpClient::get(const Tracked& owner, const std::string& address, Callback callback)
{
    curl_multi_add_handle(transfers->multi.get(), transfers->prepare(owner, address, std::move(callback)));
}

void HttpClient::post(const Tracked& owner, const std::string& address, const Fields& form, Callback callback)
{
    CURL* const handle = transfers->prepare(owner, address, std::move(callback));
    curl_easy_setopt(handle, CURLOPT_COPYPOSTFIELDS, encodeForm(form).c_str());
    curl_multi_add_handle(transfers->multi.get(), handle);
}

std::string HttpClient::encode(std::string_view value)
{
    constexpr std::string_view digits = "0123456789ABCDEF";
    constexpr std::string_view plain = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789-._~@";
    std::string encoded;
    for (const char character : value)
    {
        const auto code = static_cast<unsigned char>(character);
        if (plain.find(character) != std::string_view::npos)
        {
            encoded += character;
        }
        else
        {
            encoded += {'%', digits[code / 16], digits[code % 16]};
        }
    }
    return encoded;
}

std::string decodeUri(std::string_view text)
{
    std::string decoded;
    for (std::size_t position = 0; position < text.size(); ++position)
    {
        const std::string_view digits = text.substr(position + 1).substr(0, 2);
        int code = 0;
        const auto result = std::from_chars(digits.data(), digits.data() + digits.size(), code, 16);
        constexpr std::string_view reserved = ";/?:@&=+$,#"; // They would change what the text means.
        const bool isCode = text[position] == '%' && digits.size() == 2 && digits[0] != '-' &&
                            result.ptr == digits.data() + digits.size() &&
                            reserved.find(static_cast<char>(code)) == std::string_view::npos;
        decoded += isCode ? static_cast<char>(code) : text[position];
        position += isCode ? 2 : 0;
    }
    return decoded;
}

} // namespace engine
