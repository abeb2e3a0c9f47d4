#pragma once

#include "basedata/CityInfo.h"
#include "core/Singleton.h"
#include "core/logic/Logic.h"

struct Message;

/// Keeps the record of the current city with its task queues and marches.
class TownLogic : public Logic, public Singleton<TownLogic>
{
public:
    void listen() override;

    /// Asks for the city that is being shown.
    void reqCityInfo();

    /// The current city; replaced with every reply.
    CityInfo cityInfo;

private:
    void onCityInfo(const Message& reply);
};
