#include "server/features/Guide.h"

#include "conf/GameDefine.h"
#include "config/BuildingDefine.h"
#include "module/building/Lots.h"
#include "net/ProtocolCode.h"
#include "server/features/Prizes.h"
#include "server/features/quests/Quests.h"

#include <algorithm>
#include <array>
#include <utility>

namespace practice
{

namespace
{

constexpr int chapters = 6;
constexpr int steps = 16;

struct Guide
{
    std::vector<int> guideSteps;
    bool hasPrize = false; ///< Everybody is welcomed once.

    SAVED_FIELDS(Guide, guideSteps, hasPrize)
};

void start(World&, Lord& lord)
{
    guideStepsOf(lord).assign(steps, 0);
}

void grow(World&, Lord& lord)
{
    guideStepsOf(lord).assign(steps, 1);
}

void showSteps(Call& call)
{
    const std::vector<int>& done = guideStepsOf(call.lord);
    call.reply.body.set("arrSteps", done).set("stepCount", static_cast<int>(done.size()));
}

/// Steps are counted from one.
void recordStep(Call& call)
{
    std::vector<int>& done = guideStepsOf(call.lord);
    const int step = call.request.getInt("iStep");
    if (step >= 1 && step <= static_cast<int>(done.size()))
    {
        done[step - 1] = 1;
    }
}

/// A welcome for everybody whom the guide has led through the town. Who lost the answer may ask again.
void givePrize(Call& call)
{
    constexpr int allResources = 15;
    constexpr int fastTrack = 156;
    constexpr int heroOnThePicture = 300;
    if (std::exchange(call.lord.states.get<Guide>().hasPrize, true))
    {
        return;
    }
    grant(call.world, call.lord, {GameDefine::AwardType_Resource, allResources, 2000});
    grant(call.world, call.lord, {GameDefine::AwardType_Item, fastTrack, 1});
    grant(call.world, call.lord, {GameDefine::AwardType_Hero, heroOnThePicture, 1});
}

/// What the guide has built by the end of a chapter.
struct Achievement
{
    int chapter;
    Building building;
};
const std::array achievements{
    Achievement{1, {.id = BuildingDefine::Cottage, .level = 1, .lot = 1}},
    Achievement{3, {.id = BuildingDefine::Farm, .level = 1, .lot = 51}},
    Achievement{4, {.id = BuildingDefine::TownHall, .level = 1, .lot = Lots::townHall}},
};

/// As if the guide had led a lord through the first chapters.
void setChapter(const WebCall& call)
{
    constexpr int cottageQuest = 1;
    constexpr int townHallQuest = 2;
    constexpr int questAfterTownHall = 5;
    const int done = call.number("done", 0, chapters);
    Lord& lord = call.lord();
    City& home = lord.cities.front();
    home.buildings.clear();
    home.tasks.clear();
    home.stock.fill(5000);
    for (const Achievement& achievement : achievements)
    {
        if (done >= achievement.chapter)
        {
            home.buildings.push_back(achievement.building);
        }
    }
    bringToQuest(call.world, lord,
                 done < 2          ? cottageQuest
                 : done < chapters ? townHallQuest
                                   : questAfterTownHall);

    Guide& guide = lord.states.get<Guide>();
    guide.guideSteps.assign(steps, 0);
    std::fill_n(guide.guideSteps.begin(), done, 1);
    guide.hasPrize = done == chapters;
    announce(call.world, lord, {Change::player});
}

} // namespace

std::vector<int>& guideStepsOf(Lord& lord)
{
    return lord.states.get<Guide>().guideSteps;
}

Feature guide()
{
    return {.name = "guide",
            .answers = {{ProtocolCode::SetNewGuidSteps, recordStep},
                        {ProtocolCode::GetNewGuidSteps, showSteps},
                        {ProtocolCode::NewGuidePrize, givePrize}},
            .start = start,
            .grow = grow,
            .commands = {{"guide", setChapter}}};
}

} // namespace practice
