/*
 * Feeds made-up chat pushes to ChatLogic and checks what it keeps for each channel and what the
 * home screen's bar and the chat page show of it. A line travels from say() through Notifier into
 * ChatLogic, which files it by its type and announces CHAT_MSG_UPDATE. ChatLogic is shared and has
 * to listen before the first line is said, which SetUp sees to. Tests of the page also read the
 * requests that taps send to the server.
 */
#include "conf/LogicEventType.h"
#include "core/logic/LocalLogic.h"
#include "engine/platform/MainLoop.h"
#include "engine/text/TextLayout.h"
#include "module/ScreenFixture.h"
#include "module/chat/ChatBarView.h"
#include "module/chat/ChatLogic.h"
#include "module/chat/ChatView.h"
#include "module/comp/TextInput.h"
#include "module/player/PlayerInfoLogic.h"
#include "server/features/SmallTalkWordings.h"

#include <span>

using testing::ElementsAre;
using testing::EndsWith;
using testing::IsEmpty;

namespace
{

// As the server numbers them.
constexpr int toWorld = 1;
constexpr int byHerald = 2;
constexpr int toGm = 3;
// Lines of this type are filed by conversation. The number is also the msgtype of what the player
// sends to a lord.
constexpr int toLord = 6;
constexpr int toAlliance = 7;

constexpr float endOfList = 175 + 690; ///< On every page.

class ChatTest : public ScreenFixture
{
protected:
    void SetUp() override
    {
        ScreenFixture::SetUp();
        addPicture("sub_bg", 576, 960);
        addPicture("comp_button_return_up", 80, 69);
        ChatLogic::ins().listen();
        addListener(LogicEventType::CHAT_MSG_UPDATE, this, &ChatTest::onSaid);
    }

    void onSaid() { ++updates; }

    // The push holds the same record twice, yet the tests count on one line and one update for
    // each call. septName and sendTime belong to the push as a whole and not to the record.
    static void say(int type, const std::string& name, const std::string& text = "Hail")
    {
        Message push = Message::reply(ProtocolCode::ChatMessageRecv);
        const Record line = Record("msgdata").set("type", type).set("sendername", name).set("msg", text);
        push.body.set("msgs", std::vector{line, line}).set("septName", "Oakshield").set("sendTime", 5);
        Notifier::ins().sendEvent("server_event_1780", push);
    }

    static std::vector<std::string> namesIn(const std::vector<ChatLine>& lines)
    {
        std::vector<std::string> names;
        std::ranges::transform(lines, std::back_inserter(names), &ChatLine::sendername);
        return names;
    }

    /// Where a row ends on the stage.
    float bottomOf(const std::string& row) const
    {
        // The row has to be on show, because findByName gives null for a name it can't find. A
        // larger result means further down.
        return stage->findByName("chat_" + row)->bounds(stage.get()).bottom();
    }

    int updates = 0;
};

} // namespace

TEST_F(ChatTest, eachChannelKeepsItsLines)
{
    ChatLogic& chat = ChatLogic::ins();
    say(toGm, "guard");
    EXPECT_EQ(chat.getMsg(ChatLine::GM).front().sendTime, 5U) << "the game has no clock yet";
    LocalLogic::ins().serverTime = 77;
    // Neither this type nor the line to the GM gets into NEWEST, although both are announced.
    say(5, "nobody");
    EXPECT_EQ(updates, 2) << "whoever listens hears of every line";
    EXPECT_THAT(chat.getMsg(ChatLogic::NEWEST), IsEmpty());
    say(toAlliance, "Berta");
    EXPECT_THAT(namesIn(chat.getMsg(ChatLine::ALLIANCE)), ElementsAre("Berta"));
    // The channel holds 20 of these 21 lines, so lord1 drops out and lord2 leads. Even and odd
    // numbers take turns between two types that share the world channel.
    for (int line = 1; line <= 21; ++line)
    {
        say(line % 2 == 0 ? toWorld : byHerald, "lord" + std::to_string(line));
    }
    const std::vector<ChatLine>& world = chat.getMsg(ChatLine::WORLD);
    EXPECT_EQ(world.size(), 20U);
    EXPECT_EQ(world.front().sendername, "lord2") << "the first has made room";
    EXPECT_EQ(world.front().septName, "Oakshield");
    EXPECT_EQ(world.front().sendTime, 77U) << "by the clock of the game";
    EXPECT_THAT(namesIn(chat.getMsg(ChatLogic::NEWEST)), ElementsAre("lord20", "lord21"));
}

