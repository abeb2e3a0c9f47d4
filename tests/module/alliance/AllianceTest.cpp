/*
 * Runs the alliance screens against prepared answers: which alliance's data they accept, how lists
 * keep their page, and what roles, dismissal and refusals change. A typical test puts a view on
 * the stage, reads away its opening requests, sends an answer or event and then checks texts,
 * buttons or the next request. Those opening requests matter, since one left unread would be taken
 * for the reaction under test. Player data is changed in the shared player record first and
 * announced by an event afterwards.
 */
#include "AllianceFixture.h"
#include "conf/LogicEventType.h"
#include "conf/PlugEventType.h"
#include "module/alliance/AllianceInfoView.h"
#include "module/alliance/AllianceRankView.h"
#include "module/alliance/AllianceView.h"
#include "module/alliance/CreateAllianceView.h"
#include "module/alliance/MemberListView.h"
#include "module/alliance/allianceControl/MsgRename.h"
#include "module/alliance/allianceControl/ViceHostView.h"
#include "module/alliance/infoView.h"
#include "module/comp/TurnPageLogic.h"

using testing::ElementsAre;

namespace
{

class AllianceTest : public AllianceFixture
{
protected:
    // Values are in tenths of a percent: 15 is shown as +1.5% and 20 as +2%.
    static Message skills(const std::vector<int>& values)
    {
        std::vector<Record> adds;
        for (const int value : values)
        {
            adds.push_back(Record("allianceAddItem").set("value", value).set("point", 0));
        }
        Message reply = Message::reply(ProtocolCode::GetAllianceSkills);
        reply.body.set("adds", adds);
        return reply;
    }

    static Message texts(const std::string& announcement)
    {
        Message reply = Message::reply(ProtocolCode::GetAllianceDesc);
        reply.body.set("info", announcement);
        return reply;
    }

    static Message invitations(int type, int subtype, const std::vector<std::string>& titles)
    {
        std::vector<Record> mails;
        for (const std::string& title : titles)
        {
            // The mail id is taken before the mail is added, so the first title gets 70 and the
            // second 71.
            mails.push_back(Record("mailitem").set("mailid", 70 + mails.size()).set("title", title));
        }
        Message reply = Message::reply(ProtocolCode::GetMailList);
        reply.body.set("type", type).set("subtype", subtype).set("mails", mails);
        return reply;
    }

    std::string page() const { return textOf("page_text"); }
    // Asks whether a button takes touches, not whether it is visible. The button has to be on the
    // stage; isShown is the one for those that may be missing.
    bool isOpen(std::string_view button) const { return stage->findByName(button)->isTouchable(); }
};

} // namespace

TEST_F(AllianceTest, theProfileWaitsForAllThreeAnswersAndForItsOwnAlliance)
{
    stage->addChild<AllianceInfoView>();
    EXPECT_THAT(server.requests(3), ElementsAre(1200, 1225, 1214));
    answer(texts("Bring rope."));
    answer(skills({15, 20}));
    // The third answer is there, but for somebody else's alliance, so the name must stay empty
    // until the own one comes.
    answer(info(other, "Greyfen"));
    EXPECT_EQ(textOf("fact_name"), "Name: ");
    answer(info(own, "Oakshield"));
    EXPECT_EQ(textOf("fact_name"), "Name: Oakshield");
    EXPECT_EQ(textOf("bonuses"), "Attack: +1.5%\nDefense: +2%\nFree points: 0");
    answer(info(other, "Greyfen")); // The player looks at somebody's card.
    EXPECT_EQ(textOf("fact_name"), "Name: Oakshield");

    // The item may have changed what the profile shows, so the three questions are asked anew.
    answer(Message::reply(ProtocolCode::UseAllianceItem)); // A flag was given.
    EXPECT_THAT(server.requests(3), ElementsAre(1200, 1225, 1214));
}

