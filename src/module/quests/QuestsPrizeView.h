#pragma once

#include "core/view/PopupView.h"
#include "core/view/SingleView.h"

#include <deque>
#include <vector>

/// Celebrates what a finished quest pays. Who collects two quests quickly sees one reward after the other.
class QuestsPrizeView : public SingleView<QuestsPrizeView, PopupView>
{
public:
    QuestsPrizeView();

    /// The awards by their ids in the book of quests.
    void showMsg(const std::vector<int>& prize);

protected:
    void initUI() override;
    void initData() override;
    void removeListeners() override;
    void onRemoveFromStage() override;
    void onOpened() override;
    void onTriggered(Event& event) override;
    void onClosed() override;

private:
    void showNext();
    void buildPanel();

    std::deque<std::vector<int>> waiting; ///< Those that come next.
    Image* light = nullptr;
    Container* panel = nullptr; ///< Made anew for each reward.
    TextField* caption = nullptr;
    Button* okBtn = nullptr;
    std::vector<DisplayObject*> prizeArr;
};
