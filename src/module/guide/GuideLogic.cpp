#include "module/guide/GuideLogic.h"

#include "conf/BootConf.h"
#include "conf/LogicEventType.h"
#include "conf/PlugEventType.h"
#include "core/notice/GameEvent.h"
#include "core/notice/PublicNotifier.h"
#include "module/guide/GuideChapters.h"
#include "module/guide/NewGuideTips.h"
#include "module/home/HomeLogic.h"
#include "module/map/town/TownLogic.h"
#include "module/player/PlayerInfoLogic.h"
#include "net/ProtocolCode.h"
#include "net/ServerEventType.h"
#include "net/protocol/Message.h"
#include "net/requests/MessageSender.h"

void GuideLogic::listen()
{
    addListener(LogicEventType::PLAYER_GET_NEW_STEPS, this, &GuideLogic::getNewGuid);
    addListener(LogicEventType::BUILDING_GET_TASK, this, &GuideLogic::getNewGuid);
    addListener(LogicEventType::CONNECTED, this, &GuideLogic::onConnected);
    addListener(PlugEventType::EXIT_GAME, this, &GuideLogic::onExitGame);
    addListener(PlugEventType::CLOSE_POPUP, this, &GuideLogic::onPopupClosed);
    addListener(ServerEventType::NEWGUIDE_PRIZE, this, &GuideLogic::onPrize);
    PublicNotifier::ins().addObserver(GameEvent::ProtocolError, this, &GuideLogic::onRefusal);
}

/// Begins as soon as the player's steps are known, and their town with what is being built there.
void GuideLogic::getNewGuid()
{
    if (isInStep || !BootConf::IS_NEW_PLAYER || !hasOpenChapter() || !TownLogic::ins().isQueueKnown())
    {
        return;
    }
    isInStep = true;
    sendEvent(LogicEventType::GUIDE_BEGINS);
    sendEvent(PlugEventType::OPEN_MAP_TOWN); // At its first place.
    begin(1);
}

bool GuideLogic::hasOpenChapter()
{
    for (int chapter = 1; chapter <= static_cast<int>(guideChapters().size()); ++chapter)
    {
        if (PlayerInfoLogic::ins().isGuideStepOpen(chapter))
        {
            return true;
        }
    }
    return false;
}

void GuideLogic::begin(int chapter)
{
    const std::vector<GuideChapter>& chapters = guideChapters();
    const int last = static_cast<int>(chapters.size());
    while (chapter <= last && chapters[chapter - 1].isDone())
    {
        PlayerInfoLogic::ins().finishGuideStep(chapter++);
    }
    if (chapter > last)
    {
        return;
    }
    if (HomeLogic::ins().lastType != HomeLogic::MAP_TOWN)
    {
        sendEvent(PlugEventType::OPEN_MAP_TOWN);
    }
    sendEvent(PlugEventType::OPEN_HOME);
    script.run(chapters[chapter - 1].rows, [this, chapter] { end(chapter); });
}

/// The last chapter is done when the server has given what it promises.
void GuideLogic::end(int chapter)
{
    if (chapter == static_cast<int>(guideChapters().size()))
    {
        awaitsPrize = true;
        MessageSender::ins().reqNewGuidePrize();
        return;
    }
    PlayerInfoLogic::ins().finishGuideStep(chapter);
    begin(chapter + 1);
}

void GuideLogic::onPrize(const Message& reply)
{
    if (reply.isSuccess())
    {
        awaitsPrize = false;
        PlayerInfoLogic::ins().finishGuideStep(static_cast<int>(guideChapters().size()));
        NewGuideAward();
    }
}

void GuideLogic::NewGuideAward()
{
    Obj = std::make_shared<const AwardData>(
        AwardData{.items = {{.picName = "comp_res_icon_all_3s", .count = 2000, .description = L("0120022")},
                            {.picName = "hero_200", .count = 1, .description = L("0120023")},
                            {.picName = "item156", .count = 1, .description = L("0120024")}},
                  .title = L("0120020"),
                  .tip = L("0120019"),
                  .btnStr = L("0120021")});
    sendEvent(PlugEventType::OPEN_ACTIVITY_AWARD, Obj);
}

void GuideLogic::onPopupClosed(const AwardDataPtr& award)
{
    constexpr double breath = 0.7;
    if (!award || award != Obj)
    {
        return;
    }
    engine::FrameClock::ins().delayCall(*this, breath,
                                        [this]
                                        {
                                            if (isInStep) // And not back at the sign-in screen.
                                            {
                                                engine::make<NewGuideTips>()->show();
                                            }
                                        });
}

/// What was asked for may have been lost with the connection. The player's steps arrive soon, and with them
/// the chapter begins again.
void GuideLogic::onConnected()
{
    if (script.isWaiting() || awaitsPrize)
    {
        onExitGame();
        // News of the queues may come before the new steps, and would begin with the old ones.
        PlayerInfoLogic::ins().arrNewGuidSteps.clear();
    }
}

void GuideLogic::onRefusal(const Message& refusal)
{
    awaitsPrize = awaitsPrize && refusal.head.id != ProtocolCode::NewGuidePrize;
    if (script.isWaiting())
    {
        script.stop();
    }
}

void GuideLogic::onExitGame()
{
    script.stop();
    isInStep = false;
    awaitsPrize = false;
}
