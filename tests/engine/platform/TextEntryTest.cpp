#include "engine/display/DrawingTest.h"
#include "engine/display/SquareLetters.h"
#include "engine/platform/EntryBox.h"
#include "engine/platform/MainLoop.h"
#include "engine/platform/MemoryTextEntry.h"

#include <SDL.h>

using engine::CaretMove;
using engine::EditKey;
using engine::Point;
using engine::TextEntrySettings;
using engine::TouchPhase;
using engine::TypedText;

TEST(TypedText, takesWhatItsSettingsAllow)
{
    struct Case
    {
        const char* name;
        TextEntrySettings settings;
        const char* typed;
        const char* text;
    };
    for (const Case& c :
         {Case{"anything on one line", {}, "Grüße,\n\t🦅!", "Grüße,🦅!"},
          Case{"several lines", {.severalLines = true}, "a\nb", "a\nb"},
          Case{"digits only, at most four", {.maxCharacters = 4, .allowed = "0-9"}, "1a2b3c4d5", "1234"},
          Case{"ranges and single characters", {.allowed = "a-z0-9@."}, "Ab_c@D.9-", "bc@.9"},
          Case{"a dash of its own", {.allowed = "0-9-"}, "1-2_3", "1-23"},
          Case{"forbidden ones", {.allowed = "^a-c"}, "abcd", "d"},
          Case{"an eagle counts twice", {.maxCharacters = 3}, "🦅a🦅", "🦅a"},
          Case{"nothing after what has no room", {.maxCharacters = 3}, "a👨‍👩‍👧b", "a"},
          Case{"a long text keeps its length", {.text = "12345", .maxCharacters = 3}, "6", "12345"}})
    {
        SCOPED_TRACE(c.name);
        TypedText text(c.settings);
        text.insert(c.typed);
        EXPECT_EQ(text.text(), c.text);
    }
}

TEST(TypedText, keepsLettersWhole)
{
    for (const std::string letter : {"ä", "e\u0301", "🦅", "👨‍👩‍👧", "🇩🇪", "👍🏽", "각"})
    {
        SCOPED_TRACE(letter);
        TypedText text(TextEntrySettings{.text = "a" + letter + "b"});
        text.moveCaret(CaretMove::left);
        text.moveCaret(CaretMove::left);
        text.insert("-");
        text.press(EditKey::eraseAfter);
        EXPECT_EQ(text.text(), "a-b");
    }
    TypedText text;
    text.insert("e");
    text.insert("\u0301"); // Some keyboards send the accent afterwards.
    text.press(EditKey::eraseBefore);
    EXPECT_EQ(text.text(), "");
}

TEST(TypedText, movesAndSelects)
{
    struct Case
    {
        const char* name;
        const char* text;
        std::vector<CaretMove> moves;
        const char* selected; ///< When the last move takes the selection along.
    };
    using enum CaretMove;
    for (const Case& c :
         {Case{"a letter", "the king", {left}, "g"}, Case{"a word", "the king!", {wordLeft}, "king!"},
          Case{"the next word", "the king!", {textStart, wordRight}, "the"},
          Case{"everything", "the king", {textStart}, "the king"},
          Case{"towards the end of a text from the right", "אב ג", {textStart, left}, "א"},
          Case{"no further than its start", "a", {left, left, left}, ""}})
    {
        SCOPED_TRACE(c.name);
        TypedText text(TextEntrySettings{.text = c.text});
        for (const CaretMove& move : c.moves)
        {
            text.moveCaret(move, &move == &c.moves.back());
        }
        EXPECT_EQ(text.selectedText(), c.selected);
    }

    TypedText text(TextEntrySettings{.text = "the old king"});
    text.selectWord(5);
    EXPECT_EQ(text.selectedText(), "old");
    text.moveCaret(left);
    text.insert("c");
    text.selectWord(6);
    text.insert("new");
    EXPECT_EQ(text.text(), "the new king");
}

TEST(TypedText, showsWhatIsComposed)
{
    TypedText text(TextEntrySettings{.text = "ab", .maxCharacters = 4});
    text.moveCaret(CaretMove::left);
    text.compose("nihao");
    EXPECT_EQ(text.text(), "ab");
    EXPECT_EQ(engine::joinLetters(text.shown(), 0, 7), "anihaob");
    EXPECT_EQ(text.caret(), 6);
    text.insert("你好");
    EXPECT_EQ(text.text(), "a你好b");
    text.compose("x");
    text.compose("");
    EXPECT_EQ(text.shown().size(), 4);
}

