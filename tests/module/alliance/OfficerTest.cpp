/*
 * Plays an alliance's host on the pages for texts, attribute points, applications, invitations,
 * diplomacy and ranks. A test puts a page on the stage, takes the request it opens with, answers
 * it, presses buttons by name and compares the orders that reach the server. Requests are taken in
 * the order they were sent, so one left untaken would be mistaken for the next order. Several
 * tests share a pattern: a refused order is followed by silence, an accepted one by a fresh
 * question for the list.
 */
#include "AllianceFixture.h"
#include "module/alliance/allianceControl/AllianceInvitationView.h"
#include "module/alliance/allianceControl/DiplomacyView.h"
#include "module/alliance/allianceControl/DistributeAttributeView.h"
#include "module/alliance/allianceControl/IntroduceView.h"
#include "module/alliance/allianceControl/InviteView.h"
#include "module/alliance/allianceControl/OptionsView.h"
#include "module/alliance/allianceControl/PendingApplicationView.h"
#include "module/alliance/allianceControl/ViceHostView.h"
#include "module/comp/TextInput.h"
#include "net/RequestEvents.h"

using testing::ElementsAre;

namespace
{

class OfficerTest : public AllianceFixture
{
protected:
    void SetUp() override
    {
        // The fixture must have set up the game before the role is written, and the role must
        // stand before a page is made, since pages choose their buttons by it.
        AllianceFixture::SetUp();
        player().frank = AllianceMember::host;
    }

    TextInput& input(std::string_view name) const { return find<TextInput>(name); }

    // The order of the list carries the meaning: attack comes first, defence second. The free
    // points travel beside the list, not in it.
    static Message points(int attack, int defence, int free)
    {
        const auto item = [](int point)
        { return Record("allianceAddItem").set("value", 0).set("point", point); };
        Message reply = Message::reply(ProtocolCode::GetAllianceSkills);
        reply.body.set("adds", std::vector{item(attack), item(defence)}).set("freeskillpoint", free);
        return reply;
    }

    static std::vector<Record> letters(const std::vector<std::string>& names)
    {
        std::vector<Record> list;
        for (const std::string& name : names)
        {
            // The id is taken before the letter is added, so it is 100 plus the position: the
            // first name gets 100, the second 101. The tests below rely on this to tell whose
            // letter was answered.
            const Record form = Record("a_applyform").set("id", 100 + list.size()).set("time", 0);
            list.push_back(Record("a_apply_list").set("applyform", form).set("name", name));
        }
        return list;
    }

    static Message applyInfo(const Record& lists)
    {
        Message reply = Message::reply(ProtocolCode::GetAllianceApplyInfo);
        reply.body.set("applyinfo", lists);
        return reply;
    }
};

} // namespace

// The page sends one order for each changed text, told apart by the mask: 1 for the introduction,
// 2 for the announcement. Nothing may go out before the server's texts are there, or empty fields
// could replace what the alliance has written.
TEST_F(OfficerTest, textsAreSavedOnlyOnceTheyHaveCome)
{
    stage->addChild<IntroduceView>();
    server.request();
    press("button_ok");
    // A refused question leaves the page as unable to save as an unanswered one.
    refuse(ProtocolCode::GetAllianceDesc);
    press("button_ok");
    EXPECT_TRUE(isSilent());

    Message texts = Message::reply(ProtocolCode::GetAllianceDesc);
    texts.body.set("desc", "We are many.").set("info", "Bring rope.");
    answer(texts);
    // Typed between two equal answers: the second one must not put "Bring rope." back over it.
    input("input_announcement").enterText("Bring owls.");
    answer(texts); // For the profile below.
    const auto expectOrder = [&](int mask)
    {
        const Message order = server.request();
        EXPECT_EQ(order.getInt("mask"), mask);
        EXPECT_EQ(order.getText("info"), "Bring owls.");
    };
    press("button_ok");
    expectOrder(2);
    EXPECT_TRUE(isSilent()) << "the other text is as it was";
    constexpr std::uint32_t systemBusy = 1014;
    Notifier::ins().sendEvent(refusalOf(ProtocolCode::UpdateAllianceDesc),
                              Message::refuse(ProtocolCode::UpdateAllianceDesc, systemBusy));

    // The announcement is still unsaved after the refusal, so one press now sends both texts, the
    // introduction first.
    input("input_introduction").enterText("We are few.");
    press("button_ok");
    expectOrder(1);
    expectOrder(2);
    // Replies are matched to the orders in the order of sending: the introduction is saved, the
    // announcement refused. That is why the next press sends mask 2 alone.
    answer(Message::reply(ProtocolCode::UpdateAllianceDesc));
    refuse(ProtocolCode::UpdateAllianceDesc);
    EXPECT_FALSE(isShown("box_message")) << "not all is saved";
    press("button_ok");
    expectOrder(2);
    answer(Message::reply(ProtocolCode::UpdateAllianceDesc));
    EXPECT_EQ(textOf("box_message"), "Your changes are saved.");
    // Once everything is saved, three questions follow in just this order.
    EXPECT_THAT(server.requests(3), ElementsAre(1200, 1225, 1214));
}