TEST_F(AllianceTest, aFriendlyAllianceLeadsToItsHost)
{
    stage->addChild<AllianceInfoView>();
    // Reads away the profile's own questions, so that the next two are those of the tapped friend.
    server.requests(3);
    answer(info(own, "Oakshield"));
    press("button_relations");
    press("alliance_Greyfen");
    EXPECT_THAT(server.requests(2), ElementsAre(1200, 1203));
    // The host's name becomes known with this answer, and the next request goes out under that
    // name. The same answer a second time must not ask for her again, or the card and its question
    // would keep calling each other.
    answer(info(other, "Greyfen", "Sigrun"));
    EXPECT_EQ(server.request().getText("name"), "Sigrun");
    answer(info(other, "Greyfen", "Sigrun")); // Her card asks for her alliance.
    EXPECT_TRUE(isSilent());
}

TEST_F(AllianceTest, theIntroductionIsThatOfTheOwnAlliance)
{
    const auto page = engine::make<infoView>(infoView::introduction);
    stage->addChild(page);
    // Both answers carry the same code, so the page has to tell them apart by the alliance's id;
    // otherwise the later one would replace the text.
    answer(info(own, "Oakshield"));
    answer(info(other, "Greyfen"));
    EXPECT_EQ(textOf("whole_text"), "Words of Oakshield");
}

TEST_F(AllianceTest, aListThatComesAgainKeepsItsPage)
{
    stage->addChild<MemberListView>();
    // 25 members fill three pages, 31 fill four, 11 fill two and 9 fill one. The page number
    // survives a new list as long as that page exists; with 11 members page 3 is gone and the list
    // falls back to the last one, 2/2.
    answer(members(own, names(25)));
    EXPECT_EQ(page(), "1/3");
    Notifier::ins().sendEvent(TurnPageLogic::LASTPAGE);
    EXPECT_EQ(page(), "3/3");
    EXPECT_TRUE(isShown("member_lord25"));
    EXPECT_FALSE(isOpen("button_page_next"));

    answer(members(other, {"Sigrun"})); // Somebody's card.
    EXPECT_EQ(page(), "3/3");
    answer(members(own, names(31)));
    EXPECT_EQ(page(), "3/4");
    EXPECT_TRUE(isOpen("button_page_next"));
    answer(members(own, names(11)));
    EXPECT_EQ(page(), "2/2");
    EXPECT_FALSE(isOpen("button_page_next"));
    // After a successful order the next list starts from page 1 again, though 12 members would
    // still have a page 2.
    answer(Message::reply(ProtocolCode::KickAllianceMember));
    answer(members(own, names(12)));
    EXPECT_EQ(page(), "1/2") << "the player has given an order";
    EXPECT_TRUE(isOpen("button_page_next"));
    answer(members(own, names(9)));
    EXPECT_EQ(page(), "1/1");
    EXPECT_FALSE(isOpen("button_page_next"));
    EXPECT_FALSE(isOpen("button_page_first"));
}

TEST_F(AllianceTest, aCoveredListLeavesThePanelsPagerAlone)
{
    auto& covered = stage->addChild<MemberListView>();
    auto& panel = stage->addChild<ViceHostView>();
    std::vector<std::string> lords = names(9);
    // Nine ordinary members and twelve named Vera, who are vice hosts. Both views get the same
    // answer but come to different numbers of pages.
    lords.resize(21, "Vera"); // The panel has one page, the list three.
    answer(members(own, lords));
    // Searches inside one view, because both have a button of this name and a search from the
    // stage couldn't tell them apart.
    const auto next = [](const View& view) { return view.findByName("button_page_next")->isTouchable(); };
    EXPECT_FALSE(next(panel));
    EXPECT_TRUE(next(covered));
    // The event carries no addressee, so the covered list has to ignore it by itself. With lord1
    // still there, it is on its first page.
    Notifier::ins().sendEvent(TurnPageLogic::NEXTPAGE);
    EXPECT_TRUE(covered.findByName("member_lord1")) << "it is the panel that turns";

    // The shorter list arrives while the panel lies on top. Once the panel has gone, the list's
    // button must fit its single page.
    answer(members(own, names(3)));
    panel.dispose();
    EXPECT_FALSE(next(covered)) << "uncovered";
}

