#include "Traveller.h"
#include "module/player/PlayerInfoLogic.h"

namespace
{

/// Joins and leads alliances with the grown town, whose lord has none.
class AllianceTour : public Traveller
{
protected:
    /// Puts our lord into Oakshield, whose host is Sieglinde.
    void joinOakshield(const char* role)
    {
        operate("alliance", {{"name", "Oakshield"}, {"role", role}});
        wait(2);
    }

    /// Ours, or for a lord without one the ways into another.
    void openAlliance()
    {
        tapInBar("button_alliance");
        wait(1);
    }

    void openTab(const std::string& tab)
    {
        tap(tab);
        wait(1);
    }

    void openOptions()
    {
        tap("button_options");
        waitFor("OptionsView");
        wait(0.5);
    }

    void openPanel(const std::string& option)
    {
        openOptions();
        tap(option);
        waitUntilGone("OptionsView");
        wait(1);
    }

    void leavePanel()
    {
        tap("button_back");
        waitUntilGone("button_back");
        wait(0.5);
    }

    /// A box tells something.
    void hear(const std::string& news)
    {
        waitForText(news);
        tap("button_msg_ok");
        wait(1);
    }
};

} // namespace

TEST_F(AllianceTour, foundsAnAlliance)
{
    enterTown("oldtown");
    visit("founding",
          [&]
          {
              openAlliance();
              waitFor("CreateAllianceView");
              picture("invitations");
              tap("refuse_Oakshield");
              wait(1);
              tap("refuse_Grey Heron");
              wait(1);
              picture("no invitations");
              openTab("tab_alliances");
              picture("all alliances");
              tap("button_page_last");
              wait(1);
              picture("last alliances");
              openTab("tab_create");
              tap("button_create");
              hear("Please enter a name for your alliance.");
              type("input_alliance", "OWLS of the moor");
              tap("button_create");
              waitForText("Your alliance is founded. May it last forever!");
              picture("founded");
          });
    EXPECT_EQ(PlayerInfoLogic::ins().playerInfo.familyName, "Owls of the moor");
    visit("alone",
          [&]
          {
              openAlliance();
              waitFor("AllianceInfoView");
              picture("profile");
              openTab("tab_members");
              picture("alone");
              openTab("tab_wars");
              picture("no wars");
              for (const std::string option : {"option_invitations", "option_applications",
                                               "option_diplomacy", "option_friendships", "option_vice_hosts"})
              {
                  openPanel(option);
                  picture("empty " + option);
                  leavePanel();
              }
              openOptions();
              tap("option_dissolve");
              tap("button_choose_ok");
              waitFor("button_map");
          });
    visit("dissolved",
          [&]
          {
              openAlliance();
              waitFor("CreateAllianceView");
          });
}

TEST_F(AllianceTour, joinsAndLeavesOakshield)
{
    enterTown("oldtown");
    visit("joining",
          [&]
          {
              openAlliance();
              tap("accept_Oakshield");
              waitForText("You have joined Oakshield.");
              picture("joined");
          });
    visit("a member",
          [&]
          {
              openAlliance();
              waitFor("AllianceInfoView");
              picture("profile");
              tap("button_introduction");
              wait(1);
              picture("introduction");
              leavePanel();
              tap("button_announcement");
              wait(1);
              picture("announcement");
              leavePanel();
              tap("button_relations");
              wait(1);
              picture("friends and enemies");
              leavePanel();
              openTab("tab_members");
              picture("members");
              tap("button_page_last");
              wait(1);
              picture("last members");
              openTab("tab_wars");
              picture("wars");
              openTab("tab_journal");
              picture("journal");
              for (const char* const page : {"second", "third", "fourth"}) // News of every kind.
              {
                  tap("button_page_next");
                  wait(1);
                  picture(std::string(page) + " page of the journal");
              }
              tap("button_page_last");
              wait(1);
              picture("first deeds");
              openTab("tab_alliances");
              picture("alliances");
          });
    visit("leaving",
          [&]
          {
              openAlliance();
              tap("button_leave");
              tap("button_choose_ok");
              waitForText("You have left the alliance.");
              picture("left");
              tap("button_msg_ok");
              wait(1);
              openAlliance();
              waitFor("CreateAllianceView");
          });
}

