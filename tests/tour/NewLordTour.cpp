#include "Tour.h"

TEST_F(Tour, newLord)
{
    tap("sign_play_now");
    waitFor("GameIntroductionView");
    wait(8);
    picture("introduction");
    tap("button_create");

    waitFor("PicAndName");
    wait(1);
    picture("portraits");
    tap("portrait_3");
    wait(1);
    picture("portrait");
    tapAt({288, 60});
    tap("female");
    wait(1);
    tap("button_create");
    wait(1);
    picture("name");
    type("input_name", "konstanze");
    tap("button_create");

    waitFor("SelectCountry");
    wait(1);
    tap("Bohemia");
    picture("nation");
    tap("button_create");

    waitFor("NewGuidCGView");
    for (int moment = 0; moment < 22; ++moment)
    {
        wait(moment < 6 ? 0.5 : 4);
        picture("story");
    }
    waitFor("TownView");
    wait(2);
    picture("town");
}