// After a lost connection nobody knows whether the order arrived, so the server's texts decide: if
// they differ from the typed one the page stays, if they equal it the page closes.
TEST_F(OfficerTest, aLostConnectionLeavesTheTextsThatAreNotSaved)
{
    // Kept in a variable because the page is still asked for its state after it has left the
    // stage.
    const auto editor = engine::make<IntroduceView>();
    stage->addChild(editor);
    const auto answerWith = [](const std::string& announcement)
    {
        Message texts = Message::reply(ProtocolCode::GetAllianceDesc);
        texts.body.set("info", announcement);
        answer(texts);
    };
    answerWith("");
    input("input_announcement").enterText("Bring owls.");
    // In the first round the server still has the old empty text, in the second the typed one. The
    // typed text has to survive the first round to match in the second.
    for (const std::string saved : {"", "Bring owls."})
    {
        press("button_ok");
        Notifier::ins().sendEvent(lossOf(ProtocolCode::UpdateAllianceDesc));
        answerWith(saved);
        EXPECT_EQ(editor->isOnStage(), saved.empty());
    }
}

// The page keeps the points spent but not yet sent apart from the server's totals, and adds the
// two for display. New totals may therefore arrive at any time without losing or doubling a
// choice.
TEST_F(OfficerTest, attributePointsAreSpentOnce)
{
    stage->addChild<DistributeAttributeView>();
    server.request();
    answer(points(2, 4, 3));
    EXPECT_EQ(textOf("defence_bonus"), "6%");
    // Has no effect: points the server already counts cannot be taken back, so attack stays at 2.
    press("attack_minus");
    for (int tap = 0; tap < 2; ++tap)
    {
        press("attack_plus");
    }
    press("defence_plus");
    // Has no effect either, as two points went to attack and one to defence. Each defence point is
    // worth 1.5%, so 5 of them show 7.5%.
    press("defence_plus");
    EXPECT_EQ(textOf("attack_points"), "4");
    EXPECT_EQ(textOf("defence_bonus"), "7.5%");
    EXPECT_EQ(textOf("free_points"), "Free points: 0");
    press("attack_minus");

    // One attack and one defence point are still unsent: attack shows 2 + 1 = 3, and 4 - 2 = 2
    // points remain free.
    answer(points(2, 4, 4)); // The profile below has asked, and the alliance has gained one.
    EXPECT_EQ(textOf("attack_points"), "3");
    EXPECT_EQ(textOf("free_points"), "Free points: 2");
    press("attack_plus");
    press("button_ok");
    // Sends the increases, not the totals: attack 2 to 4 and defence 4 to 5. The last number
    // equals the free point left, 4 - 3. The new totals are asked for at once, without waiting for
    // a reply.
    EXPECT_THAT(server.request().getInts("adds"), ElementsAre(2, 1, 1));
    EXPECT_EQ(server.request().head.id, ProtocolCode::GetAllianceSkills);
    // The answer contains the sent points, so the page must have forgotten its own by now;
    // otherwise attack would show 6.
    answer(points(4, 5, 0));
    EXPECT_EQ(textOf("attack_points"), "4") << "not counted twice";
    press("button_ok");
    EXPECT_TRUE(isSilent()) << "there is nothing to spend";
}

// There are two letters but one prestige value, so Merle has none. Her row must still be there,
// with her own id in the order.
TEST_F(OfficerTest, applicationsWithoutPrestigeCanBeAnswered)
{
    stage->addChild<PendingApplicationView>();
    server.request();
    answer(applyInfo(Record("allianceapplyinfo")
                         .set("joinlist", letters({"Falk", "Merle"}))
                         .set("pointlist", std::vector{1200})));
    press("button_page_next"); // Is no answer.
    press("refuse_Merle");
    const Message order = server.request();
    EXPECT_EQ(order.getInt("userid"), 101);
    EXPECT_EQ(order.getInt("flag"), 1);
    refuse(ProtocolCode::ProcessAllianceApply);
    EXPECT_TRUE(isSilent());
    answer(Message::reply(ProtocolCode::ProcessAllianceApply));
    EXPECT_EQ(server.request().head.id, ProtocolCode::GetAllianceApplyInfo);
}

