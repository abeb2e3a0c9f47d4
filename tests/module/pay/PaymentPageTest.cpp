#include "module/pay/PaymentPage.h"

#include "conf/BootConf.h"
#include "conf/GameDefine.h"
#include "config/QCashPacks.h"
#include "engine/display/Stage.h"
#include "engine/platform/Browser.h"
#include "module/player/PlayerInfoLogic.h"
#include "net/LinkFixture.h"

namespace
{

class PaymentPageTest : public LinkFixture
{
};

} // namespace

TEST_F(PaymentPageTest, opensForTheBuyerAndAsksForTheBalanceAfterwards)
{
    std::string address;
    engine::setBrowser(
        [&address](const std::string& opened)
        {
            address = opened;
            return true;
        });
    BootConf::SIGN_SERVER = "https://sign.example";
    GameDefine::ZoneID = 3;
    PlayerInfoLogic::ins().playerInfo.id = 12003;
    const auto stage = engine::make<engine::Stage>(576.0F, 960.0F);
    PaymentPage::ins().open(qcashPacks[3], *stage);
    EXPECT_EQ(address, "https://sign.example/paypal/topay"
                       "?gameid=2001&userid=12003&gameZone=3&money=45.99&currency=USD");
    stage->dispatchEvent(engine::UiEvent::activate);
    EXPECT_EQ(server.request().head.id, ProtocolCode::GetUserInfo);
    stage->dispatchEvent(engine::UiEvent::activate);
    EXPECT_TRUE(isSilent()) << "once is enough";
}
