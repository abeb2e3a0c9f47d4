#include "module/props/BuyItemBox.h"

#include "StageTest.h"
#include "model/ItemInfo.h"
#include "module/comp/TextInput.h"
#include "module/item/ItemLogic.h"
#include "module/player/QCashLogic.h"

namespace
{

class BuyItemBoxTest : public StageTest
{
};

} // namespace

TEST_F(BuyItemBoxTest, offersWhatTheBalanceCovers)
{
    constexpr int speedUp = 107;
    struct Case
    {
        int price;
        std::string typed;
        std::string amount;
    };
    ItemInfo& item = *ItemLogic::ins().getItemInfo(speedUp);
    QCashLogic::ins().setQcash(100);
    for (const auto& [price, typed, amount] : {Case{30, "2", "2"}, Case{30, "99", "3"}, Case{30, "0", "1"},
                                               Case{500, "5", "1"}, Case{0, "7", "1"}})
    {
        item.price = price;
        BuyItemBox::ins().showBuyItem(speedUp);
        auto& entry = find<TextInput>("input_amount");
        entry.enterText(typed);
        EXPECT_EQ(entry.text(), amount) << typed << " for " << price;
    }
}
