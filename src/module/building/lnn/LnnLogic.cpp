#include "module/building/lnn/LnnLogic.h"

#include "conf/LogicEventType.h"
#include "core/logic/LocalLogic.h"
#include "module/hero/HeroLogic.h"
#include "module/item/ItemLogic.h"
#include "module/msgBox/MsgBox.h"
#include "module/player/PlayerInfoLogic.h"
#include "net/ServerEventType.h"
#include "net/protocol/Message.h"
#include "net/requests/MessageSender.h"

#include <algorithm>

void LnnLogic::listen()
{
    addListener(ServerEventType::LNN_REFRESH, this, &LnnLogic::onHeroes);
    addListener(ServerEventType::LNN_RECRUIT_HERO, this, &LnnLogic::onHired);
}

void LnnLogic::forget()
{
    heroArry.clear();
    city = 0;
    tRefreshTime = 0;
    nextTry = 0;
}

/// Another city has an inn of its own.
bool LnnLogic::isHere() const
{
    return city != 0 && city == PlayerInfoLogic::ins().playerInfo.currentCityID;
}

const std::vector<InnHero>& LnnLogic::getHeroList() const
{
    static const std::vector<InnHero> nobody;
    return isHere() ? heroArry : nobody;
}

int LnnLogic::secondsLeft() const
{
    const std::uint32_t now = LocalLogic::ins().serverTime;
    return isHere() && tRefreshTime > now ? static_cast<int>(tRefreshTime - now) : 0;
}

void LnnLogic::reqDueHeroes()
{
    constexpr std::uint32_t patience = 30; // A refusal opens a box, which nobody wants to close every second.
    const std::uint32_t now = LocalLogic::ins().serverTime;
    if (secondsLeft() == 0 && now >= nextTry)
    {
        nextTry = now + patience;
        reqRefreshLnnHero();
    }
}

void LnnLogic::reqRefreshLnnHero(int cityID, int itemID, int needbuy)
{
    MessageSender::ins().GetInnHeroList(cityID, itemID, needbuy);
}

void LnnLogic::reqRecruitHero(int index)
{
    MessageSender::ins().RecruitInnHero(index);
}

void LnnLogic::onHeroes(const Message& reply)
{
    if (!reply.isSuccess())
    {
        return;
    }
    heroArry.clear();
    for (const Record& offer : reply.getList("herolist"))
    {
        heroArry.emplace_back(offer);
    }
    city = reply.getInt("cityid");
    tRefreshTime = static_cast<std::uint32_t>(reply.getNumber("refreshtime"));
    nextTry = LocalLogic::ins().serverTime + 1; // Nobody new may have come yet, and screens ask at once.
    sendEvent(LogicEventType::LNN_GET_HERO_LIST);
    if (const int item = reply.getInt("itemID"); item > 0)
    {
        ItemLogic::ins().itemCountMinusOne(item);
        MsgBox::ins().showMsg("Refresh hero success");
    }
}

void LnnLogic::onHired(const Message& reply)
{
    if (!reply.isSuccess())
    {
        return;
    }
    const auto hired = std::ranges::find_if(
        heroArry, [&reply](const InnHero& hero)
        { return hero.configid == reply.getInt("configid") && hero.name == reply.getText("name"); });
    if (hired != heroArry.end())
    {
        hired->configid = 0;
    }
    sendEvent(LogicEventType::LNN_RECRUIT_HERO);
    HeroLogic::ins().reqHeroInfo();
}
