#pragma once

#include "core/view/View.h"
#include "net/protocol/Record.h"

/// What the first three places of a ranking win.
class PointPrizePage : public View
{
public:
    enum Ranking
    {
        alliances,
        lords
    };

    // Buttons that the screen answers.
    static constexpr std::string_view returnName = "button_return";
    static constexpr std::string_view questsName = "button_quests_of_alliance";

    explicit PointPrizePage(Ranking prizesOf) : ranking(prizesOf) {}

protected:
    void initUI() override;
    void onTriggered(Event& event) override;

private:
    void buildHead();
    void buildTier(int tier, std::string_view title, const std::vector<Record>& prizes);
    void buildFoot();

    Ranking ranking;
    Button* tipsBtn = nullptr;
};
