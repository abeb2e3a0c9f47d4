#pragma once

#include "core/Singleton.h"
#include "core/logic/Logic.h"
#include "module/fight/FightVO.h"

struct Message;

/// Tells who the player is in a battle, and finds out what the other one looks like.
class FightLogic : public Logic, public Singleton<FightLogic>
{
public:
    enum MyResult
    {
        won,
        lost,
        draw
    };

    void listen() override;

    /// "logic_event_player_sex_and_head" brings the portrait.
    void reqPlayerSexAndHead(int playerId);

    MyResult getMyResult(const FightVO& data) const;

    /// Only a city can be attacked by somebody else.
    bool invaderIsMe(const FightVO& data) const;

    /// The one against whom we have fought for a city; throws for other battles.
    int getOtherPlayerId(const FightVO& data) const;

private:
    void onPortrait(const Message& reply);
};
