#include "module/mail/MailResultLogic.h"

#include "basedata/LanguageModel.h"
#include "config/BuildingDefine.h"
#include "module/building/BuildingLogic.h"
#include "module/mail/MailNotation.h"
#include "module/player/PlayerInfoLogic.h"
#include "utils/TextUtil.h"
#include "utils/Tool.h"

#include <algorithm>
#include <tuple>
#include <utility>

using notation::element;
using notation::Json;
using notation::member;
using notation::number;
using notation::numbers;
using notation::text;

namespace
{

/// In the order in which they are looked for.
constexpr std::array kinds{std::pair("CWhopRandom", Report::CWhopRandom),
                           std::pair("CAttackParForMail", Report::CAttackParForMail),
                           std::pair("CConveyPara", Report::CConveyPara),
                           std::pair("CRedePara", Report::CRedePara),
                           std::pair("CRelicPara", Report::CRelicPara),
                           std::pair("CUnitePara", Report::CUnitePara),
                           std::pair("CExploitPara", Report::CExploitPara),
                           std::pair("CSpyWarPara", Report::CSpyWarPara),
                           std::pair("CPlunderWarPa", Report::CPlunderWarPa)};

/// One side of a report.
struct Side
{
    int lord = 0;
    std::string name;
    int grid = 0;
    std::string lordName; ///< Some reports name the city.

