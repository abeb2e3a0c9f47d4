#pragma once

#include <string>
#include <vector>

/// Something that a quest pays, as a tile shows it.
struct QuestAward
{
    int id = 0;
    int type = 0;    ///< A GameDefine::AwardType.
    int prizeID = 0; ///< Of resources a single one.
    int count = 0;
};

/// What quests pay, one award for each tile that shows it: an award of several resources becomes one for
/// each of them. Ids that the book of quests lacks are left out.
std::vector<QuestAward> awardsToShow(const std::vector<int>& awardIds);

/// The picture of such an award; empty for kinds that have none.
std::string pictureOf(const QuestAward& award);
