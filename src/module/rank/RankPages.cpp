/*
 * Translates between pages and places and turns a reply into a RankPage. The constructor ties the
 * four events of the RankPager to the steps of PageSteps, whose page numbers become first places
 * before the request is made.
 */
#include "module/rank/RankPages.h"

#include "module/comp/TurnPageLogic.h"
#include "module/rank/RankPager.h"
#include "net/protocol/Message.h"

#include <algorithm>
#include <limits>
#include <utility>

namespace
{

constexpr int pageSize = 10;
// Keeps firstPlace within an int even for the last page.
constexpr int mostPages = std::numeric_limits<int>::max() / pageSize;

} // namespace

RankPages::RankPages(std::string_view name, std::function<void(int place)> request)
    : PageSteps([ask = std::move(request)](int wanted) { ask(firstPlace(wanted)); })
{
    addListener(RankPager::orderFor(name, TurnPageLogic::HOMEPAGE), this, &RankPages::toFirst);
    addListener(RankPager::orderFor(name, TurnPageLogic::PREVIOUSPAGE), this, &RankPages::toPrevious);
    addListener(RankPager::orderFor(name, TurnPageLogic::NEXTPAGE), this, &RankPages::toNext);
    addListener(RankPager::orderFor(name, TurnPageLogic::LASTPAGE), this, &RankPages::toLast);
}

RankPage RankPages::read(const Message& reply)
{
    page = std::clamp(reply.getInt("pagenum"), 0, mostPages - 1) + 1; // The server counts from 0.
    lastPage = pageOf(reply.getInt("total"));
    return {reply.head.id, page, lastPage, reply.getList("items"), reply.getInt("type")};
}

int RankPages::firstPlace(int page)
{
    // Page 3 starts at place 21.
    return (page - 1) * pageSize + 1;
}

int RankPages::pageOf(int place)
{
    // Places 1 to 10 give page 1 and 11 gives 2; a total of 0 still makes one page.
    return (std::max(place, 1) - 1) / pageSize + 1;
}
