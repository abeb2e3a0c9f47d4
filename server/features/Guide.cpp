#include "server/features/Guide.h"

#include "conf/GameDefine.h"
#include "net/ProtocolCode.h"
#include "server/features/Prizes.h"

namespace practice
{

namespace
{

struct Guide
{
    std::vector<int> guideSteps; ///< 1 for each chapter that is done.

    SAVED_FIELDS(Guide, guideSteps)
};

void start(World&, Lord& lord)
{
    constexpr int chapters = 16;
    lord.states.get<Guide>().guideSteps.assign(chapters, 1); // Nobody leads new players yet.
}

void showSteps(Call& call)
{
    const std::vector<int>& steps = call.lord.states.get<Guide>().guideSteps;
    call.reply.body.set("arrSteps", steps).set("stepCount", static_cast<int>(steps.size()));
}

/// Steps are counted from one.
void recordStep(Call& call)
{
    std::vector<int>& steps = call.lord.states.get<Guide>().guideSteps;
    const int step = call.request.getInt("iStep");
    if (step >= 1 && step <= static_cast<int>(steps.size()))
    {
        steps[step - 1] = 1;
    }
}

/// A welcome for everybody whom the guide has led through the town.
void givePrize(Call& call)
{
    constexpr int allResources = 15;
    constexpr int fastTrack = 156;
    grant(call.world, call.lord, {GameDefine::AwardType_Resource, allResources, 2000});
    grant(call.world, call.lord, {GameDefine::AwardType_Item, fastTrack, 1});
    grant(call.world, call.lord, {GameDefine::AwardType_Hero, 0, 1});
}

} // namespace

Feature guide()
{
    return {.name = "guide",
            .answers = {{ProtocolCode::SetNewGuidSteps, recordStep},
                        {ProtocolCode::GetNewGuidSteps, showSteps},
                        {ProtocolCode::NewGuidePrize, givePrize}},
            .start = start};
}

} // namespace practice
