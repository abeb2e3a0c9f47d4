#include "module/comp/TextInput.h"

#include "StageTest.h"
#include "engine/platform/MemoryTextEntry.h"
#include "module/comp/PopupConfirmView.h"
#include "module/comp/PopupInputView.h"
#include "module/msgBox/MsgBox.h"
#include "module/msgBox/MsgTips.h"

namespace
{

class TextInputTest : public StageTest
{
protected:
    TextInputTest()
    {
        addPicture("comp_button_blue_167_69_up", 167, 69);
        addPicture("comp_button_blue_153_69_up", 153, 69);
        addPicture("comp_button_blue_135_69_up", 135, 69);
        addPicture("comp_button_close_up", 62, 62);
        stage->addEventListener(UiEvent::change, &listener, &Listener::hear);
    }

    TextInput& add(const TextInputSettings& settings)
    {
        auto& input = stage->addChild<TextInput>(200.0F, 44.0F, settings);
        input.setY(600);
        return input;
    }

    void type(std::string_view characters) const { engine::TextEntry::ins().type(characters); }
    void confirm() { tap(find("button_input_ok")); }
};

} // namespace

TEST_F(TextInputTest, thePlaceholderStandsForNothing)
{
    TextInput& input = add({.blankText = "Your name"});
    EXPECT_FLOAT_EQ(input.alpha(), 0.4F);
    tap(input);
    EXPECT_EQ(engine::TextEntry::ins().text(), "");
    confirm();
    EXPECT_EQ(listener.take(), "change:Your name ");
    tap(input);
    type("Arthur");
    confirm();
    EXPECT_EQ(listener.take(), "change:Arthur ");
    EXPECT_EQ(input.alpha(), 1);
    input.setText("Matilda");
    EXPECT_EQ(listener.take(), "");
}

TEST_F(TextInputTest, entriesKeepTheirRules)
{
    TextInput& digits = add({.maxChars = 4, .restrict = "0-9"});
    tap(digits);
    type("1a2b3c4d5");
    confirm();
    EXPECT_EQ(digits.text(), "1234");
    digits.dispose();

    TextInput& password = add({.masked = true});
    tap(password);
    type("géant");
    confirm();
    EXPECT_EQ(password.text(), "géant");
    EXPECT_EQ(static_cast<const TextField&>(password).text(), "•••••");
    password.dispose();

    TextInput& letter = add({.severalLines = true});
    tap(letter);
    type("Dear friends,\nwe march.");
    confirm();
    EXPECT_EQ(letter.text(), "Dear friends,\nwe march.");
}

TEST_F(TextInputTest, longTextsWrapInTheEditorToo)
{
    struct Entry : engine::MemoryTextEntry
    {
        void open(const engine::Tracked& owner, const engine::TextEntrySettings& entry,
                  std::function<void()> changed) override
        {
            MemoryTextEntry::open(owner, entry, std::move(changed));
            wraps = entry.wordWrap;
        }
        bool wraps = false;
    };
    engine::TextEntry::use(std::make_unique<Entry>());
    for (const bool wraps : {true, false})
    {
        tap(add({.wordWrap = wraps}));
        EXPECT_EQ(dynamic_cast<Entry&>(engine::TextEntry::ins()).wraps, wraps);
        confirm();
    }
}

TEST_F(TextInputTest, whatWaitsForAnAnswerIsNotCoveredByTheLine)
{
    struct Entry : engine::MemoryTextEntry
    {
        void setVisible(bool isNowShown) override { isShown = isNowShown; }
        bool isShown = true;
    };
    engine::TextEntry::use(std::make_unique<Entry>());
    const bool& isShown = dynamic_cast<Entry&>(engine::TextEntry::ins()).isShown;
    tap(add({}));
    MsgTips::ins().showMsgTips("Level 3");
    EXPECT_TRUE(isShown);
    const auto reward = engine::make<PopupConfirmView>("Level 4");
    reward->show();
    MsgBox::ins().showMsg("Level 5");
    EXPECT_FALSE(isShown);
    reward->dispose();
    EXPECT_FALSE(isShown);
    MsgBox::ins().dispose();
    EXPECT_TRUE(isShown);
}

TEST_F(TextInputTest, buttonsUseTheClipboard)
{
    TextInput& input = add({});
    tap(input);
    EXPECT_FALSE(find("button_select_all").isVisible());
    type("Aa");
    EXPECT_FALSE(find("button_copy").isVisible());
    for (const char* button : {"button_select_all", "button_copy", "button_paste", "button_paste"})
    {
        tap(find(button));
    }
    confirm();
    EXPECT_EQ(input.text(), "AaAa");
}

TEST_F(TextInputTest, theEditorGoesWithThePageOfItsEntry)
{
    auto& page = stage->addChild<Container>();
    const auto earlier = engine::make<TextInput>(200.0F, 44.0F, TextInputSettings{});
    page.addChild(earlier);
    tap(*earlier);
    confirm();
    listener.take();
    tap(add({}));
    earlier->removeFromParent();
    EXPECT_TRUE(isShown("button_input_ok")) << "it edits another one by now";
    confirm();
    listener.take();

    page.addChild(earlier);
    tap(*earlier);
    page.dispose();
    EXPECT_FALSE(isShown("button_input_ok"));
    EXPECT_FALSE(engine::TextEntry::ins().isOpen());
    EXPECT_EQ(listener.take(), "");
}

TEST_F(TextInputTest, aPopupAnswersOnceAndItsParentHearsNoButton)
{
    auto& parent = stage->addChild<View>();
    const auto popup = engine::make<PopupInputView>("Rename", "Mill");
    popup->addEventListener("ok", &listener, &Listener::hear);
    popup->addEventListener("cancel", &listener, &Listener::hear);
    stage->addEventListener(UiEvent::triggered, &listener, &Listener::hear);
    parent.addChild(popup);
    popup->show();
    pass(0.6);
    const Point ok = middleOf(find("button_ok"));
    tap(ok);
    pass(0.05);
    tap(ok);
    tap(find("button_cancel"));
    pass(0.6);
    EXPECT_EQ(listener.take(), "ok:Mill ");
    EXPECT_TRUE(popup->isDisposed());
}
