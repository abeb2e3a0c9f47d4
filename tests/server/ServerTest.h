#pragma once

#include "Visitor.h"
#include "server/features/Mails.h"

#include <gtest/gtest.h>

/// A practice server and a player who asks it.
struct ServerTest : testing::Test
{
    practice::Lord& lord() { return server.world.lords.begin()->second; }
    std::vector<practice::Mail>& mails() { return lord().states.get<practice::Mails>().mails; }

    /// What `fill` leaves out is 0 or empty.
    Message ask(int code, const std::function<void(Record&)>& fill = {})
    {
        Message request{.head = {.id = code}, .body = Record::defaults(*Schema::ins().request(code))};
        if (fill)
        {
            fill(request.body);
        }
        return player.ask(request);
    }

    practice::PracticeServer server;
    Visitor player{server};
};
