#pragma once

#include "module/sub/TabScreen.h"

/// The academy: the building itself, what can be researched, and what the scholars are working on.
class TechnologyParkView : public TabScreen
{
public:
    /// `isTask`: a quest wants the academy to be raised. With a technology it opens where that one is
    /// researched.
    explicit TechnologyParkView(bool isTask, int technology = 0);

protected:
    void initUI() override;
    std::shared_ptr<View> makePage(int tab) override;
    void onTriggered(Event& event) override;

private:
    void openTechnology(int id);

    bool isGuided;
    int wanted;
};
