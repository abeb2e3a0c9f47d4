/*
 * Plays a client against a server that runs in the same process, with HTTP for signing in and a
 * socket for the game's frames. Waiting is done in loops that give the server a turn and then look
 * for data, since nobody else here turns it. ask() sends a request and picks its reply out by
 * code, and whatever else arrives is sorted into talk or news until a test takes it. An account
 * must be signed in and the socket connected before anything is asked.
 */
#include "Visitor.h"

#include "net/ProtocolCode.h"
#include "net/protocol/FrameReader.h"
#include "net/protocol/FrameWriter.h"

#include <httplib.h>

#include <array>
#include <chrono>
#include <future>
#include <span>
#include <utility>

using namespace std::chrono_literals;

namespace
{
constexpr int patience = 20'000; // Turns of about a millisecond; a busy machine is slow.
} // namespace

nlohmann::json Visitor::call(const std::string& path)
{
    // Get() blocks, so it runs on a second thread while this one goes on turning the server. The
    // captured references stay valid because the loop below outlasts the call.
    auto answer = std::async(std::launch::async,
                             [&]
                             {
                                 httplib::Client client(server.signInAddress());
                                 client.set_read_timeout(1min); // Five seconds by itself.
                                 const auto result = client.Get(path, {{"Cookie", cookie}});
                                 cookie = result ? result->get_header_value("Set-Cookie", 0) : "";
                                 return result ? result->body : std::string("{}");
                             });
    while (answer.wait_for(1ms) != std::future_status::ready)
    {
        server.turn();
    }
    // With false as the last argument a malformed body gives a discarded value instead of an
    // exception.
    return nlohmann::json::parse(answer.get(), nullptr, false);
}

void Visitor::signIn(const std::string& path)
{
    account = call(path);
}

void Visitor::connect()
{
    // Assigning a new socket drops the old connection, so one visitor can connect again under
    // another account. Bytes left in `frames` would otherwise run into the first new frame.
    socket = asio::ip::tcp::socket(context);
    frames.clear();
    socket.connect({asio::ip::address_v4::loopback(), static_cast<std::uint16_t>(server.game.port())});
    socket.non_blocking(true);
}

Message Visitor::login()
{
    Message request = Message::request(ProtocolCode::UserLogin);
    request.body.set("siginfo", Record::defaults("siginfo")
                                    .set("expiretime", account.value("time", 0))
                                    .set("sig", account.value("key", "")));
    return ask(request);
}

void Visitor::enter(const std::string& name)
{
    signIn();
    connect();
    login();
    Message lord = Message::request(ProtocolCode::CreateAccount);
    lord.body.set("nation", 1).set("name", name).set("cityname", "Wendel");
    ask(lord);
    login();
}

Message Visitor::ask(Message request)
{
    // User 42 in zone 1 becomes 42001.
    const int playerId = account.value("userId", 0) * 1000 + zone;
    if (request.body.layout()->find("user"))
    {
        request.body.set("user", Record::defaults("usersign").set("id", playerId).set("key", ""));
    }
    std::vector<std::uint8_t> frame;
    writeFrame(request, frame);
    asio::write(socket, asio::buffer(frame));
    Message answer;
    for (int turn = 0; turn < patience && answer.head.id == 0; ++turn)
    {
        server.turn();
        for (Message& message : receive())
        {
            // The first message with the request's code is the answer. Another with the same code
            // in the same batch counts as unasked.
            if (answer.head.id == 0 && message.head.id == request.head.id)
            {
                answer = std::move(message);
            }
            else
            {
                hear(std::move(message));
            }
        }
    }
    return answer;
}

Message Visitor::ask(int code, const std::function<void(Record&)>& fill)
{
    Message request{.head = {.id = code}, .body = Record::defaults(*Schema::ins().request(code))};
    if (fill)
    {
        fill(request.body);
    }
    return ask(std::move(request));
}

void Visitor::hear(Message message)
{
    if (message.head.id == ProtocolCode::ChatMessageRecv)
    {
        talk.push_back(std::move(message));
    }
    else
    {
        news.push_back(message.head.id);
    }
}

std::vector<int> Visitor::takeNews()
{
    constexpr int turns = 20;
    for (int turn = 0; turn < turns; ++turn)
    {
        server.turn();
        for (Message& message : receive())
        {
            hear(std::move(message));
        }
    }
    return std::exchange(news, {});
}

std::vector<Message> Visitor::takeTalk()
{
    std::vector<int> others = takeNews();
    // takeNews() has emptied the list, so the codes are put back.
    news = std::move(others); // They are for whoever asks for them.
    return std::exchange(talk, {});
}

bool Visitor::isConnected()
{
    // The end of a connection shows only when reading, so this reads first. The codes gathered on
    // the way are dropped.
    takeNews();
    return socket.is_open();
}

std::vector<Message> Visitor::receive()
{
    std::array<std::uint8_t, 4096> bytes;
    asio::error_code error;
    std::this_thread::sleep_for(100us);
    // With nothing to read, the non-blocking socket sets an error and returns 0, so an empty span
    // is appended. Only the end of the stream closes the socket.
    frames.append(std::span(bytes).first(socket.read_some(asio::buffer(bytes), error)));
    if (error == asio::error::eof)
    {
        socket.close();
    }
    std::vector<Message> messages;
    while (const auto frame = frames.next())
    {
        messages.push_back(readReply(*frame).value().message);
    }
    return messages;
}
