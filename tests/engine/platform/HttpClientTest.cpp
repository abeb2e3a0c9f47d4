#include "engine/platform/HttpClient.h"

#include "HttpService.h"
#include "engine/platform/MainLoop.h"

#include <gtest/gtest.h>

using engine::HttpClient;
using engine::HttpReply;

namespace
{
struct Owner : engine::Tracked
{
};

/// Answers with what it was asked, and remembers its visitors by a cookie.
class HttpClientTest : public testing::Test
{
protected:
    HttpClientTest()
    {
        service.Get("/greet",
                    [](const httplib::Request& request, httplib::Response& response)
                    {
                        response.set_header("Set-Cookie", "visitor=7");
                        response.set_content("cookie: " + request.get_header_value("Cookie"), "text/plain");
                    });
        service.Post("/form", [](const httplib::Request& request, httplib::Response& response)
                     { response.set_content(request.get_param_value("käse"), "text/plain"); });
    }

    std::string address(const std::string& path) const { return service.address(path); }

    HttpReply await()
    {
        EXPECT_TRUE(engine::MainLoop::ins().turnUntil([this] { return reply.has_value(); }));
        return std::exchange(reply, std::nullopt).value_or(HttpReply{});
    }

    HttpService service;
    Owner owner;
    std::optional<HttpReply> reply;
    HttpClient::Callback callback = [this](const HttpReply& received) { reply = received; };
};
} // namespace

TEST_F(HttpClientTest, keepsCookiesBetweenCalls)
{
    HttpClient::ins().get(owner, address("/greet"), callback);
    EXPECT_EQ(await().body, "cookie: ");
    HttpClient::ins().get(owner, address("/greet"), callback);
    EXPECT_EQ(await().body, "cookie: visitor=7");
}

TEST_F(HttpClientTest, postsFieldsAsTheyAre)
{
    HttpClient::ins().post(owner, address("/form"), {{"a", "b"}, {"käse", "50% & mehr + \n"}}, callback);
    EXPECT_EQ(await().body, "50% & mehr + \n");
}

TEST_F(HttpClientTest, saysWhatWentWrong)
{
    HttpClient::ins().get(owner, address("/nowhere"), callback);
    const HttpReply refused = await();
    EXPECT_EQ(refused.status, 404);
    EXPECT_FALSE(refused.isSuccess());

    HttpClient::ins().get(owner, "http://127.0.0.1:1/", callback);
    const HttpReply unreachable = await();
    EXPECT_EQ(unreachable.status, 0);
    EXPECT_FALSE(unreachable.error.empty());
    EXPECT_EQ(unreachable.error.find("127.0.0.1"), std::string::npos);
}

TEST_F(HttpClientTest, endsAnAnswerThatIsTooLong)
{
    service.answer("/long", std::string(HttpClient::longestAnswer, 'a'));
    service.answer("/endless", std::string(HttpClient::longestAnswer + 1, 'a'));
    HttpClient::ins().get(owner, address("/long"), callback);
    EXPECT_EQ(await().body.size(), HttpClient::longestAnswer);

    HttpClient::ins().get(owner, address("/endless"), callback);
    const HttpReply refused = await();
    EXPECT_FALSE(refused.isSuccess());
    EXPECT_EQ(refused.error, "the answer is too long");
}

TEST_F(HttpClientTest, forgetsWhoIsGone)
{
    auto visitor = std::make_unique<Owner>();
    HttpClient::ins().get(*visitor, address("/greet"), [](const HttpReply&) { FAIL(); });
    visitor.reset();
    HttpClient::ins().get(owner, address("/greet"), callback);
    EXPECT_TRUE(await().isSuccess());
}

TEST(HttpEncoding, goesThereAndBack)
{
    EXPECT_EQ(HttpClient::encode("a b/ü@-._~"), "a%20b%2F%C3%BC@-._~");
    EXPECT_EQ(engine::decodeUri("a%20b%2f%C3%BC+%22"), "a b%2fü+\"");
    EXPECT_EQ(engine::decodeUri("100% %zz %-1 %4"), "100% %zz %-1 %4");
}
