#pragma once

#include "basedata/PlayerInfo.h"
#include "core/Singleton.h"
#include "core/logic/Logic.h"

/// Keeps the player's record.
class PlayerInfoLogic : public Logic, public Singleton<PlayerInfoLogic>
{
public:
    void listen() override;

    void reqPlayerInfo();
    void reqPlayerDetailInfo();

    /// The one record of this run, whoever signs in.
    PlayerInfo playerInfo;
};
