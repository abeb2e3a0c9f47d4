#pragma once

#include "basedata/CityInfo.h"
#include "basedata/PlayerInfo.h"
#include "core/Singleton.h"
#include "core/logic/Logic.h"
#include "module/map/town/CityTask.h"
#include "module/sub/Requirement.h"

#include <array>
#include <cstdint>
#include <optional>
#include <vector>

struct Message;

/// Keeps the record of the current city with its task queues and marches.
class TownLogic : public Logic, public Singleton<TownLogic>
{
public:
    /// What the server can switch off, by its place in the list.
    enum Switch
    {
        towerSwitch,
        battalionSwitch, ///< The Training Battalion, and the furnace outside.
        tribeSwitch
    };

    void listen() override;
    void forget() override;

    /// Null until the first city has arrived; asking then also asks the server. Every reply brings a new
    /// record.
    CityInfo* cityInfo();

    void reqCityInfo();

    /// Stocks grow all the time, and only the server counts them: asks it again when the city's record is
    /// more than a minute old.
    void reqGrownStocks();

    /// After a time in which we may have missed something.
    void catchUp();
    void reqGetBuildingTask();
    void reqGetArmy(int type = 1);
    void reqGetCDInfo();

    /// 0: nobody.
    void reqDefenceHero(int heroID);

    /// Takes a task or a march from its list when its time is over. The server's next news would bring the
    /// same; other screens shouldn't wait for it.
    void finishTask(const std::string& id);

    /// Whether the current city is carrying out such a task, or has just done so.
    bool hasTask(const std::string& id) const;

    /// Whether we know what the current city builds. Its record only numbers the tasks; they follow it.
    bool isQueueKnown() const;

    /// Whether a building like that is in the queue, on any lot.
    bool isUnderConstruction(int building) const;

    /// What the next level of a building or technology needs, set against what the current city owns.
    Requirements requirements(int constructId, int lot = 0);

    /// 0: off. Everything is off until the server has told.
    int switchState(Switch which) const { return switches[which]; }

    std::vector<CityTask> buildingTask;
    std::vector<CityTask> techTask;
    std::vector<CityTask> fontTask; ///< Fortifications.
    std::vector<CityTask> armyTask;
    std::vector<March> armyArr;

    std::vector<int>
        townArrDs; ///< What can be built in the town; what nothing but coins holds back comes first.
    bool istouchable = true;   ///< Until a town map has shown its first city.
    std::uint32_t svrTime = 0; ///< When the city's record was written, by the server's clock.

private:
    void onCityInfo(const Message& reply);
    void onTasks(const Message& reply);
    void onTaskIds(const Message& reply);
    void onMarches(const Message& reply);
    void onSwitches(const Message& push);
    void onTaskCancelled(const Message& reply);
    void onTaskFinished(const Message& push);
    void onDefenceHero(const Message& reply);
    void onSecond(std::uint32_t now);
    void onCitiesRenamed(const std::vector<SimpleCity>& cities);
    void sortBuildable();
    std::vector<std::string> taskIds() const;

    std::optional<CityInfo> city;
    std::uint32_t lastSecond = 0;
    std::array<int, 3> switches{};

    /// What the server was last asked for.
    struct Defence
    {
        int city = 0;
        int hero = 0;
    };
    Defence wantedDefence;
};
