/*
 * Checks that a page whose order is refused asks the server for its list again, and that it gives
 * up when this question is refused as well. expectQuestion plays one such round for a page type, a
 * refused order and the question expected after it, and disposes of the page at the end, so that
 * the next round starts without it. The test itself is a table of such rounds.
 */
#include "module/ScreenFixture.h"
#include "module/alliance/FoundingPage.h"
#include "module/alliance/MemberListView.h"
#include "module/alliance/allianceControl/AllianceInvitationView.h"
#include "module/alliance/allianceControl/DiplomacyView.h"
#include "module/alliance/allianceControl/InviteView.h"
#include "module/alliance/allianceControl/PendingApplicationView.h"
#include "module/alliance/allianceControl/ViceHostView.h"
#include "module/building/lnn/RecruitView.h"
#include "module/market/buyAndSell/AutoTpList.h"
#include "module/market/buyAndSell/BuyView.h"
#include "module/market/buyAndSell/PendingView.h"
#include "module/player/PlayerFriendView.h"
#include "net/RequestEvents.h"

namespace
{

class RefusedOrdersTest : public ScreenFixture
{
protected:
    /// What the page asks for when it opens, and when a request has been refused.
    template<class Page>
    void expectQuestion(int order, int question)
    {
        SCOPED_TRACE(order);
        constexpr std::uint32_t systemBusy = 1014;
        auto& page = stage->addChild<Page>();
        // The page's opening questions have to be read away, or the first of them would be taken
        // for the reaction to the refusal.
        readToTheEnd();
        server.send(Message::refuse(order, systemBusy));
        EXPECT_EQ(server.request().head.id, question);
        readToTheEnd();
        // The counter serves every round, so it starts again from 0 here.
        refusals = 0;
        addListener(refusalOf(question), this, &RefusedOrdersTest::onRefusal);
        server.send(Message::refuse(question, systemBusy));
        // Silence proves something only after the refusal has arrived, hence the wait before the
        // check.
        EXPECT_TRUE(turnUntil([this] { return refusals == 1; }));
        EXPECT_TRUE(isSilent()) << "it would ask for ever";
        page.dispose();
    }

    void onRefusal() { ++refusals; }

    void readToTheEnd()
    {
        // The test's own question serves as an end mark: requests are read in the order they were
        // sent, so whatever the page had asked before is gone once this one turns up.
        MessageSender::ins().GetUserItems();
        while (server.request().head.id != ProtocolCode::GetUserItems)
        {
        }
    }

    int refusals = 0;
};

} // namespace

TEST_F(RefusedOrdersTest, whatMayBeGoneIsAskedForAgain)
{
    using namespace ProtocolCode;
    // Some pages or questions come up repeatedly, because different orders can make the same list
    // stale: FoundingPage reads its mails again after a refused answer to an invitation and after
    // a refused deletion.
    expectQuestion<BuyView>(ExchangeDeal, GetMarketSoldItems);
    expectQuestion<PendingView>(RetreatDeal, GetMyMarketSoldItems);
    expectQuestion<AutoTpList>(CancelAutoTraffic, GetAutoTrafficItems);
    expectQuestion<FoundingPage>(ProcessAllianceInvite, GetMailList);
    expectQuestion<FoundingPage>(DeleteMail, GetMailList);
    expectQuestion<MemberListView>(KickAllianceMember, GetAllianceMembers);
    expectQuestion<ViceHostView>(ChgUserAllianceRank, GetAllianceMembers);
    expectQuestion<PendingApplicationView>(ProcessAllianceApply, GetAllianceApplyInfo);
    expectQuestion<AllianceInvitationView>(SetFriendAlliance, GetAllianceApplyInfo);
    expectQuestion<InviteView>(InviteJoinAlliance, GetAllianceApplyInfo);
    expectQuestion<DiplomacyView>(FreeAllianceRelation, GetDiDuiAllianceInfo);
    expectQuestion<PlayerFriendView>(OPERATORFRIEND, PLAYERFRIEND);
    expectQuestion<RecruitView>(RecruitInnHero, GetInnHeroList);
}
