/*
 * Drives the chat through the player's own buttons, while other people's lines come in on the
 * server's side: hear puts them straight into the practice world, and speak sends them through a
 * second visitor. What the player says goes through the input field and the send button. The
 * visits of the first test share one lord, one server and the visitor Ida, so a change to items or
 * membership lasts beyond the visit that makes it. Two smaller tests compare the glyphs of one
 * letter in two fonts and hold a talk with a friend from the list.
 */
#include "Tour.h"
#include "engine/platform/Folders.h"
#include "engine/text/OutlineFont.h"
#include "module/chat/ChatLogic.h"
#include "module/player/FriendsLogic.h"
#include "net/ProtocolCode.h"
#include "server/Visitor.h"
#include "server/features/Chat.h"
#include "server/features/alliances/Membership.h"

#include <algorithm>

using practice::Speech;

namespace
{

/// Talks to neighbours, and to another player.
class ChatTour : public Tour
{
protected:
    /// Somebody says something, and we hear it. A herald has no name.
    void hear(const std::string& name, const std::string& text, int audience = Speech::everybody)
    {
        const int zone = practice::zoneOf(lord().id);
        // The name is looked up in the player's own zone. One that no lord there bears gives
        // speaker 0 and no error, so a misspelt name turns into a line without a speaker.
        const practice::Lord* const speaker = server.world.findLord(zone, name);
        // The player is the listener whatever the audience is, so a private line needs no more
        // than Speech::oneLord from the caller.
        practice::say(server.world, zone,
                      {.audience = audience,
                       .text = text,
                       .speaker = speaker ? speaker->id : 0,
                       .listener = lord().id});
        wait(0.2);
    }

    // Waits a second longer than the view needs to appear, so that callers can tap or take a
    // picture at once.
    void openChat()
    {
        tap("button_chat");
        waitFor("ChatView");
        wait(1);
    }

    void openTab(const std::string& tab)
    {
        tap(tab);
        wait(0.5);
    }

    // The pause comes before the typing, so callers may write right after an earlier line. The
    // chat has to be open already.
    void write(const std::string& text)
    {
        wait(2); // Nobody may speak faster.
        type("input_chat", text);
        tap("button_send");
        wait(0.5);
    }

    void announce(const std::string& text)
    {
        // This isn't a line of speech: the message is built by hand and pushed to this one lord,
        // without practice::say.
        Message news = Message::reply(ProtocolCode::Marquee);
        news.body.set("index", 1).set("msg", text);
        server.world.push(lord(), news);
    }

    // The line travels as a request of the visitor's, so the server handles it like any player's.
    // Without a listener it goes to everybody; with "Konrad" it would go to that lord alone. The
    // parameter hides the fixture's lord(): the visitor is the one who speaks.
    static void speak(Visitor& lord, const std::string& text, const std::string& listener = "")
    {
        lord.ask(ProtocolCode::ChatSend,
                 [&](Record& line)
                 {
                     line.set("msgtype", int(listener.empty() ? Speech::everybody : Speech::oneLord))
                         .set("msg", text)
                         .set("recvname", listener);
                 });
    }
};

} // namespace

