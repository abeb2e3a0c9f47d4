/*
 * Ties the application's events to the game's life. Construction sets up the shared lists and
 * registers the handlers; the game itself is made only when the stage's root exists. Going to the
 * background silences sounds, saves and stops rendering, and coming back reverses this and catches
 * up. Destruction takes the screens down before the shared services end.
 */
#include "Main.h"

#include "conf/LogicEventType.h"
#include "conf/LogicList.h"
#include "conf/PlugList.h"
#include "conf/SoundConfig.h"
#include "conf/SoundEventType.h"
#include "core/GameEnd.h"
#include "core/notice/Notifier.h"
#include "engine/platform/MainLoop.h"
#include "engine/text/Font.h"
#include "module/map/town/TownLogic.h"
#include "module/msgBox/LinkBoxes.h"
#include "module/optioin/CookieLogic.h"
#include "net/StringSocket.h"

Main::Main(engine::Application& application) : app(application)
{
    PlugList::ins().init();
    LogicList::ins().init();

    app.onStarted(*this, [this] { onRootCreated(); });
    app.onActivated(*this, [this] { onActivate(); });
    app.onDeactivated(*this, [this] { onDeactivate(); });
    app.onBackKey(*this, [this] { onBackKey(); });
    app.keepAwake(true);
    LinkView::use(std::make_unique<LinkBoxes>());
    // News rebuild lists, and a tap on a row that is replaced meanwhile would be lost.
    StringSocket::ins().waitWhile([this] { return app.stage().isTapUnderWay(); });
}

Main::~Main()
{
    // Null when the application ends before its root was created.
    if (game)
    {
        game->dispose();
        game.reset();
    }
    engine::MainLoop::ins().endTurn(); // Screens go before those whom they tell about it.
    GameEnd::run();
}

void Main::onRootCreated()
{
    // Registered before the game is made, so that none of its views can be built without the font.
    engine::FontLibrary::ins().registerBitmapFont("asset/font/Heading.fnt.xml");
    game = engine::make<Game>();
    app.stage().addChild(game);
    game->loading();
}

void Main::onActivate()
{
    // The first activation belongs to the start: there is nothing to catch up on, and the loading
    // screen asks for its own music, which the field's loop would disturb.
    if (_isFirst)
    {
        _isFirst = false;
    }
    else
    {
        Notifier::ins().sendEvent(SoundEventType::STOP_ALL); // A story may have gone on meanwhile.
        Notifier::ins().sendEvent(SoundEventType::LOOP, SoundConfig::FIELD);
        TownLogic::ins().catchUp();
    }
    app.startRendering();
}

void Main::onDeactivate()
{
    Notifier::ins().sendEvent(SoundEventType::STOP_ALL);
    // Saved at each deactivation, because a platform may end a background application without
    // running the destructor.
    CookieLogic::ins().save();
    app.stopRendering();
}

void Main::onBackKey()
{
    // Only announces the key; what goes back is up to whoever listens.
    Notifier::ins().sendEvent(LogicEventType::BACK_STAGE);
}
