/*
 * Asks the server for parts of the map, for places and for bookmarks, and compares them with the
 * world it keeps. A cell's number is its column times 1000 plus its row, and a window of 13 by 13
 * arrives column by column, so index i + 13 is the cell to the right and i + 1 the one below. One
 * test leaves the server aside and samples the terrain function directly.
 */
#include "ServerTest.h"
#include "net/ProtocolCode.h"
#include "server/world/Camps.h"
#include "server/world/Economy.h"
#include "server/world/Land.h"
#include "server/world/Terrain.h"

#include <gmock/gmock.h>

#include <set>

using practice::cellAt;
using practice::Terrain;

namespace
{

struct WorldMapTest : ServerTest
{
    /// The cells of the window with that corner.
    std::vector<Record> look(int corner)
    {
        return ask(ProtocolCode::GetMapData,
                   [corner](Record& body) { body.set("gridid", corner).set("width", 13).set("height", 13); })
            .getList("gridinfos");
    }

    // Six columns and six rows back from the town put it in the middle of the window, at index 6 *
    // 13 + 6 = 84.
    std::vector<Record> lookHome() { return look(lord().cities[0].grid - cellAt(6, 6)); }

    // Sends one operation and returns the names on the list in the reply. Type 0 adds, 1 removes,
    // 2 renames, and 3 is used here just to read the list.
    std::vector<std::string> bookmark(int type, int cell, const char* name = "")
    {
        const Message reply = ask(ProtocolCode::MapOperation, [&](Record& body)
                                  { body.set("type", type).set("gridid", cell).set("name", name); });
        std::vector<std::string> names;
        for (const Record& place : reply.getRecord("collectmapinfo").getList("collectmap"))
        {
            names.push_back(place.getText("info"));
        }
        return names;
    }
};

/// The numbers by which the map tells what lies in a cell.
enum CellType
{
    wildLand,
    city,
    camp
};

long count(const std::vector<Record>& cells, CellType type)
{
    return std::ranges::count_if(cells, [type](const Record& cell) { return cell.getInt("type") == type; });
}

} // namespace

TEST_F(WorldMapTest, showsHomeAmongOthers)
{
    player.enter();
    practice::City& home = lord().cities[0];
    home.armies[0] += 300;
    const std::vector<Record> cells = lookHome();
    ASSERT_EQ(cells.size(), 169U);
    EXPECT_EQ(cells[1].getInt("id"), cells[0].getInt("id") + 1) << "column by column";
    const Record& middle = cells[6 * 13 + 6];
    EXPECT_EQ(middle.getInt("id"), home.grid);
    EXPECT_EQ(middle.getInt("data"), home.id);
    EXPECT_EQ(middle.getText("owername"), "Wendel");
    EXPECT_EQ(middle.getInt("people"), practice::economy::peopleAtWork(home));
    EXPECT_EQ(middle.getInt("playerType"), 1) << "new players are marked";
    EXPECT_GE(count(cells, city), 6) << "the Outpost and neighbours";
    EXPECT_GE(count(cells, camp), 4);

    // After a week the mark for new players must be gone.
    server.skip(7 * 24 * 3600);
    home.grid += 1;
    EXPECT_EQ(lookHome()[6 * 13 + 6].getInt("playerType"), 0);
    // From 987 a window of 13 reaches 999, the last column and row.
    EXPECT_EQ(look(cellAt(987, 987)).size(), 169U) << "the last corner";
}

TEST_F(WorldMapTest, regionsAreMoreThanTiles)
{
    int ridges = 0;
    int lonelyPeaks = 0;
    for (int x = 300; x < 400; ++x)
    {
        for (int y = 300; y < 400; ++y)
        {
            const auto at = [&](int right, int down)
            { return practice::terrainAt(1, cellAt(x + right, y + down)); };
            if (at(0, 0) == Terrain::brook)
            {
                // Brooks run from left to right, so both neighbours in the row must carry the
                // water on or be a pond.
                for (const Terrain beside : {at(-1, 0), at(1, 0)})
                {
                    EXPECT_TRUE(beside == Terrain::brook || beside == Terrain::pond) << x << ", " << y;
                }
            }
            if (at(0, 0) == Terrain::mountains)
            {
                const std::set around{at(-1, 0), at(1, 0), at(0, -1), at(0, 1)};
                ++ridges;
                // Counts a peak that has neither mountains nor hills on any of its four sides.
                // Fewer than one in twenty may stand like that.
                lonelyPeaks += around.contains(Terrain::mountains) || around.contains(Terrain::hills) ? 0 : 1;
            }
        }
    }
    EXPECT_GT(ridges, 200);
    EXPECT_LT(lonelyPeaks, ridges / 20);
}

TEST_F(WorldMapTest, woodsAndMountainsGoOnInTheNextCell)
{
    // A wild cell's `data` has five digits: the country, then what crosses each corner in the
    // order above left, above right, below left, below right. In 41203 the country is 4, and 41203
    // / 100 % 10 gives 2 for the corner above right.
    constexpr int aboveLeft = 1000;
    constexpr int aboveRight = 100;
    constexpr int belowLeft = 10;
    constexpr int belowRight = 1;
    constexpr std::size_t height = 13;
    player.enter();
    const std::vector<Record> cells = look(cellAt(640, 400));
    for (const int country : {4, 8})
    {
        int joined = 0;
        const auto expectJoined = [&](std::size_t here, int corner, std::size_t next, int nextCorner)
        {
            const auto crossing = [&](const Record& cell, int digit)
            {
                // Towns, camps and cells of another country count as 0, so their neighbours may
                // not let anything cross towards them.
                const int data = cell.getInt("type") == wildLand ? cell.getInt("data") : 0;
                return data / 10000 == country ? data / digit % 10 : 0;
            };
            const int bears = crossing(cells[here], corner);
            EXPECT_EQ(bears, crossing(cells[next], nextCorner)) << here << ", " << next;
            // Two zeros agree as well, so pairs where something really crosses are counted.
            // Without that an empty region would pass.
            joined += bears > 0 ? 1 : 0;
        };
        // Stops before the last column, which has no neighbour to the right in the window.
        for (std::size_t i = 0; i + height < cells.size(); ++i)
        {
            expectJoined(i, aboveRight, i + height, aboveLeft);
            expectJoined(i, belowRight, i + height, belowLeft);
            // The last cell of a column has no neighbour below: index 12 is followed by 13, the
            // top of the next column.
            if (i % height + 1 < height)
            {
                expectJoined(i, belowLeft, i + 1, aboveLeft);
                expectJoined(i, belowRight, i + 1, aboveRight);
            }
        }
        EXPECT_GT(joined, 10) << country;
    }
}

