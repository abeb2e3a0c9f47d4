#include "module/comp/Sheep.h"

#include "StageTest.h"

#include <stdexcept>

namespace
{

class SheepTest : public StageTest
{
protected:
    const std::vector<TexturePtr> frames{2, Texture::fromColor(10, 10)};

    static const MovieClip& clipOf(const Sheep& sheep)
    {
        return dynamic_cast<const MovieClip&>(sheep.childAt(1)); // Above the static layer.
    }
};

} // namespace

TEST_F(SheepTest, aBirdCrossesTheSkyAgainAndAgain)
{
    auto& bird = stage->addChild<Sheep>(
        SheepSettings{.way = {{.position = {0, 0}}, {.position = {100, 0}, .direction = 0}},
                      .leftUpTex = frames,
                      .moveSpeed = 50});
    pass(1);
    EXPECT_NEAR(clipOf(bird).x(), 50, 1);
    pass(1.1);
    EXPECT_LT(clipOf(bird).x(), 10);
    pass(1);
    EXPECT_NEAR(clipOf(bird).x(), 52, 4);
}

TEST_F(SheepTest, whatCannotMoveStays)
{
    struct Case
    {
        const char* name;
        std::vector<WayPoint> way;
        int speed;
    };
    for (const Case& c : {Case{"no speed", {{.position = {7, 0}}, {.position = {100, 0}}}, 0},
                          Case{"one place", {{.position = {7, 0}}}, 50},
                          Case{"legs without length", {{.position = {7, 0}}, {.position = {7, 0}}}, 50}})
    {
        SCOPED_TRACE(c.name);
        const auto& sheep =
            stage->addChild<Sheep>(SheepSettings{.way = c.way, .leftUpTex = frames, .moveSpeed = c.speed});
        pass(1);
        EXPECT_EQ(clipOf(sheep).x(), 7);
    }
}

TEST_F(SheepTest, aLambMovesInBursts)
{
    const auto& lamb = stage->addChild<Sheep>(SheepSettings{
        .way = {{.position = {0, 0}}}, .leftUpTex = frames, .playInterval = 1.5, .playCount = 2, .fps = 4});
    // Two pauses before the first burst of two runs of half a second, one before each later burst.
    for (const auto& [seconds, isPlaying] : {std::pair{2.9, false}, {0.5, true}, {1.0, false}, {1.3, true}})
    {
        pass(seconds);
        EXPECT_EQ(clipOf(lamb).isPlaying(), isPlaying) << seconds;
    }
}

TEST_F(SheepTest, aFacingNeedsItsPictures)
{
    const auto sheep = engine::make<Sheep>(SheepSettings{.way = {{.direction = 4}}, .leftUpTex = frames});
    EXPECT_THROW(stage->addChild(sheep), std::logic_error);
}
