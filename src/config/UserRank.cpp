#include "config/UserRank.h"

#include "utils/Table.h"

namespace
{

std::vector<std::vector<UserRank::Title>> readTitles()
{
    std::vector<std::vector<UserRank::Title>> ladders(UserRank::navy);
    for (const TableRow& row : Table("tables/titles.tsv"))
    {
        UserRank::Title title;
        title.type = row.getInt("type");
        title.rank = row.getInt("rank");
        title.needpoint = row.getInt("needpoint");
        title.nextrank = row.getInt("nextrank");
        title.add = row.getInt("add");
        title.name = row.getText("name");
        ladders.at(title.type - 1).push_back(std::move(title));
    }
    return ladders;
}

} // namespace

const std::vector<std::vector<UserRank::Title>>& UserRank::userRank()
{
    static const std::vector<std::vector<Title>> ladders = readTitles();
    return ladders;
}

const UserRank::Title* UserRank::find(Ladder type, int rank)
{
    if (type < nobility || type > navy)
    {
        return nullptr;
    }
    const std::vector<Title>& ladder = userRank()[type - 1];
    return rank >= 0 && rank < static_cast<int>(ladder.size()) ? &ladder[rank] : nullptr;
}

const UserRank::Title* UserRank::findByPrestige(int prestige)
{
    constexpr int highest = 20; // The row above it only repeats it.
    for (int rank = highest; rank >= 0; --rank)
    {
        const Title* title = find(nobility, rank);
        if (title && title->needpoint <= prestige)
        {
            return title;
        }
    }
    return nullptr;
}
