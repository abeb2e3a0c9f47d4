#include "engine/display/DrawingTest.h"

#include "engine/display/TextField.h"

#include <algorithm>
#include <numbers>

using namespace engine;

namespace
{

constexpr Color red = 0xFF0000;
constexpr Color green = 0x00FF00;
constexpr Color blue = 0x0000FF;

/// Four pixels of different colours, each `size` points wide.
TexturePtr fourColors(float size = 10)
{
    Bitmap bitmap(2, 2);
    bitmap.pixels() = {0xFF000000 | red, 0xFF000000 | green, 0xFF000000 | blue, 0xFF000000 | white};
    return Texture::fromBitmap(std::move(bitmap), 1 / size);
}

Image& addFourColors(Container& parent)
{
    auto& image = parent.addChild<Image>(fourColors());
    image.setSmoothing(false);
    return image;
}

} // namespace

TEST_F(DrawingTest, placesPictures)
{
    Image& image = addFourColors(stage);
    image.setPosition(50, 50);
    look();
    EXPECT_TRUE(shows(55, 55, red));
    EXPECT_TRUE(shows(65, 55, green));
    EXPECT_TRUE(shows(55, 65, blue));
    EXPECT_TRUE(shows(65, 65, white));
    EXPECT_TRUE(shows(45, 55, black));

    image.setPivot(10, 10);
    image.setScale(-2, 1); // Mirrored about its middle and twice as wide.
    look();
    EXPECT_TRUE(shows(35, 45, green));
    EXPECT_TRUE(shows(65, 45, red));

    image.setScale(1);
    image.setRotation(std::numbers::pi_v<float> / 2); // A quarter clockwise.
    look();
    EXPECT_TRUE(shows(55, 45, red));
    EXPECT_TRUE(shows(55, 55, green));
    EXPECT_TRUE(shows(45, 45, blue));
}

TEST_F(DrawingTest, mixesTransparentPictures)
{
    stage.addChild<Quad>(100.0F, 100.0F, white);
    auto& group = stage.addChild<Container>();
    group.addChild<Image>(Texture::fromColor(50, 50, 0x80FF0000));
    group.addChild<Quad>(50.0F, 50.0F, blue).setX(50);
    look();
    EXPECT_TRUE(shows(20, 20, 0xFF7F7F));

    group.setAlpha(0.5F);
    look();
    EXPECT_TRUE(shows(20, 20, 0xFFBFBF));
    EXPECT_TRUE(shows(70, 20, 0x8080FF));

    group.flatten();
    look();
    EXPECT_TRUE(shows(20, 20, 0xFFBFBF)) << "flattened it is no darker";
}

TEST_F(DrawingTest, clipsByTheRoundedEdges)
{
    auto& group = stage.addChild<Container>();
    group.addChild<Quad>(100.0F, 100.0F, red);
    group.setClip(Rect{10.4F, 10, 20.2F, 20});
    auto& inner = group.addChild<Container>();
    inner.addChild<Quad>(100.0F, 100.0F, green);
    inner.setClip(Rect{20, 0, 50, 15}); // Only what lies in both is seen.
    look();
    EXPECT_TRUE(shows(9, 20, black));
    EXPECT_TRUE(shows(10, 20, red));
    EXPECT_TRUE(shows(30, 20, red));
    EXPECT_TRUE(shows(31, 20, black));
    EXPECT_TRUE(shows(25, 14, green));
    EXPECT_TRUE(shows(25, 15, red));
    EXPECT_TRUE(shows(40, 12, black));
}

TEST_F(DrawingTest, takesTheColourOut)
{
    auto& group = stage.addChild<Container>();
    group.addChild<Quad>(50.0F, 50.0F, red);
    stage.addChild<Quad>(50.0F, 50.0F, red).setX(50);
    group.setSaturation(-1);
    look();
    EXPECT_TRUE(shows(20, 20, 0x4C4C4C));
    EXPECT_TRUE(shows(70, 20, red));
}

TEST_F(DrawingTest, glowsBehindAndAbovePictures)
{
    stage.addChild<Quad>(100.0F, 100.0F, white);
    auto& group = stage.addChild<Container>();
    group.addChild<Quad>(30.0F, 40.0F, blue);
    group.addChild<Quad>(30.0F, 40.0F, blue).setX(10); // Where both lie the glow is no stronger.
    group.setPosition(30, 30);
    group.setGlow(Glow{.color = red, .blur = 6, .strength = 4});
    look();
    EXPECT_TRUE(shows(35, 50, blue));
    EXPECT_TRUE(shows(29, 50, red));
    EXPECT_TRUE(shows(15, 50, white));

    group.setGlow(Glow{.color = 0xFFFF00, .alpha = 0.5F, .blur = 1, .above = true});
    look();
    EXPECT_TRUE(shows(35, 50, 0x808080));
    EXPECT_TRUE(shows(50, 50, 0x808080));
    EXPECT_TRUE(shows(20, 50, white));

    group.flatten(); // What was drawn for the glow belongs to the batch.
    stage.flatten();
    look();
    application.loseContext();
    look();
    EXPECT_TRUE(shows(50, 50, 0x808080));
}

