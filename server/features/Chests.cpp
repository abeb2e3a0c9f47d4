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

/// A chest holds one of its rows.
constexpr std::array chances{
    Chance{155, {coin, 0, 1000}},  Chance{167, {item, 2200, 2}},  Chance{167, {item, 2301, 2}},
    Chance{167, {item, 2402, 2}},  Chance{168, {item, 2203, 3}},  Chance{168, {item, 2204, 2}},
    Chance{168, {item, 2500, 3}},  Chance{169, {item, 1110, 2}},  Chance{169, {item, 1111, 2}},
    Chance{170, {item, 1114, 2}},  Chance{170, {item, 1115, 2}},  Chance{171, {coin, 0, 10000}},
    Chance{171, {coin, 0, 20000}}, Chance{172, {coin, 0, 80000}}, Chance{172, {coin, 0, 120000}},
    Chance{173, {item, 103, 5}},   Chance{173, {item, 126, 3}},   Chance{173, {item, 183, 5}},
    Chance{174, {item, 105, 5}},   Chance{174, {item, 129, 4}},   Chance{174, {item, 192, 2}},
    Chance{175, {coin, 0, 500}},   Chance{175, {item, 101, 3}},   Chance{175, {item, 326, 1}},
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
