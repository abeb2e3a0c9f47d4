/*
 * Runs a lesson as a small state machine: nextHandle() finds the row whose turn it is, look()
 * polls until that row may be shown, and a tap or goesOn leads through leaveRow() back to
 * nextHandle(). view doubles as the sign that a lesson is running, so leaveRow() asks for it
 * before it goes on.
 */
#include "module/guide/GuideScript.h"

#include "conf/BootConf.h"
#include "core/notice/Notifier.h"
#include "module/player/PlayerInfoLogic.h"

#include <utility>

void GuideScript::run(std::vector<GuideRow> newRows, std::function<void()> then)
{
    stop();
    rows = std::move(newRows);
    atEnd = std::move(then);
    step = 0;
    view = engine::make<NewGuideView>();
    view->addEventListener(UiEvent::triggered, this, &GuideScript::onTapped);
    view->update({}, false);
    nextHandle();
}

void GuideScript::stop()
{
    free();
    // free() alone leaves this set, which is how isWaiting() still tells of a row that waited in
    // vain.
    waits = false;
}

void GuideScript::free()
{
    if (view)
    {
        std::exchange(view, nullptr)->dispose();
        Notifier::ins().removeOwner(*this);
    }
    if (nextLook)
    {
        nextLook->cancel();
    }
}

bool GuideScript::isDue(Lesson lesson)
{
    return BootConf::IS_NEW_PLAYER && PlayerInfoLogic::ins().isGuideStepOpen(lesson + 1);
}

void GuideScript::teach(Lesson lesson, std::vector<GuideRow> lessonRows)
{
    PlayerInfoLogic::ins().reqSetNewGuidSteps(lesson);
    if (isDue(lesson))
    {
        run(std::move(lessonRows), [lesson] { PlayerInfoLogic::ins().finishGuideStep(lesson + 1); });
    }
}

void GuideScript::nextHandle()
{
    constexpr double longestWait = 20;
    while (step < rows.size() && rows[step].isDone && rows[step].isDone())
    {
        ++step;
    }
    if (step == rows.size())
    {
        // Moved to a local first, as a run() inside end() assigns atEnd anew and would replace the
        // function while it runs.
        const std::function<void()> end = std::move(atEnd);
        stop();
        end(); // It may begin with other rows.
        return;
    }
    waits = true;
    patience = longestWait;
    hasHappened = rows[step].event.empty();
    if (!hasHappened)
    {
        Notifier::ins().addListener(rows[step].event, this, &GuideScript::onEvent);
    }
    lookAfter(rows[step].after);
}

void GuideScript::onEvent()
{
    hasHappened = true;
}

void GuideScript::lookAfter(double seconds)
{
    if (seconds == 0)
    {
        look();
        return;
    }
    nextLook = engine::FrameClock::ins().delayCall(*this, seconds, [this] { look(); });
}

void GuideScript::look()
{
    constexpr double interval = 0.25;
    if (!view->isOnStage())
    {
        stop(); // The player has left the game.
        return;
    }
    const GuideRow& row = rows[step];
    const NewGuideView::Cover cover = view->cover();
    const bool isOpen = cover == NewGuideView::Cover::none || row.sign.isOnPopup;
    if (isOpen && hasHappened && (!row.isReady || row.isReady()))
    {
        waits = false;
        view->update(row.sign, !row.goesOn);
        if (row.goesOn)
        {
            leaveRow();
        }
        return;
    }
    patience -= cover == NewGuideView::Cover::dialog ? 0 : interval; // Nobody has to hurry with a dialog.
    // With 20 seconds and looks 0.25 apart, the 80th look in vain brings patience to 0.
    patience > 0 ? lookAfter(interval) : free();
}

void GuideScript::onTapped()
{
    view->update({}, false);
    leaveRow();
}

void GuideScript::leaveRow()
{
    // Copied, with step already moved on, because the call may stop this lesson or replace rows by
    // running another.
    if (const std::function<void()> call = rows[step++].callFunction)
    {
        call();
    }
    // Null when the call has stopped the lesson; then no row may follow.
    if (view)
    {
        nextHandle();
    }
}
