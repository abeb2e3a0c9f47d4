#pragma once

#include "core/view/View.h"
#include "module/guide/GuideScript.h"

class RowList;

/// The heroes at the inn, and how long until others come. Items invite others at once.
class RecruitView : public View
{
protected:
    void initUI() override;
    void addListeners() override;
    void initData() override;
    void askServer() override;
    void onTriggered(Event& event) override;

private:
    void buildHead();
    void showHeroCount();
    void refresh();
    void onSecond();

    /// Or offers the item when the player has none.
    static void invite(int item, int useType);

    RowList* list = nullptr;
    TextField* txtHeroNum = nullptr;
    TextField* txtTime = nullptr;
    Button* btnRefresh = nullptr;
    Button* btnAdvance = nullptr;
    GuideScript lesson;
};
