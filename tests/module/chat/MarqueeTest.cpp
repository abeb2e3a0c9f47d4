/*
 * Announces news and moves the clock by hand to see when a run begins and ends.
 * PushMyInfoChangeLogic holds the waiting texts and the index that tells whether a run is on. Both
 * it and ChatPlug are set to listen before the first announcement.
 */
#include "StageTest.h"
#include "module/chat/ChatPlug.h"
#include "module/push/PushMyInfoChangeLogic.h"
#include "net/ProtocolCode.h"
#include "net/ServerEventType.h"
#include "net/protocol/Message.h"

namespace
{

class MarqueeTest : public StageTest
{
protected:
    MarqueeTest()
    {
        news.listen();
        ChatPlug::ins().listen();
    }

    static void announce(const std::string& text, int repeats)
    {
        Message push = Message::reply(ProtocolCode::Marquee);
        push.body.set("msg", text).set("index", repeats);
        Notifier::ins().sendEvent(ServerEventType::MARQUEE, push);
    }

    bool isRunning() const { return news.index != 0; }

    PushMyInfoChangeLogic& news = PushMyInfoChangeLogic::ins();
};

} // namespace

TEST_F(MarqueeTest, eachPiecePushesOutTheOneBefore)
{
    struct Case
    {
        const char* name;
        std::size_t letters;
        int repeats;
        double seconds;
    };
    constexpr double moment = 0.1;
    // A run lasts 7 seconds for each piece shown plus 7 more. 54 letters still fit one piece, so
    // shown twice they take 21 seconds, while 120 letters make three pieces and take 28.
    for (const Case& c : {Case{"three pieces", 120, 1, 28}, Case{"twice", 54, 2, 21},
                          Case{"two pieces, twice", 108, 2, 35}, Case{"without words", 0, 1, 7}})
    {
        SCOPED_TRACE(c.name);
        announce(std::string(c.letters, 'n'), c.repeats);
        pass(c.seconds - moment);
        EXPECT_TRUE(isRunning());
        pass(2 * moment);
        EXPECT_FALSE(isRunning());
    }
    announce("never", 0);
    EXPECT_FALSE(isRunning());
}

TEST_F(MarqueeTest, newsThatComeDuringARunWaitForTheNext)
{
    announce("Market day", 1);
    pass(10);
    announce("Snow", 1);
    pass(5);
    // The first run was over after 14 seconds, and Snow has not started one by itself.
    EXPECT_FALSE(isRunning());
    announce("Sun", 1);
    EXPECT_EQ(news.msgList, (std::vector<std::string>{"Snow", "Sun"}));
}

TEST_F(MarqueeTest, isInNobodysWay)
{
    announce("Market day", 1);
    pass(1);
    EXPECT_FALSE(LayerManager::ins().hasDialog()) << "the back key still leads home";
    EXPECT_EQ(stage->hitTest({288, 10}), stage.get());
}