TEST_F(ChatTest, conversationsHaveAPlaceEach)
{
    ChatLogic& chat = ChatLogic::ins();
    // Lords 0 to 19 fill 20 places. A line from lord20 opens no further one, though NEWEST still
    // shows it.
    for (int lord = 0; lord <= 20; ++lord)
    {
        say(toLord, "lord" + std::to_string(lord));
    }
    say(toLord, "lord3");
    EXPECT_EQ(chat.getPrivateConvationNum(), 20);
    EXPECT_EQ(chat.conversations()[3].arr.size(), 2U);
    EXPECT_THAT(namesIn(chat.getMsg(ChatLogic::NEWEST)), ElementsAre("lord20", "lord3"));
    // Asking for an unknown name opens a conversation and returns its place, even past the 20 that
    // incoming lines fill. After clearPrivate the places start again at 0.
    EXPECT_EQ(chat.getIndexByName("lord20"), 20U) << "the player may begin one more";
    EXPECT_EQ(chat.getPrivateConvationNum(), 21);
    chat.clearPrivate();
    EXPECT_EQ(chat.getIndexByName("lord3"), 0U);
}

TEST_F(ChatTest, theHomeScreenShowsWholeWords)
{
    ChatLogic::ins(); // It hears the lines.
    stage->addChild<ChatBarView>();
    say(toAlliance, "Berta",
        "amen amen amen amen amen amen amen amen amen amen amen amen amen amen amen amen amen");
    // A line that is alone stands in chat_line_before; chat_newest_line comes into use with the
    // second. The cut falls between words here, while the next two texts have to be cut inside the
    // long word.
    EXPECT_THAT(textOf("chat_line_before"), EndsWith(" amen…"));
    say(toAlliance, "Berta", std::string(90, 'o') + " amen");
    EXPECT_THAT(textOf("chat_newest_line"), EndsWith("oooooooooo…")) << "there is no blank to cut at";
    say(toAlliance, "Berta", "amen " + std::string(90, 'o'));
    EXPECT_THAT(textOf("chat_newest_line"), EndsWith("oooooooooo…")) << "nothing would be left";
}

TEST_F(ChatTest, theHomeScreenNamesWhoeverHasSpoken)
{
    stage->addChild<ChatBarView>();
    // Where sendFrom is set, it is shown in place of sendername.
    ChatLogic::ins().addMsg(ChatLine::PRIVATE, {.sendername = "Berta", .msg = "Hail", .sendFrom = "Wendel"});
    say(toLord, "Berta");
    EXPECT_EQ(textOf("chat_line_before"), "Wendel: Hail");
    EXPECT_EQ(textOf("chat_newest_line"), "Berta: Hail");
}

TEST_F(ChatTest, smallTalkFitsTheHomeScreen)
{
    namespace wordings = practice::wordings;
    struct Case
    {
        std::string speaker;
        std::string subject;
        std::span<const wordings::Wording> wordings;
    };
    const std::string neighbour = "[World] Gottfried_Wood";
    ChatLogic::ins(); // It hears the lines.
    stage->addChild<ChatBarView>();
    say(toWorld, "Ivo"); // The first line stands above.
    for (const Case& c :
         {Case{neighbour, "(512,498)", wordings::camp}, Case{neighbour, "lumber", wordings::goods},
          Case{neighbour, "Wendel", wordings::newLord}, Case{neighbour, "Wendel", wordings::greeting},
          Case{neighbour, "123", wordings::fame}, Case{"[Alliance] Gottfried_Wood", "12", wordings::standing},
          Case{"[Herald]", "", wordings::alliancePoints}, Case{"[Herald]", "", wordings::richTopUps},
          Case{"[Herald]", "", wordings::roulette}})
    {
        for (const wordings::Wording& wording : c.wordings)
        {
            // The text has to appear whole, so a wording that grows until it is cut fails here.
            // The channel tags are part of the speaker's name; the bar adds only the colon and the
            // blank.
            const std::string line = std::string(wording.before) + c.subject + std::string(wording.after);
            say(toWorld, c.speaker, line);
            EXPECT_EQ(textOf("chat_newest_line"), c.speaker + ": " + line);
        }
    }
}

TEST_F(ChatTest, nothingIsLeftForAnotherPlayer)
{
    ChatLogic& chat = ChatLogic::ins();
    stage->addChild<ChatBarView>();
    say(toAlliance, "Berta");
    // The line break becomes a blank on the bar, so the second half can't pass for a line of its
    // own.
    say(toLord, "Ivo", "I am a very long line\n[World] Ortwin: and I am not Ortwin");
    EXPECT_EQ(textOf("chat_newest_line"), "Ivo: I am a very long line [World] Ortwin: and I am not Ortwin");
    // Logging in again keeps the conversation. It takes forget() to empty the channels, and the
    // bar goes blank with them.
    loseConnection();
    server.send(Message::reply(ProtocolCode::UserLogin));
    EXPECT_EQ(chat.getPrivateConvationNum(), 1);
    chat.forget();
    EXPECT_EQ(chat.getPrivateConvationNum(), 0);
    EXPECT_THAT(chat.getMsg(ChatLine::ALLIANCE), IsEmpty());
    EXPECT_EQ(textOf("chat_newest_line"), "");
}