    std::string withPlace() const { return name + Tool::ins().gridId2String(grid); }
};

Side readSide(const Json& city, std::string_view nameOf)
{
    return {number(member(city, "iUin")), text(member(city, nameOf)), number(member(city, "iCityGrid")),
            text(member(city, "szNick"))};
}

std::pair<Side, Side> readSides(const Json& body, Report::Kind kind)
{
    const Json& own = member(body, "CCitySumInfo");
    const Json& cities = member(body, "astCityInfo");
    switch (kind)
    {
    case Report::CWhopRandom:
        return {readSide(own, "szNick"),
                {.name = text(member(body, "szRandomName")), .grid = number(member(body, "iRandomPlace"))}};
    case Report::CExploitPara:
    {
        Side founded = readSide(own, "szNick");
        founded.grid = number(member(element(member(body, "astNewCityInfo"), 0), "iCityGrid"));
        return {readSide(own, "szNick"), founded};
    }
    case Report::CConveyPara:
    case Report::CRedePara:
    case Report::CRelicPara:
        return {readSide(element(cities, 0), "szCityName"), readSide(element(cities, 1), "szCityName")};
    default:
        return {readSide(element(cities, 0), "szNick"), readSide(element(cities, 1), "szNick")};
    }
}

std::string findOtherLord(const std::pair<Side, Side>& sides)
{
    const int me = static_cast<int>(PlayerInfoLogic::ins().playerInfo.id);
    const auto isOther = [me](const Side& side) { return side.lord != 0 && side.lord != me; };
    return isOther(sides.first) ? sides.first.lordName : isOther(sides.second) ? sides.second.lordName : "";
}

std::vector<PrizeVO> readPrizes(const Json& body)
{
    std::vector<PrizeVO> prizes;
    const Json& paid = member(body, "atPayPrize");
    const Json& list = paid.is_array() ? paid : member(body, "atAddedPrize");
    if (list.is_array())
    {
        for (const Json& prize : list)
        {
            prizes.emplace_back(number(member(prize, "iHarvestID")), number(member(prize, "iHarvestType")),
                                number(member(prize, "iHarvestData")), text(member(prize, "szRemark")));
        }
        return prizes;
    }
    const Json& scouted = element(member(body, "stSpyCity"), 0);
    if (scouted.is_object())
    {
        constexpr int allResources = 15;
        constexpr int resources = 2;
        prizes.emplace_back(allResources, resources, number(element(member(scouted, "atResCount"), 0)), "");
    }
    return prizes;
}

/// Before the battle, dead, and revived after it.
std::array<std::vector<int>, 3> readArmy(const Json& body, std::size_t side)
{
    const Json& counts = member(element(member(body, "astMainArmy"), side), "astArmyInfo");
    const auto read = [&counts](std::size_t part)
    { return numbers(member(element(counts, part), "ashArmy")); };
    return {read(0), read(1), read(2)};
}

/// `first`: the construct that the lists begin with.
std::vector<ReportRow> tableOf(const std::array<std::vector<int>, 3>& army, int first)
{
    const auto& [before, dead, revived] = army;
    const auto at = [](const std::vector<int>& list, std::size_t kind)
    { return kind < list.size() ? list[kind] : 0; };
    std::vector<ReportRow> rows;
    for (std::size_t kind = 0; kind < before.size(); ++kind)
    {
        if (before[kind] > 0)
        {
            rows.push_back({BuildingLogic::ins().nameOf(first + static_cast<int>(kind)), before[kind],
                            at(dead, kind), std::int64_t{before[kind]} - at(dead, kind) + at(revived, kind),
                            at(revived, kind)});
        }
    }
    return rows;
}

std::vector<WarStep> readSteps(const Json& body)
{
    std::vector<WarStep> steps;
    const Json& list = member(body, "stWarSteps");
    if (list.is_array())
    {
        for (const Json& each : list)
        {
            const auto part = [&each](std::size_t index) { return number(element(each, index)); };
            WarStep& step = steps.emplace_back();
            step.iASoldierID = part(1);
            step.iDSoldierID = part(3);
            step.iDSoliderNum = part(4);
            step.iHarmValue = part(5);
            step.iDeadNum = part(6);
            step.flag = part(8);
        }
    }
    return steps;
}

void readBattle(const Json& body, const std::pair<Side, Side>& sides, Report& report)
{
    constexpr int firstWithCarriers = BuildingDefine::MinID_Arms;
    constexpr int firstFighter = firstWithCarriers + 4; // Camps have nobody else.
    const bool isCamp = report.kind == Report::CWhopRandom;
    const auto attacker = readArmy(body, 0);
    const auto defender = readArmy(body, 1);
    report.attack = tableOf(attacker, firstWithCarriers);
    report.defend = tableOf(defender, isCamp ? firstFighter : firstWithCarriers);

    FightVO& fight = report.fight;
    fight.type = isCamp ? FightVO::camp : FightVO::city;
    fight.aId = sides.first.lord;
    fight.dId = sides.second.lord;
    fight.aName = sides.first.name;
    fight.dName = sides.second.name;
    fight.aGridId = sides.first.grid;
    fight.dGridId = sides.second.grid;
    std::tie(fight.aSoldierInit, fight.aSoldierDead, fight.aSoldierRevival) =
        std::tie(attacker[0], attacker[1], attacker[2]);
    std::tie(fight.dSoldierInit, fight.dSoldierDead, fight.dSoldierRevival) =
        std::tie(defender[0], defender[1], defender[2]);
    fight.fort = numbers(member(element(member(member(body, "CBillFortInfo"), "astFortInfo"), 0), "ashFort"));
    fight.steps = readSteps(body);
    fight.result = report.iWarResult.value_or(FightVO::draw);
    fight.award = report.prizes;
    fight.skipEnable = 1;
}

std::optional<SpyReport> readScouts(const Json& body)
{
    const Json& city = element(member(body, "stSpyCity"), 0);
    if (!city.is_object())
    {
        return std::nullopt;
    }
    SpyReport seen{.armies = numbers(member(member(city, "CCityArmy"), "ashArmy")),
                   .forts = numbers(member(member(city, "CCityFort"), "ashFort")),
                   .techs = numbers(member(member(city, "CPlayerTech"), "achTech"))};
    const Json& buildings = member(member(city, "CCityItem"), "astBuilding");
    if (buildings.is_array())
    {
        for (const Json& building : buildings)
        {
            seen.buildings.push_back(
                {number(member(building, "cBuildingID")), number(member(building, "cBuildingRank"))});
        }
    }
    return seen;
}

bool hasOutcome(Report::Kind kind)
{
    return kind == Report::CWhopRandom || kind == Report::CAttackParForMail || kind == Report::CSpyWarPara ||
           kind == Report::CExploitPara;
}

void readReport(const Json& content, Report& report)
{
    const auto* const found = std::ranges::find_if(kinds, [&content](const auto& kind)
                                                   { return member(content, kind.first).is_object(); });
    if (found == kinds.end())
    {
        return;
    }
    const Json& body = member(content, found->first);
    report.kind = found->second;
    const std::pair<Side, Side> sides = readSides(body, report.kind);
    report.from = sides.first.withPlace();
    report.to = sides.second.withPlace();
    report.otherLord = findOtherLord(sides);
    report.prizes = readPrizes(body);
    if (const Json& result = member(body, "iWarResult"); result.is_number())
    {
        report.iWarResult = number(result);
    }
    if (report.kind != Report::CSpyWarPara && report.kind != Report::CExploitPara)
    {
        report.iInvaderValue = number(member(body, "iInvaderValue"));
        report.iTargetValue = number(member(body, "iTargetValue"));
    }
    if (hasOutcome(report.kind))
    {
        report.attackerId = sides.first.lord;
    }
    if (report.isBattle())
    {
        readBattle(body, sides, report);
    }
    report.atConvRes = numbers(member(body, "atConvRes"));
    report.transported = numbers(member(member(body, "CCityArmy"), "ashArmy"));
    report.iSpySoldier = number(member(body, "iSpySoldier"));
    report.iLossSoldier = number(member(body, "iLossSoldier"));
    report.stSpyCity = readScouts(body);
}

} // namespace

