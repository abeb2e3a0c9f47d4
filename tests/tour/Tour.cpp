/*
 * Plays the game in simulated time. Whatever waits, taps or drags comes down to step(), which
 * moves the main loop on by 25 ms, turns the application and then the practice server, and throws
 * when an error was logged, a request had no answer or the waiting overlay stayed too long.
 * Widgets are looked up through Sight again at every poll, and touches go to the stage as points.
 * Failures are exceptions from fail(): visit() catches them and opens the game anew, elsewhere
 * they end the test.
 */
#include "Tour.h"

#include "engine/clock/FrameClock.h"
#include "engine/platform/Log.h"
#include "engine/platform/MainLoop.h"
#include "engine/platform/TextEntry.h"
#include "engine/platform/WallClock.h"
#include "module/sign/SignGameLogic.h"
#include "net/requests/MessageSender.h"
#include "server/Feature.h"
#include "server/features/Guide.h"

#include <GLES2/gl2.h>

#include <algorithm>
#include <array>
#include <cstdlib>
#include <ctime>
#include <filesystem>
#include <stdexcept>
#include <utility>

using engine::DisplayObject;
using engine::EditKey;
using engine::MainLoop;
using engine::Point;
using engine::TextEntry;
using engine::TouchPhase;

namespace
{
constexpr int stepMilliseconds = 25;
constexpr std::string_view waitingOverlay = "LoadingMCWaiting";

/// TOUR_ZOOM=2 shows the screens as sharp as a phone does.
std::unique_ptr<engine::Application> openWindow()
{
    engine::ApplicationSettings window{.title = "Tour", .verticalSync = false};
    // Without the variable the window keeps the size that the settings start with. Otherwise both
    // sides of the stage are multiplied and cut to whole pixels.
    if (const char* const zoom = std::getenv("TOUR_ZOOM"))
    {
        window.windowWidth = static_cast<int>(window.stageWidth * std::strtof(zoom, nullptr));
        window.windowHeight = static_cast<int>(window.stageHeight * std::strtof(zoom, nullptr));
    }
    return std::make_unique<engine::Application>(window);
}

/// Where the pictures of the running tour go.
std::filesystem::path pictureFolder()
{
    // There is a current test only while one runs, and the constructor of a fixture already counts
    // as that. The folder bears the name of the test without its suite, so names should differ
    // between suites as well.
    const auto* const tour = testing::UnitTest::GetInstance()->current_test_info();
    return std::filesystem::path(PROJECT_FOLDER) / "build" / "tour" / tour->name();
}

/// How long the processor has worked for this thread.
double secondsOfWork()
{
    timespec time{};
    clock_gettime(CLOCK_THREAD_CPUTIME_ID, &time);
    return static_cast<double>(time.tv_sec) + static_cast<double>(time.tv_nsec) / 1e9;
}

std::string quoted(std::string_view name)
{
    return '"' + std::string(name) + '"';
}
} // namespace

/// Ends when much time has passed for the game, and we have worked for long. That isn't the time on the wall:
/// a busy machine also loads pictures slowly.
class Tour::Patience
{
public:
    // Both limits must have passed. 30 seconds of the game are 1200 steps; if those took 3 seconds
    // of work, the waiting goes on until 10 are used up.
    bool isOver() const { return MainLoop::ins().milliseconds() > gameEnd && secondsOfWork() > end; }

private:
    std::int64_t gameEnd = MainLoop::ins().milliseconds() + 30'000;
    double end = secondsOfWork() + 10;
};

Tour::Tour(BootConf::PayType payment) : server({.clock = engine::wallClockMilliseconds}), payType(payment)
{
    MainLoop::ins().setSpeed(0); // Time passes with our steps, so that the same tour always looks the same.
    std::filesystem::remove_all(pictureFolder()); // Those of earlier tours.
    std::filesystem::create_directories(pictureFolder());
    // The listener holds this, so the destructor has to take it away again.
    engine::log::hearErrors([this](std::string_view error) { hearError(error); });
    start();
}

