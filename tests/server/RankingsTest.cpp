#include "server/features/Rankings.h"

#include "ServerTest.h"
#include "net/ProtocolCode.h"

#include <gmock/gmock.h>

#include <algorithm>

using testing::Gt;
using testing::Lt;
using testing::SizeIs;

namespace
{

struct RankingsTest : ServerTest
{
    RankingsTest() { player.enter(); }

    Message find(int code, int type, int place, const std::string& name = "")
    {
        return ask(code,
                   [&](Record& order)
                   {
                       order.set("type", type).set("key", place);
                       if (!name.empty())
                       {
                           order.set("name", name);
                       }
                   });
    }

    /// All pages of a ranking, one after the other.
    std::vector<Record> readAll(int code, int type)
    {
        std::vector<Record> all;
        int total = 1;
        while (static_cast<int>(all.size()) < total)
        {
            const int first = static_cast<int>(all.size()) + 1;
            const Message page = find(code, type, first);
            EXPECT_TRUE(page.isSuccess());
            EXPECT_EQ(page.getInt("pagenum"), first / 10);
            total = page.isSuccess() ? page.getInt("total") : 0;
            all.insert(all.end(), page.getList("items").begin(), page.getList("items").end());
        }
        return all;
    }
};

constexpr int byPlace = 101;
constexpr int byName = 102;

} // namespace

TEST_F(RankingsTest, areOrderedByWhatTheyAreAbout)
{
    struct Case
    {
        int code;
        int type;
        const char* field;
    };
    for (const Case& c :
         {Case{1031, byPlace, "point"}, Case{1030, byPlace, "people"}, Case{1038, byPlace, "coin"},
          Case{1033, byPlace, "point"}, Case{1032, byPlace, "point"}, Case{1047, 0, "level"},
          Case{1047, 1, "attack"}, Case{1047, 2, "defense"}, Case{1047, 3, "agility"},
          Case{1048, 0, "attack"}, Case{1048, 1, "defense"}, Case{1048, 2, "speed"}})
    {
        SCOPED_TRACE(std::to_string(c.code) + " " + std::to_string(c.type));
        const std::vector<Record> all = readAll(c.code, c.type);
        EXPECT_THAT(all, SizeIs(Gt(100U)));
        EXPECT_TRUE(std::ranges::is_sorted(all, std::greater(),
                                           [&c](const Record& entry) { return entry.getNumber(c.field); }));
        for (int place = 0; const Record& entry : all)
        {
            EXPECT_EQ(entry.getInt("seq"), ++place);
        }
    }
    EXPECT_EQ(find(1047, 4, 1).resultCode(), 1030001U);
}

TEST_F(RankingsTest, findLordsByPlaceAndName)
{
    EXPECT_EQ(find(1031, byPlace, 35).getInt("pagenum"), 3);
    EXPECT_EQ(find(1031, byPlace, 202).resultCode(), 1030003U);
    EXPECT_EQ(find(1031, byPlace, 0).resultCode(), 1030003U);
    EXPECT_EQ(find(1031, byName, 1, "Nobody").resultCode(), 1030002U);
    const Message page = find(1031, byName, 1, "sieglinde");
    const auto entry = std::ranges::find(page.getList("items"), std::string("Sieglinde"),
                                         [](const Record& each) { return each.getText("name"); });
    ASSERT_NE(entry, page.getList("items").end());
    EXPECT_EQ(entry->getText("familyname"), "Oakshield");

    const Message card =
        ask(ProtocolCode::GetPlayerInfo, [](Record& order) { order.set("name", "Sieglinde"); });
    EXPECT_EQ(card.getRecord("simpleplayer").getInt("seq"), entry->getInt("seq"));
    EXPECT_EQ(card.getRecord("simpleplayer").getInt("point"), entry->getInt("point"));
}

TEST_F(RankingsTest, putNewLordsAtTheEndAndGrownOnesInTheMiddle)
{
    using practice::Figure;
    practice::PracticeServer other;
    Visitor oldtown(other);
    oldtown.signIn("/index/login?accountName=oldtown&password=x");
    oldtown.connect();
    oldtown.login();
    const auto placeOf = [](practice::World& world, Figure figure)
    {
        const practice::Lord& lord = world.lords.begin()->second;
        const auto ranked = rankLords(world, practice::zoneOf(lord.id), figure);
        return std::ranges::find(ranked, &lord) - ranked.begin();
    };
    for (const Figure figure :
         {Figure::prestige, Figure::population, Figure::wealth, Figure::attack, Figure::defence})
    {
        SCOPED_TRACE(static_cast<int>(figure));
        EXPECT_THAT(placeOf(server.world, figure), Gt(180));
        if (figure != Figure::population) // The oldtown is full of soldiers.
        {
            EXPECT_THAT(placeOf(other.world, figure), testing::AllOf(Gt(50), Lt(150)));
        }
    }
}

TEST_F(RankingsTest, changeWhileTimePasses)
{
    const auto names = [this](int code, int type)
    {
        std::vector<std::string> lords;
        for (const Record& entry : readAll(code, type))
        {
            lords.push_back(entry.getText(code == ProtocolCode::GetHeroRank ? "username" : "name"));
        }
        return lords;
    };
    const std::vector<std::string> famous = names(1031, byPlace);
    const std::vector<std::string> heroes = names(1047, 0);
    server.skip(10 * 24 * 3600);
    server.turn();
    EXPECT_NE(names(1031, byPlace), famous);
    EXPECT_NE(names(1047, 0), heroes);
}
