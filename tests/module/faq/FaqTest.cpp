#include "HttpService.h"
#include "StageTest.h"
#include "conf/BootConf.h"
#include "conf/GameDefine.h"
#include "conf/Settings.h"
#include "engine/platform/Browser.h"
#include "engine/platform/TextEntry.h"
#include "model/lang/UITextConf.h"
#include "module/comp/TextInput.h"
#include "module/faq/FaqView.h"
#include "module/faq/NewFaqView.h"
#include "module/msgBox/MsgBox.h"
#include "module/player/PlayerInfoLogic.h"

#include <atomic>

namespace
{

/// A player with something to complain about, and a service that answers as the test wants.
class FaqTest : public StageTest
{
protected:
    FaqTest()
    {
        for (const char* const button :
             {"comp_button_blue_167_69_up", "comp_button_blue_153_69_up", "comp_button_close_up"})
        {
            addPicture(button, 100, 60);
        }
        service.Post("/bug/bug",
                     [this](const httplib::Request& request, httplib::Response& response)
                     {
                         asked = request.target;
                         wasAsked = true;
                         response.status = status;
                         response.set_content(answer, "text/plain");
                     });
        BootConf::SIGN_SERVER = service.address();
        for (const char* const id : {"0100002", "0100003", "0100004", "0100005", "0100006"})
        {
            UITextConf::ins().addLang(id, id);
        }
    }

    template<class Form>
    Form& open()
    {
        const auto form = engine::make<Form>();
        form->show();
        if (!form->parent())
        {
            stage->addChild(form); // As the options do it.
        }
        pass(0.3);
        return *form;
    }

    void send(const std::string& newAnswer, int newStatus = 200)
    {
        answer = newAnswer;
        status = newStatus;
        wasAsked = false;
        tap(find("button_send"));
        EXPECT_TRUE(engine::MainLoop::ins().turnUntil([this] { return wasAsked.load(); }));
    }

    /// What the player reads; empty when there is nothing. Where none is to come, a moment's wait is enough:
    /// a busy machine may miss a wrong message, but not the right one.
    std::string readMessage(bool isExpected = true)
    {
        const int milliseconds = isExpected ? 5000 : 200;
        if (!engine::MainLoop::ins().turnUntil([] { return MsgBox::ins().isOnStage(); }, milliseconds))
        {
            return "";
        }
        const std::string text = find<TextField>("box_message").text();
        pass(0.2);
        tap(find("button_msg_ok"));
        pass(0.4);
        return text;
    }

    HttpService service;
    std::string answer;
    int status = 200;
    std::string asked; ///< Written by the service, before …
    std::atomic<bool> wasAsked = false;
};

} // namespace

TEST_F(FaqTest, sendsWhatWasTyped)
{
    PlayerInfoLogic::ins().playerInfo.nickName = "Wendel";
    PlayerInfoLogic::ins().playerInfo.id = 12003;
    GameDefine::ZoneID = 3;
    open<FaqView>();
    find<TextInput>("input_subject").enterText("Sheep & co = lost");
    send(R"({"ret":0})");
    EXPECT_EQ(asked, "/bug/bug?Email=&UserName=Wendel&UserID=12003&ZoneID=3&Detail=&Category=0"
                     "&Title=Sheep%20%26%20co%20%3D%20lost&OpenTime=");
}

TEST_F(FaqTest, theLongestReportFitsIntoAnAddress)
{
    open<FaqView>();
    std::string story;
    for (int letter = 0; letter < 1000; ++letter)
    {
        story += "城"; // Nine characters of an address.
    }
    for (const char* const entry : {"input_subject", "input_time", "input_details", "input_email"})
    {
        tap(find(entry));
        engine::TextEntry::ins().type(story);
        tap(find("button_input_ok"));
    }
    send(R"({"ret":0})");
}

TEST_F(FaqTest, everyAnswerHasItsMessage)
{
    struct Case
    {
        const char* name;
        const char* answer;
        int status;
        const char* message;
        bool isOpen;
    };
    for (const Case& c : {Case{"thanks", R"({"ret":0})", 200, "0100006", false},
                          Case{"no result", "{}", 200, "0100006", false},
                          Case{"words missing", R"({"ret":-101})", 200, "0100003", true},
                          Case{"wrong mail", R"(%7B"ret":-102%7D)", 200, "0100004", true},
                          Case{"too many", R"({"ret":-103})", 200, "0100005", true},
                          Case{"something else", R"({"ret":-104})", 200, "", true},
                          Case{"no JSON", "<html>", 200, "0100002", true},
                          Case{"odd result", R"({"ret":"x"})", 200, "0100002", true},
                          Case{"service down", "", 503, "网络连接问题", false}})
    {
        SCOPED_TRACE(c.name);
        const std::weak_ptr<DisplayObject> form = open<FaqView>().weak_from_this();
        send(c.answer, c.status);
        EXPECT_EQ(readMessage(*c.message != 0), c.message);
        EXPECT_EQ(!form.expired() && form.lock()->isOnStage(), c.isOpen);
        if (c.isOpen)
        {
            tap(find("button_close"));
            pass(0.3);
        }
    }
}

TEST_F(FaqTest, whoHasClosedTheFormStillHears)
{
    open<FaqView>();
    answer = "{}";
    tap(find("button_send"));
    tap(find("button_close"));
    pass(0.3);
    EXPECT_EQ(readMessage(), "0100006");
}

TEST_F(FaqTest, contactLinesNeedTheirSettings)
{
    open<NewFaqView>();
    EXPECT_FALSE(stage->findByName("text_support"));
    EXPECT_FALSE(stage->findByName("button_social_page"));
    stage->disposeChildren();
    LayerManager::ins().init(*stage);

    Settings::set("supportMail", "help@example.org");
    Settings::set("socialPage", "https://example.org/friends");
    std::string opened;
    engine::setBrowser(
        [&opened](const std::string& address)
        {
            opened = address;
            return true;
        });
    open<FaqView>();
    EXPECT_TRUE(stage->findByName("text_support"));
    tap(find("button_social_page"));
    EXPECT_EQ(opened, "https://example.org/friends");
    pass(0.3);
    EXPECT_FALSE(stage->findByName("button_social_page")) << "the form makes room";
}
