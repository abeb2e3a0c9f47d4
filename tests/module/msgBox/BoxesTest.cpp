#include "StageTest.h"
#include "engine/platform/Browser.h"
#include "module/actionClip/LoadingMCWaiting.h"
#include "module/activity/ActivityPlug.h"
#include "module/msgBox/MsgBox.h"
#include "module/msgBox/MsgChooseBox.h"
#include "module/msgBox/MsgTips.h"
#include "module/msgBox/NoticeBox.h"

namespace
{

class BoxesTest : public StageTest
{
protected:
    BoxesTest()
    {
        addPicture("comp_button_blue_167_69_up", 167, 69);
        for (const std::string_view type : {BoxView::SHOWBOX, BoxView::CLOSEBOX, MsgChooseBox::CANCELEVENT,
                                            std::string_view("plug_event_close_popup")})
        {
            Notifier::ins().addListener(type, &listener, &Listener::hear);
        }
    }
};

} // namespace

TEST_F(BoxesTest, aMessageClosesOnceHoweverOftenItIsTapped)
{
    MsgBox::ins().showMsg("Hello");
    pass(0.2);
    const Point ok = middleOf(find("button_msg_ok"));
    tap(ok);
    pass(0.05);
    tap(ok);
    pass(0.3);
    EXPECT_EQ(listener.take(), "showbox closebox ");
    EXPECT_FALSE(MsgBox::ins().isOnStage());
}

TEST_F(BoxesTest, aMessageThatComesWhileTheBoxClosesStays)
{
    MsgBox::ins().showMsg("First");
    pass(0.2);
    tap(find("button_msg_ok"));
    pass(0.1);
    MsgBox::ins().showMsg("Second");
    pass(1);
    EXPECT_TRUE(MsgBox::ins().isOnStage());
    EXPECT_EQ(find<TextField>("box_message").text(), "Second");
    tap(find("button_msg_ok"));
    pass(0.2);
    EXPECT_EQ(listener.take(), "showbox showbox closebox ");
}

TEST_F(BoxesTest, aWarningStaysUntilThePlayerHasReadIt)
{
    MsgBox& box = MsgBox::ins();
    const auto readAll = [&]
    {
        std::string read;
        do
        {
            pass(0.4);
            read += find<TextField>("box_message").text() + " ";
            tap(find("button_msg_ok"));
            pass(0.2);
        } while (box.isOnStage());
        return read;
    };
    struct Case
    {
        const char* name;
        std::function<void()> happens;
        const char* read;
    };
    for (const Case& c : {Case{"the latest message comes last",
                               [&]
                               {
                                   box.warn("Look!");
                                   box.showMsg("Busy");
                                   box.warn("Look there, too!");
                                   box.showMsg("Still busy");
                               },
                               "Look! Look there, too! Still busy "},
                          Case{"an earlier message isn't lost",
                               [&]
                               {
                                   box.showMsg("No connection");
                                   box.warn("Look!");
                               },
                               "Look! No connection "},
                          Case{"once is enough",
                               [&]
                               {
                                   box.warn("Look!");
                                   box.warn("Look!");
                               },
                               "Look! "},
                          Case{"the same again while it closes",
                               [&]
                               {
                                   box.warn("Look!");
                                   pass(0.2);
                                   tap(find("button_msg_ok"));
                                   pass(0.1);
                                   box.warn("Look!");
                               },
                               "Look! "},
                          Case{"news don't move it away from the finger",
                               [&]
                               {
                                   box.warn("Look!");
                                   pass(0.2);
                                   const Point ok = middleOf(find("button_msg_ok"));
                                   box.showMsg("Busy");
                                   tap(ok);
                               },
                               "Busy "},
                          Case{"a finger that is already down meant the message before",
                               [&]
                               {
                                   box.showMsg("Busy");
                                   pass(0.2);
                                   const Point ok = middleOf(find("button_msg_ok"));
                                   touch(TouchPhase::began, ok);
                                   box.warn("Look!");
                                   pass(0.2);
                                   touch(TouchPhase::ended, ok);
                               },
                               "Look! Busy "},
                          Case{"a finger that comes down too soon meant it, too",
                               [&]
                               {
                                   box.showMsg("Busy");
                                   pass(0.2);
                                   const Point ok = middleOf(find("button_msg_ok"));
                                   box.warn("Look!");
                                   pass(0.15);
                                   tap(ok);
                               },
                               "Look! Busy "},
                          Case{"a double tap closes one",
                               [&]
                               {
                                   box.warn("Look!");
                                   box.warn("Look there, too!");
                                   pass(0.2);
                                   const Point ok = middleOf(find("button_msg_ok"));
                                   tap(ok);
                                   pass(0.38);
                                   tap(ok);
                               },
                               "Look there, too! "},
                          Case{"whoever plays next isn't meant",
                               [&]
                               {
                                   box.warn("Look!");
                                   box.showMsg("Busy");
                                   box.removeFromParent();
                                   box.showMsg("Hello");
                               },
                               "Hello "}})
    {
        SCOPED_TRACE(c.name);
        c.happens();
        EXPECT_EQ(readAll(), c.read);
    }
}

