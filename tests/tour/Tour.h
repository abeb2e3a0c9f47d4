#pragma once

#include "MainAndroid.h"
#include "Sight.h"
#include "engine/platform/Application.h"
#include "engine/platform/Log.h"
#include "server/PracticeServer.h"

#include <gtest/gtest.h>

#include <filesystem>
#include <functional>
#include <memory>
#include <string>
#include <string_view>

/// Plays the game as a player would, against a practice server of its own. Every step waits until it can be
/// done; the tour fails with a picture when that takes too long, when the waiting overlay stays, or when the
/// log holds an error.
///
///     tapText("Login");
///     type("input_name", "Konrad");
///     tap("button_sign");
///     waitFor("HomeView");
///     picture("home");
class Tour : public testing::Test
{
protected:
    Tour();
    ~Tour() override;

    /// Signs in as a guest with a new lord, without the opening.
    void enterTown();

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

    bool isSeen(std::string_view name) const { return sight.find(name) != nullptr; }

    /// While things go wrong on purpose, a waiting overlay may stay.
    void expectTrouble(bool isExpected) { isTroubleExpected = isExpected; }

    engine::Application& app() { return *application; }
    practice::PracticeServer server; ///< Its time is the game's.
    const Sight& eyes() const { return sight; }

private:
    class Patience;
    using Condition = std::function<bool()>;
    using Find = std::function<engine::DisplayObject*()>;

    void step();
    void waitUntil(const std::string& what, const Condition& isReached);
    void touch(const std::string& what, const Find& find);
    std::filesystem::path save(const std::string& name);
    std::unique_ptr<engine::Application> application;
    Sight sight;
    std::unique_ptr<MainAndroid> game;
    std::unique_ptr<Patience> overlay; ///< Runs while the waiting overlay is shown.
    const int earlierErrors = engine::log::errorCount();
    bool isTroubleExpected = false;
    int pictures = 0;
    int steps = 0;
};
