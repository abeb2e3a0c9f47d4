#pragma once

#include "Assets.h"
#include "core/view/PopupView.h"
#include "module/fight/FightCourse.h"

class FightField;
class FightPanel;
struct Message;

/// Shows a battle again that the server has fought: two armies strike each other by turns, until the result
/// covers them. The close button there ends it.
class FightView : public PopupView
{
public:
    FightView(FightVO battle, const FolderPictures& pictures);

protected:
    void initUI() override;
    void addListeners() override;
    void initData() override;
    void askServer() override;
    void onTriggered(Event& event) override;

private:
    void buildPanels();
    void buildCovers();
    void showPortraits();
    void onPortrait(const Message& reply);
    TexturePtr portraitOf(int headId, int sex) const;

    void playStep();
    void land(const FightCourse::Blow& blow);
    void showCounts();
    void flashBlood();
    void showResult();

    FightPanel& panelOf(bool isInvader) { return *(isInvader ? invaderPanel : defenderPanel); }

    const FightVO data;
    const engine::AssetManager& assets;
    const bool isMine; ///< The attacking army.
    FightCourse course;
    FightField* field = nullptr;
    FightPanel* invaderPanel = nullptr;
    FightPanel* defenderPanel = nullptr;
    Image* blood = nullptr;
    bool hasBled = false;
    bool isOver = false;
};