Tour::~Tour()
{
    engine::log::hearErrors({});
}

void Tour::hearError(std::string_view error)
{
    // The check for empty is needed because an empty text is found in every string, and then no
    // error would count.
    if (expectedErrors.empty() || error.find(expectedErrors) == std::string_view::npos)
    {
        // Only noted here; step() raises it later, outside of the logger. A second error before
        // that replaces the first.
        loggedError = error;
    }
}

void Tour::start()
{
    // Order matters: the game and the sight were built on the application and its stage, so they
    // go before it. The patience of the old overlay must not run on into the new game. On the
    // first call all of these are still empty.
    overlay.reset();
    game.reset();
    sight.reset();
    application.reset(); // The window before the next one.
    application = openWindow();
    sight.emplace(application->stage());
    game = std::make_unique<MainAndroid>(*application, server.signInAddress(), payType);
}

void Tour::step()
{
    MainLoop::ins().skip(stepMilliseconds);
    // With 8, seven steps go by unseen and the eighth is drawn. 1 draws every step; 0 is not
    // allowed, as it is a divisor.
    if (++steps % stepsForADrawing == 0)
    {
        application->turn();
        glFinish(); // Nothing else slows a tour down, and frames that wait to be drawn fill the memory.
    }
    else
    {
        application->turnUnseen();
    }
    server.turn();
    if (!loggedError.empty())
    {
        // The error is taken out before fail() throws. If it stayed, the first step after a
        // restart in visit() would fail for it again.
        fail("the log holds an error: " + std::exchange(loggedError, ""));
    }
    // Emptied in the same way, so that a request is reported once. The message names the first of
    // them.
    if (const auto unanswered = std::exchange(server.game.unanswered, {}); !unanswered.empty())
    {
        fail("the practice server has no answer to " + Schema::ins().nameOf(*unanswered.begin()));
    }
    // Drops the patience as soon as the overlay is gone, so that the next one gets its full time
    // and several short ones don't add up.
    if (isTroubleExpected || !isSeen(waitingOverlay))
    {
        overlay.reset();
    }
    else if (!overlay)
    {
        overlay = std::make_unique<Patience>();
    }
    else if (overlay->isOver())
    {
        fail("the waiting overlay stays");
    }
}

void Tour::waitUntil(const std::string& what, const Condition& isReached)
{
    // Starts anew with every wait. The condition is asked before the first step, so what is
    // already there costs no time.
    const Patience patience;
    while (!isReached())
    {
        if (patience.isOver())
        {
            fail(what + " did not come");
        }
        step();
    }
}

void Tour::waitFor(std::string_view name)
{
    waitUntil(quoted(name), [&] { return isSeen(name); });
}

void Tour::waitForText(std::string_view text)
{
    waitUntil("the text " + quoted(text), [&] { return sight->findText(text) != nullptr; });
}

void Tour::waitUntilGone(std::string_view name)
{
    waitUntil("the end of " + quoted(name), [&] { return !isSeen(name); });
}

void Tour::wait(double seconds)
{
    // Runs in whole steps and rounds up: 0.3 seconds are 12 steps, 0.31 seconds are 13.
    const std::int64_t end = MainLoop::ins().milliseconds() + static_cast<std::int64_t>(seconds * 1000);
    while (MainLoop::ins().milliseconds() < end)
    {
        step();
    }
}

void Tour::enterTown(const std::string& account)
{
    if (account.empty())
    {
        tap("sign_play_now");
    }
    else
    {
        tap("sign_open_sign_in");
        type("input_name", account);
        type("input_password", "secret1");
        tap("sign_in");
    }
    // Who has no lord yet gets to the introduction instead of the town, and foundTown() goes
    // around it.
    waitUntil("the town", [this] { return isSeen("TownView") || isSeen("GameIntroductionView"); });
    if (!isSeen("TownView"))
    {
        foundTown();
    }
    wait(2);
}