TEST(TextEntry, reportsEditsAndReturnsTheFinalTextOnce)
{
    struct Owner : engine::Tracked
    {
    } owner;
    std::vector<std::string> news;
    engine::MemoryTextEntry entry;
    entry.open(owner, {.text = "a"}, [&] { news.push_back(entry.text()); });
    entry.type("b");
    entry.compose("c");
    EXPECT_EQ(entry.close(), "abc") << "what was composed could be seen";
    EXPECT_EQ(entry.close(), "");
    entry.type("d");
    EXPECT_EQ(news, (std::vector<std::string>{"ab", "ab"}));
}

TEST(TextEntry, copiesAndPastes)
{
    engine::MemoryTextEntry entry;
    entry.open(entry, {.text = "secret", .masked = true}, [] {});
    entry.press(EditKey::selectAll);
    entry.press(EditKey::cut);
    EXPECT_EQ(entry.close(), "secret");

    entry.open(entry, {.text = "Meet at 123:456"}, [] {});
    entry.press(EditKey::paste);
    entry.press(EditKey::selectAll);
    entry.press(EditKey::cut);
    EXPECT_EQ(entry.close(), "") << "passwords can't be copied";

    entry.open(entry, {.text = "0", .maxCharacters = 5, .allowed = "0-9"}, [] {});
    entry.press(EditKey::paste);
    EXPECT_EQ(entry.close(), "01234");
}

namespace
{

/// A text over the stage in letters 10 points wide and high. The first one stands at 18, 18; the window shows
/// 4 lines of 6.
class StageTextEntryTest : public DrawingTest
{
protected:
    StageTextEntryTest()
    {
        registerSquareLetters();
        engine::MainLoop::ins().setSpeed(0);
    }

    void open(const std::string& text, bool severalLines = true)
    {
        entry.open(stage,
                   {.area = {10, 10, 76, 56},
                    .text = text,
                    .style = {.font = "Squares", .size = 10, .color = engine::white},
                    .selectionColor = 0xFF,
                    .wordWrap = severalLines,
                    .severalLines = severalLines},
                   [] {});
    }

    void press(SDL_Keycode key, int modifiers = KMOD_NONE)
    {
        SDL_Event event{.type = SDL_KEYDOWN};
        event.key.keysym.sym = key;
        event.key.keysym.mod = static_cast<Uint16>(modifiers);
        SDL_PushEvent(&event);
        application.turn();
    }

    void tap(Point place)
    {
        stage.touch(1, TouchPhase::began, place);
        stage.touch(1, TouchPhase::ended, place);
    }

    void drag(int finger, Point from, Point to)
    {
        engine::MainLoop::ins().skip(1000);
        stage.touch(finger, TouchPhase::began, from);
        stage.touch(finger, TouchPhase::moved, {(from.x + to.x) / 2, (from.y + to.y) / 2});
        stage.touch(finger, TouchPhase::moved, to);
        engine::MainLoop::ins().skip(1000);
        stage.touch(finger, TouchPhase::ended, to);
    }

    engine::Rect caret() const
    {
        return dynamic_cast<const engine::EntryBox&>(*stage.findByName("textEntry")).caretOnStage();
    }

    engine::TextEntry& entry = engine::TextEntry::ins();
};

constexpr int finger = 1;

} // namespace

TEST_F(StageTextEntryTest, keysKnowTheLines)
{
    struct Case
    {
        const char* name;
        const char* text;
        std::vector<SDL_Keycode> keys;
        const char* result; ///< With a "d" where the keys led.
    };
    for (const Case& c : {Case{"up", "abcabc abc", {SDLK_UP}, "abcdabc abc"},
                          Case{"up through a short line", "abc\na\nabc", {SDLK_UP, SDLK_UP}, "abcd\na\nabc"},
                          Case{"above the first line", "abc\nabc", {SDLK_UP, SDLK_UP}, "dabc\nabc"},
                          Case{"down", "abc\nabc", {SDLK_HOME, SDLK_UP, SDLK_RIGHT, SDLK_DOWN}, "abc\nadbc"},
                          Case{"below the last line", "abc", {SDLK_HOME, SDLK_DOWN}, "abcd"},
                          Case{"start of a wrapped line", "abcabc abc", {SDLK_HOME}, "abcabc dabc"},
                          Case{"end of a wrapped line", "abcabc abc", {SDLK_UP, SDLK_END}, "abcabcd abc"},
                          Case{"an empty line", "abc\n\nabc", {SDLK_UP, SDLK_END}, "abc\nd\nabc"}})
    {
        SCOPED_TRACE(c.name);
        open(c.text);
        for (const SDL_Keycode key : c.keys)
        {
            press(key);
        }
        entry.type("d");
        EXPECT_EQ(entry.close(), c.result);
    }
}

