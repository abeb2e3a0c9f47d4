// What the frame costs in which somebody's line reaches the World tab, with as many lines as it holds.

#include "GameBenchmark.h"
#include "core/notice/Notifier.h"
#include "module/chat/ChatLogic.h"
#include "net/ProtocolCode.h"
#include "net/ServerEventType.h"

class ChatBenchmark : public GameBenchmark
{
protected:
    // Sends a reply-shaped message with one line straight to the notifier, so what is measured
    // starts at the event and leaves out the network.
    static void hear(int number)
    {
        const Record line = Record("msgdata")
                                .set("type", 1)
                                .set("sender", number)
                                .set("sendername", "Wilhelmina" + std::to_string(number % 1000))
                                .set("msg", "Cow number " + std::to_string(number) +
                                                " has a white ear, follows strangers and likes to sing.");
        Message push = Message::reply(ProtocolCode::ChatMessageRecv);
        push.body.set("msgs", std::vector{line}).set("septName", "Oakshield");
        Notifier::ins().sendEvent(ServerEventType::CHAT_MSG, push);
    }
};

TEST_F(ChatBenchmark, measure)
{
    enterTown("oldtown");
    tap("button_chat");
    waitFor("ChatView");
    int number = 0;
    // The tab must hold MSG_LEN lines before anything is measured. Otherwise the first frames
    // would be cheaper than the later ones.
    while (number < static_cast<int>(ChatLogic::MSG_LEN))
    {
        hear(++number);
    }
    wait(1);
    // The counter goes on from the filling, so each of the measured frames brings one line with a
    // number not heard before.
    printFrameCost([&number] { hear(++number); });
    picture("full chat");
}
