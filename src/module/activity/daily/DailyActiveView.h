#pragma once

#include "module/activity/ActivityInfo.h"
#include "module/comp/RibbonPopup.h"

class PhaseIcon;
class ProgressBar;
class RewardLine;
class RowList;
struct Message;

/// The day's points, the rewards that they bring, and what earns more of them.
class DailyActiveView : public RibbonPopup
{
public:
    DailyActiveView();

protected:
    void initUI() override;
    void addListeners() override;
    void initData() override;
    void askServer() override;

private:
    void buildPhases();
    void buildPoints();
    void refresh();
    void fillList();
    void select(int phase);
    void onPhaseTouched(Event& event);
    void onReceived(const Message& reply);
    void onRowLeadsAway() { close(); }

    ProgressBar* bar = nullptr;
    std::vector<PhaseIcon*> phases;
    RewardLine* rewards = nullptr;
    int received = -1; ///< So many rewards, when the next one was chosen.
    int chosen = 0;    ///< The phase whose reward is described.
    TextField* points = nullptr;
    RowList* list = nullptr;
};
