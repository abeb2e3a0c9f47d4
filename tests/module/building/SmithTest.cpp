/*
 * Keeps a workshop view open while new lists of gems or equipment arrive, and checks what becomes
 * of the player's choice. The helpers change ItemLogic or EquipmentLogic first and send the event
 * afterwards, so that whoever hears it finds the new list. The choice is then read from the
 * request that reaches the server.
 */
#include "model/ItemInfo.h"
#include "module/ScreenFixture.h"
#include "module/building/blackSmith/EquipmentUpView.h"
#include "module/building/blackSmith/JewelView.h"
#include "module/equipment/EquipmentLogic.h"
#include "module/item/ItemLogic.h"
#include "module/player/PlayerInfoLogic.h"

namespace
{

constexpr int gem = 312;
constexpr int otherGem = 317;

/// The workshop, and news that come while the player chooses.
class SmithTest : public ScreenFixture
{
protected:
    static void bringGems(int count)
    {
        ItemLogic& items = ItemLogic::ins();
        items.jewelArr = {items.getItemInfo(gem), items.getItemInfo(otherGem)};
        items.getItemInfo(gem)->count = 4;
        items.getItemInfo(otherGem)->count = count;
        Notifier::ins().sendEvent(ItemLogic::ITEM_BACK);
    }

    static void bringPieces(const std::vector<int>& levels)
    {
        std::vector<WeaponPtr>& pieces = EquipmentLogic::ins().equipmentArr;
        pieces.clear();
        for (const int level : levels)
        {
            // The id is the place in the list plus one, so {7} followed by {7, 0} keeps piece 1
            // and adds a piece 2.
            pieces.push_back(
                std::make_shared<const Weapon>(Record::defaults("Weapon")
                                                   .set("weaponid", static_cast<int>(pieces.size()) + 1)
                                                   .set("level", level)));
        }
        Notifier::ins().sendEvent(EquipmentLogic::EQUIPMENT_INFO_BACK);
    }

    bool isBoxOpen() const { return stage->findByName("button_msg_ok") != nullptr; }
};

} // namespace

TEST_F(SmithTest, theFourthGemIsBoughtForThoseOnShow)
{
    PlayerInfoLogic::ins().playerInfo.point = 2000;
    bringGems(3);
    stage->addChild<JewelView>();
    press("gem_317");
    // The count goes from 3 to 4 behind the open view, and the request must still name 317.
    bringGems(4);
    press("button_transmute");
    EXPECT_EQ(server.request().getInt("itemid"), otherGem);
}

TEST_F(SmithTest, aGiftLeavesTheNumberOfStones)
{
    bringPieces({7});
    stage->addChild<EquipmentUpView>();
    server.request(); // For the lesson.
    tap("stones_3");
    bringPieces({7, 0});
    press("button_enhance");
    EXPECT_EQ(server.request().getInt("itemnum"), 3);
    // At level 10 the choice of 3 is dropped and the number is 1 again.
    bringPieces({10});
    press("button_enhance");
    EXPECT_EQ(server.request().getInt("itemnum"), 1) << "it needs others now";
}

TEST_F(SmithTest, theTopLevelIsAnnouncedOnce)
{
    bringPieces({18});
    stage->addChild<EquipmentUpView>();
    // The step from 18 to 19 opens the box. A later list with the piece still at 19 must not.
    bringPieces({19});
    EXPECT_TRUE(isBoxOpen());
    press("button_msg_ok");
    engine::FrameClock::ins().advance(1);
    bringPieces({19, 0});
    EXPECT_FALSE(isBoxOpen());
}
