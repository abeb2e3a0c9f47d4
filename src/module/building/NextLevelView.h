#pragma once

#include "module/building/DetailView.h"
#include "module/sub/Requirement.h"

struct ConstructInfo;
class RequirementList;

/// Where the next level of a technology or of a training is ordered. The button is there once everything is
/// met, and the page closes when the level has been reached.
class NextLevelView : public DetailView
{
protected:
    struct Order
    {
        Requirements needs;
        bool isAtTop = false;
        std::string topText; ///< In place of the button.
        int seconds = 0;     ///< 0: nobody knows.
        std::string hint;
    };

    /// `text`: what the present level gives. `pictured`: see Head.
    NextLevelView(const ConstructInfo& shown, int pictured, std::string text);

    /// As things stand.
    virtual Order describe() const = 0;

    void initUI() override;
    void addListeners() override;
    void onTriggered(Event& event) override;

    const ConstructInfo& construct;

private:
    void refresh();
    void buildSketch(float top); ///< Below the needs, if there is room.
    void buildOrder();

    int nextLevel;
    Order order;
    RequirementList* needs = nullptr;
    Button* upgradeBtn = nullptr;
};
