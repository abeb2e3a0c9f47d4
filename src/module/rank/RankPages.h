#pragma once

#include "module/comp/PageSteps.h"
#include "net/protocol/Record.h"

#include <string_view>
#include <vector>

struct Message;

/// A page of a ranking, as the server has sent it.
struct RankPage
{
    int type = 0;     ///< The code of the ranking; 0 when its screen has just been opened.
    int currPage = 1; ///< From 1, like the number of pages.
    int topPage = 1;
    std::vector<Record> currArrByArr;
    int rankType = 0; ///< The type of its RankOrder.
};

/// Turns the pages of a ranking, which the server cuts into tens, when a RankPager of the same name says so.
///
///     RankPages pages{"falconrank", [](int place) { MessageSender::ins().GetFalconRank(place); }};
class RankPages : public PageSteps
{
public:
    /// `request` asks for the page that holds a place. Places count from 1.
    RankPages(std::string_view name, std::function<void(int place)> request);

    /// Where the player is now. It isn't always the page that was asked for.
    RankPage read(const Message& reply);

    static int firstPlace(int page);
    static int pageOf(int place); ///< The first one for what is no place.
};