TEST_F(StageTextEntryTest, theClipboardIsTheSystems)
{
    open("abc");
    press(SDLK_LEFT, KMOD_SHIFT);
    press(SDLK_x, KMOD_CTRL);
    const std::unique_ptr<char, decltype(&SDL_free)> copied(SDL_GetClipboardText(), SDL_free);
    EXPECT_STREQ(copied.get(), "c");
    SDL_SetClipboardText("d");
    press(SDLK_HOME, KMOD_CTRL);
    press(SDLK_v, KMOD_GUI);
    EXPECT_EQ(entry.text(), "dab");
    press(SDLK_a, KMOD_CTRL);
    press(SDLK_BACKSPACE);
    EXPECT_EQ(entry.text(), "");
}

TEST_F(StageTextEntryTest, aFingerPlacesTheCaretAndSelects)
{
    open("abcd ab\nc");
    tap({30, 22});
    entry.type("d");
    EXPECT_EQ(entry.text(), "adbcd ab\nc");
    tap({80, 60}); // Below the text.
    entry.type("d");
    EXPECT_EQ(entry.text(), "adbcd ab\ncd");

    engine::MainLoop::ins().skip(1000);
    tap({40, 22});
    tap({40, 22});
    EXPECT_EQ(entry.selectedText(), "adbcd");
    drag(finger, {28, 22}, {48, 22});
    EXPECT_EQ(entry.selectedText(), "db");
    drag(engine::Touch::mouse, {28, 22}, {28, 32});
    EXPECT_EQ(entry.selectedText(), "dbcd a");
}

TEST_F(StageTextEntryTest, aBlankCanComeFirst)
{
    open("");
    const engine::Rect before = caret();
    entry.type(" ");
    EXPECT_EQ(caret().x, before.x + 10);
    press(SDLK_BACKSPACE);
    EXPECT_EQ(caret(), before);
}

TEST_F(StageTextEntryTest, aLongTextScrollsUnderTheFinger)
{
    open("a\nb\nc\nd\na\nb\nc\nd");
    const float before = caret().y;
    drag(finger, {30, 20}, {30, 44});
    EXPECT_EQ(caret().y, before + 12) << "after the first move, which begins the drag";
    EXPECT_EQ(entry.selectedText(), "");
    drag(engine::Touch::mouse, {18, 40}, {18, 0});
    EXPECT_TRUE(entry.selectedText().starts_with("a\nb\nc\nd")) << "it goes on beyond the edge";
}

TEST_F(StageTextEntryTest, theCaretStaysInSight)
{
    for (const bool severalLines : {true, false})
    {
        open(severalLines ? "abc abcdabcd\n\nab a\nab\nc\n" : "abcd abcdabcd", severalLines);
        const auto look = [this](const std::string& after)
        {
            const engine::Rect area{17, 10, 61, 56};
            EXPECT_EQ(caret().intersection(area), caret()) << after;
        };
        entry.type("     ");
        look("blanks");
        using enum CaretMove;
        for (const CaretMove move :
             {up, up, up, up, lineEnd, left, textStart, down, lineEnd, wordRight, down, textEnd, lineStart})
        {
            entry.moveCaret(move);
            look("move " + std::to_string(static_cast<int>(move)));
        }
        entry.press(EditKey::selectAll);
        entry.press(EditKey::eraseBefore);
        look("erasing");
    }
}

TEST_F(StageTextEntryTest, showsSelectionAndComposedText)
{
    constexpr engine::Color blue = 0xFF;
    open("ab");
    press(SDLK_LEFT, KMOD_SHIFT);
    look();
    EXPECT_TRUE(shows(22, 22, engine::white));
    EXPECT_TRUE(shows(27, 22, engine::black));
    EXPECT_TRUE(shows(37, 22, blue));

    SDL_Event event{.type = SDL_TEXTEDITING_EXT};
    event.editExt.text = SDL_strdup("cd");
    SDL_PushEvent(&event);
    application.turn();
    look();
    EXPECT_TRUE(shows(47, 27, engine::white)) << "underlined";
    EXPECT_TRUE(shows(27, 27, engine::black));
    EXPECT_EQ(entry.text(), "a");
    event = {.type = SDL_TEXTINPUT};
    event.text.text[0] = 'c';
    SDL_PushEvent(&event);
    application.turn();
    EXPECT_EQ(entry.close(), "ac");
    look();
    EXPECT_TRUE(shows(22, 22, engine::black));
}
