/*
 * Walks through the ranking screens the way a player would, opening lists and cards, searching for
 * lords and alliances, and taking pictures on the way. The helpers end with a pause or a picture,
 * so the test bodies can go straight on to the next touch. Each visit opens the rankings anew.
 * Within a visit the order counts, since a card or message box has to be closed before what lies
 * under it is used again.
 */
#include "Tour.h"

/// Looks for lords in the rankings.
class RankTour : public Tour
{
protected:
    void openRankings()
    {
        tap("button_rank");
        waitFor("RankView");
        wait(1);
    }

    void choose(const std::string& choice)
    {
        tap(choice);
        wait(1);
        picture(choice);
    }

    void search(std::string_view text)
    {
        type("input_search", text);
        tap("button_search");
        wait(1);
    }
};

TEST_F(RankTour, seesWhoLeads)
{
    enterTown("oldtown");
    visit("rankings",
          [&]
          {
              openRankings();
              picture("prestige");
              search("oldtown"); // The list scrolls to us.
              tap("lord_Oldtown");
              waitFor("RankTipsView");
              picture("own card");
              tap("button_close");
              waitUntilGone("RankTipsView");
              // The names are std::string so that "tab_" + ranking joins them. The hero ranking
              // comes last and stays chosen for the loop below.
              for (const std::string ranking :
                   {"population", "wealth", "attack", "defence", "alliance", "hero"})
              {
                  choose("tab_" + ranking);
              }
              // The first three orders are tapped while tab_hero is still chosen. After
              // tab_equipment, order_defense is tapped a second time, now for the other ranking.
              for (const char* order : {"order_attack", "order_defense", "order_agility", "tab_equipment",
                                        "order_defense", "order_speed"})
              {
                  choose(order);
              }
              choose("button_page_last");
          });
}

TEST_F(RankTour, findsLordsAndTheirAlliances)
{
    enterTown();
    visit("a lord",
          [&]
          {
              openRankings();
              search("sieglinde");
              scrollTo("lord_Sieglinde");
              picture("found");
              tap("lord_Sieglinde");
              waitFor("RankTipsView");
              picture("card");
              tap("card_mail");
              waitFor("WriteMail");
              tap("button_back");
              waitUntilGone("WriteMail");
              tap("card_alliance");
              waitFor("AllianceCard");
              picture("alliance");
              tap("card_apply");
              waitForText("Your Embassy needs level 1 to join an alliance.");
              tap("button_msg_ok");
              wait(1);
              // The search field is needed next, so the card has to be gone first.
              tap("button_close");
              waitUntilGone("RankTipsView");
              search("Nobody");
              waitForText("There is no lord of this name in the ranking.");
              picture("unknown name");
              tap("button_msg_ok");
              wait(1);
              // From here on the same field takes a rank instead of a name: 201 is a place in the
              // list.
              tap("search_by_rank");
              search("201");
              picture("last page");
              tap("button_page_prev");
              wait(1);
              picture("page before");
              tap("lord_Delia_Mill");
              waitFor("RankTipsView");
              picture("lord without an alliance");
          });
    visit("an alliance",
          [&]
          {
              openRankings();
              tap("tab_alliance");
              wait(1);
              search("honest geese");
              picture("found");
          });
}
