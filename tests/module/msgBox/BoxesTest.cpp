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

TEST_F(BoxesTest, onlyTheLatestQuestionIsAnswered)
{
    auto& box = MsgChooseBox::ins();
    Listener first;
    box.showMsg("Leave?");
    box.okBtn->addEventListener(UiEvent::triggered, &first, &Listener::hear);
    box.showMsg("Really?");
    box.okBtn->addEventListener(UiEvent::triggered, &listener, &Listener::hear);
    pass(0.2);
    tap(*box.okBtn);
    EXPECT_EQ(first.take(), "");
    EXPECT_EQ(listener.take(), "showbox showbox triggered ");

    tap(find("button_choose_cancel"));
    tap(*box.okBtn);
    EXPECT_EQ(listener.take(), "cancelevent ");
    pass(0.2);
    EXPECT_EQ(listener.take(), "closebox ");
    EXPECT_FALSE(box.okBtn->hasEventListener(UiEvent::triggered));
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
    MsgBox::ins().showMsg("Below");
    waiting.init("Connecting");
    waiting.init();
    pass(0.2);
    tap(find("button_msg_ok"));
    pass(0.3);
    EXPECT_TRUE(MsgBox::ins().isOnStage());

    waiting.closeView();
    waiting.show();
    const auto& spinner = dynamic_cast<const MovieClip&>(waiting.childAt(2));
    const int frame = spinner.currentFrame();
    pass(0.25);
    EXPECT_EQ((spinner.currentFrame() - frame + 12) % 12, 4);
    waiting.closeView();
    tap(find("button_msg_ok"));
    pass(0.3);
    EXPECT_FALSE(MsgBox::ins().isOnStage());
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
