#pragma once

#include "Visitor.h"
#include "server/features/Mails.h"

#include <gtest/gtest.h>

/// A practice server and a player who asks it.
struct ServerTest : testing::Test
{
    practice::Lord& lord() { return server.world.lords.begin()->second; }
    std::vector<practice::Mail>& mails() { return lord().states.get<practice::Mails>().mails; }

    Message ask(int code, const std::function<void(Record&)>& fill = {}) { return player.ask(code, fill); }

    practice::PracticeServer server;
    Visitor player{server};
};
