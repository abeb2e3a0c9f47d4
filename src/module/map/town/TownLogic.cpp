#include "module/map/town/TownLogic.h"

#include "conf/LogicEventType.h"
#include "core/logic/LocalLogic.h"
#include "engine/platform/Log.h"
#include "module/building/BuildingLogic.h"
#include "module/player/PlayerInfoLogic.h"
#include "net/ServerEventType.h"
#include "net/protocol/Message.h"
#include "net/requests/MessageSender.h"

#include <algorithm>
#include <map>
#include <string_view>
#include <utility>

void TownLogic::listen()
{
    addListener(ServerEventType::CITY_INFO, this, &TownLogic::onCityInfo);
    addListener(ServerEventType::GET_BUILDING_TASK, this, &TownLogic::onTasks);
    addListener(ServerEventType::GET_MINE_ARMY, this, &TownLogic::onMarches);
    addListener(ServerEventType::PLAYER_GET_CD_ITEM, this, &TownLogic::onTaskIds);
    addListener(ServerEventType::CONTROLBUILDS, this, &TownLogic::onSwitches);
    addListener(ServerEventType::CANCEL_BUILDING_TASK, this, &TownLogic::onTaskCancelled);
    addListener(ServerEventType::PUSH_BUILDING_FINISH, this, &TownLogic::onTaskFinished);
    addListener(ServerEventType::SETDEFHERO, this, &TownLogic::onDefenceHero);
    addListener(LogicEventType::PLAYER_INFO, this, &TownLogic::reqCityInfo);
    addListener(LogicEventType::TIME_SECOND, this, &TownLogic::onSecond);
    addListener(LogicEventType::PLAYER_REFRESH_CITY_INFO, this, &TownLogic::onCitiesRenamed);
}

void TownLogic::forget()
{
    city.reset();
    for (std::vector<CityTask>* const tasks : {&buildingTask, &techTask, &fontTask, &armyTask})
    {
        tasks->clear();
    }
    armyArr.clear();
    townArrDs.clear();
    istouchable = true;
    switches = {};
}

CityInfo* TownLogic::cityInfo()
{
    if (!city)
    {
        reqCityInfo();
    }
    return city ? &*city : nullptr;
}

void TownLogic::reqCityInfo()
{
    MessageSender::ins().GetMineCity(0);
}

void TownLogic::reqGrownStocks()
{
    constexpr std::uint32_t minute = 60;
    if (city && LocalLogic::ins().serverTime > svrTime + minute)
    {
        reqCityInfo();
    }
}

void TownLogic::catchUp()
{
    if (city)
    {
        reqCityInfo();
    }
}

/// More than a few seconds at once: the device has slept.
void TownLogic::onSecond(std::uint32_t now)
{
    constexpr std::uint32_t longestSecond = 3;
    const std::uint32_t before = std::exchange(lastSecond, now);
    if (before != 0 && now > before + longestSecond)
    {
        catchUp();
    }
}

void TownLogic::reqGetBuildingTask()
{
    MessageSender::ins().GetBuildingTask(taskIds());
}

std::vector<std::string> TownLogic::taskIds() const
{
    std::vector<std::string> ids;
    if (city)
    {
        for (const auto* const queue :
             {&city->buildingqueue, &city->techqueue, &city->fortqueue, &city->armyqueue})
        {
            ids.insert(ids.end(), queue->begin(), queue->end());
        }
    }
    return ids;
}

void TownLogic::reqGetArmy(int type)
{
    MessageSender::ins().GetArmyList(type);
}

void TownLogic::reqGetCDInfo()
{
    MessageSender::ins().GetSimpleTask();
}

void TownLogic::reqDefenceHero(int heroID)
{
    wantedDefence = {PlayerInfoLogic::ins().playerInfo.currentCityID, heroID};
    MessageSender::ins().sendSetDEFHero(wantedDefence.city, wantedDefence.hero);
}

void TownLogic::onCityInfo(const Message& reply)
{
    if (!reply.isSuccess())
    {
        engine::log::trace("1003 error");
        return;
    }
    const Record& record = reply.getRecord("cityinfo");
    city.emplace(record);
    BuildingLogic::ins().makeCityBuildRank(record, switchState(battalionSwitch));
    sortBuildable();
    svrTime = static_cast<std::uint32_t>(reply.getNumber("svrtime"));
    LocalLogic::ins().setServerTime(svrTime);
    sendEvent(LogicEventType::CITY_INFO);

    reqGetBuildingTask();
    reqGetArmy();
}

