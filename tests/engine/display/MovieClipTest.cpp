#include "engine/display/MovieClip.h"

#include "engine/clock/FrameClock.h"
#include "engine/display/Stage.h"

#include <gtest/gtest.h>

using namespace engine;

namespace
{

/// A clip of three frames, two a second.
class MovieClipTest : public testing::Test, public Tracked
{
public:
    void onComplete() { ++ends; }

protected:
    MovieClipTest() { clip.addEventListener(UiEvent::complete, this, &MovieClipTest::onComplete); }

    int frameAfter(double seconds) const
    {
        FrameClock::ins().advance(seconds);
        return clip.currentFrame();
    }

    std::shared_ptr<Stage> stage = make<Stage>(576.0F, 960.0F);
    MovieClip& clip = stage->addChild<MovieClip>(
        std::vector{Texture::fromColor(1, 1), Texture::fromColor(2, 1), Texture::fromColor(3, 1)}, 2.0F);
    int ends = 0;
};

} // namespace

TEST_F(MovieClipTest, playsRoundAndRound)
{
    clip.play(); // It plays already, and no faster for being told twice.
    EXPECT_EQ(frameAfter(0.4), 0);
    EXPECT_EQ(frameAfter(0.2), 1);
    EXPECT_EQ(clip.width(), 2);
    EXPECT_EQ(frameAfter(1), 0);
    EXPECT_EQ(ends, 1);
    clip.pause();
    EXPECT_EQ(frameAfter(1), 0);
    clip.play();
    EXPECT_EQ(frameAfter(0.5), 1);
    clip.stop();
    EXPECT_EQ(frameAfter(5), 0);
}

TEST_F(MovieClipTest, playsOnceToItsLastFrame)
{
    clip.setLooping(false);
    EXPECT_EQ(frameAfter(10), 2);
    EXPECT_EQ(frameAfter(10), 2);
    EXPECT_EQ(ends, 1);
    EXPECT_FALSE(clip.isPlaying());
    clip.stop();
    clip.play();
    EXPECT_EQ(frameAfter(0.6), 1) << "from the beginning";
}

TEST_F(MovieClipTest, restsWhileNobodyCanSeeIt)
{
    const auto kept = clip.shared_from_this();
    clip.removeFromParent();
    EXPECT_EQ(frameAfter(0.6), 0);
    EXPECT_TRUE(FrameClock::ins().isIdle());
    stage->addChild(kept);
    EXPECT_EQ(frameAfter(0.6), 1);
}
