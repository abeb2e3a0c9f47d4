/*
 * Slides a quest's description, guide and rewards in over the quest screen and offers at most one
 * action. The state is read once, in the constructor, and decides both whether the action button
 * appears and what onClosed() sends. The way back just closes the view; a tap on the action asks
 * for the list and closes, and the order itself goes out after the closing.
 */
#include "module/quests/SubQuests.h"

#include "Assets.h"
#include "conf/GameDefine.h"
#include "conf/PlugEventType.h"
#include "core/view/TouchBlocker.h"
#include "model/TaskItemVO.h"
#include "module/comp/DragButton.h"
#include "module/comp/Panels.h"
#include "module/quests/QuestAwardItem.h"
#include "module/sub/TabScreen.h"

namespace
{

constexpr Point corner{90, TabScreen::pageTop};
constexpr float textX = 130;

// The guide for new players points at the button beside the way back: both stay where they are.
constexpr Rect backArea{100, 508, 109, 110};
constexpr float actionY = 545;

constexpr float arrowScale = 1.5F; // It is made for rows of small things.

/// A finger finds the arrow anywhere in its area.
TexturePtr withRoom(const Picture& arrow)
{
    const TexturePtr& picture = arrow;
    if (!picture)
    {
        return nullptr; // Missing pictures have been reported.
    }
    const Point size{picture->width(), picture->height()};
    // The button is scaled up later, so the room is divided by that scale: 109 / 1.5 is about
    // 72.7. A picture 40 wide then starts at about 16.3 and has equal room on both sides.
    const Point room{backArea.width / arrowScale, backArea.height / arrowScale};
    return Texture::region(picture, {0, 0, size.x, size.y},
                           {(room.x - size.x) / 2, (room.y - size.y) / 2, room.x, room.y});
}

} // namespace

// The quest is kept as a reference, so the shown item has to outlive the view.
SubQuests::SubQuests(const TaskItemVO& shown, int index)
    : quest(shown), place{shown.type, shown.id, index}, state(QuestsLogic::ins().stateOf(shown))
{
    layerType.clear(); // It lies on the quest screen.
    isModal = false;
    opening = {.away = {640, 0}, .scale = 1, .alpha = 0.3F};
    closing = {.away = {640, 0}, .scale = 1};
}

void SubQuests::initUI()
{
    constexpr float textWidth = 400;
    PopupView::initUI();
    buildGround();
    buildText({.text = quest.name,
               .area = {textX, 184, textWidth, 26},
               .color = parchment::title,
               .align = TextAlign::left,
               .isOneLine = true});
    buildText({.text = quest.desc + "\n\n" + quest.guide,
               .area = {textX, 214, textWidth, 300},
               .align = TextAlign::topLeft});

    buildDragButton({.up = withRoom("comp_arrow_right_3s_up"),
                     .down = withRoom("comp_arrow_right_3s_down"),
                     .x = backArea.x,
                     .y = backArea.y,
                     .name = "button_quest_back"})
        .setScale(arrowScale);
    buildAction();

    // 508 + 110 - 10 gives 608; the heading and the rewards follow when backArea is moved.
    constexpr float headingY = backArea.y + backArea.height - 10;
    buildText({.text = L("0112007"),
               .area = {133, headingY, 200, 24},
               .color = parchment::label,
               .align = TextAlign::left});
    buildImage(Assets::getTexture("sub_quests_diving_line"), 125, headingY + 25);
    QuestAwardItem::addTiles(*this, quest.prizes, {125, headingY + 50});
}

void SubQuests::buildGround()
{
    const auto width = static_cast<float>(stageW) - corner.x;
    const auto height = static_cast<float>(stageH) - corner.y;
    constexpr float belowStage = 20;
    // The blocker goes in first, so that it lies below the ground and the buttons and doesn't
    // cover them.
    addChild<TouchBlocker>(width, height).setPosition(corner.x, corner.y);
    const auto ground = makePagePanel("sub_building_infolist_up2", height + belowStage);
    ground->setPosition(corner.x, corner.y);
    addChild(ground);
    buildImage(Assets::getTexture("divingLine"), corner.x, 156);
}

// In any other state actionBtn stays null, and a tap can only mean the way back.
void SubQuests::buildAction()
{
    const bool isReady = state == GameDefine::Task_Finish;
    if (isReady || state == GameDefine::Task_NoReceive)
    {
        actionBtn = &buildDragButton({.picture = "comp_button_blue_247_69",
                                      .caption = L(isReady ? "0112006" : "0112005"),
                                      .x = backArea.x + backArea.width + 40,
                                      .y = actionY,
                                      .size = 25,
                                      .name = "button_quest_action"});
    }
}

void SubQuests::onTriggered(Event& event)
{
    // Keeps the tap from going on to the quest screen that this view lies on.
    event.stop();
    playTapSound();
    isOrdered = event.target == actionBtn;
    if (isOrdered)
    {
        QuestsLogic::ins().reqGetAllTaskList();
    }
    close();
}

void SubQuests::onClosed()
{
    PopupView::onClosed();
    if (isOrdered && state == GameDefine::Task_Finish)
    {
        QuestsLogic::ins().reqCommitTask(place);
    }
    else if (isOrdered)
    {
        // Only Task_NoReceive gets here, for buildAction() makes no button in states other than
        // this and Task_Finish.
        QuestsLogic::ins().reqGetTaskGet(place);
    }
    // Sent whether or not something was ordered, since the view is gone in both cases.
    sendEvent(PlugEventType::BACK_TO_QUESTS);
}