void TownLogic::finishTask(const std::string& id)
{
    for (std::vector<CityTask>* const tasks : {&buildingTask, &techTask, &armyTask, &fontTask})
    {
        std::erase_if(*tasks, [&id](const CityTask& task) { return task.id == id; });
    }
    std::erase_if(armyArr, [&id](const March& march) { return march.waterid == id; });
}

bool TownLogic::hasTask(const std::string& id) const
{
    const std::vector<std::string> ids = taskIds();
    return std::ranges::find(ids, id) != ids.end();
}

bool TownLogic::isQueueKnown() const
{
    const auto isKnown = [this](const std::string& id)
    { return std::ranges::find(buildingTask, id, &CityTask::id) != buildingTask.end(); };
    return city && std::ranges::all_of(city->buildingqueue, isKnown);
}

bool TownLogic::isUnderConstruction(int building) const
{
    return std::ranges::find(buildingTask, building, &CityTask::buildingid) != buildingTask.end();
}

Requirements TownLogic::requirements(int constructId, int lot)
{
    const CityInfo* const current = cityInfo();
    return nextLevelRequirements(current ? *current : CityInfo(), constructId, lot);
}

void TownLogic::sortBuildable()
{
    const auto isReady = [this](int building)
    {
        return std::ranges::all_of(requirements(building), [](const Requirement& each)
                                   { return each.kind == Requirement::coins || each.isMet(); });
    };
    townArrDs = BuildingLogic::ins().townArrD;
    std::ranges::stable_partition(townArrDs, isReady);
}

void TownLogic::onTasks(const Message& reply)
{
    if (reply.isRefused())
    {
        return;
    }
    const std::map<int, std::vector<CityTask>*> lists{{CityTask::building, &buildingTask},
                                                      {CityTask::research, &techTask},
                                                      {CityTask::fortification, &fontTask},
                                                      {CityTask::troop, &armyTask}};
    for (const auto& [kind, list] : lists)
    {
        list->clear();
    }
    for (const Record& record : reply.getList("queue"))
    {
        const CityTask task(record);
        if (const auto list = lists.find(task.kind); list != lists.end())
        {
            list->second->push_back(task);
        }
    }
    sendEvent(LogicEventType::BUILDING_GET_TASK);
}

void TownLogic::onTaskIds(const Message& reply)
{
    if (reply.isRefused() || !city)
    {
        return;
    }
    const std::map<std::string_view, std::vector<std::string>*> queues{{"IT", &city->buildingqueue},
                                                                       {"TE", &city->techqueue},
                                                                       {"FO", &city->fortqueue},
                                                                       {"AR", &city->armyqueue}};
    for (const auto& [kind, queue] : queues)
    {
        queue->clear();
    }
    for (const Record& record : reply.getList("queue"))
    {
        const std::string& id = record.getText("id");
        if (const auto queue = queues.find(std::string_view(id).substr(0, 2)); queue != queues.end())
        {
            queue->second->push_back(id);
        }
    }
    reqGetBuildingTask();
    sendEvent(LogicEventType::USER_CD_INFO);
}

void TownLogic::onMarches(const Message& reply)
{
    if (reply.isRefused())
    {
        return;
    }
    armyArr.clear();
    for (const Record& march : reply.getList("simplearmys"))
    {
        armyArr.emplace_back(march);
    }
    sendEvent(LogicEventType::FIELD_SIMPLE_ARMY, reply);
    constexpr int marchesChanged = 3;
    sendEvent(LogicEventType::BUILDING_GET_TASK, marchesChanged);
}

void TownLogic::onSwitches(const Message& push)
{
    const auto& states = push.getList("states");
    for (std::size_t index = 0; index < switches.size(); ++index)
    {
        switches[index] = index < states.size() ? states[index].getInt("state") : 0;
    }
}

void TownLogic::onTaskCancelled(const Message& reply)
{
    if (!reply.isRefused())
    {
        reqGetBuildingTask();
    }
}

void TownLogic::onTaskFinished(const Message& push)
{
    sendEvent(LogicEventType::BUILDING_UPGRADE_FINIST, FinishedTask(push.body));
}

void TownLogic::onDefenceHero(const Message& reply)
{
    if (reply.isSuccess() && city && static_cast<int>(city->cityid) == wantedDefence.city)
    {
        city->citydefheroID = wantedDefence.hero;
    }
}

void TownLogic::onCitiesRenamed(const std::vector<SimpleCity>& cities)
{
    for (const SimpleCity& each : cities)
    {
        if (city && each.id == static_cast<int>(city->cityid))
        {
            city->cityname = each.name;
        }
    }
}
