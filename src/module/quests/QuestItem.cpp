/*
 * Shows one quest as a row with a mark for its state, its name and, where something can be done,
 * an action button. The state is read once in the constructor and decides mark, button and request
 * alike, so a change of state needs a new row. Taps on the action button are dealt with here;
 * others travel on to the owner, which opens the details.
 */
#include "module/quests/QuestItem.h"

#include "Assets.h"
#include "conf/GameDefine.h"
#include "conf/SoundConfig.h"
#include "model/TaskItemVO.h"
#include "module/comp/DragButton.h"

namespace
{

std::string_view markOf(int state)
{
    switch (state)
    {
    case GameDefine::Task_NoReceive:
        return "comp_button_task_clain";
    case GameDefine::Task_Received:
        return "comp_button_task_to_finish";
    default:
        return "comp_button_task_finish";
    }
}

} // namespace

// Copies what it needs from the quest, so the row doesn't depend on the list entry later.
QuestItem::QuestItem(const TaskItemVO& shown, int index, bool isLast)
    : quest{shown.type, shown.id, index}, name(shown.name), state(QuestsLogic::ins().stateOf(shown)),
      hasRule(!isLast)
{
}

void QuestItem::initUI()
{
    constexpr float margin = 8;
    constexpr float markSize = 32;
    constexpr float nameX = 43;
    View::initUI();
    // Built first, to lie beneath the rest. It has to exist before setChosen is called, which uses
    // it unchecked.
    highlight = &buildImage(Assets::getTexture("btn_quests_up"));
    // Covers the whole row with a clear picture, so that a tap beside the name counts as well and
    // the highlight shows through.
    buildDragButton({.up = Texture::fromColor(width, height, 0),
                     .down = Assets::getTexture("btn_quests_down"),
                     .name = "quest_" + std::to_string(quest.id)});
    buildImage(markOf(state), margin, (height - markSize) / 2, markSize, markSize);
    buildText({.text = name,
               .area = {nameX, 25, 320, 30},
               .color = parchment::value,
               .align = TextAlign::left,
               .isOneLine = true,
               .name = "quest_name_" + std::to_string(quest.id)});
    if (hasRule)
    {
        buildImage(Assets::getTexture("quests_diving_line"), 0, height - 3, width);
    }
    // In any other state actionBtn stays null, and the row has no button of its own.
    if (state == GameDefine::Task_Finish)
    {
        buildAction("comp_button_green_153_69", "0112006");
    }
    else if (state == GameDefine::Task_NoReceive)
    {
        buildAction("comp_button_blue_153_69", "0112005");
    }
}

void QuestItem::buildAction(const std::string& picture, std::string_view textId)
{
    actionBtn = &buildDragButton({.picture = picture,
                                  .caption = L(textId),
                                  .x = 370,
                                  .y = 8,
                                  .size = 24,
                                  .name = "quest_action_" + std::to_string(quest.id)});
    actionBtn->setScale(0.9F);
}

void QuestItem::onTriggered(Event& event)
{
    if (event.target != actionBtn)
    {
        return;
    }
    // The button sits in the row like the large one, so without this the page would take the tap
    // for a wish to see the details.
    event.stop();
    actionBtn->setEnabled(false); // Until the server's answer makes a new list.
    if (state == GameDefine::Task_Finish)
    {
        playSound(SoundConfig::TASK_FINISH);
        QuestsLogic::ins().reqCommitTask(quest);
    }
    else
    {
        playTapSound();
        QuestsLogic::ins().reqGetTaskGet(quest);
    }
}