Report MailResultLogic::GetMailContent(const MailInfo& mail) const
{
    const MailItem& item = mail.mailitem;
    Report report{.mailiterm = item, .title = item.title, .content = mail.content};
    if (item.type >= MailItem::report)
    {
        readReport(notation::parseFragment(mail.content), report);
    }
    else if (item.type == MailItem::inbox && item.subtype == MailItem::bill)
    {
        report.content = textOfBill(mail.content);
    }
    else if (item.type == MailItem::inbox && item.subtype == MailItem::gift)
    {
        report.content = text(member(notation::parse(mail.content), "desc"));
    }
    return report;
}

std::string MailResultLogic::textOfBill(const std::string& content) const
{
    enum Fate
    {
        traded = 1,
        expired = 2,
        cancelled = 3
    };
    const LanguageModel& texts = LanguageModel::ins();
    const Json bill = notation::parseFragment(content);
    const Json& trade = member(bill, "CExItemBill");
    if (!trade.is_object())
    {
        return member(bill, "CClearItemBill").is_object()    ? texts.getNationMsg("1106009")
               : member(bill, "CExpireItemBill").is_object() ? withoutMarkup(texts.getNationMsg("1106014"))
                                                             : "";
    }
    const std::string count = std::to_string(number(member(trade, "m_iCount")));
    const std::string price = std::to_string(number(member(trade, "m_iPrice")));
    const std::string goods =
        Tool::ins().getGoodsName(number(member(trade, "m_iType")), number(member(trade, "m_iSubType")));
    const int me = static_cast<int>(PlayerInfoLogic::ins().playerInfo.id);
    switch (number(member(trade, "iStats")))
    {
    case traded:
        if (number(member(trade, "m_iOwner")) == me)
        {
            return texts.getNationMsg("1106004") + "  " + count + " " + goods + " " +
                   texts.getNationMsg("1106002") + " " + price + " " + texts.getNationMsg("1106003");
        }
        return number(member(trade, "m_iBuyer")) == me
                   ? texts.getNationMsg("1106005", text(member(trade, "m_szBuyer")), price, count, goods)
                   : "";
    case expired:
        return texts.getNationMsg("1106007");
    case cancelled:
        return texts.getNationMsg("1106008") + count + " " + goods;
    default:
        return "";
    }
}
