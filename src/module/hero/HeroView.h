#pragma once

#include "module/guide/GuideScript.h"
#include "module/sub/TabScreen.h"

class HeroInfo;

/// Where the player looks after heroes: what they can do and learn, and what they wear.
class HeroView : public TabScreen
{
public:
    HeroView();

protected:
    void initData() override;
    std::shared_ptr<View> makePage(int tab) override;

private:
    std::vector<GuideRow> lessonRows();

    std::weak_ptr<HeroInfo> info; ///< The first page, while it is open.
    GuideScript lesson;
};
