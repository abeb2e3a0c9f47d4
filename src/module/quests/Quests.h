#pragma once

#include "module/sub/TabScreen.h"

struct QuestRef;

/// The player's quests in three lists: routine, daily and alliance. "plug_event_open_sub_quests_second" with
/// a QuestRef lays the details of a quest over them.
class Quests : public TabScreen
{
public:
    /// `questType`: a GameDefine::QuestKind, whose tab is open at first.
    explicit Quests(int questType);

protected:
    void addListeners() override;
    std::shared_ptr<View> makePage(int tab) override;

private:
    void onOpenDetails(const QuestRef& place);
};
