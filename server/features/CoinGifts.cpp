#include "server/features/CoinGifts.h"

#include "conf/GameDefine.h"
#include "net/ProtocolCode.h"
#include "server/features/Mails.h"
#include "server/features/Prizes.h"
#include "server/game/Letters.h"

namespace practice
{

namespace
{

/// The name alone tells who gets them.
void sendCoins(Call& call)
{
    const int coins = call.request.getInt("coin");
    Lord* const receiver = call.world.findLord(zoneOf(call.lord.id), call.request.getText("targetname"));
    require(receiver != nullptr, Refusal::noLordToGiveTo);
    require(receiver != &call.lord, Refusal::coinsToOneself);
    require(coins >= 0 && coins <= call.lord.coins, Refusal::tooFewCoinsToSend);
    call.reply.body.set("coin", call.lord.coins - coins);
    if (coins == 0)
    {
        return; // Nobody writes for nothing.
    }
    call.lord.coins -= coins;
    grant(call.world, *receiver, {GameDefine::AwardType_Coin, 0, coins});
    announce(call.world, call.lord, {Change::balance});
    deliver(call.world, *receiver,
            {.name = call.lord.name,
             .title = std::to_string(coins) + " coins for you",
             .content = firstLetters(call.request.getText("sign"), longestLetter)});
}

} // namespace

Feature coinGifts()
{
    return {.name = "coinGifts", .answers = {{ProtocolCode::SendCoin, sendCoins}}};
}

} // namespace practice