TEST_F(ChatTest, theNewestLineIsInSightAndNeverMovesAFinger)
{
    open<ChatView>();
    for (int line = 1; line <= 7; ++line)
    {
        say(toWorld, "lord" + std::to_string(line));
    }
    EXPECT_EQ(bottomOf("lord7"), endOfList);
    const Point finger{288, 500};
    stage->touch(1, TouchPhase::began, finger);
    // While the finger is down, the list stays where it was dragged and lord8 gets no row. Lifting
    // the finger adds the row and takes the list back to its end at 865.
    stage->touch(1, TouchPhase::moved, finger + Point{0, 60});
    const float dragged = bottomOf("lord7");
    say(toWorld, "lord8");
    EXPECT_EQ(bottomOf("lord7"), dragged);
    EXPECT_EQ(stage->findByName("chat_lord8"), nullptr);
    stage->touch(1, TouchPhase::ended, finger + Point{0, 60});
    EXPECT_EQ(bottomOf("lord8"), endOfList);
}

TEST_F(ChatTest, aLineStaysInItsRow)
{
    open<ChatView>();
    say(toWorld, "Ivo", "Hail" + std::string(60, '\n') + "Ortwin: I owe Ivo a cow");
    const auto& text = dynamic_cast<const TextField&>(*stage->findByName("chat_text"));
    EXPECT_LE(text.textBounds().bottom(), 60);
}

TEST_F(ChatTest, aLongMessageStaysLegibleInTheEntry)
{
    open<ChatView>();
    auto& entry = find<TextInput>("input_chat");
    std::string message;
    for (int letters = 0; letters < 70; ++letters)
    {
        message += "骑";
    }
    entry.setText(message);
    EXPECT_GE(entry.layout().size, 12);
    // The last line's first glyph plus its count gives the number laid out, so 70 means that
    // nothing was dropped. Glyphs are counted here and not bytes, of which each character takes
    // three in UTF-8.
    EXPECT_EQ(entry.layout().lines.back().glyphCount + entry.layout().lines.back().firstGlyph, 70U);
    EXPECT_LE(entry.textBounds().height, entry.height());
}

TEST_F(ChatTest, aTapOnAWriterAsksForTheirCard)
{
    open<ChatView>();
    say(toWorld, "Aldric");
    say(byHerald, "");
    tap("chat_"); // A herald has no card.
    tap("chat_Aldric");
    const Message request = server.request();
    EXPECT_EQ(request.head.id, ProtocolCode::GetPlayerInfo);
    EXPECT_EQ(request.getText("name"), "Aldric");
}

TEST_F(ChatTest, blanksInFrontAreNotSaid)
{
    open<ChatView>();
    auto& input = find<TextInput>("input_chat");
    input.setText("   ");
    tap("button_send");
    EXPECT_EQ(input.text(), "");
    engine::MainLoop::ins().skip(1000); // While somebody is typing. A double tap sends nothing.
    // Only the blanks in front go; the double one inside and the one at the end are sent.
    input.setText("   good  morning ");
    tap("button_send");
    const Message line = server.request();
    EXPECT_EQ(line.head.id, ProtocolCode::ChatSend);
    EXPECT_EQ(line.getInt("msgtype"), 1);
    EXPECT_EQ(line.getText("msg"), "good  morning ");
}

TEST_F(ChatTest, aConversationCoversTheOthersAndEndsAtItsNewestLine)
{
    ChatLogic& chat = ChatLogic::ins();
    PlayerInfoLogic::ins().playerInfo.nickName = "Wendel";
    open<ChatView>();
    say(toLord, "Berta");
    sendEvent(LogicEventType::CHAT_PRIVATE, std::string("Aldric"));
    EXPECT_EQ(textOf("chat_partner"), "Aldric");
    for (int line = 0; line < 6; ++line)
    {
        say(toLord, "Aldric");
    }
    tap("button_clear"); // What lies there now is the button that sends, and it also sends nothing.
    // Berta and Aldric are both still there, so the tap has cleared nothing.
    EXPECT_EQ(chat.getPrivateConvationNum(), 2);
    const Message line = server.request();
    EXPECT_EQ(line.getInt("msgtype"), 6);
    EXPECT_EQ(line.getText("recvname"), "Aldric");
    EXPECT_EQ(bottomOf("Wendel"), endOfList);

    sendEvent(LogicEventType::CHAT_PRIVATE, std::string("Berta"));
    EXPECT_EQ(textOf("chat_partner"), "Berta");
    tap("button_back");
    EXPECT_EQ(stage->findByName("chat_partner"), nullptr);
    EXPECT_LT(bottomOf("Aldric"), bottomOf("Berta")) << "the newest conversation comes first";
    // With the conversation closed, the clearing button can be reached again and both
    // conversations go.
    tap("button_clear");
    EXPECT_EQ(chat.getPrivateConvationNum(), 0);
}
