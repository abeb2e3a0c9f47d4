#pragma once

#include "module/comp/PopupFrameView.h"
#include "module/quests/QuestsLogic.h"

#include <optional>

/// The next routine quest, with one button that leads to it or collects its reward.
///
///     engine::make<QuickTaskView>(isGuided)->show();
///
/// While there is no quest, nothing opens.
class QuickTaskView : public PopupFrameView
{
public:
    /// `isGuided`: an arrow points at the button, for players who are new to it.
    explicit QuickTaskView(bool isGuided);

    void show() override;

protected:
    void initUI() override;
    void onTriggered(Event& event) override;
    void onClosed() override;

private:
    void buildTargets(float top);
    void buildAction();
    void act();

    std::optional<QuickTask> task;     ///< As it was when the view opened.
    const TaskItemVO* quest = nullptr; ///< Null when there is none, or none that the book knows.
    bool hasArrow;
    bool isTaken = false; ///< The button has been tapped.
    Button* actionBtn = nullptr;
};
