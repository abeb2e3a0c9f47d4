#include "Tour.h"
#include "module/sign/SignGameLogic.h"
#include "net/requests/MessageSender.h"

namespace
{

class TownTour : public Tour
{
protected:
    void enterTown()
    {
        tap("sign_play_now");
        waitFor("GameIntroductionView"); // The server doesn't know us yet.
        MessageSender::ins().CreateAccount(0, 0, 1, 0, 1, "Konrad", "Ravenhold");
        wait(1);
        SignGameLogic::ins().requestSignIn();
        waitFor("TownView");
        wait(2);
    }
};

} // namespace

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
