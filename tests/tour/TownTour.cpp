#include "Tour.h"

class TownTour : public Tour
{
};

TEST_F(TownTour, buildsACottage)
{
    enterTown();
    picture("town");
    tap("lot_5");
    waitFor("BuildInfoView");
    wait(1);
    picture("list");
    tap("construct_15");
    waitFor("InformationBoxView");
    wait(1);
    picture("cottage");
    tap("button_upgrade");
    wait(2);
    picture("building");
    wait(10);
    picture("built");
    tap("button_map");
    waitFor("CityView");
    wait(2);
    picture("city");
}
