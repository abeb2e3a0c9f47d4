#pragma once

#include "core/Singleton.h"
#include "core/logic/Logic.h"
#include "module/activity/award/AwardData.h"
#include "net/protocol/Record.h"

/// Turns rewards into what the reward popup shows.
class AwardLogic : public Logic, public Singleton<AwardLogic>
{
public:
    /// A "prizeitem" of the server.
    static ItemVO describe(const Record& prize);
    static std::vector<ItemVO> describe(const std::vector<Record>& prizes);

    /// Opens the popup.
    void celebrate(AwardData award);
};
