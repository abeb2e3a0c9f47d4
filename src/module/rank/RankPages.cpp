#include "module/rank/RankPages.h"

#include "module/comp/TurnPageLogic.h"
#include "module/rank/RankPager.h"
#include "net/protocol/Message.h"

#include <algorithm>
#include <utility>

namespace
{

constexpr int pageSize = 10;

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
    page = reply.getInt("pagenum") + 1; // The server counts from 0.
    lastPage = std::max(1, (reply.getInt("total") + pageSize - 1) / pageSize);
    return {reply.head.id, page, lastPage, reply.getList("items"), reply.getInt("type")};
}

int RankPages::firstPlace(int page)
{
    return (page - 1) * pageSize + 1;
}

int RankPages::pageOf(int place)
{
    return (std::max(place, 1) - 1) / pageSize + 1;
}
