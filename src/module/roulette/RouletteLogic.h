#pragma once

#include "core/Singleton.h"
#include "core/logic/Logic.h"

struct Message;

/// Asks for the roulette's prizes and for a draw, and announces what the server answers.
class RouletteLogic : public Logic, public Singleton<RouletteLogic>
{
public:
    void listen() override;
    void reqRouletteInfo();
    void reqRouletteResult();

private:
    void ansRouletteInfo(const Message& reply);
    void ansRouletteResult(const Message& reply);
};
