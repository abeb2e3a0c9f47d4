#pragma once

#include "MainAndroid.h"
#include "Sight.h"
#include "engine/platform/Application.h"
#include "engine/platform/Log.h"
#include "server/PracticeServer.h"
#include "server/game/Refusal.h"

#include <gtest/gtest.h>

#include <filesystem>
#include <functional>
#include <map>
#include <memory>
#include <optional>
#include <string>
#include <string_view>

/// Plays the game as a player would, against a practice server of its own. Every step waits until it can be
/// done; the tour fails with a picture when that takes too long, when the waiting overlay stays, or when the
/// log holds an error. Starting the game takes longer than looking at a screen, so a tour visits several:
///
///     enterTown("oldtown");
///     visit("falcons", [&] {
///         tap("button_falcons");
///         waitFor("FalconView");
///         picture("all falcons");
///     });
class Tour : public testing::Test
{
protected:
    explicit Tour(BootConf::PayType payment = BootConf::PAY_WEB_PAGE);
    ~Tour() override;

    /// Opens the game, or closes it and opens it again.
    void start();

    /// Signs in and goes to the town. Without an account of the practice server we are a new guest; who has
    /// no lord yet gets one, without the opening.
    void enterTown(const std::string& account = "");

    /// Whether the guide leads new lords through their town. That takes three minutes.
    bool isLed = false;

    /// Drawing takes longer than all the rest, and nobody looks.
    int stepsForADrawing = 8;

    /// Takes some steps that begin on the home screen, and goes back there. When one fails, the game starts
    /// anew and the tour goes on, so no visit should need what another has done.
    void visit(const std::string& name, const std::function<void()>& steps);

    /// Touches a widget, found by its name, or a screen, found by its class.
    void tap(std::string_view name);
    void tapText(std::string_view text);
    void tapAt(engine::Point point);
    void swipe(engine::Point from, engine::Point to);
    void pressBack();

    /// Replaces what stands in a text entry, and confirms.
    void type(std::string_view entry, std::string_view text);

    void waitFor(std::string_view name);
    void waitForText(std::string_view text);
    void waitUntilGone(std::string_view name);

    /// Ends the tour with a picture and all that can be read.
    [[noreturn]] void fail(const std::string& reason);

    /// Lets the game run for some seconds of its own time.
    void wait(double seconds);

    /// Keeps what the player sees, as soon as nothing moves any more, in build/tour/.
    void picture(std::string_view name);

    /// Keeps this very moment, also in the middle of a movement.
    void snapshot(std::string_view name);

    bool isSeen(std::string_view name) const { return sight->find(name) != nullptr; }

    /// While things go wrong on purpose, a waiting overlay may stay.
    void expectTrouble(bool isExpected) { isTroubleExpected = isExpected; }

    /// Errors with these words in them are no finding; by default all are.
    std::string expectedErrors;

    engine::Application& app() { return *application; }
    practice::PracticeServer server; ///< Its time is the game's.

    /// The one who is playing.
    practice::Lord& lord() { return server.world.lords.begin()->second; }

    /// Gives the practice server an order of the operator about that lord; see its README.
    void operate(const std::string& command, std::multimap<std::string, std::string> query);

    /// The server refuses the next request with that code.
    void refuse(int code, practice::Refusal reason);

    const Sight& eyes() const { return *sight; }

    /// Scrolls a list down, bit by bit, until a widget in it can be touched.
    void scrollTo(std::string_view name);

    /// Leaves screens and dialogs as a player would, until a widget of the home screen can be touched.
    void findWayBack(std::string_view homeWidget);

    /// Touches a widget if one with that name lies open just now.
    bool touchIfOpen(std::string_view name);

private:
    class Patience;
    using Condition = std::function<bool()>;
    using Find = std::function<engine::DisplayObject*()>;

    void foundTown();
    void step();
    void waitUntil(const std::string& what, const Condition& isReached);
    void touch(const std::string& what, const Find& find);
    std::filesystem::path save(const std::string& name);
    void hearError(std::string_view error);

    BootConf::PayType payType;
    std::unique_ptr<engine::Application> application;
    std::optional<Sight> sight;
    std::unique_ptr<MainAndroid> game;
    std::unique_ptr<Patience> overlay; ///< Runs while the waiting overlay is shown.
    bool isTroubleExpected = false;
    std::string loggedError; ///< That the tour fails for.
    engine::Point lastTap;
    std::int64_t lastTapEnd = 0;
    int pictures = 0;
    int steps = 0;
};
