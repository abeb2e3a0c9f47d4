/*
 * Measures bars and a stretched picture by their child objects, at sizes and times worked out
 * beforehand. lookOf reduces a time bar to the width of its clip and its text, so that one
 * comparison covers both. The tests move the clock themselves, and the bars of the first round are
 * disposed of before the timers are checked.
 */
#include "StageTest.h"
#include "module/comp/ProgressBar.h"
#include "module/comp/Scale9Image.h"
#include "module/comp/TimeBar.h"

namespace
{

using BarsTest = StageTest;

struct Look
{
    int width; ///< Whole points.
    std::string text;

    bool operator==(const Look&) const = default;
};

/// The clip around the bar's filling, and the time beside it.
Look lookOf(const TimeBar& bar)
{
    Look look{};
    for (std::size_t index = 0; index < bar.childCount(); ++index)
    {
        const DisplayObject& child = bar.childAt(index);
        if (const auto* const container = dynamic_cast<const Container*>(&child);
            container && container->clip())
        {
            look.width = static_cast<int>(container->clip()->width);
        }
        else if (const auto* const text = dynamic_cast<const TextField*>(&child))
        {
            look.text = text->text();
        }
    }
    return look;
}

// GoogleTest finds this by its name in the namespace of Look, and prints a failed one as "277
// 0h1m30s".
void PrintTo(const Look& look, std::ostream* out)
{
    *out << look.width << " " << look.text;
}

} // namespace

TEST_F(BarsTest, theTimeBarCountsDown)
{
    struct Case
    {
        const char* name;
        int passed;
        int total;
        bool grows;
        Look now;
        Look afterTwoSeconds;
    };
    // The filling is 15 points plus 350 times the share. With 30 of 120 seconds gone, a shrinking
    // bar has 0.75 left: 277.5 points, cut to 277. A start in the future counts as nothing gone,
    // and a total of 0 as finished.
    for (const Case& c : {Case{"grows", 0, 100, true, {15, "0h1m40s"}, {22, "0h1m38s"}},
                          Case{"shrinks", 30, 120, false, {277, "0h1m30s"}, {271, "0h1m28s"}},
                          Case{"over an hour", 0, 3725, true, {15, "1h2m5s"}, {15, "1h2m3s"}},
                          Case{"ends", 99, 100, true, {361, "0h0m1s"}, {365, "0h0m0s"}},
                          Case{"begins in a moment", -1, 100, true, {15, "0h1m40s"}, {18, "0h1m39s"}},
                          Case{"no time at all", 0, 0, true, {365, "0h0m0s"}, {365, "0h0m0s"}}})
    {
        SCOPED_TRACE(c.name);
        auto& bar = stage->addChild<TimeBar>(c.passed, c.total, c.grows);
        EXPECT_EQ(lookOf(bar), c.now);
        pass(2.01);
        EXPECT_EQ(lookOf(bar), c.afterTwoSeconds);
        bar.dispose();
    }
    EXPECT_EQ(engine::MainLoop::ins().untilNextTimer(), -1);

    auto& training = stage->addChild<TimeBar>(0, 7200);
    engine::MainLoop::ins().sleep(900'000);
    // Of 7200 seconds, 900 pass asleep and one awake, which leaves 6299 or 1h44m59s.
    pass(1.01);
    EXPECT_EQ(lookOf(training).text, "1h44m59s");
}

TEST_F(BarsTest, theProgressBarShowsAShareFromTheLeft)
{
    auto& bar = stage->addChild<ProgressBar>(nullptr, engine::make<Image>(Texture::fromColor(200, 20)));
    for (const auto& [ratio, width] : {std::pair{0.25, 50}, {1.5, 200}, {-1.0, 0}})
    {
        bar.setRatio(ratio);
        EXPECT_EQ(bar.width(), width);
    }
}

TEST_F(BarsTest, aNineSlicedPictureKeepsItsCorners)
{
    auto& image = stage->addChild<Scale9Image>(Texture::fromColor(95, 95), Rect{47, 47, 1, 1});
    const auto pieceAt = [&image](std::size_t index) { return image.childAt(index).bounds(&image); };
    // Pieces are numbered by rows, so 2 is the upper right corner and 4 the middle: 528 less two
    // corners of 47 leaves 434.
    image.setSize(528, 500);
    EXPECT_EQ(pieceAt(2), (Rect{481, 0, 47, 47}));
    EXPECT_EQ(pieceAt(4), (Rect{47, 47, 434, 406}));
    EXPECT_EQ(image.width(), 528);

    // Two corners need 94 points, so at 47 each is squeezed to 23.5 and the middle piece is
    // hidden.
    image.setWidth(47);
    EXPECT_EQ(pieceAt(2), (Rect{23.5, 0, 23.5, 47}));
    EXPECT_FALSE(image.childAt(4).isVisible());
    EXPECT_TRUE(image.childAt(3).isVisible());

    image.setScaleIfSmaller(false);
    // With scaling off the corners keep their 47 points and reach past the 46 that width()
    // reports.
    image.setWidth(46);
    EXPECT_EQ(pieceAt(2), (Rect{47, 0, 47, 47}));
    EXPECT_EQ(image.width(), 46);
}
