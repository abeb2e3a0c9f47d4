/*
 * Checks the delivery of notices to observers that come, go or send again, and the line on stderr
 * for a notice that nobody knows. observed() sends one notice and returns the names in order, with
 * "!" added for that line; other output on stderr fails the test.
 */
#include "core/notice/PublicNotifier.h"

#include "utils/TovError.h"

#include <gtest/gtest.h>

#include <functional>
#include <string>

namespace
{

class Observer : public engine::Tracked
{
public:
    Observer(std::string observerName, std::string& commonDiary)
        : name(std::move(observerName)), diary(commonDiary)
    {
    }

    void observe() { PublicNotifier::ins().addObserver("moult", this, &Observer::onNotice); }
    void leave() { PublicNotifier::ins().removeObserver("moult", this, &Observer::onNotice); }

    std::function<void()> action;

private:
    void onNotice()
    {
        diary += name;
        if (action)
        {
            action();
        }
    }

    std::string name;
    std::string& diary;
};

class PublicNotifierTest : public testing::Test
{
protected:
    /// Who observed the notice, and "!" when nobody ever did.
    std::string observed()
    {
        diary.clear();
        testing::internal::CaptureStderr();
        PublicNotifier::ins().sendEvent("moult");
        const std::string lines = testing::internal::GetCapturedStderr();
        EXPECT_TRUE(lines.empty() || lines.find("[class Notifier],moult ]") != std::string::npos) << lines;
        return diary + (lines.empty() ? "" : "!");
    }

    std::string diary;
    Observer a{"a", diary};
    Observer b{"b", diary};
};

} // namespace

TEST_F(PublicNotifierTest, keepsTheOrderOfAddition)
{
    a.observe();
    b.observe();
    // Adding again changes nothing; an observer moves to the end only by leaving first.
    a.observe();
    EXPECT_EQ(observed(), "ab");
    a.leave();
    a.observe();
    EXPECT_EQ(observed(), "ba");
}

TEST_F(PublicNotifierTest, warnsOfNoticesThatNobodyKnows)
{
    EXPECT_EQ(observed(), "!");
    a.observe();
    a.leave();
    EXPECT_EQ(observed(), "");
    EXPECT_EQ(observed(), "");
    // The notice stays known after its last observer has left, but removing an observer who is not
    // there makes it unknown again.
    a.leave();
    EXPECT_EQ(observed(), "!");
}

TEST_F(PublicNotifierTest, followsChangesDuringASend)
{
    Observer late("l", diary);
    a.observe();
    b.observe();
    a.action = [&]
    {
        b.leave();
        late.observe();
    };
    // Changes take effect at once: b is skipped, and late is called within the same send.
    EXPECT_EQ(observed(), "al");
}

TEST_F(PublicNotifierTest, aSendInsideASendSkipsNobody)
{
    Observer gone("g", diary);
    gone.observe();
    a.observe();
    b.observe();
    gone.leave();
    a.action = [&]
    {
        a.action = nullptr;
        PublicNotifier::ins().sendEvent("moult");
    };
    // Outer a, then a and b of the inner send, then outer b.
    EXPECT_EQ(observed(), "aabb");
}

TEST(PublicNotifier, existsOnce)
{
    // Makes sure that the one instance exists before a second is tried.
    PublicNotifier::ins();
    EXPECT_THROW(PublicNotifier(), TovError);
}
