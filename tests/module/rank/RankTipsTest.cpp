/*
 * Opens the card of a lord, presses its buttons and plays the server's replies and refusals to it.
 * The card offers actions according to its mode, the lord's id and the lord's alliance. It can
 * turn into the card of that alliance, for which it sends two requests and accepts replies about
 * that alliance alone. The card moves before it acts, so the clock has to advance between a press
 * and its effect. The fixture's listener records when the card has closed.
 */
#include "conf/LogicEventType.h"
#include "module/alliance/AllianceFixture.h"
#include "module/alliance/AllianceRankView.h"
#include "module/rank/RankTipsView.h"
#include "net/RequestEvents.h"

using testing::ElementsAre;

namespace
{

class RankTipsTest : public AllianceFixture
{
protected:
    void SetUp() override
    {
        AllianceFixture::SetUp();
        Notifier::ins().addListener(RankTipsView::CLOSED, &listener, &Listener::hear);
    }

    // Builds the server's answer about a lord. Alliance 0 means none and goes with an empty name.
    // The points, 3'000'000'000, are more than a signed 32-bit number holds.
    static Message lord(int id, int allianceId, int nation = 3)
    {
        Record lord("simpleplayer");
        lord.set("id", id).set("name", "Sigrun").set("nationid", nation).set("point", 3'000'000'000);
        lord.set("familyid", allianceId).set("familyname", allianceId == 0 ? "" : "Greyfen");
        Message reply = Message::reply(ProtocolCode::GetPlayerInfo);
        reply.body.set("simpleplayer", lord);
        return reply;
    }

    static void pass() { engine::FrameClock::ins().advance(1); }

    void openCard(const Message& reply, RankTipsView::Mode mode = RankTipsView::Mode::ranking)
    {
        engine::make<RankTipsView>(reply, mode)->show();
        pass();
    }

    // The press sends nothing by itself: the two requests, 1200 and 1203, leave once the card has
    // shrunk. Tests that answer or refuse them have to call this first.
    void lookAtAlliance()
    {
        press("card_alliance");
        EXPECT_TRUE(isSilent()) << "it shrinks first";
        pass();
        EXPECT_THAT(server.requests(2), ElementsAre(1200, 1203));
    }

    Listener listener;
};

} // namespace

TEST_F(RankTipsTest, offersWhatFitsTheLordAndThePlace)
{
    // The id of the fixture's own player, which the "myself" cases depend on: in the chat it
    // leaves no action at all, where lord 8 gets two.
    constexpr int me = 7;
    struct Case
    {
        const char* name;
        RankTipsView::Mode mode;
        int id;
        int alliance;
        std::vector<std::string> actions;
    };
    using enum RankTipsView::Mode;
    for (const Case& c :
         {Case{"with an alliance", ranking, 8, other, {"card_mail", "card_alliance"}},
          Case{"without", ranking, 8, 0, {"card_mail"}}, Case{"myself", ranking, me, 0, {"card_mail"}},
          Case{"in the chat", chat, 8, other, {"card_chat", "card_report"}},
          Case{"myself in the chat", chat, me, other, {}}})
    {
        SCOPED_TRACE(c.name);
        openCard(lord(c.id, c.alliance), c.mode);
        std::vector<std::string> shown;
        for (const char* action : {"card_mail", "card_alliance", "card_chat", "card_report"})
        {
            if (isShown(action))
            {
                shown.emplace_back(action);
            }
        }
        EXPECT_EQ(shown, c.actions);
        // Closes the card so that the next case starts from an empty screen, and take() empties
        // the listener for it.
        press("button_close");
        pass();
        EXPECT_EQ(listener.take(), "closeView ");
    }
}

TEST_F(RankTipsTest, knowsTheNationsThatThereAre)
{
    // Nation 3 has a name. The numbers 0, 8 and -1 lie outside the known ones and must leave the
    // line empty instead of being looked up.
    for (const auto& [nation, line] :
         {std::pair(0, "Nation: "), {3, "Nation: Lombardy"}, {8, "Nation: "}, {-1, "Nation: "}})
    {
        openCard(lord(8, 0, nation));
        EXPECT_EQ(textOf("fact_0109028"), line) << nation;
        press("button_close");
        pass();
    }
}

TEST_F(RankTipsTest, turnsIntoTheCardOfTheAllianceThatItAskedFor)
{
    player().familyID = 0;
    openCard(lord(8, other));
    answer(info(other, "Greyfen")); // For the screen below.
    answer(members(other, names(3)));
    EXPECT_TRUE(isShown("card_mail"));

    lookAtAlliance();
    // Both replies concern the player's own alliance, not the one asked for, so the lord's card
    // has to stay.
    answer(info(own, "Oakshield"));
    answer(members(own, names(3)));
    EXPECT_TRUE(isShown("card_mail"));
    answer(info(other, "Greyfen"));
    answer(members(other, {"Hugo", "Vera", "Falk"}));
    // The same members a second time: the checks follow both replies, so a repeated one must leave
    // the new card standing.
    answer(members(other, {"Hugo", "Vera", "Falk"}));
    EXPECT_FALSE(isShown("card_mail"));
    EXPECT_EQ(textOf("fact_0109035"), "Name: Greyfen");

    press("card_apply");
    EXPECT_EQ(server.request().getInt("id"), other);
    // A refusal keeps the button for another try, and the card opens no message box of its own.
    // The reply further down takes the button away and opens one.
    refuse(ProtocolCode::JoinAlliance);
    EXPECT_TRUE(isShown("card_apply"));
    EXPECT_FALSE(isShown("box_message"));
    answer(Message::reply(ProtocolCode::JoinAlliance));
    EXPECT_FALSE(isShown("card_apply"));
    EXPECT_EQ(textOf("box_message"), "Your application is on its way.");
}

TEST_F(RankTipsTest, closesWhenItsAllianceStaysUnknown)
{
    const auto refuseLook = [] { Notifier::ins().sendEvent(refusalOf(ProtocolCode::GetAllianceInfo)); };
    const auto reconnect = [] { Notifier::ins().sendEvent(LogicEventType::CONNECTED); };
    // Two ways to lose the answer: a refusal, and a new connection, after which the old request
    // will not be answered. Before the card has asked, neither concerns it; afterwards either one
    // closes it.
    for (const std::function<void()>& lose :
         {std::function<void()>(refuseLook), std::function<void()>(reconnect)})
    {
        openCard(lord(8, other));
        lose(); // Somebody else's trouble.
        EXPECT_TRUE(isShown("card_mail"));
        lookAtAlliance();
        lose();
        EXPECT_EQ(listener.take(), "closeView ");
        EXPECT_FALSE(LayerManager::ins().hasDialog());
        // Replies that come too late must not bring the closed card back.
        answer(info(other, "Greyfen"));
        answer(members(other, names(3)));
        EXPECT_FALSE(isShown("fact_0109035"));
    }
}

TEST_F(RankTipsTest, reportsOnlyOnceTheServerAgrees)
{
    openCard(lord(8, 0), RankTipsView::Mode::chat);
    press("card_report");
    EXPECT_EQ(server.request().getInt("reportPlayerID"), 8);
    // After a refusal the card stays open with its button, so the player can report again. Closing
    // and thanks wait for the agreeing reply.
    refuse(ProtocolCode::ChatReport);
    pass();
    EXPECT_TRUE(isShown("card_report"));
    answer(Message::reply(ProtocolCode::ChatReport));
    pass();
    EXPECT_EQ(listener.take(), "closeView ");
    EXPECT_EQ(textOf("box_message"), "Thank you. We will look into it.");
}

TEST_F(RankTipsTest, opensFromAListOnceTheLordIsKnown)
{
    // No row is pressed here: with the list on the stage, the reply about a lord is itself what
    // opens the card, and a refusal opens none.
    stage->addChild<AllianceRankView>();
    refuse(ProtocolCode::GetPlayerInfo);
    EXPECT_FALSE(LayerManager::ins().hasDialog());
    answer(lord(8, 0));
    EXPECT_TRUE(isShown("card_mail"));
}
