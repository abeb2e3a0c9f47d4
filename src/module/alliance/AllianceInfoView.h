#pragma once

#include "core/view/View.h"
#include "net/protocol/Record.h"

struct Message;

/// The profile of the player's alliance, and the way to its friends and enemies.
class AllianceInfoView : public View
{
protected:
    void initUI() override;
    void addListeners() override;
    void askServer() override;
    void onTriggered(Event& event) override;

private:
    void buildFacts();
    void placePlus();
    void buildTexts();
    TextField& buildFact(std::string_view captionId, std::string value, Point place);
    TextField& buildBox(std::string_view captionId, float y, float width, std::string_view textId);
    void showProfile();
    void openRelations();

    void onInfo(const Message& reply);
    void onSkills(const Message& reply);
    void onTexts(const Message& reply);
    void onPointsGiven(const Message& reply);
    void onShowBar();

    // The last answers; without fields before they have come.
    Record allianceInfoObj;
    Record allianceSkillObj;
    Record allianceDesc;

    bool isShowtips = false; ///< Whether friends and enemies are on show.

    TextField* nameText = nullptr;
    TextField* hostText = nullptr;
    TextField* memberText = nullptr;
    TextField* pointText = nullptr;
    TextField* rankText = nullptr;
    TextField* levelText = nullptr;
    TextField* introduction = nullptr;
    TextField* announcement = nullptr;
    TextField* bonuses = nullptr;
    Button* plusBtn = nullptr;
    Button* introductionBtn = nullptr;
    Button* announcementBtn = nullptr;
    Button* relationsBtn = nullptr;
};
