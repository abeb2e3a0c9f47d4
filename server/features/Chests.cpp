#include "server/features/Chests.h"

#include "conf/GameDefine.h"
#include "net/ProtocolCode.h"
#include "server/features/Items.h"
#include "server/features/Prizes.h"

#include <algorithm>

namespace practice
{

namespace
{

struct Chance
{
    int chest;
    Prize prize;
};

constexpr int coin = GameDefine::AwardType_Coin;
constexpr int item = GameDefine::AwardType_Item;

/// A chest holds one of its rows. Each is worth the chest's price in the same shop, where a thousand coins
/// cost 10 Q-Cash. Shards have no price: there are enough for a whole hero or piece that nobody sells.
constexpr std::array chances{
    Chance{155, {coin, 0, 1000}},   Chance{167, {item, 2204, 20}},  Chance{167, {item, 2404, 20}},
    Chance{167, {item, 2506, 20}},  Chance{168, {item, 2300, 20}},  Chance{168, {item, 2305, 20}},
    Chance{168, {item, 2501, 20}},  Chance{169, {item, 1220, 20}},  Chance{169, {item, 1250, 20}},
    Chance{170, {item, 1510, 20}},  Chance{170, {item, 1620, 20}},  Chance{170, {item, 1750, 20}},
    Chance{170, {item, 1940, 20}},  Chance{171, {coin, 0, 20000}},  Chance{171, {coin, 0, 30000}},
    Chance{172, {coin, 0, 100000}}, Chance{172, {coin, 0, 120000}}, Chance{173, {item, 104, 8}},
    Chance{173, {item, 126, 7}},    Chance{173, {item, 184, 4}},    Chance{174, {item, 105, 11}},
    Chance{174, {item, 129, 5}},    Chance{174, {item, 192, 3}},    Chance{175, {coin, 0, 1000}},
    Chance{175, {item, 101, 3}},    Chance{175, {item, 326, 1}},
};

std::vector<Prize> draw(World& world, int chest)
{
    std::vector<Prize> possible;
    for (const Chance& chance : chances)
    {
        if (chance.chest == chest)
        {
            possible.push_back(chance.prize);
        }
    }
    std::vector<Prize> drawn;
    std::ranges::sample(possible, std::back_inserter(drawn), 1, world.luck);
    return drawn;
}

void openChest(Call& call)
{
    const int chest = call.request.getInt("boxid");
    const std::vector<Prize> prizes = draw(call.world, chest);
    require(!prizes.empty(), Refusal::notUsableHere);
    useItem(call, chest);
    call.reply.body.set("prizes", grantAll(call.world, call.lord, prizes));
}

} // namespace

Feature chests()
{
    return {.name = "chests", .answers = {{ProtocolCode::OpenChest, openChest}}};
}

} // namespace practice
