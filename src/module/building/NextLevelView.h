#pragma once

#include "module/building/DetailView.h"
#include "module/sub/Requirement.h"

struct ConstructInfo;

/// Where the next level of a technology or of a training is ordered. The button is there once everything is
/// met.
class NextLevelView : public DetailView
{
protected:
    struct Order
    {
        Requirements needs;
        bool isAtTop;
        std::string topText; ///< In place of the button.
        int seconds = 0;     ///< 0: nobody knows.
        std::string hint;
    };

    /// `text`: what the present level gives. `pictured`: see Head.
    NextLevelView(const ConstructInfo& construct, int pictured, std::string text, Order toNext);

    void initUI() override;
    void onTriggered(Event& event) override;

private:
    void buildSketch(float top); ///< Below the needs, if there is room.
    void buildOrder();

    int id;
    int nextLevel;
    Order order;
    Button* upgradeBtn = nullptr;
};
