#pragma once

#include "core/view/View.h"
#include "module/quests/QuestsLogic.h"

#include <string>

/// A quest in the list. What can be done at once has a button; a tap anywhere else is for its owner.
class QuestItem : public View
{
public:
    static constexpr float width = 531;
    static constexpr float height = 80;

    /// `isLast`: it needs no rule below it.
    QuestItem(const TaskItemVO& shown, int index, bool isLast);

    /// Marks it while its details are open.
    void setChosen(bool isChosen) { highlight->setVisible(isChosen); }

    const QuestRef quest;

protected:
    void initUI() override;
    void onTriggered(Event& event) override;

private:
    void buildAction(const std::string& picture, std::string_view textId);

    std::string name;
    int state;
    bool hasRule;
    Image* highlight = nullptr;
    DragButton* actionBtn = nullptr;
};
