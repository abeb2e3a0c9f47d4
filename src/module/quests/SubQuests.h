#pragma once

#include "core/view/PopupView.h"
#include "module/quests/QuestsLogic.h"

/// What a quest is about and what it pays. It slides in over the list, whose marks stay in view beside it,
/// and the player can accept the quest here or collect the reward.
class SubQuests : public PopupView
{
public:
    /// `index`: of the quest in its list.
    SubQuests(const TaskItemVO& shown, int index);

protected:
    void initUI() override;
    void onTriggered(Event& event) override;
    void onClosed() override;

private:
    void buildGround();
    void buildAction();

    const TaskItemVO& quest;
    QuestRef place;
    int state;
    bool isOrdered = false;
    Button* actionBtn = nullptr;
};
