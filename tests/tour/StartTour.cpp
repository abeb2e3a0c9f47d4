#include "RandomPlayer.h"

TEST_F(Tour, start)
{
    waitFor("Loading");
    picture("loading");
    waitUntilGone("Loading");
}

TEST_F(RandomPlayer, canNotDisturbTheStart)
{
    play(30);
    waitUntilGone("Loading");
    playInTrouble(30);
}