void Tour::foundTown()
{
    // Sent directly, without the screens of the introduction. The second after it gives the server
    // time to create the lord whom the loop below looks for.
    MessageSender::ins().CreateAccount(0, 0, 1, 0, 1, "Konrad", "Ravenhold");
    wait(1);
    for (auto& [id, lord] : server.world.lords)
    {
        if (!isLed && !practice::isNeighbour(id))
        {
            // Has to happen before the sign-in below, with which the game starts over as the new
            // lord. Neighbours keep their steps as they are.
            std::ranges::fill(practice::guideStepsOf(lord), 1);
        }
    }
    SignGameLogic::ins().requestSignIn();
    waitFor("TownView");
}

void Tour::operate(const std::string& command, std::multimap<std::string, std::string> query)
{
    // The query is our own copy, so the caller's stays without the lord.
    query.emplace("lord", lord().name);
    for (const practice::Feature& feature : practice::features())
    {
        // Every feature that knows the command carries it out. A command that none knows changes
        // nothing and raises no error.
        if (const auto order = feature.commands.find(command); order != feature.commands.end())
        {
            order->second({server.world, query});
        }
    }
    wait(1);
}

void Tour::refuse(int code, practice::Refusal reason)
{
    server.game.trouble.refusals[code] = static_cast<std::uint32_t>(reason);
}

void Tour::visit(const std::string& name, const std::function<void()>& steps)
{
    // Puts the name of the visit into each failure reported until the end of this method, also
    // into the one from the catch below.
    SCOPED_TRACE(name);
    try
    {
        steps();
        // Part of the try, so a visit from which nobody finds back fails as well.
        findWayBack("button_map");
    }
    catch (const std::exception& problem)
    {
        // This failure lets the test go on. An exception from start() or enterTown() below is not
        // caught here and ends the whole tour.
        ADD_FAILURE() << problem.what();
        start();
        enterTown();
    }
}

void Tour::findWayBack(std::string_view homeWidget)
{
    constexpr int patience = 150; // The guide has much to say.
    static constexpr std::array exits{"button_close",    "button_cancel",   "button_choose_cancel",
                                      "button_msg_ok",   "button_award_ok", "button_notice",
                                      "button_input_ok", "closeBtn",        "button_quick_task",
                                      "button_thanks",   "button_guide",    "button_back"};
    for (int tries = 0; tries < patience; ++tries)
    {
        // To be there is not enough: under a dialog the widget may be found and still have no
        // point to touch.
        if (const auto* const home = sight->find(homeWidget); home && sight->touchPoint(*home))
        {
            return;
        }
        // True for tries 2, 5, 8 and so on.
        const bool isSure = tries % 3 == 2; // Some screens ask whether we really want to leave.
        // At most one button is touched per try, since none_of stops at the first that works; the
        // order of the exits is therefore their rank. The back key comes when nothing could be
        // touched.
        if (!(isSure && touchIfOpen("button_ok")) &&
            std::ranges::none_of(exits, [this](const char* name) { return touchIfOpen(name); }))
        {
            pressBack();
        }
        wait(1);
    }
    fail("there is no way back");
}

void Tour::scrollTo(std::string_view name)
{
    constexpr int patience = 30;
    constexpr Point finger{288, 560};
    constexpr Point bit{0, -90};
    constexpr float lowest = 780; // Further down it may be cut off.
    const auto isInSight = [&]
    {
        const auto* const widget = sight->findWithinReach(name);
        return widget && sight->touchPoint(*widget)->y < lowest;
    };
    // Up to 30 drags of 90, so 2700 in all. Running out of them is no failure here; the tap that
    // follows will notice.
    for (int tries = 0; tries < patience && !isInSight(); ++tries)
    {
        swipe(finger, finger + bit);
        wait(1);
    }
}

