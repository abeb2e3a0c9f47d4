#pragma once

#include "core/Singleton.h"
#include "core/logic/Logic.h"
#include "module/activity/award/AwardData.h"
#include "module/guide/GuideScript.h"

struct Message;

/// Leads new lords through their first town, chapter by chapter, and welcomes them with a gift at the end.
/// When the server refuses something or doesn't answer, the player goes on alone until the next sign-in.
class GuideLogic : public Logic, public Singleton<GuideLogic>
{
public:
    void listen() override;

private:
    void getNewGuid();
    static bool hasOpenChapter();

    // By their numbers, from 1.
    void begin(int chapter);
    void end(int chapter);

    void NewGuideAward();

    void onConnected();
    void onRefusal(const Message& refusal);
    void onExitGame();
    void onPrize(const Message& reply);
    void onPopupClosed(const AwardDataPtr& award);

    bool isInStep = false; ///< It has begun since the player signed in.
    bool awaitsPrize = false;
    GuideScript script;
    AwardDataPtr Obj; ///< The gift, as it is shown.
};
