#pragma once

#include "Visitor.h"

#include <gtest/gtest.h>

/// A practice server and a player who asks it.
struct ServerTest : testing::Test
{
    practice::Lord& lord() { return server.world.lords.begin()->second; }

    Message ask(int code, const std::function<void(Record&)>& fill = {})
    {
        Message request = Message::request(code);
        if (fill)
        {
            fill(request.body);
        }
        return player.ask(request);
    }

    practice::PracticeServer server;
    Visitor player{server};
};