TEST_F(AllianceTest, theButtonsOfTheMembersFollowTheRoles)
{
    struct Case
    {
        const char* viewer; ///< The first member is the player.
        bool canDismiss;
        bool canReplaceViceHost;
        bool canReplaceHost;
    };
    stage->addChild<MemberListView>();
    // The first letter of the viewer's name sets the role: lord is an ordinary member, Viola a
    // vice host, Hilda the host. An ordinary member may take a vice host's place, a vice host the
    // host's, and both officers may dismiss Vera. The role comes from the list here; the player
    // record is left as it is.
    for (const Case& c : {Case{"lord", false, true, false}, Case{"Viola", true, false, true},
                          Case{"Hilda", true, false, false}})
    {
        SCOPED_TRACE(c.viewer);
        answer(members(own, {c.viewer, "Vera", "Hugo"}));
        EXPECT_EQ(isShown("dismiss_Vera"), c.canDismiss);
        EXPECT_EQ(isShown("replace_Vera"), c.canReplaceViceHost);
        EXPECT_EQ(isShown("replace_Hugo"), c.canReplaceHost);
    }
}

TEST_F(AllianceTest, newRolesReachTheOpenScreen)
{
    // The role is set before the screen is made, which starts with the options button in view.
    player().frank = AllianceMember::host;
    engine::make<AllianceView>()->show();
    EXPECT_TRUE(isShown("button_options"));
    server.requests(3);
    const auto become = [](AllianceMember::Role role)
    {
        player().frank = role;
        Notifier::ins().sendEvent(LogicEventType::PLAYER_DETAIL_INFO);
    };
    // The options are left open, so that the loss of the office has to close them along with the
    // button.
    press("button_options");
    become(AllianceMember::member);
    EXPECT_FALSE(isShown("button_options"));
    engine::FrameClock::ins().advance(1);
    EXPECT_FALSE(isShown("option_invitations"));
    EXPECT_EQ(server.request().head.id, ProtocolCode::GetAllianceInfo) << "there may be another host";

    // While the bar is hidden, a new office must not bring the button back. The role is remembered
    // and shows when the bar returns.
    Notifier::ins().sendEvent(AllianceLogic::HIDEBARVIEW);
    become(AllianceMember::viceHost);
    EXPECT_FALSE(isShown("button_options")) << "friends and enemies have the screen for themselves";
    Notifier::ins().sendEvent(AllianceLogic::SHOWBARVIEW);
    EXPECT_TRUE(isShown("button_options"));
}

TEST_F(AllianceTest, onlyAnOfficersPanelsGoWithTheOffice)
{
    engine::make<AllianceView>()->show();
    const auto become = [](AllianceMember::Role role)
    {
        player().frank = role;
        Notifier::ins().sendEvent(LogicEventType::PLAYER_DETAIL_INFO);
        engine::FrameClock::ins().advance(1);
    };
    become(AllianceMember::viceHost);
    Notifier::ins().sendEvent(AllianceLogic::SHOWINTRODUCE);
    // Two panels are open now: the officer's with an input field, and the profile's text, which
    // needs no office.
    press("button_introduction"); // The profile's, for everybody.
    // A change from one office to the other must leave the officer's panel open; the fall to
    // ordinary member closes it, together with the box of MsgRename.
    become(AllianceMember::host);
    EXPECT_TRUE(isShown("input_announcement"));
    MsgRename::ins().showMsg();
    become(AllianceMember::member);
    EXPECT_FALSE(isShown("input_announcement"));
    EXPECT_FALSE(isShown("input_next_host"));
    EXPECT_TRUE(isShown("whole_text"));
}

