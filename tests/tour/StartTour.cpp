/*
 * Checks the way into the game: a loading screen that comes and goes, a random player who has to
 * reach the town, and the exact set of screen events that nobody sends.
 */
#include "RandomPlayer.h"
#include "ScreenList.h"

TEST_F(Tour, start)
{
    waitFor("Loading");
    picture("loading");
    waitUntilGone("Loading");
}

TEST_F(RandomPlayer, findsTheWayIntoTheGame)
{
    server.signIn.notice = {.type = practice::SignInService::Notice::closable, .text = "Mind the geese"};
    play(30);
    waitUntilGone("Loading");
    constexpr int patience = 15; // Not every name is free.
    // Stops early once the town is seen, otherwise after 15 rounds.
    for (int tries = 0; tries < patience && !isSeen("TownView"); ++tries)
    {
        play(100);
    }
    playInTrouble(30);
    play(200);
    tellScreens();
}

TEST(ScreenList, everyScreenHasADoor)
{
    // These are there for whoever wants to send them.
    EXPECT_EQ(listUnsentEvents(), (std::set<std::string>{"OPEN_CHOOSE_SERVER", "OPEN_OPTION_LINK_ACCOUNT",
                                                         "OPEN_SUB_QUESTS_COMMIT", "OPEN_SUB_QUESTS_GET"}));
}
