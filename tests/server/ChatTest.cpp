#include "server/features/Chat.h"

#include "ServerTest.h"
#include "net/ProtocolCode.h"
#include "server/features/Friends.h"
#include "server/features/Neighbours.h"
#include "server/features/Presence.h"
#include "server/features/SmallTalkWordings.h"
#include "server/features/alliances/Membership.h"

#include <gmock/gmock.h>

#include <span>

using practice::Speech;
using testing::Contains;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;
using testing::Not;

namespace
{

constexpr int speaker = 35;

/// Wendel and Ida play at the same time.
struct PracticeChatTest : ServerTest
{
    PracticeChatTest()
    {
        player.enter();
        other.enter("Ida");
        wait(2);
    }

    practice::Lord& ida() { return std::next(server.world.lords.begin())->second; }

    /// A neighbour who is there, or one who isn't.
    practice::Lord& neighbour(bool isThere)
    {
        for (int number = practice::acquaintanceCount;; ++number)
        {
            practice::Lord& lord =
                *server.world.findLord(practice::neighbourId(practice::zoneOf(this->lord().id), number));
            if (isOnline(server.world, lord) == isThere)
            {
                return lord;
            }
        }
    }

    void wait(int seconds)
    {
        server.skip(seconds);
        player.takeNews();
    }

    /// Wendel says something, some seconds after what was said before.
    std::uint32_t speak(int audience, const std::string& to = "", const std::string& text = "Hail")
    {
        wait(2);
        return speakAtOnce(audience, to, text);
    }

    std::uint32_t speakAtOnce(int audience, const std::string& to = "", const std::string& text = "Hail")
    {
        return ask(ProtocolCode::ChatSend,
                   [&](Record& line) { line.set("msgtype", audience).set("msg", text).set("recvname", to); })
            .resultCode();
    }

    std::uint32_t report(const practice::Lord& lord)
    {
        return ask(ProtocolCode::ChatReport, [&lord](Record& order) { order.set("reportPlayerID", lord.id); })
            .resultCode();
    }

    /// The lines of somebody that a player has heard, as "Oakshield: Hail".
    static std::vector<std::string> linesOf(const std::string& name, Visitor& listener)
    {
        std::vector<std::string> lines;
        for (const Message& talk : listener.takeTalk())
        {
            const Record& line = talk.getList("msgs").at(0);
            if (line.getText("sendername") == name)
            {
                lines.push_back(talk.getText("septName") + ": " + line.getText("msg"));
            }
        }
        return lines;
    }

    Visitor other{server};
};

} // namespace

TEST_F(PracticeChatTest, aLineReachesThoseWhomItConcerns)
{
    practice::Alliance& oakshield =
        *practice::findAlliance(server.world, practice::zoneOf(lord().id), practice::oakshieldId);
    practice::appoint(server.world, oakshield, lord(), practice::Member::ordinary);
    EXPECT_EQ(speak(Speech::everybody), 0U);
    EXPECT_THAT(linesOf("Wendel", player), ElementsAre("Oakshield: Hail"));
    EXPECT_THAT(linesOf("Wendel", other), ElementsAre("Oakshield: Hail"));

    EXPECT_EQ(speak(Speech::oneLord, "Ida"), 0U);
    EXPECT_THAT(linesOf("Wendel", player), IsEmpty()) << "the game has written it down already";
    EXPECT_THAT(linesOf("Wendel", other), ElementsAre("Oakshield: Hail"));

    EXPECT_EQ(speak(Speech::alliance), 0U);
    EXPECT_THAT(linesOf("Wendel", player), ElementsAre("Oakshield: Hail"));
    EXPECT_THAT(linesOf("Wendel", other), IsEmpty());
    practice::appoint(server.world, oakshield, ida(), practice::Member::ordinary);
    speak(Speech::alliance);
    EXPECT_THAT(linesOf("Wendel", other), ElementsAre("Oakshield: Hail"));

    ida().states.get<practice::Friends>().friends.push_back({"Wendel", true});
    for (const int audience : {Speech::everybody, Speech::oneLord, Speech::alliance})
    {
        EXPECT_EQ(speak(audience, "Ida"), 0U);
    }
    EXPECT_THAT(linesOf("Wendel", other), IsEmpty()) << "she has blocked him";
}

TEST_F(PracticeChatTest, aLineCostsASpeakerOrIsRefused)
{
    struct Case
    {
        std::uint32_t refusal;
        int audience;
        std::string to;
        std::string text;
    };
    lord().items[speaker] = 2;
    lord().items[36] = 1;
    for (const Case& c :
         {Case{1780002, Speech::everybody, "", std::string(101, 'x')},
          Case{1780005, Speech::alliance, "", "Hail"}, Case{1780006, Speech::oneLord, "Nobody", "Hail"},
          Case{1780007, Speech::oneLord, neighbour(false).name, "Hail"}})
    {
        EXPECT_EQ(speak(c.audience, c.to, c.text), c.refusal);
    }
    EXPECT_EQ(speak(Speech::everybody), 0U);
    EXPECT_EQ(lord().items[36], 0) << "these go first";
    EXPECT_EQ(speakAtOnce(Speech::everybody), 1780001U);
    EXPECT_EQ(speak(Speech::everybody), 0U);
    EXPECT_EQ(speak(Speech::everybody), 0U);
    EXPECT_EQ(speak(Speech::everybody), 1780003U);
    wait(24 * 3600);
    EXPECT_EQ(lord().items[speaker], 50);
    player.call("/operator/muzzle?lord=Wendel");
    EXPECT_EQ(speak(Speech::everybody), 1780014U);
}

