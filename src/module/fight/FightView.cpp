/*
 * Replays a finished battle from its report as a chain of delayed calls. FightOpening is given the
 * callback that starts playStep; this takes the next blow from the course and shows the strike,
 * then land applies the blow, shows the harm and schedules playStep again. The chain ends when the
 * course has no blow left or the skip button is tapped: both lead to showResult, which sets isOver
 * and lays the result over the field.
 */
#include "module/fight/FightView.h"

#include "conf/LogicEventType.h"
#include "module/fight/Curves.h"
#include "module/fight/FightField.h"
#include "module/fight/FightLogic.h"
#include "module/fight/FightOpening.h"
#include "module/fight/FightPanel.h"
#include "module/fight/FightResult.h"
#include "module/player/PlayerInfoLogic.h"
#include "net/protocol/Message.h"

#include <algorithm>
#include <array>
#include <utility>

namespace
{

constexpr double blowSeconds = 1;   ///< From the strike to its effect.
constexpr double sufferSeconds = 1; ///< From there to the next strike.

/// As reports spell the camps, by their levels.
constexpr std::array<std::string_view, 15> campNames{"Swamp", "Hill",      "Forest", "Cave",    "Valley",
                                                     "Ruins", "Cenmetery", "Maze",   "Volcano", "Fortree",
                                                     "Lake",  "Waterfall", "Oassis", "Desert",  "Cliff"};

/// Whoever stands for an army without a lord: its largest troop.
int leaderOf(const FightCourse::Side& side)
{
    // Of equally large troops the first one counts. A side without troops gives 0, which
    // showPortraits takes as no leader.
    const auto leader = std::ranges::max_element(side.troops, {}, &FightCourse::Unit::count);
    return leader == side.troops.end() ? 0 : leader->id;
}

} // namespace

// The order of the members matters: data is declared before isMine and course, which are built
// from it, as `battle` has already been moved from.
FightView::FightView(FightVO battle, const FolderPictures& pictures)
    : data(std::move(battle)), assets(*pictures), isMine(FightLogic::ins().invaderIsMe(data)), course(data)
{
    opening = closing = noMovement;
    keep(pictures);
}

void FightView::initUI()
{
    PopupView::initUI();
    buildImage(assets.texture("fight_bg"), 0, 0, static_cast<float>(stageW), static_cast<float>(stageH))
        .setTouchable(true);
    buildPanels();
    field = &addChild<FightField>(course, assets);
    if (data.skipEnable != 0)
    {
        buildButton(
            {.up = assets.texture("skip_up"), .down = assets.texture("skip_down"), .name = "skipBtn"});
    }
    // Comes last, so that the covers lie over the panels, the field and the skip button.
    buildCovers();
}

void FightView::buildPanels()
{
    invaderPanel = &addChild<FightPanel>(assets, data.aName, true);
    invaderPanel->setY(static_cast<float>(stageH) - FightPanel::height);
    defenderPanel = &addChild<FightPanel>(assets, data.dName, false);
    defenderPanel->setX(static_cast<float>(stageW) - FightPanel::width);
    for (const bool isInvader : {true, false})
    {
        // Shows the counts before the first blow. The returned danger is ignored here, so the
        // blood can't flash yet.
        panelOf(isInvader).update(course.side(isInvader));
    }
}

void FightView::buildCovers()
{
    addChild<FightOpening>(assets, [this] { playStep(); });
    blood =
        &buildImage(assets.texture("blood"), 0, 0, static_cast<float>(stageW), static_cast<float>(stageH));
    blood->setAlpha(0);
}

void FightView::addListeners()
{
    PopupView::addListeners();
    addListener(LogicEventType::PLAYER_SEX_AND_HEAD, this, &FightView::onPortrait);
}

void FightView::initData()
{
    showPortraits();
}