TEST_F(DrawingTest, repeatsPictures)
{
    Image& image = addFourColors(stage);
    image.setTiling(2.5F, 1, 0.5F, 0);
    image.setSize(50, 20);
    look();
    EXPECT_TRUE(shows(5, 5, green));
    EXPECT_TRUE(shows(15, 5, red));
    EXPECT_TRUE(shows(25, 5, green));
    EXPECT_TRUE(shows(45, 15, white));
    EXPECT_TRUE(shows(55, 5, black));
}

TEST_F(DrawingTest, turnedTilesLeaveNoGaps)
{
    auto& image = stage.addChild<Image>(Texture::fromColor(7, 7));
    image.setTiling(30, 30);
    image.setSize(210, 210);
    image.setPivot(3.5F, 3.5F);
    image.setPosition(50, 50);
    image.setRotation(0.3F);
    look();
    EXPECT_EQ(std::ranges::count(picture.pixels(), 0xFFFFFFFF), 100 * 100);
}

TEST_F(DrawingTest, cutsRegionsFromAnAtlas)
{
    // The lower right pixel, trimmed from a picture that was four times as large.
    const TexturePtr part = Texture::region(fourColors(), {10, 10, 10, 10}, {5, 5, 20, 20});
    auto& image = stage.addChild<Image>(part);
    EXPECT_EQ(image.ownBounds(), (Rect{0, 0, 20, 20}));
    look();
    EXPECT_TRUE(shows(2, 2, black));
    EXPECT_TRUE(shows(10, 10, white));
    EXPECT_TRUE(shows(17, 17, black));
}

TEST_F(DrawingTest, flattenedContentStaysUntilItIsFlattenedAgain)
{
    auto& group = stage.addChild<Container>();
    auto& quad = group.addChild<Quad>(50.0F, 50.0F, red);
    group.flatten();
    look();
    quad.setColor(green);
    group.setX(10);
    look();
    EXPECT_TRUE(shows(5, 20, black));
    EXPECT_TRUE(shows(20, 20, red));
    group.flatten();
    look();
    EXPECT_TRUE(shows(20, 20, green));
}

TEST_F(DrawingTest, comesBackAfterTheGraphicsCardForgotEverything)
{
    addFourColors(stage);
    auto& flat = stage.addChild<Container>();
    addFourColors(flat).setX(50);
    flat.flatten();
    look();
    application.loseContext();
    look();
    EXPECT_TRUE(shows(5, 5, red));
    EXPECT_TRUE(shows(65, 15, white));
}

TEST_F(DrawingTest, drawsAnObjectIntoAPictureOfItsOwn)
{
    const auto image = make<Image>(fourColors());
    image->setSmoothing(false);
    const Bitmap drawn = application.draw(*image, 30, 20, 2);
    EXPECT_EQ(drawn.width(), 60);
    EXPECT_EQ(drawn.pixel(30, 10), 0xFF000000 | green);
    EXPECT_EQ(drawn.pixel(50, 10), 0U);

    stage.addChild<Quad>(100.0F, 100.0F, blue);
    look();
    EXPECT_TRUE(shows(50, 50, blue)) << "the window is drawn into again";
}

TEST_F(DrawingTest, drawsOnlyWhenSomethingHasChanged)
{
    auto& quad = stage.addChild<Quad>(10.0F, 10.0F, red);
    application.startRendering();
    application.turn();
    EXPECT_FALSE(stage.needsFrame());
    quad.setPosition(0, 0);
    quad.setAlpha(1);
    quad.setColor(red);
    quad.setVisible(true);
    EXPECT_FALSE(stage.needsFrame()) << "nothing is different";
    quad.setX(1);
    EXPECT_TRUE(stage.needsFrame());
    quad.setVisible(false);
    application.turn();
    quad.setX(2);
    EXPECT_FALSE(stage.needsFrame()) << "nobody sees it";
    quad.setVisible(true);
    EXPECT_TRUE(stage.needsFrame());
    application.stopRendering();
    application.turn();
    EXPECT_TRUE(stage.needsFrame()) << "nothing is drawn in the background";
}
