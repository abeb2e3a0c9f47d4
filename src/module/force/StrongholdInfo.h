#pragma once

#include "module/comp/PopupFrameView.h"
#include "module/fight/PrizeVO.h"

#include <string>
#include <vector>

class PopupConfirmView;
struct Message;

/// The card of a stronghold: who waits there, what can be won, and what an attack costs.
class StrongholdInfo : public PopupFrameView
{
public:
    explicit StrongholdInfo(const Message& level);

protected:
    void initUI() override;
    void addListeners() override;
    void onTriggered(Event& event) override;

private:
    void buildCosts();
    void buildHeading(std::string_view textId, float y);
    void buildEnemies();
    void buildPrizes();
    void buildAction();
    void showTimes();
    void chooseTroops();
    void onTroopsClosed();
    void askForNewTimes();
    void onNewTimes(const Message& reply);
    void onNewTimesWanted();
    void onNewDay();
    void leave() { close(); }

    const int levelId;
    const std::string levelName;
    const std::string description;
    const int tokens;
    int remainTimes;
    const std::vector<int> soldiers;
    const std::vector<PrizeVO> prizes;
    std::weak_ptr<PopupConfirmView> question; ///< Whether new attempts shall be bought.
    TextField* timesText = nullptr;
    Button* actionBtn = nullptr;
};