TEST_F(WorldMapTest, findsLordsAndCamps)
{
    player.enter();
    const auto find = [this](const char* name)
    { return ask(ProtocolCode::MapSearch, [name](Record& body) { body.set("type", 1).set("info", name); }); };
    EXPECT_EQ(find("Wendel").getInt("gridid"), lord().cities[0].grid);
    // The search goes by name alone, so the answer is compared with the lord of that name in zone
    // 1, where the visitor lives.
    EXPECT_EQ(find("Aldric").getInt("gridid"), server.world.findLord(1, "Aldric")->cities[0].grid)
        << "the one of this zone";
    EXPECT_EQ(find("Nobody").resultCode(), 1008000U);
    EXPECT_EQ(find("").resultCode(), 1008000U);

    const int home = lord().cities[0].grid;
    const auto campsOf = [this, home](int level)
    {
        return ask(ProtocolCode::getPointListByWildLevel,
                   [=](Record& body) { body.set("gridid", home).set("wildLevel", level); })
            .getInts("pointList");
    };
    const std::vector<int> swamps = campsOf(1);
    ASSERT_EQ(swamps.size(), 10U);
    // Only the first and the last camp are compared, which shows the direction of the order but
    // not each step.
    EXPECT_LE(practice::squaredDistance(home, swamps[0]), practice::squaredDistance(home, swamps[9]));
    EXPECT_EQ(practice::campAt(1, swamps[0]), 1);
    // Finding no camp gives an empty list.
    EXPECT_TRUE(campsOf(15).empty()) << "the hard ones are far from people";
}

TEST_F(WorldMapTest, keepsBookmarks)
{
    player.enter();
    // The list before any change. Adding, renaming and removing cell 5007, column 5 and row 7,
    // must lead back to exactly this.
    const std::vector<std::string> first = bookmark(3, 0);
    EXPECT_EQ(first.size(), 12U) << "two pages: seven capitals and five sights";
    EXPECT_EQ(bookmark(0, 5007, "Nest").back(), "Nest");
    EXPECT_EQ(bookmark(2, 5007, "Nest of eagles").back(), "Nest of eagles");
    EXPECT_EQ(bookmark(1, 5007), first);
}

TEST_F(WorldMapTest, refuses)
{
    player.enter();
    struct Case
    {
        const char* name;
        int code;
        std::function<void(Record&)> fill;
        std::uint32_t refusal;
    };
    // These return the function that fills the body. They capture by value, because it runs long
    // after their arguments are gone.
    const auto window = [](int corner, int width)
    { return [=](Record& body) { body.set("gridid", corner).set("width", width).set("height", 13); }; };
    const auto bookmark = [](int type, int cell, std::string name = "")
    { return [=](Record& body) { body.set("type", type).set("gridid", cell).set("name", name); }; };
    // Sets the bookmark that the cases build on: 5007 is then taken, while 5008 is still free.
    ask(ProtocolCode::MapOperation, bookmark(0, 5007));
    // Windows of 13 that start at column or row 988 would reach 1000, one beyond the edge. The one
    // of width 999 from cell 1001 would just fit between the first and last columns, so its size
    // is what gets refused.
    const std::vector<Case> cases{
        {"column 0", ProtocolCode::GetMapData, window(7, 13), 1006000},
        {"row 0", ProtocolCode::GetMapData, window(7000, 13), 1006000},
        {"beyond the last column", ProtocolCode::GetMapData, window(988001, 13), 1006000},
        {"beyond the last row", ProtocolCode::GetMapData, window(1988, 13), 1006000},
        {"the whole world", ProtocolCode::GetMapData, window(1001, 999), 1006000},
        {"bookmarked twice", ProtocolCode::MapOperation, bookmark(0, 5007), 1009002},
        {"bookmark that is gone", ProtocolCode::MapOperation, bookmark(1, 5008), 1009003},
        {"bookmark off the map", ProtocolCode::MapOperation, bookmark(0, 5000), 1009004},
        {"endless name", ProtocolCode::MapOperation, bookmark(2, 5007, std::string(31, 'a')), 1009005},
        {"unknown operation", ProtocolCode::MapOperation, bookmark(9, 5007), 1009005},
    };
    for (const Case& c : cases)
    {
        SCOPED_TRACE(c.name);
        EXPECT_EQ(ask(c.code, c.fill).resultCode(), c.refusal);
    }

    // The steps are taken one by one, because enter() would also send a request to create a lord.
    // connect() replaces the connection of the first account.
    player.signIn("/index/login?accountName=oldtown&password=x"); // Whose list is full.
    player.connect();
    player.login();
    EXPECT_EQ(ask(ProtocolCode::MapOperation, bookmark(0, 5050)).resultCode(), 1009001U);
}