TEST_F(ChatTour, talksToTheWorldAndToAnotherPlayer)
{
    enterTown();
    // Ida has to be in the player's zone to share its chat. She lives outside the visits because
    // both "world" and "private" speak through her.
    Visitor ida(server, practice::zoneOf(lord().id));
    ida.enter("Ida");
    visit(
        "world",
        [&]
        {
            // Both lines come before openChat, so the first picture is taken without the ChatView.
            // The second line has a break in it.
            hear("Aldric", "Has anybody seen a brown cow with a white ear? She follows strangers who sing.");
            hear("Sieglinde", "She is in my garden again.\nI gave her the cabbages. She wanted the roses.");
            picture("strip");
            openChat();
            hear("", "Whoever owns a brown cow may fetch her at the gate.", Speech::proclamation);
            picture("few lines");
            tap("chat_Sieglinde");
            waitFor("RankTipsView");
            tap("card_report");
            waitForText("Thank you. We will look into it.");
            wait(1);
            picture("reported");
            tap("button_msg_ok");
            wait(1);
            write("Good morning, neighbours!");
            waitForText("Good morning, neighbours!");
            // This is the player's own line, so it can only be tapped after the write above.
            tap("chat_Konrad");
            waitFor("RankTipsView");
            wait(1);
            picture("own card");
            tap("button_close");
            waitUntilGone("RankTipsView");
            speak(ida, "Good morning, Konrad!");
            waitForText("Good morning, Konrad!");
            // With the wait in hear, twenty lines take about four seconds.
            for (int cow = 1; cow <= 20; ++cow)
            {
                hear("Radegund_Kite", "Cow number " + std::to_string(cow) + " is brown, too.");
            }
            hear("Radegund_Kite", "WHO WANTS A BROWN COW? WE HAVE TWENTY OF THEM AND ROOM FOR NOT EVEN ONE");
            picture("many lines");
            // Without any of item 35 the next line is refused, with the text awaited below.
            lord().items[35] = 0;
            write("Is that my cow?");
            waitForText("You don't have enough Speakers.");
            picture("refused");
            // Later visits send lines again, so the stock is filled up before this one ends.
            lord().items[35] = 50;
        });
    visit("in Chinese",
          [&]
          {
              hear("Aldric",
                   "Cow 的主人是谁？她在我的花园里吃玫瑰，还跟着唱歌的陌生人走。请带上绳子和卷心菜，快来！");
              picture("Chinese strip");
              openChat();
              wait(2);
              std::string song;
              // Five verses of 16 characters make 80, which are 240 bytes in UTF-8.
              for (int verse = 0; verse < 5; ++verse)
              {
                  song += "牛儿牛儿你在哪，城门外面有鲜花。";
              }
              // Typed here and not with write, to get a picture between typing and sending.
              type("input_chat", song);
              wait(0.5);
              picture("Chinese song");
              tap("button_send");
              wait(1);
              picture("sung");
          });
    visit("private",
          [&]
          {
              openChat();
              // Said to everybody, because the next tap needs a line of hers in the open chat. It
              // doesn't count as private talk, which is still empty when it opens.
              speak(ida, "Do you sell cheese?");
              tap("chat_Ida");
              waitFor("RankTipsView");
              picture("her card");
              tap("card_chat");
              waitFor("ChatSubPrivate");
              wait(1);
              picture("nothing said yet");
              write("Yes, and honey.");
              // Wishes 1 to 9 make nine lines, and the player's answer above is the tenth.
              for (int wish = 1; wish < 10; ++wish)
              {
                  hear("Ida", "Then I would like " + std::to_string(wish) + " of each.", Speech::oneLord);
              }
              picture("ten lines");
              // Leaves the talk with Ida first, so that the line from Aldric adds a second
              // conversation to the list.
              tap("button_back");
              hear("Aldric", "Did you find her? The brown one, with the white ear, who likes songs.",
                   Speech::oneLord);
              picture("conversations");
              tap("button_clear");
              wait(0.5);
              picture("no conversations");
          });
    visit("alliance",
          [&]
          {
              // The practice world has to hold this alliance in the player's zone, as the result
              // is used at once. Joining comes before the chat is opened.
              practice::Alliance& oakshield =
                  *practice::findAlliance(server.world, practice::zoneOf(lord().id), practice::oakshieldId);
              practice::appoint(server.world, oakshield, lord(), practice::Member::ordinary);
              openChat();
              openTab("tab_alliance");
              hear("Sieglinde", "Who rides to the swamp tonight? Bring rope and soup.", Speech::alliance);
              write("I do. What is the rope for?");
              picture("alliance");
          });
    visit("news",
          [&]
          {
              openChat();
              announce(
                  "The king has counted his spoons. Two are missing, and the market opens an hour later.");
              wait(10);
              snapshot("news");
              tap("tab_private"); // They are in nobody's way.
              waitFor("ChatPrivateView");
          });
}

/// Other countries write some of the same letters in a different way.
TEST(Fonts, chineseLettersHaveTheirOwnForms)
{
    engine::FontLibrary& fonts = engine::FontLibrary::ins();
    const std::string letter = "直";
    // The same code point is shaped by the font that the library chooses and by the Japanese face,
    // and the two glyphs have to differ. The length counts bytes: the letter has three.
    const auto ours = fonts.forCharacter(*fonts.find(""), U'直')->shape(letter, 0, letter.size(), false);
    const auto japanese = engine::OutlineFont::read(
                              engine::appFolder() / "asset/font/Fallback-40-Chinese.ttc", "Noto Sans CJK JP")
                              ->shape(letter, 0, letter.size(), false);
    EXPECT_NE(ours.front().index, japanese.front().index);
}

TEST_F(ChatTour, talksToAFriend)
{
    enterTown();
    tap("button_player");
    waitFor("PlayerInfoView");
    tap("tab_lists");
    waitFor("PlayerFriendView");
    wait(1);
    const auto& friends = FriendsLogic::ins().lords(FriendList::friends);
    const auto present = std::ranges::find(friends, true, &FriendEntry::isOnline);
    // Stops the test before the end iterator is read if no friend is online.
    ASSERT_NE(present, friends.end());
    // A copy, which stays good even if the list of friends is loaded again during the tour.
    const std::string name = present->playerName;
    scrollTo("info_" + name);
    tap("info_" + name);
    waitFor("PlayerFriendInfoView");
    tap("button_chat");
    waitFor("ChatSubPrivate");
    type("input_chat", "Are you at home?");
    tap("button_send");
    // Leaves the friend time to answer. Two lines are then the least to expect: the question and
    // the answer.
    wait(12);
    picture("answer");
    EXPECT_GE(ChatLogic::ins().conversations().at(0).arr.size(), 2U);
}