bool Tour::touchIfOpen(std::string_view name)
{
    const auto* const button = sight->find(name);
    const auto point = button ? sight->touchPoint(*button) : std::nullopt;
    if (point)
    {
        tapAt(*point);
    }
    return point.has_value();
}

void Tour::tap(std::string_view name)
{
    touch(quoted(name), [&] { return sight->findWithinReach(name); });
}

void Tour::tapText(std::string_view text)
{
    touch("the text " + quoted(text), [&] { return sight->findText(text); });
}

void Tour::touch(const std::string& what, const Find& find)
{
    std::optional<Point> point;
    waitUntil(what + " within reach",
              [&]
              {
                  const DisplayObject* const object = find();
                  // The first poll finds P with nothing before it, the second finds P again and is
                  // content, so at least one step lies between. If the object disappears, the
                  // point is emptied and the comparison starts over.
                  const auto before =
                      std::exchange(point, object ? sight->touchPoint(*object) : std::nullopt);
                  return point && point == before; // Nobody taps what is still moving.
              });
    // The point is set here, as waitUntil() either saw it or threw.
    tapAt(*point);
}

void Tour::tapAt(Point point)
{
    constexpr int doubleTapMilliseconds = 400; // Buttons take the second one for a slip.
    constexpr float sway = 30;
    // Waits only when the new tap is both near the last one and soon after it. For the same button
    // at once that means 15 more steps, because the last tap has already spent 25 of the 400 ms.
    while (point.distanceTo(lastTap) < sway &&
           MainLoop::ins().milliseconds() < lastTapEnd + doubleTapMilliseconds)
    {
        step();
    }
    application->stage().touch(0, TouchPhase::began, point);
    // Keeps the finger down for one step, so that the game runs between press and release.
    step();
    application->stage().touch(0, TouchPhase::ended, point);
    lastTap = point;
    lastTapEnd = MainLoop::ins().milliseconds();
    step();
}

void Tour::swipe(Point from, Point to)
{
    constexpr int moves = 8;
    application->stage().touch(0, TouchPhase::began, from);
    for (int move = 1; move <= moves; ++move)
    {
        const float part = static_cast<float>(move) / moves;
        // One step before each move spreads the drag over 200 ms. From y 700 to 300 that is 50 per
        // move, and the eighth lands exactly on the end.
        step();
        application->stage().touch(0, TouchPhase::moved,
                                   {from.x + (to.x - from.x) * part, from.y + (to.y - from.y) * part});
    }
    application->stage().touch(0, TouchPhase::ended, to);
    step();
}

void Tour::pressBack()
{
    application->pressBackKey();
    step();
}

void Tour::type(std::string_view entry, std::string_view text)
{
    tap(entry);
    // Keys pressed before the entry is open would not belong to it.
    waitUntil("the keyboard for " + quoted(entry), [] { return TextEntry::ins().isOpen(); });
    TextEntry::ins().press(EditKey::selectAll);
    TextEntry::ins().press(EditKey::eraseBefore);
    TextEntry::ins().type(text);
    tap("button_input_ok");
}

void Tour::picture(std::string_view name)
{
    constexpr int longestAnimation = 80; // Some never end.
    // 80 steps are two seconds of the game; after that the picture is taken in any case.
    for (int waited = 0; waited < longestAnimation && !engine::FrameClock::ins().isIdle(); ++waited)
    {
        step();
    }
    snapshot(name);
}

void Tour::snapshot(std::string_view name)
{
    // Failures draw from the same counter, so the numbers follow the course of the tour: 1-town,
    // 2-list, 3-failure.
    save(std::to_string(++pictures) + "-" + std::string(name));
}

std::filesystem::path Tour::save(const std::string& name)
{
    std::filesystem::path file = pictureFolder() / (name + ".png");
    application->screenshot().writePng(file);
    return file;
}

void Tour::fail(const std::string& reason)
{
    throw std::runtime_error(reason + "; see " + save(std::to_string(++pictures) + "-failure").string() +
                             "\n" + sight->describe());
}
