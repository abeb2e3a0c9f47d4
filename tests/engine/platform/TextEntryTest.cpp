#include "engine/platform/Application.h"
#include "engine/platform/MemoryTextEntry.h"

#include <SDL.h>
#include <gtest/gtest.h>

#include <algorithm>

using engine::EditKey;
using engine::TextEntrySettings;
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
          Case{"an eagle counts twice", {.maxCharacters = 3}, "🦅🦅a", "🦅a"},
          Case{"a long text keeps its length", {.text = "12345", .maxCharacters = 3}, "6", "12345"}})
    {
        SCOPED_TRACE(c.name);
        TypedText text(c.settings);
        text.insert(c.typed);
        EXPECT_EQ(text.text(), c.text);
    }
}

TEST(TypedText, editsAtTheCaret)
{
    TypedText text(TextEntrySettings{.text = "Käse", .masked = true});
    text.press(EditKey::left);
    text.press(EditKey::eraseBefore);
    text.press(EditKey::eraseBefore);
    text.insert("ü");
    EXPECT_EQ(text.text(), "Küe");
    EXPECT_EQ(text.shownBefore(), "••");
    EXPECT_EQ(text.shownAfter(), "•");
    text.press(EditKey::toStart);
    text.press(EditKey::eraseBefore);
    text.press(EditKey::eraseAfter);
    text.press(EditKey::toEnd);
    text.press(EditKey::right);
    EXPECT_EQ(text.text(), "üe");
    EXPECT_EQ(text.shownAfter(), "");
}

TEST(TextEntry, reportsEditsAndTheFinalTextOnce)
{
    struct Owner : engine::Tracked
    {
    } owner;
    std::vector<std::string> news;
    const auto changed = [&](const std::string& text) { news.push_back("changed " + text); };
    const auto done = [&](const std::string& text) { news.push_back("done " + text); };

    engine::MemoryTextEntry entry;
    entry.open(owner, {.text = "a"}, changed, done);
    entry.type("b");
    entry.press(EditKey::enter);
    entry.close();
    entry.close();
    entry.type("c");
    EXPECT_EQ(news, (std::vector<std::string>{"changed ab", "done ab"}));
}

TEST(TextEntry, isDrawnOverTheStageAndHearsTheKeyboard)
{
    engine::Application application({.windowWidth = 576, .windowHeight = 960, .verticalSync = false});
    engine::TextEntry& entry = engine::TextEntry::ins();
    const engine::Rect area{100, 200, 300, 44};
    entry.open(application.stage(), {.area = area, .style = {.size = 30, .color = engine::white}}, {}, {});

    SDL_Event event{.type = SDL_TEXTINPUT};
    event.text.text[0] = 'M';
    SDL_PushEvent(&event);
    event = {.type = SDL_KEYDOWN};
    event.key.keysym.sym = SDLK_LEFT;
    SDL_PushEvent(&event);
    application.turn();
    entry.type("W");
    EXPECT_EQ(entry.text(), "WM");

    const auto brightPixels = [&application]
    {
        const engine::Bitmap picture = application.screenshot();
        return std::ranges::count(picture.pixels(), 0xFFFFFFFF);
    };
    EXPECT_GT(brightPixels(), 50);
    entry.close();
    EXPECT_EQ(brightPixels(), 0);
}
