#include "module/pay/PayView.h"

#include "StageTest.h"
#include "conf/BootConf.h"
#include "engine/platform/Browser.h"
#include "module/player/PlayerInfoLogic.h"

namespace
{

class PayViewTest : public StageTest
{
protected:
    PayViewTest()
    {
        addPicture("button_buy_greed_247_69_up", 247, 69);
        addPicture("comp_button_blue_167_69_up", 167, 69);
        BootConf::PAY_TYPE = BootConf::PAY_WEB_PAGE;
        BootConf::SIGN_SERVER = "https://sign.example";
        engine::setBrowser([this](const std::string&) { return ++payments > 0; });
    }

    void tapTwice(std::string_view button)
    {
        const Point place = middleOf(find(button));
        tap(place);
        pass(0.05);
        tap(place);
        pass(0.4);
    }

    int payments = 0;
};

} // namespace

TEST_F(PayViewTest, aPaymentBeginsOnce)
{
    for (const unsigned hasPaidBefore : {0, 1})
    {
        payments = 0;
        PlayerInfoLogic::ins().playerInfo.isPay = hasPaidBefore;
        const auto popup = engine::make<PayView>();
        popup->show();
        pass(0.4);
        tapTwice("button_buy");
        if (hasPaidBefore == 0)
        {
            tapTwice("button_choose_cancel");
            EXPECT_EQ(payments, 0);
            tapTwice("button_buy");
            tapTwice("button_choose_ok");
        }
        EXPECT_EQ(payments, 1);
        EXPECT_FALSE(popup->isOnStage());
    }
}
