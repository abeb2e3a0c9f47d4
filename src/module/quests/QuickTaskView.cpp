/*
 * Shows the first of the quick tasks with its targets, its rewards and one button. The constructor
 * picks the task, and without a quest show() opens nothing. A tap on the button only notes the
 * choice and closes the panel; once it is closed, act() hands a finished quest in or calls
 * leadToQuest() for one in progress.
 */
#include "module/quests/QuickTaskView.h"

#include "conf/BootConf.h"
#include "conf/GameDefine.h"
#include "config/Task.h"
#include "core/view/Clips.h"
#include "module/comp/Scale9Image.h"
#include "module/player/PlayerInfoLogic.h"
#include "module/quests/QuestAwardItem.h"
#include "module/quests/QuestWay.h"

namespace
{

constexpr float textX = 34; // From the left edge of the panel.
constexpr float textWidth = 460;
constexpr float lineHeight = 40;

/// The guide for new players ends with this panel, and what it promises lies behind the button.
bool isGuideOpen()
{
    constexpr int lastChapter = 6;
    return BootConf::IS_NEW_PLAYER && PlayerInfoLogic::ins().isGuideStepOpen(lastChapter);
}

} // namespace

QuickTaskView::QuickTaskView(bool isGuided) : hasArrow(isGuided)
{
    bgH = 900;
    if (const std::vector<QuickTask>& waiting = QuestsLogic::ins().newRoutineTask; !waiting.empty())
    {
        // A copy, since a new list from the server rebuilds newRoutineTask, perhaps while the
        // panel is open. The front is a task that isn't in progress, if there is one.
        task = waiting.front();
        quest = Task::taskMap().get(task->id);
    }
}

void QuickTaskView::show()
{
    if (quest)
    {
        PopupFrameView::show();
    }
}

void QuickTaskView::initUI()
{
    PopupFrameView::initUI();
    if (!quest)
    {
        return;
    }
    buildHead(quest->name);
    const float left = bg->x() + textX;
    const float top = bg->y() + headHeight;
    buildText({.text = quest->desc, .area = {left, top + 4, textWidth, 132}, .align = TextAlign::topLeft});
    buildTargets(top);

    // The rewards move down by a line per target: three targets put them at top + 320.
    const float rewardsY = top + 200 + lineHeight * static_cast<float>(quest->targets.size());
    buildText({.text = L("0112023"),
               .area = {left, rewardsY, textWidth, 30},
               .color = parchment::label,
               .align = TextAlign::left});
    QuestAwardItem::addTiles(*this, quest->prizes, {bg->x() + 50, rewardsY + 45});
    buildAction();
}

void QuickTaskView::buildTargets(float top)
{
    constexpr float markSize = 32;
    const float left = bg->x() + textX;
    buildText({.text = L("0112022"),
               .area = {left, top + 140, textWidth, 30},
               .color = parchment::label,
               .align = TextAlign::left});
    for (std::size_t index = 0; index < quest->targets.size(); ++index)
    {
        const TaskTargetVO* const target = Task::taskTargetMap().get(quest->targets[index]);
        if (!target)
        {
            // The row stays blank, because y follows from the index and the later targets keep
            // their places.
            continue;
        }
        // A finished quest counts all its targets as met. Otherwise a target without an entry in
        // met counts as open; the length is checked before the access, as the server's list may be
        // shorter than the book's.
        const bool isMet =
            task->state == GameDefine::Task_Finish || (index < task->met.size() && task->met[index]);
        const float y = top + 180 + lineHeight * static_cast<float>(index);
        buildImage(isMet ? "comp_button_task_finish" : "comp_button_task_to_finish", left, y, markSize,
                   markSize);
        buildText({.text = target->desc,
                   .area = {left + 42, y, textWidth - 42, markSize},
                   .color = isMet ? parchment::gain : parchment::text,
                   .align = TextAlign::left,
                   .isOneLine = true});
    }
}

void QuickTaskView::buildAction()
{
    constexpr float margin = 40;
    const bool isReady = task->state == GameDefine::Task_Finish;
    const bool isInProgress = task->state == GameDefine::Task_Received;
    actionBtn = &buildButton({.picture = "comp_button_blue_167_69",
                              .caption = isReady        ? L("0112006")
                                         : isInProgress ? L("0112024")
                                                        : "",
                              .size = 20,
                              .name = "button_quick_task"});
    actionBtn->setPosition(bg->x() + bg->width() - margin - actionBtn->width(),
                           bg->y() + bgH - margin - actionBtn->height());
    if (hasArrow)
    {
        MovieClip& arrow = addClip(*this, "Direction1", 12, {}, 0.6F);
        arrow.setPosition(actionBtn->x() + (actionBtn->width() - arrow.width()) / 2, actionBtn->y() - 76);
    }
    // The way out is shut only while the button has something to do. In other states act() does
    // nothing, and the close button stays usable even during the guide.
    if ((isReady || isInProgress) && isGuideOpen())
    {
        setUsable(*closeBtn, false);
    }
}

void QuickTaskView::onTriggered(Event& event)
{
    if (event.target != actionBtn)
    {
        PopupFrameView::onTriggered(event);
        return;
    }
    playTapSound();
    // Has to be set before close(), because onClosed() decides by it.
    isTaken = true;
    close();
}

void QuickTaskView::onClosed()
{
    PopupFrameView::onClosed();
    if (isTaken)
    {
        act();
    }
}

void QuickTaskView::act()
{
    if (task->state == GameDefine::Task_Finish)
    {
        // The index stays 0: handing in needs only the type and the id.
        QuestsLogic::ins().reqCommitTask({quest->type, quest->id});
    }
    else if (task->state == GameDefine::Task_Received)
    {
        leadToQuest(*quest, *task);
    }
}
