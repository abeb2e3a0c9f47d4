#include "server/features/EquipmentStore.h"

#include "conf/GameDefine.h"
#include "config/ShardConfig.h"
#include "config/TreaConfig.h"
#include "config/WorkshopConfig.h"
#include "net/ProtocolCode.h"
#include "server/features/Heroes.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <string_view>

namespace practice
{

namespace
{

/// Pieces that nobody sells. Their shards tell what they are like.
std::map<int, EquipmentVO> readTreasures()
{
    constexpr int pricePerGrade = 10'000;
    std::map<int, EquipmentVO> treasures;
    for (const ShardInfo& shard : ShardConfig::ShardArr())
    {
        if (shard.type != ShardInfo::equipment)
        {
            continue;
        }
        const int id = shard.wholeId();
        EquipmentVO& piece = treasures[id];
        piece.configid = id;
        piece.name = shard.name;
        piece.type = id / 10 % 10;
        piece.grade = shard.stat;
        piece.price = shard.stat * pricePerGrade;
        piece.photoid = shard.picID;
        for (const auto& [property, value] : {std::pair(GameDefine::EquipPro_Attack, shard.attack),
                                              {GameDefine::EquipPro_Defense, shard.defense},
                                              {GameDefine::EquipPro_AntiScout, shard.scout},
                                              {GameDefine::EquipPro_Informatics, shard.informatics},
                                              {GameDefine::EquipPro_SpeedUp, shard.speed},
                                              {GameDefine::EquipPro_Load, shard.load}})
        {
            if (value > 0)
            {
                EquipProVO& bonus = piece.propertys.emplace_back();
                bonus.proID = property;
                bonus.value = value;
            }
        }
    }
    return treasures;
}

/// By the number of the property.
constexpr std::array<std::string_view, 10> propertyNames{
    "", "Attack", "", "Defense", "Anti-Scout", "Informatics", "Speed Up", "Load", "Leader", "Agility"};

void start(World& world, Lord& lord)
{
    for (const int piece : {110, 120, 150, 170})
    {
        lord.equipment.push_back({.id = world.nextId(), .configId = piece});
    }
}

constexpr Socket emptySocket{.gem = 0};

struct Piece
{
    int configId;
    int level;
    std::array<Socket, WorkshopConfig::socketCount> sockets{};
};

/// The first hero wears the first seven. There are nine helmets, every grade, and a belt that is too good for
/// any smith.
constexpr auto grownTownPieces = std::to_array<Piece>({{610, 0, {{{317, 35}, emptySocket, {}}}},
                                                       {620, 4, {{{316, 12}, {318, 55}, emptySocket}}},
                                                       {630, 7, {{{}, emptySocket, {}}}},
                                                       {640, 12},
                                                       {650, 18, {{{313, 64}, {313, 48}, {314, 99}}}},
                                                       {660, 19, {{emptySocket, emptySocket, emptySocket}}},
                                                       {670, 5, {{{322, 16}, emptySocket, {}}}},
                                                       {111, 0},
                                                       {112, 4},
                                                       {113, 7},
                                                       {210, 12, {{{317, 22}, {}, {}}}},
                                                       {310, 18},
                                                       {410, 19},
                                                       {510, 3},
                                                       {910, 1},
                                                       {730, 0},
                                                       {121, 2},
                                                       {240, 9},
                                                       {350, 15},
                                                       {460, 6},
                                                       {570, 11}});

void grow(World& world, Lord& lord)
{
    constexpr int places = 7;
    for (const Piece& piece : grownTownPieces)
    {
        lord.equipment.push_back({.id = world.nextId(),
                                  .configId = piece.configId,
                                  .level = piece.level,
                                  .sockets = piece.sockets});
    }
    const auto first = lord.equipment.end() - grownTownPieces.size();
    std::for_each(first, first + places,
                  [&lord](Equipment& piece) { piece.heroId = lord.heroes.front().id; });
}

/// Every level adds a tenth of what the piece was forged with.
int valueAt(int level, const EquipProVO& bonus)
{
    return static_cast<int>(bonus.value + level * std::max(1.0, std::round(bonus.value / 10)));
}

int propertyOf(int gem)
{
    switch (WorkshopConfig::gemFamily(gem))
    {
    case WorkshopConfig::Gem::attack:
        return GameDefine::EquipPro_Attack;
    case WorkshopConfig::Gem::defense:
        return GameDefine::EquipPro_Defense;
    case WorkshopConfig::Gem::speed:
        return GameDefine::EquipPro_SpeedUp;
    case WorkshopConfig::Gem::none:
        break;
    }
    return 0;
}

Message describeBatch(const std::vector<Equipment>& all, std::size_t begin, std::size_t end)
{
    Message batch = Message::reply(ProtocolCode::GetUserWeapons);
    std::vector<Record> pieces;
    std::transform(all.begin() + begin, all.begin() + end, std::back_inserter(pieces), describe);
    batch.body.set("storage", all.size())
        .set("begincount", begin)
        .set("batchcount", end - begin)
        .set("weapons", std::move(pieces));
    return batch;
}

/// Only so many fit into a message for certain. The others follow the reply.
void listPieces(Call& call)
{
    constexpr std::size_t mostInBatch = 10;
    const std::vector<Equipment>& all = call.lord.equipment;
    call.reply = describeBatch(all, 0, std::min(all.size(), mostInBatch));
    for (std::size_t begin = mostInBatch; begin < all.size(); begin += mostInBatch)
    {
        call.world.push(call.lord, describeBatch(all, begin, std::min(all.size(), begin + mostInBatch)));
    }
}

int slotOf(const Equipment& piece)
{
    return findPiece(piece.configId)->type;
}

void wear(Call& call)
{
    Equipment& piece = pieceOf(call, "weaponid");
    const int hero = call.request.getInt("heroid");
    const auto wearer = std::ranges::find(call.lord.heroes, hero, &Hero::id);
    require(wearer != call.lord.heroes.end(), Refusal::foreignHero);
    require(wearer->level > findPiece(piece.configId)->needrank, Refusal::heroTooYoung);
    for (Equipment& other : call.lord.equipment)
    {
        if (other.heroId == hero && slotOf(other) == slotOf(piece))
        {
            other.heroId = 0; // Nobody wears two helmets.
        }
    }
    piece.heroId = hero;
    call.reply.body.set("heroid", hero).set("treaid", piece.id);
}

void takeOff(Call& call)
{
    Equipment& piece = pieceOf(call, "weaponid");
    call.reply.body.set("heroid", piece.heroId).set("weaponid", piece.id);
    piece.heroId = 0;
}

/// The game only asks for the heroes afterwards, so nothing else may change with a dismissal.
void checkDismissal(const Lord& lord, int id)
{
    const auto hero = std::ranges::find(lord.heroes, id, &Hero::id);
    require(hero != lord.heroes.end(), Refusal::foreignHero);
    require(hero->status != GameDefine::HeroStatus_OnMission && hero->status != GameDefine::HeroStatus_Return,
            Refusal::heroOnMission);
    require(std::ranges::find(lord.equipment, id, &Equipment::heroId) == lord.equipment.end(),
            Refusal::heroWearsEquipment);
    require(std::ranges::find(lord.cities, id, &City::defenceHero) == lord.cities.end(),
            Refusal::heroGuardsWall);
}

/// One request for both: heroes leave and pieces are thrown away.
void discard(Call& call)
{
    const int id = call.request.getInt("id");
    const int type = call.request.getInt("type");
    if (type == 1)
    {
        pieceOf(call, "id");
        std::erase_if(call.lord.equipment, [id](const Equipment& piece) { return piece.id == id; });
    }
    else
    {
        checkDismissal(call.lord, id);
        dismissHero(call.lord, id);
    }
    call.reply.body.set("type", type).set("id", id);
}

} // namespace

const EquipmentVO* findPiece(int configId)
{
    static const std::map<int, EquipmentVO> treasures = readTreasures();
    const auto treasure = treasures.find(configId);
    const EquipmentVO* const ware = TreaConfig::ShopTreaMap().get(configId);
    return ware || treasure == treasures.end() ? ware : &treasure->second;
}

int bonusOf(const Equipment& piece, int property)
{
    int sum = 0;
    for (const EquipProVO& bonus : findPiece(piece.configId)->propertys)
    {
        sum += bonus.proID == property ? valueAt(piece.level, bonus) : 0;
    }
    for (const Socket& socket : piece.sockets)
    {
        sum += propertyOf(socket.gem) == property ? socket.bonus : 0;
    }
    return sum;
}

int bonusOf(const Lord& lord, const Hero& hero, int property)
{
    int sum = 0;
    for (const Equipment& piece : lord.equipment)
    {
        sum += piece.heroId == hero.id ? bonusOf(piece, property) : 0;
    }
    return sum;
}

Equipment& pieceOf(Call& call, std::string_view field)
{
    const auto piece = std::ranges::find(call.lord.equipment, call.request.getInt(field), &Equipment::id);
    require(piece != call.lord.equipment.end(), Refusal::noSuchPiece);
    return *piece;
}

std::vector<Record> describeBonuses(const Equipment& piece)
{
    std::vector<Record> bonuses;
    for (const EquipProVO& bonus : findPiece(piece.configId)->propertys)
    {
        bonuses.push_back(Record::defaults("Property")
                              .set("proID", bonus.proID)
                              .set("name", propertyNames.at(bonus.proID))
                              .set("value", valueAt(piece.level, bonus)));
    }
    return bonuses;
}

Record describe(const Equipment& piece)
{
    const EquipmentVO& kind = *findPiece(piece.configId);
    std::vector<Record> sockets;
    for (const Socket& socket : piece.sockets)
    {
        sockets.push_back(Record::defaults("EquipmentHoldInfo")
                              .set("gemitemid", socket.gem)
                              .set("gemproperty", socket.bonus));
    }
    return Record::defaults("Weapon")
        .set("weaponid", piece.id)
        .set("configid", piece.configId)
        .set("level", piece.level)
        .set("propertys", describeBonuses(piece))
        .set("status", piece.heroId > 0 ? 1 : 0)
        .set("heroid", piece.heroId)
        .set("name", kind.name)
        .set("photoid", kind.photoid)
        .set("grade", kind.grade)
        .set("needrank", kind.needrank)
        .set("type", kind.type)
        .set("holeinfos", std::move(sockets));
}

Feature equipment()
{
    return {.name = "equipment",
            .answers = {{ProtocolCode::GetUserWeapons, listPieces},
                        {ProtocolCode::DismissHeroOrWeapon, discard},
                        {ProtocolCode::ArmWeapon, wear},
                        {ProtocolCode::DisarmWeapon, takeOff}},
            .start = start,
            .grow = grow};
}

} // namespace practice
