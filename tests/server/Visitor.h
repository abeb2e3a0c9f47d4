#pragma once

#include "server/PracticeServer.h"

#include <asio.hpp>
#include <nlohmann/json.hpp>

#include <functional>
#include <string>
#include <vector>

/// A player without a game: signs in, asks, and lets the server turn until the answer is there.
class Visitor
{
public:
    explicit Visitor(practice::PracticeServer& host) : server(host), socket(context) {}

    /// Calls the sign-in service.
    nlohmann::json call(const std::string& path);

    void signIn(const std::string& path = "/index/demo?UDID=&clientType=1");
    void connect();
    Message login();

    /// All of it, up to a lord in their town.
    void enter();

    /// Fills in who asks. The answer has the code 0 when none comes.
    Message ask(Message request);

    /// What came unasked, by the codes.
    std::vector<int> takeNews();

    bool isConnected();

private:
    std::vector<Message> receive();

    practice::PracticeServer& server;
    asio::io_context context;
    asio::ip::tcp::socket socket;
    FrameStream frames;
    std::vector<int> news;
    nlohmann::json account;
    std::string cookie;
};
