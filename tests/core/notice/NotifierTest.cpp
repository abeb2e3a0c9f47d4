/*
 * Checks in which order listeners are called and what happens when they come, go, fail or send
 * while an event is under way. Each Listener adds its name to a shared diary; heard() clears it,
 * sends one event and returns the names, so a text such as "ab" tells the whole course. The
 * optional action runs inside the event, after the name is written.
 */
#include "core/notice/Dispatcher.h"
#include "engine/platform/Log.h"

#include <gtest/gtest.h>

#include <functional>
#include <memory>
#include <stdexcept>
#include <string>

namespace
{

/// Writes its name into a common diary at every event, then does what the test wants.
class Listener : public Dispatcher
{
public:
    Listener(std::string listenerName, std::string& commonDiary)
        : name(std::move(listenerName)), diary(commonDiary)
    {
    }

    void hear(std::string_view type) { addListener(type, this, &Listener::onEvent); }
    void forget(std::string_view type) { removeListener(type, this, &Listener::onEvent); }

    void onEvent()
    {
        diary += name;
        if (action)
        {
            action();
        }
    }

    std::function<void()> action;

private:
    std::string name;
    std::string& diary;
};

class NotifierTest : public testing::Test
{
protected:
    /// Who heard the event, in order.
    std::string heard(std::string_view type)
    {
        diary.clear();
        Notifier::ins().sendEvent(type);
        return diary;
    }

    // Declared before the listeners, which keep a reference to it.
    std::string diary;
    Listener a{"a", diary};
    Listener b{"b", diary};
};

} // namespace

TEST_F(NotifierTest, callsEachListenerOnceInTheOrderOfRegistration)
{
    a.hear("fed");
    b.hear("fed");
    a.hear("fed");
    EXPECT_EQ(heard("fed"), "ab");
    // Event names are matched with regard to case.
    EXPECT_EQ(heard("Fed"), "");
    a.forget("fed");
    EXPECT_EQ(heard("fed"), "b");
}

TEST_F(NotifierTest, staysSafeWhileListenersComeAndGo)
{
    auto guest = std::make_unique<Listener>("g", diary);
    guest->hear("fed");
    a.hear("fed");
    Listener late("l", diary);
    a.action = [&]
    {
        // Joining during an event counts from the next one, so "l" is missing at first. The guest
        // is destroyed while registered and must not be called again.
        late.hear("fed");
        guest.reset();
    };
    EXPECT_EQ(heard("fed"), "ga");
    a.action = nullptr;
    EXPECT_EQ(heard("fed"), "al");
}

TEST_F(NotifierTest, aListenerThatFailsKeepsNobodyFromHearing)
{
    a.hear("fed");
    b.hear("fed");
    a.action = [] { throw std::runtime_error("choked"); };
    EXPECT_EQ(heard("fed"), "ab");
    // The exception is caught and logged as one error instead of reaching the sender.
    EXPECT_EQ(engine::log::errorCount(), 1);
}

TEST_F(NotifierTest, finishesAnInnerEventBeforeTheOuterGoesOn)
{
    a.hear("outer");
    b.hear("outer");
    Listener inner("i", diary);
    inner.hear("inner");
    a.action = [&] { a.sendEvent("inner"); };
    EXPECT_EQ(heard("outer"), "aib");
}

TEST_F(NotifierTest, handsOverWhatTheEventCarries)
{
    struct Eater : Dispatcher
    {
        void onNumber(int value) { number = value; }
        void onText(const std::string& value) { text = value; }
        int number = 0;
        std::string text;
    } eater;
    eater.addListener("meat", &eater, &Eater::onNumber);
    eater.addListener("name", &eater, &Eater::onText);
    // The unsigned 2000000000 fits into an int and is converted; the literal below likewise
    // arrives as a std::string.
    eater.sendEvent("meat", 4000000000U / 2);
    eater.sendEvent("name", "Aquila");
    EXPECT_EQ(eater.number, 2000000000);
    EXPECT_EQ(eater.text, "Aquila");

    eater.sendEvent("meat");
    eater.sendEvent("name");
    // An event without a value passes a default one, so nothing remains from the events before.
    EXPECT_EQ(eater.number, 0);
    EXPECT_EQ(eater.text, "");
}
