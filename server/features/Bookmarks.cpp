/*
 * Keeps a list of named cells for each lord and answers the game's requests to change it. The list
 * lives in the lord's saved states, and bookmarksOf gives access to it. New lords get the capitals
 * and some sights from start, while grow fills the list to its limit. Each request goes through
 * change, which checks it, alters the list and answers with the whole list as it is then.
 */
#include "server/features/Bookmarks.h"

#include "net/ProtocolCode.h"
#include "server/features/Neighbours.h"
#include "server/game/Letters.h"
#include "server/world/Camps.h"
#include "server/world/Land.h"

#include <algorithm>

namespace practice
{

namespace
{

struct Bookmark
{
    int cell = 0;
    std::string name;

    SAVED_FIELDS(Bookmark, cell, name)
};

struct Bookmarks
{
    std::vector<Bookmark> bookmarks;

    SAVED_FIELDS(Bookmarks, bookmarks)
};

// Counts entries for change and grow; the limit below counts the letters of a name.
constexpr std::size_t mostBookmarks = 30;
constexpr int longestName = 30;

enum Operation
{
    add = 0,
    remove = 1,
    rename = 2,
    list = 3
};

// Gives the saved list itself, so changes through the reference stay with the lord.
std::vector<Bookmark>& bookmarksOf(Lord& lord)
{
    return lord.states.get<Bookmarks>().bookmarks;
}

/// Sights lie in the wild between two capitals.
void addSights(Lord& lord)
{
    struct Sight
    {
        std::string_view name;
        int level;
        int from; ///< One of the capitals, and the next one.
    };
    constexpr int radius = 40;
    // The last sight starts from capital 4 and needs capital 5, so there must be at least six
    // capitals.
    for (const Sight& sight : {Sight{"The old volcano", 9, 0}, Sight{"Castle in the lake", 11, 1},
                               Sight{"The great waterfall", 12, 2},
                               Sight{"Oasis of the thousand tents", 13, 3}, Sight{"The black cliff", 15, 4}})
    {
        const int from = capitals[sight.from];
        const int to = capitals[sight.from + 1];
        // A cell holds two coordinates, as thousands and remainder, so each is averaged by itself.
        // The plain average of 1000 and 2000 would be 1500, which moves the second coordinate from
        // 0 to 500.
        const int middle = cellAt((from / 1000 + to / 1000) / 2, (from % 1000 + to % 1000) / 2);
        const std::map<int, int> camps = campsIn(zoneOf(lord.id), Area::around(middle, radius));
        // The map goes from cell to level and is sorted by cell, so the lowest matching cell wins.
        // A sight without a camp of its level within the radius is left out.
        const auto camp =
            std::ranges::find_if(camps, [&sight](const auto& other) { return other.second == sight.level; });
        if (camp != camps.end())
        {
            bookmarksOf(lord).push_back({camp->first, std::string(sight.name)});
        }
    }
}

void start(World& world, Lord& lord)
{
    for (const int capital : capitals)
    {
        const Residence residence = residenceAt(world, zoneOf(lord.id), capital);
        if (residence)
        {
            bookmarksOf(lord).push_back({capital, residence.city->name});
        }
    }
    addSights(lord);
}

/// Every place is taken.
void grow(World& world, Lord& lord)
{
    std::vector<Bookmark>& bookmarks = bookmarksOf(lord);
    bookmarks.reserve(mostBookmarks);
    // Keeps what is already in the list and adds neighbours of the lord's own zone, from number 0
    // on. It relies on the zone having enough of them, each with at least one city.
    for (int number = 0; bookmarks.size() < mostBookmarks; ++number)
    {
        const Lord* const neighbour = world.findLord(neighbourId(zoneOf(lord.id), number));
        const City& city = neighbour->cities.front();
        bookmarks.push_back({city.grid, neighbour->name + " in " + city.name});
    }
}

std::vector<Record> describe(const std::vector<Bookmark>& bookmarks)
{
    std::vector<Record> records;
    std::ranges::transform(
        bookmarks, std::back_inserter(records),
        [](const Bookmark& bookmark)
        { return Record::defaults("collectmap").set("id", bookmark.cell).set("info", bookmark.name); });
    return records;
}

/// Games name a bookmark by its cell and its place in the list, which may have changed meanwhile.
std::vector<Bookmark>::iterator findBookmark(Call& call)
{
    std::vector<Bookmark>& bookmarks = bookmarksOf(call.lord);
    const auto bookmark = std::ranges::find(bookmarks, call.request.getInt("gridid"), &Bookmark::cell);
    // Refusing here lets callers erase or rename through the iterator without comparing it with
    // the end.
    require(bookmark != bookmarks.end(), Refusal::noSuchBookmark);
    return bookmark;
}

void change(Call& call)
{
    std::vector<Bookmark>& bookmarks = bookmarksOf(call.lord);
    const int cell = call.request.getInt("gridid");
    const std::string& name = call.request.getText("name");
    // Checked before the operation is known, so it holds for each type of request, even those that
    // don't use the name.
    require(countLetters(name) <= longestName, Refusal::wrongBookmark);
    switch (call.request.getInt("type"))
    {
    case add:
        require(isOnMap(cell), Refusal::bookmarkOffMap);
        // One cell can't be added twice, because remove and rename find a bookmark by its cell
        // alone.
        require(std::ranges::count(bookmarks, cell, &Bookmark::cell) == 0, Refusal::alreadyBookmarked);
        require(bookmarks.size() < mostBookmarks, Refusal::bookmarksFull);
        bookmarks.push_back({cell, name});
        break;
    case remove:
        bookmarks.erase(findBookmark(call));
        break;
    case rename:
        findBookmark(call)->name = name;
        break;
    // Nothing to change: the reply below carries the list after every operation that succeeds.
    case list:
        break;
    default:
        throw Refusal::wrongBookmark;
    }
    call.reply.body.set("collectmapinfo",
                        Record::defaults("collectmapinfo").set("collectmap", describe(bookmarks)));
}

} // namespace

Feature bookmarks()
{
    return {
        .name = "bookmarks", .answers = {{ProtocolCode::MapOperation, change}}, .start = start, .grow = grow};
}

} // namespace practice
