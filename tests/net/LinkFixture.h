#pragma once

#include "FakeServer.h"
#include "core/notice/Dispatcher.h"
#include "engine/platform/MainLoop.h"
#include "net/LinkView.h"
#include "net/ProcotolManager.h"
#include "net/ProtocolCode.h"
#include "net/requests/MessageSender.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include <functional>
#include <memory>
#include <string>

/// What the player sees at the moment.
struct ShownView : LinkView
{
    void showWaiting(const std::string& text) override { tip = text.empty() ? "waiting" : text; }
    void hideWaiting() override { tip.clear(); }
    bool isWaiting() const override { return !tip.empty(); }
    void showMessage(const std::string& text) override { message = text; }
    void warn(const std::string& text) override { warning = text; }

    inline static std::string tip;
    inline static std::string message;
    inline static std::string warning;
};

/// A game that is connected to a server in the hands of the test.
class LinkFixture : public testing::Test, public Dispatcher
{
protected:
    void SetUp() override
    {
        MessageSender::ins().setUser(7);
        connect();
    }

    void connect()
    {
        LinkView::use(std::make_unique<ShownView>());
        addListener("server_event_connected", this, &LinkFixture::onConnected);
        ProcotolManager::ins().connect("127.0.0.1", server.port());
        ASSERT_TRUE(server.accept());
        ASSERT_TRUE(turnUntil([this] { return connections == 1; }));
    }

    void onConnected() { ++connections; }

    /// After a while, as connections do that work.
    void loseConnection()
    {
        engine::MainLoop::ins().skip(3000);
        server.drop();
        ASSERT_TRUE(server.accept());
    }

    /// A request of the game, with nothing in it.
    static void ask(int code)
    {
        ProcotolManager::ins().send(
            {.head = {.id = code}, .body = Record::defaults(*Schema::ins().request(code))});
    }

    /// Whether the game asks for nothing but what the test itself makes it ask for.
    bool isSilent()
    {
        MessageSender::ins().GetUserItems();
        return server.request().head.id == ProtocolCode::GetUserItems;
    }

    static bool turnUntil(const std::function<bool()>& condition)
    {
        return engine::MainLoop::ins().turnUntil(condition);
    }

    FakeServer server;
    int connections = 0;
};
