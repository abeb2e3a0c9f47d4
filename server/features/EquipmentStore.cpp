#include "server/features/EquipmentStore.h"

#include "conf/GameDefine.h"
#include "config/ShardConfig.h"
#include "config/TreaConfig.h"
#include "net/ProtocolCode.h"
#include "server/features/Heroes.h"

#include <algorithm>
#include <array>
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
        const int id = shard.itemID - 1000;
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

struct Piece
{
    int configId;
    int level;
};

/// The first hero wears the first seven. There are nine helmets, every grade, and a belt that is too good for
/// any smith.
constexpr auto grownTownPieces =
    std::to_array<Piece>({{610, 0}, {620, 4}, {630, 7}, {640, 12}, {650, 18}, {660, 19}, {670, 5},
                          {111, 0}, {112, 4}, {113, 7}, {210, 12}, {310, 18}, {410, 19}, {510, 3},
                          {910, 1}, {730, 0}, {121, 2}, {240, 9},  {350, 15}, {460, 6},  {570, 11}});

void grow(World& world, Lord& lord)
{
    constexpr int places = 7;
    for (const auto& [configId, level] : grownTownPieces)
    {
        lord.equipment.push_back({.id = world.nextId(), .configId = configId, .level = level});
    }
    const auto first = lord.equipment.end() - grownTownPieces.size();
    std::for_each(first, first + places,
                  [&lord](Equipment& piece) { piece.heroId = lord.heroes.front().id; });
}

Record describe(const Equipment& piece)
{
    constexpr int closedSocket = -1;
    constexpr int socketCount = 3;
    const EquipmentVO& kind = *findPiece(piece.configId);
    std::vector<Record> properties;
    for (const EquipProVO& property : kind.propertys)
    {
        properties.push_back(Record("Property")
                                 .set("ver", 1)
                                 .set("proID", property.proID)
                                 .set("name", propertyNames.at(property.proID))
                                 .set("value", static_cast<int>(property.value)));
    }
    const Record socket = Record("EquipmentHoldInfo").set("ver", 1).set("gemitemid", closedSocket);
    return Record::defaults(*Schema::ins().find("Weapon"))
        .set("weaponid", piece.id)
        .set("configid", piece.configId)
        .set("level", piece.level)
        .set("propertys", std::move(properties))
        .set("status", piece.heroId > 0 ? 1 : 0)
        .set("heroid", piece.heroId)
        .set("name", kind.name)
        .set("photoid", kind.photoid)
        .set("grade", kind.grade)
        .set("needrank", kind.needrank)
        .set("type", kind.type)
        .set("holeinfos", std::vector<Record>(socketCount, socket));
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

Equipment& pieceOf(Call& call, std::string_view field)
{
    const auto piece = std::ranges::find(call.lord.equipment, call.request.getInt(field), &Equipment::id);
    require(piece != call.lord.equipment.end(), Refusal::tooFewItems);
    return *piece;
}

int slotOf(const Equipment& piece)
{
    return findPiece(piece.configId)->type;
}

void wear(Call& call)
{
    Equipment& piece = pieceOf(call, "weaponid");
    const int hero = call.request.getInt("heroid");
    require(std::ranges::find(call.lord.heroes, hero, &Hero::id) != call.lord.heroes.end(),
            Refusal::foreignHero);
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
        require(dismissHero(call.lord, id), Refusal::foreignHero);
    }
    call.reply.body.set("type", type).set("id", id);
}

void buy(Call& call)
{
    const EquipmentVO* const kind = TreaConfig::ShopTreaMap().get(call.request.getInt("id"));
    require(kind != nullptr, Refusal::noSuchWare);
    require(kind->price <= call.lord.coins, Refusal::tooFewCoins);
    call.lord.coins -= static_cast<int>(kind->price);
    call.lord.equipment.push_back({.id = call.world.nextId(), .configId = kind->configid});
}

/// The smith pays half of what he asks.
void sell(Call& call)
{
    const Equipment piece = pieceOf(call, "id");
    call.lord.coins += static_cast<int>(findPiece(piece.configId)->price / 2);
    std::erase_if(call.lord.equipment, [&piece](const Equipment& other) { return other.id == piece.id; });
}

void trade(Call& call)
{
    call.request.getInt("type") == 1 ? buy(call) : sell(call);
    call.reply.body.set("id", call.request.getInt("id"));
    announce(call.world, call.lord, {Change::balance});
}

} // namespace

const EquipmentVO* findPiece(int configId)
{
    static const std::map<int, EquipmentVO> treasures = readTreasures();
    const auto treasure = treasures.find(configId);
    const EquipmentVO* const ware = TreaConfig::ShopTreaMap().get(configId);
    return ware || treasure == treasures.end() ? ware : &treasure->second;
}

int bonusOf(const Lord& lord, const Hero& hero, int property)
{
    double sum = 0;
    for (const Equipment& piece : lord.equipment)
    {
        if (piece.heroId != hero.id)
        {
            continue;
        }
        for (const EquipProVO& bonus : findPiece(piece.configId)->propertys)
        {
            sum += bonus.proID == property ? bonus.value : 0;
        }
    }
    return static_cast<int>(sum);
}

Feature equipment()
{
    return {.name = "equipment",
            .answers = {{ProtocolCode::GetUserWeapons, listPieces},
                        {ProtocolCode::DismissHeroOrWeapon, discard},
                        {ProtocolCode::ArmWeapon, wear},
                        {ProtocolCode::DisarmWeapon, takeOff},
                        {ProtocolCode::buySellWeapon, trade}},
            .start = start,
            .grow = grow};
}

} // namespace practice
