#include "Tour.h"

TEST_F(Tour, start)
{
    waitFor("Loading");
    picture("loading");
    waitUntilGone("Loading");
}
