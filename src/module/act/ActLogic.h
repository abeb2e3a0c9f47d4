#pragma once

#include "core/Singleton.h"
#include "core/logic/Logic.h"
#include "module/act/ActInfo.h"

#include <vector>

struct Message;

/// Keeps the list of the timed events, and leads from there to their screens.
class ActLogic : public Logic, public Singleton<ActLogic>
{
public:
    void listen() override;
    void forget() override { actArr.clear(); }

    void sendActinfo();

    /// Empty unless the event is in the list.
    std::string periodOf(ActInfo::Kind kind) const;

    /// In the server's order. At least three rows, unless there is nothing at all.
    std::vector<ActInfo> actArr;

private:
    void actinfoBack(const Message& reply);
    void openSurpriseTopupOffer();
    void openAlliancePoint();
    void openRoulette();
};