TEST_F(AllianceTest, nobodyAsksForAnAllianceThatAnOfficerHasLeft)
{
    player().frank = AllianceMember::viceHost;
    const auto screen = engine::make<AllianceView>();
    screen->show();
    server.requests(3);
    // Set before the player record changes: the screen must know that the leaving is intended when
    // the event arrives, or it would ask for an alliance the player is no longer in.
    screen->setLeaving(true);
    player().frank = AllianceMember::member;
    player().familyID = 0;
    Notifier::ins().sendEvent(LogicEventType::PLAYER_DETAIL_INFO);
    EXPECT_TRUE(isSilent()) << "the refusal would take the place of the news";
}

TEST_F(AllianceTest, whoeverIsDismissedGoesHomeAndWhoeverIsTakenInSeesTheirAlliance)
{
    Listener listener;
    Notifier::ins().addListener(PlugEventType::OPEN_HOME, &listener, &Listener::hear);
    Notifier::ins().addListener(PlugEventType::OPEN_ALLIANCE, &listener, &Listener::hear);
    engine::make<AllianceView>()->show();
    // Player data arrives for many reasons. As long as the alliance stays the same, the event must
    // not lead anywhere.
    Notifier::ins().sendEvent(LogicEventType::PLAYER_DETAIL_INFO);
    EXPECT_EQ(listener.take(), "");
    // An alliance id of 0 means that the player has none. The screen for members then leads home,
    // and further down the screen for founders leads to the alliance once the id is set.
    player().familyID = 0;
    Notifier::ins().sendEvent(LogicEventType::PLAYER_DETAIL_INFO);
    EXPECT_EQ(listener.take(), std::string(PlugEventType::OPEN_HOME) + " ");

    engine::make<CreateAllianceView>()->show();
    Notifier::ins().sendEvent(LogicEventType::PLAYER_DETAIL_INFO);
    EXPECT_EQ(listener.take(), "");
    player().familyID = own;
    Notifier::ins().sendEvent(LogicEventType::PLAYER_DETAIL_INFO);
    EXPECT_EQ(listener.take(), std::string(PlugEventType::OPEN_ALLIANCE) + " ");
}

TEST_F(AllianceTest, pagesAskAgainWhenAPanelHasClosed)
{
    const auto screen = engine::make<AllianceView>();
    screen->show();
    server.requests(3);
    // The first pair fixes the type for the others. Every tab asks when it opens and once more
    // after the invitation panel above it has closed, since the panel may have changed what the
    // tab shows.
    for (const auto& [tab, request] : {std::pair(1, int(ProtocolCode::GetAllianceMembers)),
                                       {2, ProtocolCode::GetAllianceWarLogs},
                                       {3, ProtocolCode::GetAllianceLogs}})
    {
        SCOPED_TRACE(tab);
        screen->openTab(tab);
        EXPECT_EQ(server.request().head.id, request);
        Notifier::ins().sendEvent(AllianceLogic::SHOWINVITE);
        // Lets the panel come up before its question is read; the same step after the back button
        // lets it go.
        engine::FrameClock::ins().advance(1);
        EXPECT_EQ(server.request().head.id, ProtocolCode::GetAllianceApplyInfo);
        press("button_back");
        engine::FrameClock::ins().advance(1);
        EXPECT_EQ(server.request().head.id, request);
    }
}

