#pragma once

#include "engine/Lifetime.h"

#include <functional>
#include <memory>
#include <string>
#include <utility>
#include <vector>

namespace engine
{

struct HttpReply
{
    int status = 0; ///< 0: no connection, or no answer in time.
    std::string body;
    std::string error; ///< What went wrong, for the player to read; without the address.

    bool isSuccess() const { return status >= 200 && status < 300; }
};

/// Asks web services without waiting for them. All calls share their cookies; nothing is cached, and
/// no address reaches the log.
class HttpClient : public Tracked
{
public:
    /// In bytes. A call whose answer is longer fails.
    static constexpr std::size_t longestAnswer = 1 << 20;

    using Callback = std::function<void(const HttpReply&)>;
    using Fields = std::vector<std::pair<std::string, std::string>>;

    static HttpClient& ins();

    /// The reply is dropped when the owner is gone by then.
    void get(const Tracked& owner, const std::string& address, Callback callback);
    void post(const Tracked& owner, const std::string& address, const Fields& form, Callback callback);

    /// Percent-encodes everything but letters, digits and "-._~@".
    static std::string encode(std::string_view value);

private:
    HttpClient();
    ~HttpClient();

    struct Transfers;
    std::unique_ptr<Transfers> transfers;
};

/// Turns percent codes back into characters; broken codes and those of reserved characters stay as they are.
std::string decodeUri(std::string_view text);

} // namespace engine
