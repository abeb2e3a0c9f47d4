#include "server/features/events/TopUpOffer.h"

#include "conf/GameDefine.h"
#include "config/ItemDefine.h"
#include "net/ProtocolCode.h"
#include "server/features/Mails.h"
#include "server/features/Prizes.h"
#include "server/features/events/Events.h"

#include <algorithm>
#include <array>

namespace practice
{

namespace
{

constexpr int coin = GameDefine::AwardType_Coin;
constexpr int material = GameDefine::AwardType_Material;
constexpr int item = GameDefine::AwardType_Item;

/// By the packs.
const std::array<std::vector<Prize>, qcashPacks.size()> gifts{{
    {{coin, 0, 500}, {item, 102, 2}},
    {{coin, 0, 2000}, {item, 103, 3}, {item, ItemDefine::LuckyCard, 2}},
    {{coin, 0, 6000}, {item, 104, 3}, {item, ItemDefine::LuckyCard, 5}},
    {{coin, 0, 25000}, {item, 105, 5}, {item, 167, 1}, {material, 307, 20}},
    {{coin, 0, 60000}, {item, 106, 5}, {item, 168, 1}, {material, 307, 50}},
}};

void show(Call& call)
{
    std::vector<Record> tiers;
    for (std::size_t index = 0; index < gifts.size(); ++index)
    {
        tiers.push_back(Record::defaults("stoInfo")
                            .set("needQcash", qcashPacks.at(index).qcash)
                            .set("prizes", describeAll(gifts.at(index))));
    }
    call.reply.body.set("stoArr", std::move(tiers));
}

} // namespace

void rewardTopUp(World& world, Lord& lord, const QCashPack& pack)
{
    const auto tier = std::ranges::find(qcashPacks, pack.qcash, &QCashPack::qcash) - qcashPacks.begin();
    if (isRunning(world, EventKind::topUpOffer))
    {
        deliver(world, lord,
                gift("A gift on top", "Thank you for " + std::to_string(pack.qcash) + " Q-Cash.",
                     gifts.at(tier)));
    }
}

Feature topUpOffer()
{
    return {.name = "topUpOffer", .answers = {{ProtocolCode::getSurpriseTopupOffer, show}}};
}

} // namespace practice