// Both orders go by name instead of id and differ in the flag: 0 invites, 1 withdraws. The typed
// name is sent untouched, with its leading space.
TEST_F(OfficerTest, invitationsAreSentAndTakenBackByName)
{
    stage->addChild<InviteView>();
    server.request();
    press("add_lord");
    EXPECT_TRUE(isSilent()) << "nobody is named";
    answer(applyInfo(Record("allianceapplyinfo").set("invitelist", letters({"Falk"}))));
    input("input_lord").enterText(" Merle");
    press("add_lord");
    Message order = server.request();
    EXPECT_EQ(order.getText("name"), " Merle");
    EXPECT_EQ(order.getInt("flag"), 0);
    press("withdraw_Falk");
    order = server.request();
    EXPECT_EQ(order.getText("name"), "Falk");
    EXPECT_EQ(order.getInt("flag"), 1);
    refuse(ProtocolCode::InviteJoinAlliance);
    EXPECT_TRUE(isSilent());
    answer(Message::reply(ProtocolCode::InviteJoinAlliance));
    EXPECT_EQ(server.request().head.id, ProtocolCode::GetAllianceApplyInfo);
}

// Accepting is followed at once by the three questions that refresh the profile, whereas a
// refusal, marked by result 1, changes nothing there and asks nothing.
TEST_F(OfficerTest, aNewFriendShowsInTheProfile)
{
    stage->addChild<AllianceInvitationView>();
    server.request();
    answer(applyInfo(Record("allianceapplyinfo").set("leaguelist", letters({"Greyfen", "Redmoor"}))));
    press("accept_Redmoor");
    EXPECT_EQ(server.request().getInt("targetallianceid"), 101);
    EXPECT_THAT(server.requests(3), ElementsAre(1200, 1225, 1214));
    press("refuse_Greyfen");
    EXPECT_EQ(server.request().getInt("resultid"), 1);
    EXPECT_TRUE(isSilent());
}

TEST_F(OfficerTest, relationsEndOnlyWhenConfirmed)
{
    stage->addChild<DiplomacyView>();
    server.request();
    Message relations = Message::reply(ProtocolCode::GetDiDuiAllianceInfo);
    relations.body.set("redata", Record("redata")
                                     .set("friends", std::vector{alliance(13, "Greyfen")})
                                     .set("enemys", std::vector{alliance(14, "Redmoor")}));
    answer(relations);
    // Opens a question first; the order leaves with its ok button, and cancelling sends nothing.
    press("end_Redmoor");
    press("button_choose_cancel");
    EXPECT_TRUE(isSilent());
    press("end_Redmoor");
    press("button_choose_ok");
    EXPECT_EQ(server.request().getInt("targetid"), 14);
    refuse(ProtocolCode::FreeAllianceRelation);
    EXPECT_TRUE(isSilent());
    answer(Message::reply(ProtocolCode::FreeAllianceRelation));
    EXPECT_EQ(server.request().head.id, ProtocolCode::GetDiDuiAllianceInfo);
}

// Vera gets no button to appoint her, Falk does. His id in the fixture's member list is 9, and
// flag 1 appoints.
TEST_F(OfficerTest, viceHostsAreAppointedAndDeposed)
{
    stage->addChild<ViceHostView>();
    server.request();
    answer(members(own, {"Hugo", "Vera", "Falk"}));
    EXPECT_FALSE(isShown("appoint_Vera"));
    press("appoint_Falk");
    Message order = server.request();
    EXPECT_EQ(order.getInt("userid"), 9);
    EXPECT_EQ(order.getInt("flag"), 1);
    answer(Message::reply(ProtocolCode::ChgUserAllianceRank));
    EXPECT_EQ(server.request().head.id, ProtocolCode::GetAllianceMembers);
}

TEST_F(OfficerTest, optionsAreThoseOfTheRole)
{
    engine::make<OptionsView>()->show();
    EXPECT_TRUE(isShown("option_dissolve"));
    stage->disposeChildren();
    // The emptied stage needs its layers again before another page can be shown on it.
    LayerManager::ins().init(*stage);
    // Changed before the second page is made, for the role decides which options it gets.
    player().frank = AllianceMember::viceHost;
    engine::make<OptionsView>()->show();
    EXPECT_TRUE(isShown("option_friendships"));
    EXPECT_FALSE(isShown("option_vice_hosts"));
}
