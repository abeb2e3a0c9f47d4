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
    explicit Visitor(practice::PracticeServer& host, int home = 1) : server(host), zone(home), socket(context)
    {
    }

    /// Calls the sign-in service.
    nlohmann::json call(const std::string& path);

    void signIn(const std::string& path = "/index/demo?UDID=&clientType=1");
    void connect();
    Message login();

    /// All of it, up to a lord in their town.
    void enter(const std::string& name = "Wendel");

    /// Fills in who asks. The answer has the code 0 when none comes.
    Message ask(Message request);

    /// What `fill` leaves out is 0 or empty.
    Message ask(int code, const std::function<void(Record&)>& fill = {});

    /// What came unasked, by the codes. Talk is no news: neighbours chat when they like.
    std::vector<int> takeNews();

    /// What was said in the chat, each line as it came.
    std::vector<Message> takeTalk();

    bool isConnected();

private:
    std::vector<Message> receive();
    void hear(Message message);

    practice::PracticeServer& server;
    int zone;
    asio::io_context context;
    asio::ip::tcp::socket socket;
    FrameStream frames;
    std::vector<int> news;
    std::vector<Message> talk;
    nlohmann::json account;
    std::string cookie;
};