TEST_F(AllianceTour, appliesFromTheListOfAlliances)
{
    enterTown("oldtown");
    visit("applying",
          [&]
          {
              openAlliance();
              openTab("tab_alliances");
              scrollTo("lord_Sieglinde");
              tap("lord_Sieglinde");
              waitFor("RankTipsView");
              picture("host");
              tap("card_mail");
              waitFor("WriteMail");
              picture("letter to the host");
              tap("button_back");
              waitUntilGone("WriteMail");
              tap("card_alliance");
              waitFor("AllianceCard");
              picture("alliance of the host");
              tap("card_apply");
              hear("Your application is on its way.");
              picture("applied");
              tap("button_close");
              waitUntilGone("RankTipsView");
              wait(30);
              waitFor("AllianceView");
          });
    EXPECT_EQ(PlayerInfoLogic::ins().playerInfo.familyName, "Oakshield");
    visit("admitted",
          [&]
          {
              openAlliance();
              waitFor("AllianceInfoView");
              tap("button_relations");
              wait(1);
              tap("alliance_Grey Heron");
              waitFor("RankTipsView");
              picture("host of friends");
              tap("card_alliance");
              waitFor("AllianceCard");
              picture("friends, without a way to apply");
              tap("button_close");
              waitUntilGone("RankTipsView");
              leavePanel();
              openTab("tab_members");
              tap("member_Sieglinde");
              waitFor("RankTipsView");
              picture("host of our alliance");
          });
}

TEST_F(AllianceTour, takesThePlaceOfAnAbsentHost)
{
    enterTown("oldtown");
    joinOakshield("1");
    visit("the sceptre",
          [&]
          {
              openAlliance();
              openOptions();
              picture("options of a vice host");
              tap("button_close");
              waitUntilGone("OptionsView");
              openTab("tab_members");
              tap("replace_Sieglinde");
              waitFor("button_choose_ok");
              picture("question");
              tap("button_choose_ok");
              wait(3);
              openTab("tab_profile");
              picture("host");
          });
    EXPECT_EQ(PlayerInfoLogic::ins().playerInfo.frank, 9);
}

TEST_F(AllianceTour, leadsOakshield)
{
    enterTown("oldtown");
    joinOakshield("9");
    visit("lords",
          [&]
          {
              openAlliance();
              openOptions();
              picture("options of a host");
              tap("button_close");
              waitUntilGone("OptionsView");
              openPanel("option_applications");
              picture("applications");
              tap("button_page_last");
              wait(1);
              picture("last applications");
              tap("button_page_first");
              wait(1);
              tap("accept_Ada_Hill");
              hear("Your answer is on its way.");
              leavePanel();
              openPanel("option_invitations");
              type("input_lord", "Conrad");
              tap("add_lord");
              wait(3);
              picture("invitations");
              leavePanel();
              openPanel("option_vice_hosts");
              picture("members");
              openTab("tab_vice_hosts");
              picture("vice hosts");
          });
    visit("words and points",
          [&]
          {
              openAlliance();
              openPanel("option_texts");
              picture("texts");
              type("input_introduction", "Bread for everybody");
              tap("button_ok");
              hear("Your changes are saved.");
              picture("new introduction");
              openPanel("option_attributes");
              tap("attack_plus");
              picture("attributes");
          });
    visit("neighbours",
          [&]
          {
              openAlliance();
              openPanel("option_friendships");
              picture("requests");
              tap("accept_Seven Bridges");
              wait(1);
              leavePanel();
              openPanel("option_diplomacy");
              type("input_enemy", "Old Mill");
              tap("add_enemy");
              wait(3);
              picture("diplomacy");
              leavePanel();
              openOptions();
              tap("option_dissolve");
              tap("button_choose_ok");
              waitForText("Sorry, you cannot dissolve a alliance during active war period.");
              picture("at war");
              tap("button_msg_ok");
              wait(1);
              openTab("tab_wars");
              picture("wars");
          });
    visit("handing over",
          [&]
          {
              openAlliance();
              tap("button_leave");
              waitFor("button_msg_ok");
              picture("a host stays");
              tap("button_msg_ok");
              wait(1);
              openTab("tab_members");
              openOptions();
              tap("option_hand_over");
              wait(1);
              type("input_next_host", "Gerold");
              picture("next host");
              tap("button_ok");
              waitUntilGone("button_options");
              wait(1);
              picture("handed over");
          });
}