TEST_F(PracticeChatTest, neighboursGreetAndAnswer)
{
    constexpr int patience = 10;
    wait(patience);
    std::string all;
    for (const Message& talk : player.takeTalk())
    {
        all += talk.getList("msgs").at(0).getText("msg") + "\n";
    }
    EXPECT_THAT(all, HasSubstr("Wendel"));

    const practice::Lord& friendly = neighbour(true);
    EXPECT_EQ(speak(Speech::oneLord, friendly.name), 0U);
    EXPECT_THAT(linesOf(friendly.name, player), IsEmpty()) << "they think about it";
    wait(patience);
    EXPECT_THAT(linesOf(friendly.name, player), Not(IsEmpty()));
}

TEST_F(PracticeChatTest, whoeverIsReportedFallsSilentForAnHour)
{
    const practice::Lord& loud = neighbour(true);
    EXPECT_EQ(report(loud), 0U);
    EXPECT_EQ(report(loud), 1780013U);
    EXPECT_EQ(other
                  .ask(ProtocolCode::ChatReport,
                       [&loud](Record& complaint) { complaint.set("reportPlayerID", loud.id); })
                  .resultCode(),
              1780012U);
    speak(Speech::oneLord, loud.name);
    wait(20);
    EXPECT_THAT(linesOf(loud.name, player), IsEmpty());
    wait(3600);
    EXPECT_EQ(report(loud), 0U);
}

TEST_F(PracticeChatTest, friendsSeeWhoPlays)
{
    const auto isThere = [this]
    {
        const Message friends = ask(ProtocolCode::PLAYERFRIEND);
        return friends.getList("friendArr").back().getInt("online") == 1;
    };
    lord().states.get<practice::Friends>().friends.push_back({"Ida", false});
    EXPECT_TRUE(isThere());
    other.connect(); // Without a login.
    player.takeNews();
    EXPECT_FALSE(isThere());
}

TEST_F(PracticeChatTest, friendsKeepTheirNameAndTitle)
{
    constexpr int befriend = 1;
    const Message change = ask(ProtocolCode::OPERATORFRIEND,
                               [](Record& order) { order.set("playerName", "iDA").set("type", befriend); });
    EXPECT_EQ(change.getText("operatorName"), "Ida");
    const Message friends = ask(ProtocolCode::PLAYERFRIEND);
    const Record& ida = friends.getList("friendArr").back();
    EXPECT_EQ(ida.getText("playerName"), "Ida");
    EXPECT_EQ(ida.getInt("level"), 1) << "counted from one";
}

TEST_F(PracticeChatTest, heraldsAndTheOperatorSpeak)
{
    player.takeTalk();
    countDeed(server.world, lord(), practice::Deed::foundCity);
    wait(1);
    player.call("/operator/say?type=2&text=Snow");
    player.call("/operator/say?from=Aldric&to=Wendel&text=Hail");
    EXPECT_NE(player.call("/operator/say?from=Nobody&text=Hail").value("error", ""), "");
    std::vector<std::string> heard;
    for (const Message& talk : player.takeTalk())
    {
        const Record& line = talk.getList("msgs").at(0);
        heard.push_back(std::to_string(line.getInt("type")) + line.getText("sendername") + " " +
                        line.getText("msg"));
    }
    EXPECT_THAT(heard, Contains("6Aldric Hail"));
    EXPECT_THAT(heard, Contains("2 Snow"));
    EXPECT_THAT(heard, Contains(HasSubstr("Wendel has founded Outpost")));

    server.skip(3600);
    EXPECT_THAT(player.takeNews(), Contains(ProtocolCode::Marquee)) << "who leads a ranking";
    player.takeTalk();
    server.skip(24 * 3600);
    EXPECT_THAT(player.takeNews(), Not(Contains(ProtocolCode::Marquee))) << "old news are no news";
    EXPECT_THAT(player.takeTalk(), IsEmpty());
}

TEST_F(PracticeChatTest, smallTalkDoesNotRepeatItself)
{
    using practice::wordings::Wording;
    namespace wordings = practice::wordings;
    constexpr int linesBetween = 10;
    constexpr int roundSeconds = 40;
    std::vector<Wording> all;
    for (const std::span<const Wording> topic : std::initializer_list<std::span<const Wording>>{
             wordings::fame, wordings::camp, wordings::goods, wordings::newLord, wordings::greeting,
             wordings::alliancePoints, wordings::richTopUps, wordings::roulette})
    {
        all.insert(all.end(), topic.begin(), topic.end());
    }
    std::vector<std::ptrdiff_t> heard;
    for (int round = 0; round < 80; ++round)
    {
        wait(roundSeconds);
        for (const Message& talk : player.takeTalk())
        {
            const std::string line = talk.getList("msgs").at(0).getText("msg");
            const auto wording =
                std::ranges::find_if(all, [&line](const Wording& each)
                                     { return line.starts_with(each.before) && line.ends_with(each.after); });
            ASSERT_NE(wording, all.end()) << line;
            const std::ptrdiff_t number = wording - all.begin();
            EXPECT_THAT(std::vector(heard.end() - std::min<std::ptrdiff_t>(linesBetween, std::ssize(heard)),
                                    heard.end()),
                        Not(Contains(number)))
                << line;
            heard.push_back(number);
        }
    }
    EXPECT_GT(heard.size(), 60U);
    const auto aboutFame = std::ranges::count_if(heard, [](std::ptrdiff_t number)
                                                 { return number < std::ssize(wordings::fame); });
    EXPECT_LT(aboutFame, std::ssize(heard) / 2);
}