TEST_F(AllianceTest, theListOfAlliancesIsPagedByTheServer)
{
    stage->addChild<AllianceRankView>();
    EXPECT_EQ(server.request().getInt("index"), 1);
    const auto showPage = [](int total, int pageNumber)
    {
        Message reply = Message::reply(ProtocolCode::GetAllianceList);
        reply.body.set("total", total).set("pagenum", pageNumber);
        answer(reply);
    };
    // The server counts pages from 0 and the screen from 1, so pagenum 0 of 25 alliances reads
    // 1/3. The index in a request is the number of the first row wanted: ten to a page, the third
    // page starts at 2 * 10 + 1 = 21.
    showPage(25, 0);
    EXPECT_EQ(page(), "1/3");
    Notifier::ins().sendEvent(TurnPageLogic::LASTPAGE);
    EXPECT_EQ(server.request().getInt("index"), 21);
    showPage(25, 2);
    // The last page is on show, so turning on must neither send a request nor leave the button
    // open.
    Notifier::ins().sendEvent(TurnPageLogic::NEXTPAGE);
    EXPECT_TRUE(isSilent());
    EXPECT_FALSE(isOpen("button_page_next"));

    // No rows still make one page. Without that lower limit the last page would lie before the
    // first, and the index would fall below 1.
    showPage(0, 0);
    EXPECT_EQ(page(), "1/1") << "nobody has founded one";
    Notifier::ins().sendEvent(TurnPageLogic::LASTPAGE);
    EXPECT_EQ(server.request().getInt("index"), 1);
}

TEST_F(AllianceTest, invitationsAreAnsweredByTheirOwnNumbers)
{
    player().familyID = 0;
    engine::make<CreateAllianceView>()->show();
    EXPECT_EQ(server.request().getInt("subtype"), 9);
    // A title is split at its apostrophes: the fourth field is the name and the eighth the
    // alliance's id. The second title ends with one more apostrophe, which does no harm; the third
    // has no such fields and gives an empty name and the id 0.
    answer(invitations(7, 9, {"a'b'c'Greyfen'd'e'f'13", "a'b'c'Oakshield'd'e'f'12'", "broken"}));
    // Type 3 is not the type these invitations came with, so its empty list must not clear them.
    answer(invitations(3, 0, {})); // The mailbox has asked.
    press("accept_Oakshield");
    EXPECT_EQ(server.request().getInt("id"), 12);
    press("accept_");
    EXPECT_EQ(server.request().getInt("id"), 0);
    // Accepting sends the alliance's id, 12, but refusing sends the mail's id: Oakshield is the
    // second mail and so has 71.
    press("refuse_Oakshield");
    EXPECT_THAT(server.request().body.getNumbers("ids"), ElementsAre(71));
    // Typed before the list is renewed, to see that new invitations don't wipe out what the player
    // has entered.
    find<TextField>("input_alliance").setText("Thornhold");
    answer(Message::reply(ProtocolCode::DeleteMail));
    EXPECT_EQ(server.request().head.id, ProtocolCode::GetMailList);
    answer(invitations(7, 9, {"a'b'c'Greyfen'd'e'f'13"}));
    EXPECT_FALSE(isShown("accept_Oakshield"));
    EXPECT_EQ(textOf("input_alliance"), "Thornhold");
}

TEST_F(AllianceTest, whatTheServerRefusesHasNotHappened)
{
    Listener listener;
    Notifier::ins().addListener(PlugEventType::OPEN_HOME, &listener, &Listener::hear);
    engine::make<AllianceView>()->show();
    server.requests(3);
    // Both screens are open at once, so that each refused order meets the screen that would react
    // to its success.
    engine::make<CreateAllianceView>()->show();
    server.request();
    for (const int code :
         {ProtocolCode::DelAlliance, ProtocolCode::QuitAlliance, ProtocolCode::CreateAlliance,
          ProtocolCode::ProcessAllianceInvite, ProtocolCode::DeleteMail})
    {
        refuse(code);
    }
    EXPECT_EQ(listener.take(), "");
    EXPECT_FALSE(isShown("box_message"));
    EXPECT_TRUE(isSilent());
    // A success at the end shows that the listener was able to hear something, which gives the
    // silence above its meaning.
    answer(Message::reply(ProtocolCode::CreateAlliance));
    EXPECT_NE(listener.take(), "");
    EXPECT_THAT(server.requests(2), ElementsAre(1002, 1029));
}
