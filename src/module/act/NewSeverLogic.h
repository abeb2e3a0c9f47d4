#pragma once

#include "core/Singleton.h"
#include "core/logic/Logic.h"
#include "module/act/ActInfo.h"

#include <vector>

struct Message;

/// Keeps the periods of the event for a new server.
class NewSeverLogic : public Logic, public Singleton<NewSeverLogic>
{
public:
    void listen() override;
    void forget() override { newSeverActArr.clear(); }

    std::vector<ActInfo> newSeverActArr; ///< By the parts of the event.

private:
    void request();
    void openHander(const Message& reply);
};
