/*
 * Plays the server for the hero and equipment stores over a test link and watches what they ask
 * for and announce. A confirmed order carries no new data, so the stores must request the list it
 * changed. Equipment arrives in batches that are gathered until the whole storage is there, and
 * only then is EQUIPMENT_INFO_BACK sent, which the fixture counts in loads. Messages travel over
 * the link, so a test has to turn the loop with turnUntil() before it looks at a store.
 */
#include "module/equipment/EquipmentLogic.h"
#include "module/hero/HeroLogic.h"
#include "net/LinkFixture.h"
#include "net/ProtocolCode.h"

#include <ranges>

using testing::ElementsAre;

namespace
{

/// The stores of heroes and equipment, with the test as their server.
class HeroStoresTest : public LinkFixture
{
protected:
    void SetUp() override
    {
        LinkFixture::SetUp();
        EquipmentLogic::ins().listen();
        HeroLogic::ins().listen();
        addListener(EquipmentLogic::EQUIPMENT_INFO_BACK, this, &HeroStoresTest::onEquipment);
        server.send(Message::reply(ProtocolCode::UserLogin)); // Nobody may ask for anything before.
    }

    void onEquipment() { ++loads; }

    /// A part of the storage: pieces with these ids, of which the odd ones are worn.
    static Message batch(int storage, int first, const std::vector<int>& ids)
    {
        std::vector<Record> pieces;
        for (const int id : ids)
        {
            pieces.push_back(Record::defaults("Weapon")
                                 .set("weaponid", id)
                                 .set("heroid", id % 2 * 7)
                                 .set("propertys", std::vector{Record::defaults("Property")
                                                                   .set("proID", 1)
                                                                   .set("name", "Attack")
                                                                   .set("value", id)}));
        }
        Message reply = Message::reply(ProtocolCode::GetUserWeapons);
        reply.body.set("storage", storage).set("begincount", first).set("weapons", pieces);
        return reply;
    }

    static std::vector<int> ids(const std::vector<WeaponPtr>& pieces)
    {
        const auto numbers =
            pieces | std::views::transform([](const WeaponPtr& each) { return each->weaponid; });
        return {numbers.begin(), numbers.end()};
    }

    int loads = 0;
};

} // namespace

TEST_F(HeroStoresTest, confirmedOrdersBringWhatTheyChanged)
{
    Message discarded = Message::reply(ProtocolCode::DismissHeroOrWeapon);
    // Heroes and equipment are given up with the same protocol number, and the type alone tells
    // which list must be fetched again. Without it the reply counts as a dismissed hero.
    discarded.body.set("type", 1);
    struct Case
    {
        const char* name;
        Message reply;
        int request;
    };
    for (const Case& c :
         {Case{"appointed", Message::reply(ProtocolCode::ActiveHeroOrWeapon), ProtocolCode::GetHeroInfo},
          Case{"dismissed", Message::reply(ProtocolCode::DismissHeroOrWeapon), ProtocolCode::GetHeroInfo},
          Case{"discarded", discarded, ProtocolCode::GetUserWeapons},
          Case{"trained", Message::reply(ProtocolCode::startTrain), ProtocolCode::GetHeroInfo},
          Case{"worn", Message::reply(ProtocolCode::ArmWeapon), ProtocolCode::GetUserWeapons},
          Case{"taken off", Message::reply(ProtocolCode::DisarmWeapon), ProtocolCode::GetUserWeapons}})
    {
        SCOPED_TRACE(c.name);
        server.send(c.reply);
        EXPECT_EQ(server.request().head.id, c.request);
    }
}

TEST_F(HeroStoresTest, equipmentIsAnnouncedWhenAllOfItIsThere)
{
    EquipmentLogic& store = EquipmentLogic::ins();
    server.send(batch(5, 0, {1, 2, 3}));
    // A batch that begins at 0 starts the load afresh, so pieces 1 to 3 are not doubled. The next
    // one begins at 3 and brings 2, which makes the 5 of the storage and completes the load.
    server.send(batch(5, 0, {1, 2, 3})); // The load before broke off.
    server.send(batch(5, 3, {4, 5}));
    ASSERT_TRUE(turnUntil([&] { return loads > 0; }));
    EXPECT_EQ(loads, 1);
    EXPECT_THAT(ids(store.equipmentArr), ElementsAre(1, 2, 3, 4, 5));
    EXPECT_THAT(ids(store.noWear), ElementsAre(2, 4));
    // Hero 7 wears the odd pieces, whose Attack values add up to 9. The loose pieces 2 and 4 must
    // not count.
    EXPECT_EQ(store.bonusOf(7, "Attack"), 1 + 3 + 5);
    EXPECT_EQ(store.shopArr.size(), 42U);

    // A batch that begins at 3 has nothing to join now, and the refusal brings nothing either, so
    // neither may be announced. The empty storage that follows is complete at once and is the
    // second load.
    server.send(batch(1, 3, {6})); // Without what comes before.
    server.send(Message::refuse(ProtocolCode::GetUserWeapons, 1001001));
    server.send(batch(0, 0, {}));
    ASSERT_TRUE(turnUntil([&] { return loads == 2; }));
    EXPECT_TRUE(store.equipmentArr.empty());
}

TEST_F(HeroStoresTest, aRefusalLeavesTheHeroes)
{
    Message reply = Message::reply(ProtocolCode::GetHeroInfo);
    reply.body.set("heros",
                   std::vector{Record::defaults("HeroBaseInfo").set("heroid", 7).set("name", "Falk")});
    server.send(reply);
    HeroLogic& store = HeroLogic::ins();
    ASSERT_TRUE(turnUntil([&] { return !store.allHero.empty(); }));
    // Holding the pointer keeps the old object alive, so an equal pointer afterwards proves that
    // the store still has the same hero and not a new copy.
    const HeroPtr held = store.find(7);

    server.send(Message::refuse(ProtocolCode::GetHeroInfo, 1001001)); // The server had forgotten the player.
    EXPECT_EQ(server.request().head.id, ProtocolCode::UserLogin);
    EXPECT_EQ(store.find(7), held);
}
