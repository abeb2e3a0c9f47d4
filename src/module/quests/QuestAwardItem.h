#pragma once

#include "core/view/View.h"
#include "module/quests/QuestAwards.h"

/// What a quest will pay: picture, name and amount.
class QuestAwardItem : public View
{
public:
    explicit QuestAwardItem(const QuestAward& shown) : award(shown) {}

    /// Adds a tile for everything that these awards bring, four to a row.
    static void addTiles(View& parent, const std::vector<int>& awardIds, Point start);

protected:
    void initUI() override;

private:
    std::string caption() const;

    QuestAward award;
};
