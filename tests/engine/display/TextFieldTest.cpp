#include "engine/display/TextField.h"

#include "engine/display/DrawingTest.h"
#include "engine/display/SquareLetters.h"

using namespace engine;

namespace
{

constexpr Color red = 0xFF0000;
constexpr Color green = 0x00FF00;

class TextFieldTest : public DrawingTest
{
protected:
    TextFieldTest() { registerSquareLetters(); }

    TextField& write(float width, float height, std::string text)
    {
        auto& field = stage.addChild<TextField>(width, height, std::move(text),
                                                TextStyle{.font = "Squares", .size = 10, .color = white});
        field.setAlign(HorizontalAlign::left, VerticalAlign::top);
        return field;
    }
};

} // namespace

TEST_F(TextFieldTest, placesLettersInTheBox)
{
    TextField& field = write(100, 100, "ab");
    look();
    EXPECT_TRUE(shows(4, 4, white));
    EXPECT_TRUE(shows(8, 4, black));
    EXPECT_TRUE(shows(14, 4, white));
    EXPECT_TRUE(shows(24, 4, black));

    field.setAlign(HorizontalAlign::right, VerticalAlign::bottom);
    look();
    EXPECT_TRUE(shows(84, 94, white));
    EXPECT_TRUE(shows(94, 94, white));
    EXPECT_TRUE(shows(74, 94, black));
    EXPECT_EQ(field.textBounds(), (Rect{80, 90, 20, 10}));
}

TEST_F(TextFieldTest, breaksLines)
{
    struct Case
    {
        const char* name;
        const char* text;
        float boxWidth;
        Rect textArea;
    };
    for (const Case& c :
         {Case{"at blanks, which don't count", "ab cd", 30, {0, 0, 20, 20}},
          Case{"where the text says so", "a\nb\n", 100, {0, 0, 10, 30}},
          Case{"behind hyphens", "ab-cd", 45, {0, 0, 30, 20}},
          Case{"but not behind a single letter", "ab a-bc", 55, {0, 0, 40, 20}},
          Case{"between Chinese letters", "中中中中", 35, {0, 0, 30, 20}},
          Case{"but not before what closes", "中中中。", 35, {0, 0, 20, 20}},
          Case{"nor behind what opens", "中中（中", 35, {0, 0, 20, 20}},
          Case{"in words that are too long", "abcd", 25, {0, 0, 20, 20}},
          Case{"nowhere if it fits", "ab cd", 50, {0, 0, 50, 10}}, Case{"of nothing", "", 50, {}}})
    {
        SCOPED_TRACE(c.name);
        EXPECT_EQ(write(c.boxWidth, 100, c.text).textBounds(), c.textArea);
    }
}

TEST_F(TextFieldTest, takesTheSizeOfItsText)
{
    TextField& field = write(35, 100, "ab cd");
    field.setAutoSize(AutoSize::vertical);
    EXPECT_EQ(field.ownBounds(), (Rect{0, 0, 35, 24}));
    field.setAutoSize(AutoSize::both);
    EXPECT_EQ(field.ownBounds(), (Rect{0, 0, 54, 14}));
}

TEST_F(TextFieldTest, shrinksUntilTheWordsFit)
{
    TextField& field = write(32, 100, "abcd ab");
    field.setShrinkToFit(true);
    EXPECT_EQ(field.textBounds(), (Rect{0, 0, 32, 16})) << "no word is cut";
    field.setText("abcdabcdabcdabcdabcdabcd");
    EXPECT_EQ(field.textBounds().width, 30) << "better cut than too small to read";
}

TEST_F(TextFieldTest, endsEndlessTexts)
{
    TextField& field = write(100, 100, std::string(60000, 'a'));
    EXPECT_EQ(field.textBounds().height, 10000) << "10,000 letters, ten to a line";
    field.setShrinkToFit(true);
    EXPECT_EQ(field.textBounds().height, 3750) << "sixteen to a line, each 6 high";
}

TEST_F(TextFieldTest, putsAFewMarksOnALetter)
{
    std::string text = "a";
    for (int mark = 0; mark < 69; ++mark)
    {
        text += "\u0301";
    }
    EXPECT_EQ(write(1000, 100, text + "b").textBounds().width, 50) << "this font puts them side by side";
}

TEST_F(TextFieldTest, leavesOutLinesThatDontFit)
{
    TextField& field = write(100, 25, "a\nb\nc\nd");
    field.setCutOff(true);
    EXPECT_EQ(field.textBounds(), (Rect{0, 0, 10, 20}));
    field.setAlign(HorizontalAlign::left, VerticalAlign::center);
    EXPECT_EQ(field.textBounds().y, 2.5F);
}

TEST_F(TextFieldTest, endsEarlyBeforeNobodyCanReadIt)
{
    TextField& field = write(100, 40, "a\nb\nc\nd\ne\nf");
    field.setFontSize(20);
    field.setShrinkToFit(true);
    field.setCutOff(true);
    EXPECT_EQ(field.textBounds().height, 36) << "three lines, each 12 high";
}

TEST_F(TextFieldTest, showsSeveralColoursAndLinks)
{
    TextField& field = write(100, 20, "");
    field.setRuns({{"a", red}, {"bc", green, true, "shop"}});
    look();
    EXPECT_TRUE(shows(4, 4, red));
    EXPECT_TRUE(shows(14, 4, green));
    EXPECT_TRUE(shows(19, 9, green)) << "underlined, also between the letters";
    EXPECT_TRUE(shows(4, 9, black));
    EXPECT_EQ(field.linkAt({5, 5}), "");
    EXPECT_EQ(field.linkAt({25, 5}), "shop");
    EXPECT_EQ(field.linkAt({25, 15}), "");
}

TEST_F(TextFieldTest, readsSomeScriptsFromRightToLeft)
{
    // The first letter of the alphabet is red, the second green, then "a".
    write(100, 20, "").setRuns({{"\u05D0", red}, {"\u05D1", green}, {" a"}});
    look();
    EXPECT_TRUE(shows(34, 4, red));
    EXPECT_TRUE(shows(24, 4, green));
    EXPECT_TRUE(shows(4, 4, black));
}

TEST_F(TextFieldTest, drawsAGlowBehindTheLetters)
{
    stage.addChild<Quad>(100.0F, 100.0F, white);
    TextField& field = write(50, 50, "a");
    field.setPosition(20, 20);
    field.setColor(green);
    field.setGlow(Glow{.color = red, .blur = 1, .strength = 2});
    look();
    EXPECT_TRUE(shows(24, 24, green));
    EXPECT_TRUE(shows(19, 24, red));
    EXPECT_TRUE(shows(10, 24, white));
}

TEST_F(TextFieldTest, isWrittenAnewWhenItChanges)
{
    TextField& field = write(50, 50, "ab");
    look();
    application.loseContext();
    field.setText("a");
    look();
    EXPECT_TRUE(shows(4, 4, white));
    EXPECT_TRUE(shows(14, 4, black));
    field.setColor(red);
    field.setFontSize(20);
    look();
    EXPECT_TRUE(shows(14, 14, red));
}

TEST_F(TextFieldTest, getsSharpWhenItHasGrown)
{
    TextField& field = write(50, 50, "a");
    look();
    stage.frameDrawn();
    field.setScale(1.3F);
    stage.frameDrawn();
    look();
    EXPECT_TRUE(stage.needsFrame()) << "it may still be growing";
    stage.frameDrawn();
    look();
    EXPECT_FALSE(stage.needsFrame());
    EXPECT_TRUE(shows(9, 5, white));
    EXPECT_TRUE(shows(11, 5, black));
}