void FightView::showPortraits()
{
    const PlayerInfo& me = PlayerInfoLogic::ins().playerInfo;
    panelOf(isMine).setPortrait(portraitOf(me.headid, me.sex));
    if (data.type == FightVO::camp)
    {
        // The place in the list gives the level: "Forest" has index 2, so its picture is
        // "field_grid_npc_3". A name that isn't in the list leaves the camp without a portrait.
        const auto* const camp = std::ranges::find(campNames, data.dName);
        const auto level = camp - campNames.begin() + 1;
        defenderPanel->setPortrait(
            camp == campNames.end() ? nullptr : assets.texture("field_grid_npc_" + std::to_string(level)));
    }
    else if (const int leader = leaderOf(course.side(false)); leader != 0 && data.type != FightVO::city)
    {
        // A battle between players doesn't get here, since onPortrait fills in the other lord once
        // the server has answered.
        defenderPanel->setPortrait(Picture("soild_" + std::to_string(leader)));
    }
}

/// Who the other lord is, the report doesn't tell.
void FightView::askServer()
{
    if (data.type == FightVO::city)
    {
        FightLogic::ins().reqPlayerSexAndHead(FightLogic::ins().getOtherPlayerId(data));
    }
}

void FightView::onPortrait(const Message& reply)
{
    if (data.type == FightVO::city)
    {
        panelOf(!isMine).setPortrait(portraitOf(reply.getInt("headId"), reply.getInt("sex")));
    }
}

TexturePtr FightView::portraitOf(int headId, int sex) const
{
    constexpr int last = 4;
    // Heads count from 0, pictures from 1: head 2 gives 3. Numbers out of range take the nearest
    // picture, so 7 gives 5 and -1 gives 1.
    const int number = std::clamp(headId, 0, last) + 1;
    return assets.texture((sex == 0 ? "player_male_" : "player_female_") + std::to_string(number));
}

void FightView::playStep()
{
    // A call that was scheduled before the skip button was tapped still arrives; here the chain
    // stops.
    if (isOver)
    {
        return;
    }
    const std::optional<FightCourse::Blow> blow = course.next();
    if (!blow)
    {
        showResult();
        return;
    }
    field->showAttack(*blow);
    // The blow is copied into the callback, because the local one is gone when it runs.
    delayCall(blowSeconds, [this, blow = *blow] { land(blow); });
}

void FightView::land(const FightCourse::Blow& blow)
{
    // The course must take the losses first, as showCounts reads what is left from it.
    course.bury(blow);
    showCounts();
    field->showHit(blow);
    delayCall(sufferSeconds, [this] { playStep(); });
}

void FightView::showCounts()
{
    for (const bool isInvader : {true, false})
    {
        const bool isInDanger = panelOf(isInvader).update(course.side(isInvader));
        // The exchange stands last, so hasBled is set only when the player's own army is in
        // danger. The blood flashes once in a replay.
        if (isInDanger && isInvader == isMine && !std::exchange(hasBled, true))
        {
            flashBlood();
        }
    }
}

void FightView::flashBlood()
{
    constexpr double seconds = 0.5;
    constexpr int times = 3;
    auto& clock = engine::FrameClock::ins();
    clock.tween(*blood, seconds).change(0, 1, [this](float alpha) { blood->setAlpha(alpha); }).repeat(times);
    // Waits for the three rises, 3 * 0.5 = 1.5 seconds, then fades the picture out, which would
    // otherwise stay over the field.
    clock.tween(*blood, seconds)
        .change(0, 1, [this](float time) { blood->setAlpha(1 - exponentialInOut(time)); })
        .after(seconds * times);
}

void FightView::showResult()
{
    constexpr double seconds = 0.5;
    if (std::exchange(isOver, true))
    {
        return; // Two quick taps.
    }
    auto& clock = engine::FrameClock::ins(); // Behind the result's texts it gets quiet.
    clock.tween(*invaderPanel, seconds).fadeTo(0);
    clock.tween(*defenderPanel, seconds).fadeTo(0);
    clock.tween(*field, seconds).fadeTo(0.3F);
    // The result keeps a reference to data, so data must outlive it.
    addChild<FightResult>(assets, data);
}

void FightView::onTriggered(Event& event)
{
    event.stop();
    playTapSound();
    // The buttons are told apart by name: "skipBtn" is set in initUI, "closeBtn" comes from the
    // result.
    if (event.target->name() == "skipBtn")
    {
        showResult();
    }
    else if (event.target->name() == "closeBtn")
    {
        close();
    }
}