TEST_F(BoxesTest, onlyTheLatestQuestionIsAnsweredAndOnlyOnce)
{
    std::string done;
    const auto choose = [this](std::string_view button)
    {
        pass(0.2);
        const Point place = middleOf(find(button));
        tap(place);
        tap(place);
    };
    confirm("Leave?", [&done] { done += "left "; });
    confirm("Release?", [&done] { done += "released "; });
    choose("button_choose_ok");
    EXPECT_EQ(done, "released ");
    pass(0.2);
    EXPECT_EQ(listener.take(), "showbox showbox closebox ");

    confirm("Leave?", [&done] { done += "left "; });
    choose("button_choose_cancel");
    EXPECT_EQ(listener.take(), "showbox cancelevent ");
    pass(0.2);
    EXPECT_EQ(listener.take(), "closebox ");
    EXPECT_EQ(done, "released ");
}

TEST_F(BoxesTest, anAnswerMayAskTheNextQuestion)
{
    bool isSure = false;
    confirm("Leave?", [&isSure] { confirm("Really?", [&isSure] { isSure = true; }); });
    pass(0.2);
    tap(find("button_choose_ok"));
    pass(1);
    EXPECT_EQ(find<TextField>("box_message").text(), "Really?");
    tap(find("button_choose_ok"));
    EXPECT_TRUE(isSure);
}

TEST_F(BoxesTest, whoeverHasGoneIsNotCalled)
{
    auto asker = std::make_unique<Listener>();
    bool isCalled = false;
    confirm(*asker, "Leave?", [&isCalled] { isCalled = true; });
    asker.reset();
    pass(0.2);
    tap(find("button_choose_ok"));
    pass(0.2);
    EXPECT_FALSE(isCalled);
    EXPECT_FALSE(MsgChooseBox::ins().isOnStage());
}

TEST_F(BoxesTest, aNewTipWaitsItsFullTime)
{
    auto& tips = MsgTips::ins();
    tips.showMsgTips("One");
    pass(1);
    tips.showMsgTips("Two");
    pass(1.4);
    EXPECT_TRUE(tips.isOnStage());
    pass(0.5);
    EXPECT_FALSE(tips.isOnStage());
}

TEST_F(BoxesTest, aNoticeCloses)
{
    std::string opened;
    engine::setBrowser(
        [&opened](const std::string& address)
        {
            opened += address;
            return true;
        });
    auto& notice = NoticeBox::ins();
    const auto isThereAfterTap = [&](unsigned type, const std::string& address)
    {
        notice.showMsg("News", type, address);
        pass(0.2);
        tap(find("button_notice"));
        pass(0.3);
        return notice.isOnStage();
    };
    EXPECT_FALSE(isThereAfterTap(2, ""));
    EXPECT_TRUE(isThereAfterTap(3, ""));
    EXPECT_TRUE(isThereAfterTap(4, "file:///etc/passwd"));
    EXPECT_TRUE(isThereAfterTap(4, "https://example.com/"));
    EXPECT_EQ(opened, "https://example.com/");
}

TEST_F(BoxesTest, theWaitingOverlayCoversEverythingAndTurns)
{
    for (int frame = 1; frame <= 12; ++frame)
    {
        addPicture("circleloading_" + std::to_string(100 + frame), 100, 100);
    }
    auto& waiting = LoadingMCWaiting::ins();
    waiting.closeView();
    constexpr unsigned closable = 2;
    NoticeBox::ins().showMsg("Below", closable, "");
    waiting.init("Connecting");
    waiting.init();
    pass(0.2);
    tap(find("button_notice"));
    pass(0.3);
    EXPECT_TRUE(NoticeBox::ins().isOnStage());

    waiting.closeView();
    waiting.show();
    const auto& spinner = dynamic_cast<const MovieClip&>(waiting.childAt(2));
    const int frame = spinner.currentFrame();
    pass(0.25);
    EXPECT_EQ((spinner.currentFrame() - frame + 12) % 12, 4);
    waiting.closeView();
    tap(find("button_notice"));
    pass(0.3);
    EXPECT_FALSE(NoticeBox::ins().isOnStage());
}

TEST_F(BoxesTest, whoeverIsAskedOrToldSomethingCanAnswerWhileTheGameWaits)
{
    MsgBox::ins().showMsg("The order has failed.");
    confirm("Quit?", [] {});
    for (const char* const button : {"button_choose_ok", "button_msg_ok"})
    {
        LoadingMCWaiting::ins().init("Connecting");
        pass(0.3);
        tap(find(button));
        pass(0.3);
    }
    EXPECT_FALSE(MsgChooseBox::ins().isOnStage());
    EXPECT_FALSE(MsgBox::ins().isOnStage());
    LoadingMCWaiting::ins().closeView();
}

TEST_F(BoxesTest, aRewardIsToldOnceAndGoes)
{
    ActivityPlug::ins().listen();
    addPicture("comp_item_bg", 80, 80);
    const auto award = std::make_shared<const AwardData>(AwardData{.items = std::vector<ItemVO>(5)});
    Notifier::ins().sendEvent("plug_event_open_activity_award", award);
    ASSERT_TRUE(engine::MainLoop::ins().turnUntil([this] { return stage->findByName("button_award_ok"); }));
    EXPECT_FALSE(LoadingMCWaiting::ins().isOnStage());
    pass(1.6);

    const Point ok = middleOf(find("button_award_ok"));
    tap(ok);
    pass(0.1);
    tap(ok);
    EXPECT_EQ(listener.take(), "plug_event_close_popup ");
    pass(0.6);
    EXPECT_FALSE(stage->findByName("button_award_ok"));
}
