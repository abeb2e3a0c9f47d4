/*
 * Plays the life of alliances: ranking, joining, founding, offices, friendship, war, growth and a
 * month left to itself. Requests go through the fixture's helpers, while starting conditions such
 * as a role, an Embassy level or a stock of items are written straight into the world. Other lords
 * and alliances answer only after some time, so the tests skip ahead and then take news or call
 * turn before they look at the result. The helpers return references into the server's world, so a
 * change made through them counts for the next request.
 */
#include "ServerTest.h"
#include "config/BuildingDefine.h"
#include "net/ProtocolCode.h"
#include "server/features/Neighbours.h"
#include "server/features/alliances/Alliance.h"
#include "server/features/alliances/Membership.h"
#include "server/features/alliances/Points.h"
#include "server/world/Economy.h"
#include "utils/Commas.h"

#include <gmock/gmock.h>

using practice::Alliance;
using practice::Member;
using testing::Contains;
using testing::Not;
using testing::SizeIs;

namespace
{

struct AlliancesTest : ServerTest
{
    AlliancesTest() { player.enter(); }

    int zone() { return practice::zoneOf(lord().id); }
    practice::Lord& neighbour(int number)
    {
        // The pointer is dereferenced unchecked, so the number must belong to a neighbour who
        // exists in the player's zone.
        return *server.world.findLord(practice::neighbourId(zone(), number));
    }
    Alliance& oakshield() { return *practice::findAlliance(server.world, zone(), "Oakshield"); }
    practice::Standing standing() { return standingOf(server.world, lord()); }

    void buildEmbassy(int level)
    {
        // Sets the level directly, so no building time has to pass before the next request.
        practice::economy::setLevel(lord().cities.front(), BuildingDefine::Embassy, 5, level);
    }

    Message apply(int id)
    {
        return ask(ProtocolCode::JoinAlliance, [id](Record& order) { order.set("id", id); });
    }

    /// Puts the player into Oakshield.
    Alliance& enter(Member::Role role)
    {
        // Also works for somebody who is a member already: tests call this twice to change the
        // player's role.
        appoint(server.world, oakshield(), lord(), role);
        return oakshield();
    }

    std::uint32_t resultOf(int code, const std::function<void(Record&)>& fill = {})
    {
        return ask(code, fill).resultCode();
    }

    std::vector<std::string> membersOf(int id)
    {
        // Each text describes one member, with its fields separated by '|'.
        return ask(ProtocolCode::GetAllianceMembers, [id](Record& order) { order.set("id", id); })
            .getTexts("usernames");
    }
};

std::vector<std::string> split(const std::string& text, char separator)
{
    std::vector<std::string> pieces;
    std::istringstream stream(text);
    // Empty pieces between two separators are kept, but a separator at the very end adds none:
    // "a||b" gives three pieces, "a|" gives one.
    for (std::string piece; std::getline(stream, piece, separator);)
    {
        pieces.push_back(piece);
    }
    return pieces;
}

} // namespace

TEST_F(AlliancesTest, areRankedByPoints)
{
    std::vector<Record> all;
    // Starts at 1 only to let the loop run once; the first reply brings the real total.
    int total = 1;
    while (static_cast<int>(all.size()) < total)
    {
        // The index counts lords' alliances from 1 and the page number from 0: index 1 is on page
        // 0, index 11 on page 1.
        const int first = static_cast<int>(all.size()) + 1;
        const Message page =
            ask(ProtocolCode::GetAllianceList, [first](Record& order) { order.set("index", first); });
        // Stops the test at a refusal, as the loop ends only when enough items have come in.
        ASSERT_TRUE(page.isSuccess());
        EXPECT_EQ(page.getInt("pagenum"), (first - 1) / 10);
        total = page.getInt("total");
        // Both iterators must belong to the same list, so this relies on getList returning a
        // reference and not a copy.
        all.insert(all.end(), page.getList("items").begin(), page.getList("items").end());
    }
    EXPECT_GE(total, 25);
    for (std::size_t i = 0; i < all.size(); ++i)
    {
        EXPECT_EQ(all[i].getInt("index"), static_cast<int>(i) + 1);
        // The first entry is compared with itself; from then on no score may exceed the one before
        // it.
        EXPECT_GE(all[i == 0 ? 0 : i - 1].getInt("score"), all[i].getInt("score"));
        EXPECT_FALSE(all[i].getText("mastername").empty());
    }
    // An index this high is refused with a code and not answered with an empty page.
    EXPECT_EQ(
        ask(ProtocolCode::GetAllianceList, [](Record& order) { order.set("index", 1001); }).resultCode(),
        1204002U);
}

TEST_F(AlliancesTest, showProfileAndMembersToEverybody)
{
    // The name is found whatever its case, and the reply gives it in its proper spelling.
    const Message profile =
        ask(ProtocolCode::GetAllianceInfo, [](Record& order) { order.set("name", "oakSHIELD"); });
    const Record& info = profile.getRecord("info");
    EXPECT_EQ(info.getText("name"), "Oakshield");
    EXPECT_EQ(info.getRecord("master").getText("name"), "Sieglinde");
    EXPECT_EQ(info.getRecord("owner").getText("name"), "Sieglinde");
    EXPECT_GT(info.getInt("nextscore"), info.getInt("score"));
    const std::vector<std::string> members = membersOf(info.getInt("id"));
    ASSERT_THAT(members, SizeIs(info.getInt("membernum")));
    // The host comes first in the list; neighbour 17 is Sieglinde, whose prestige is written with
    // commas.
    const std::vector<std::string> host = split(members.front(), '|');
    ASSERT_THAT(host, SizeIs(15));
    EXPECT_EQ(host[1], "Sieglinde");
    EXPECT_EQ(host[2], withCommas(neighbour(17).prestige));
    EXPECT_EQ(host[8], "9");
    EXPECT_EQ(ask(ProtocolCode::GetAllianceInfo, [](Record& order) { order.set("id", 999); }).resultCode(),
              1200001U);
}

TEST_F(AlliancesTest, answerAnApplicationAfterAWhile)
{
    const int id = oakshield().id;
    EXPECT_EQ(apply(id).resultCode(), 1206007U) << "without an Embassy";
    buildEmbassy(1);
    EXPECT_TRUE(apply(id).isSuccess());
    // A second application is refused while the first is open, and with another code than the one
    // for members at the end of the test.
    EXPECT_EQ(apply(id).resultCode(), 1206005U);
    EXPECT_EQ(standing().alliance, 0);
    // Clears the news, so that AfterMyInfoChanged below can only stem from the time that follows.
    player.takeNews();
    server.skip(30);
    EXPECT_THAT(player.takeNews(), Contains(ProtocolCode::AfterMyInfoChanged));
    const Message details = ask(ProtocolCode::GetUserDetailsInfo);
    EXPECT_EQ(details.getRecord("playerinfo").getText("familyname"), "Oakshield");
    EXPECT_EQ(ask(ProtocolCode::GetUserInfo).getRecord("playerinfo").getInt("familyid"), id);
    EXPECT_EQ(mails().back().title, "Welcome to Oakshield");
    EXPECT_EQ(apply(id).resultCode(), 1206002U);
}

TEST_F(AlliancesTest, answerWhoeverAppliedToTheirFormerHost)
{
    // With the player as host, applications and proposals to Oakshield wait for the player's
    // decision.
    Alliance& alliance = enter(Member::host);
    Visitor other{server};
    other.enter("Ida");
    // Ida is taken to be the second lord in the map and Otto the third, so the two visitors must
    // enter in this order.
    practice::Lord& ida = std::next(server.world.lords.begin())->second;
    practice::economy::setLevel(ida.cities.front(), BuildingDefine::Embassy, 5, 1);
    EXPECT_TRUE(
        other
            .ask(ProtocolCode::JoinAlliance, [&alliance](Record& request) { request.set("id", alliance.id); })
            .isSuccess());
    Visitor third{server};
    third.enter("Otto");
    practice::Lord& otto = std::next(server.world.lords.begin(), 2)->second;
    Alliance& whiteGate = *practice::findAlliance(server.world, zone(), "White Gate");
    // Otto needs an office in White Gate before he proposes a friendship in its name.
    appoint(server.world, whiteGate, otto, Member::viceHost);
    EXPECT_TRUE(third
                    .ask(ProtocolCode::ReqFriendAlliance,
                         [&alliance](Record& proposal) { proposal.set("targetallianceid", alliance.id); })
                    .isSuccess());
    const auto waitForAnswer = [&]
    {
        server.skip(30);
        other.takeNews();
    };
    waitForAnswer();
    EXPECT_EQ(standingOf(server.world, ida).alliance, 0) << "a player decides";
    // Two proposals were there from the start, and Otto's is the third.
    EXPECT_THAT(alliance.proposals, SizeIs(3));
    // Stepping down to vice host puts a neighbour in the lead, who now answers what was left open:
    // Ida is admitted and one of the three proposals is settled.
    enter(Member::viceHost);
    waitForAnswer();
    EXPECT_EQ(standingOf(server.world, ida).name, "Oakshield");
    EXPECT_THAT(alliance.proposals, SizeIs(2)) << "neighbours are patient";
}

TEST_F(AlliancesTest, inviteWhoeverOpensAnEmbassy)
{
    const auto list = [this]
    {
        return ask(ProtocolCode::GetMailList, [](Record& order) { order.set("type", 7).set("subtype", 9); })
            .getList("mails");
    };
    EXPECT_THAT(list(), SizeIs(0));
    buildEmbassy(1);
    // Invitations are not written when the level is set but once time has moved on and the server
    // has had its turn.
    server.skip(1);
    server.turn();
    const std::vector<Record> mails = list();
    ASSERT_THAT(mails, SizeIs(2));
    const Record& mail = mails.back();
    // The title holds its values between single quotes. Splitting there puts the alliance's name
    // at index 3 and the number that accepts the invitation at index 7, hence the eight pieces.
    const std::vector<std::string> title = split(mail.getText("title"), '\'');
    ASSERT_THAT(title, SizeIs(8));
    EXPECT_EQ(title[3], "Oakshield");
    // Deletes the first invitation, which must leave the other one, from Oakshield, valid.
    ask(ProtocolCode::DeleteMail,
        [&](Record& order) { order.set("ids", std::vector{mails.front().getNumber("mailid")}); });
    ASSERT_THAT(list(), SizeIs(1));
    const Message entry = ask(ProtocolCode::ProcessAllianceInvite,
                              [&](Record& order) { order.set("id", std::stoi(title[7])); });
    EXPECT_EQ(entry.getInt("id"), oakshield().id);
    EXPECT_EQ(standing().name, "Oakshield");
    // Joining uses up the invitation, so its mail is gone as well.
    EXPECT_THAT(list(), SizeIs(0));
}

TEST_F(AlliancesTest, areFoundedLedAndDissolved)
{
    const auto found = [this](const char* name)
    { return resultOf(ProtocolCode::CreateAlliance, [name](Record& order) { order.set("name", name); }); };
    // Level 2 does not suffice for founding an alliance, level 3 does.
    buildEmbassy(2);
    EXPECT_EQ(found("Hearth"), 1201006U);
    buildEmbassy(3);
    // An empty name and a taken one have codes of their own, and a taken name is recognised in any
    // case. The others share one code: an apostrophe, two underscores in a row, 21 characters, and
    // a control character that reverses the direction of writing.
    for (const auto& [name, refusal] :
         {std::pair("", 1201004U), std::pair("red lantern", 1201003U), std::pair("Ulrich's", 1201007U),
          std::pair("A__b", 1201007U), std::pair("A name of 21 letters.", 1201007U),
          std::pair("\u202EHearth", 1201007U), std::pair("RED LANTERN", 1201003U)})
    {
        EXPECT_EQ(found(name), refusal) << name;
    }
    // A single underscore and a letter beyond ASCII are allowed.
    EXPECT_EQ(found("Hearth_Ünd"), 0U);
    EXPECT_EQ(found("Hearth"), 1201002U);
    // This reference is used only until the alliance is dissolved; the checks after that ask for
    // the lords' standing instead.
    Alliance& alliance = *allianceOf(server.world, lord());
    EXPECT_EQ(standing().role, Member::host);

    // Lords come by themselves, and others when they are asked.
    server.skip(300);
    server.turn();
    // Must stop the test when the list is empty, because front() below would then be undefined.
    ASSERT_FALSE(alliance.applications.empty());
    EXPECT_EQ(alliance.points, 0) << "nobody but the player could have given a flag";
    // The id is copied, as it is needed again after the application has been dealt with.
    const int applicant = alliance.applications.front().id;
    EXPECT_EQ(resultOf(ProtocolCode::ProcessAllianceApply,
                       [applicant](Record& order) { order.set("userid", applicant); }),
              0U);
    EXPECT_EQ(resultOf(ProtocolCode::ProcessAllianceApply,
                       [applicant](Record& order) { order.set("userid", applicant); }),
              1207007U)
        << "another officer was quicker";
    // The reply's "name" is a number here: 1 when the invitation or its withdrawal went through, 0
    // when it did not.
    const auto invite = [this](const std::string& name, int flag = 0)
    {
        return ask(ProtocolCode::InviteJoinAlliance,
                   [&](Record& order) { order.set("name", name).set("flag", flag); })
            .getInt("name");
    };
    constexpr int withdrawn = 1;
    EXPECT_EQ(invite("Nobody"), 0);
    EXPECT_EQ(invite("Aldric"), 0) << "who has an alliance";
    EXPECT_EQ(invite("conrad"), 1);
    EXPECT_EQ(invite("Conrad", withdrawn), 1);
    // Invites again after the withdrawal, so that an invitation is open while the time passes.
    EXPECT_EQ(invite("Conrad"), 1);
    server.skip(30);
    server.turn();
    // The founder, the admitted applicant and Conrad.
    EXPECT_THAT(alliance.members, SizeIs(3));
    EXPECT_EQ(invite("Conrad", withdrawn), 1) << "who has joined meanwhile";
    EXPECT_EQ(invite("Nobody", withdrawn), 0);

    // A host cannot simply leave but has to dissolve the alliance, which sets its members free.
    EXPECT_EQ(resultOf(ProtocolCode::QuitAlliance), 1210004U);
    EXPECT_EQ(resultOf(ProtocolCode::DelAlliance), 0U);
    EXPECT_EQ(standing().alliance, 0);
    EXPECT_EQ(standingOf(server.world, neighbour(2)).alliance, 0);
}

TEST_F(AlliancesTest, changeTheirOfficers)
{
    const Alliance& alliance = enter(Member::host);
    const auto change = [this](int number, int flag)
    {
        return resultOf(ProtocolCode::ChgUserAllianceRank,
                        [&](Record& order) { order.set("userid", neighbour(number).id).set("flag", flag); });
    };
    // Flag 1 succeeds once and is refused when repeated; flag 0 then succeeds.
    EXPECT_EQ(change(0, 1), 0U);
    EXPECT_EQ(change(0, 1), 1219007U);
    EXPECT_EQ(change(0, 0), 0U);
    EXPECT_EQ(change(2, 1), 1219005U);
    const auto handOver = [this](const char* name)
    {
        return resultOf(ProtocolCode::ChangeAllianceMaster,
                        [name](Record& order) { order.set("username", name); });
    };
    // An unknown name and a lord who cannot take over are refused with different codes.
    EXPECT_EQ(handOver("Nobody"), 1220005U);
    EXPECT_EQ(handOver("Conrad"), 1220006U);
    player.takeNews();
    EXPECT_EQ(handOver("Aldric"), 0U);
    EXPECT_THAT(player.takeNews(), Contains(ProtocolCode::AfterMyInfoChanged));
    EXPECT_EQ(standing().role, Member::ordinary);
    EXPECT_EQ(alliance.hostId(), neighbour(0).id);
    EXPECT_EQ(change(1, 1), 1219003U) << "no longer the host";

    // Makes the player host again first, so that the next step really leaves the alliance without
    // one.
    enter(Member::host);
    enter(Member::viceHost); // The operator wants it so, and somebody has to lead.
    EXPECT_TRUE(practice::isNeighbour(alliance.hostId()));
}

TEST_F(AlliancesTest, replaceOfficersWhoAreAway)
{
    // Type 1 takes the host's place and type 0 that of a vice host.
    const auto replace = [this](int number, int type)
    {
        return resultOf(ProtocolCode::UseWand, [&](Record& order)
                        { order.set("playerid", neighbour(number).id).set("replaceType", type); });
    };
    constexpr int sceptre = 144;
    constexpr int luitgard = 11;
    constexpr int sieglinde = 17;
    constexpr int gerold = 6;
    enter(Member::ordinary);
    // Enough for exactly the two replacements that succeed; as none is left at the end, the two
    // refused attempts must have cost nothing.
    lord().items[sceptre] = 2;
    // An ordinary member cannot take the host's place. The same request succeeds below, once the
    // player is vice host.
    EXPECT_EQ(replace(sieglinde, 1), 1427001U);
    EXPECT_EQ(replace(gerold, 0), 1427004U);
    EXPECT_EQ(replace(luitgard, 0), 0U);
    EXPECT_EQ(standing().role, Member::viceHost);
    EXPECT_EQ(replace(sieglinde, 1), 0U);
    EXPECT_EQ(standing().role, Member::host);
    EXPECT_EQ(standingOf(server.world, neighbour(sieglinde)).role, Member::ordinary);
    EXPECT_EQ(lord().items[sceptre], 0);
}

TEST_F(AlliancesTest, becomeFriendsWhenBothWantIt)
{
    Alliance& alliance = enter(Member::viceHost);
    const auto propose = [this](const char* name)
    {
        return resultOf(ProtocolCode::ReqFriendAlliance,
                        [name](Record& order) { order.set("targetalliancename", name); });
    };
    EXPECT_EQ(propose("Nowhere"), 1212004U);
    EXPECT_EQ(propose("Oakshield"), 1212013U);
    EXPECT_EQ(propose("Grey Heron"), 1212007U);
    EXPECT_EQ(propose("Red Lantern"), 1212008U);
    EXPECT_EQ(propose("Seven Bridges"), 1212006U);
    EXPECT_EQ(propose("White Gate"), 0U);
    // The proposal just sent is still open, so a second one is refused; White Gate becomes a
    // friend only after the skip and the turn.
    EXPECT_EQ(propose("White Gate"), 1212005U);
    const int whiteGate = practice::findAlliance(server.world, zone(), "White Gate")->id;
    EXPECT_THAT(alliance.friends, Not(Contains(whiteGate)));
    server.skip(30);
    server.turn();
    EXPECT_THAT(alliance.friends, Contains(whiteGate));

    const auto answer = [this](int result)
    {
        // Looks up the first proposal anew for each answer, because answering removes it. The list
        // must not be empty here.
        const int id = oakshield().proposals.front().id;
        return resultOf(ProtocolCode::SetFriendAlliance,
                        [&](Record& order) { order.set("targetallianceid", id).set("resultid", result); });
    };
    EXPECT_EQ(answer(0), 0U);
    EXPECT_EQ(answer(1), 0U);
    EXPECT_THAT(alliance.proposals, SizeIs(0));
    EXPECT_THAT(alliance.friends, SizeIs(4));
}

TEST_F(AlliancesTest, areAtWarWhenAnEnmityBegins)
{
    Alliance& alliance = enter(Member::host);
    const Alliance& enemy = *practice::findAlliance(server.world, zone(), "Black Ram");
    EXPECT_EQ(
        resultOf(ProtocolCode::SetEnemyAlliance, [](Record& order) { order.set("targetname", "black ram"); }),
        0U);
    // The cast gives both pointers the same type, without which the list's element type could not
    // be deduced.
    for (const Alliance* const each : {static_cast<const Alliance*>(&alliance), &enemy})
    {
        EXPECT_EQ(each->wars.back().code, 1180);
        // Both sides record the same target, in its proper spelling although the request used
        // small letters.
        EXPECT_EQ(each->wars.back().target, "Black Ram");
    }
    EXPECT_EQ(resultOf(ProtocolCode::DelAlliance), 1202005U);
    const int aldric = neighbour(0).id;
    const auto dismiss = [this, aldric] {
        return resultOf(ProtocolCode::KickAllianceMember,
                        [&](Record& order) { order.set("userid", aldric); });
    };
    EXPECT_EQ(dismiss(), 1211009U);
    // Just over ten minutes after the enmity began, the dismissal refused above goes through.
    server.skip(601);
    EXPECT_EQ(dismiss(), 0U);
    EXPECT_EQ(
        resultOf(ProtocolCode::FreeAllianceRelation, [&](Record& order) { order.set("targetid", enemy.id); }),
        0U);
    // Ending the enmity clears it on the other side, too.
    EXPECT_THAT(enemy.enemies, SizeIs(0));
    EXPECT_EQ(alliance.wars.back().code, 1181);
}

TEST_F(AlliancesTest, growWithTheirFlags)
{
    Alliance& alliance = enter(Member::host);
    const auto giveFlag = [this]
    {
        return ask(ProtocolCode::UseAllianceItem,
                   [](Record& order) {
                       order.set(
                           "items",
                           std::vector{Record::defaults("sendallianceitem").set("id", 166).set("count", 1)});
                   });
    };
    // One point short of level 2, so that any flag worth at least one point lifts the alliance
    // over the threshold.
    alliance.points = practice::pointsForLevel(2) - 1;
    // Cleared before the places are counted, so that the growth measured below comes from the new
    // level and the item alone.
    alliance.attack = alliance.defence = alliance.extraPlaces = 0;
    const int places = placesIn(alliance);
    const int points = giveFlag().getInt("alliancepointadd");
    EXPECT_GT(points, 0);
    EXPECT_EQ(alliance.points, practice::pointsForLevel(2) - 1 + points);
    EXPECT_EQ(giveFlag().resultCode(), 1400017U) << "there was only one";
    EXPECT_EQ(placesIn(alliance), places + 5);
    EXPECT_EQ(
        resultOf(ProtocolCode::UseAddAllianceMemberItem, [](Record& order) { order.set("itemid", 153); }),
        0U);
    // Five places came with the level and five more with the item.
    EXPECT_EQ(placesIn(alliance), places + 10);

    const auto spend = [this](std::vector<int> adds)
    {
        return resultOf(ProtocolCode::UpdateAlliancePoint,
                        [&adds](Record& order) { order.set("adds", std::move(adds)); });
    };
    // Three of these requests add up to 3, yet only {1, 2, 0} is accepted: the sum alone does not
    // decide, and a negative entry cannot pay for a larger one. Adding nothing has its own code.
    EXPECT_EQ(spend({1, 0, 2}), 1226005U);
    EXPECT_EQ(spend({4, -1, 0}), 1226005U);
    EXPECT_EQ(spend({1, 2, 0}), 0U);
    EXPECT_EQ(spend({0, 0, 0}), 1226004U);
    const Message skills = ask(ProtocolCode::GetAllianceSkills);
    std::vector<int> values;
    std::ranges::transform(skills.getList("adds"), std::back_inserter(values),
                           [](const Record& each) { return each.getInt("value"); });
    // From zero, one step in the first skill gives 10, two in the second give 30, and the
    // untouched third stays at 0.
    EXPECT_EQ(values, (std::vector{10, 30, 0}));
}

TEST_F(AlliancesTest, writeEachChangeDownOnce)
{
    Alliance& alliance = enter(Member::viceHost);
    // Empties the journal, so that the count below covers only the two updates.
    alliance.journal.clear();
    for (const int mask : {1, 2}) // The game always sends both texts, twice.
    {
        EXPECT_EQ(
            resultOf(ProtocolCode::UpdateAllianceDesc, [&](Record& order)
                     { order.set("mask", mask).set("desc", "Come in!").set("info", alliance.announcement); }),
            0U);
    }
    const Message log = ask(ProtocolCode::GetAllianceLogs);
    // Only the description of the first request differs from what is stored: the announcement is
    // sent back unchanged, and the second request repeats both texts.
    ASSERT_THAT(log.getList("logs"), SizeIs(1));
    EXPECT_EQ(log.getList("logs")[0].getInt("ver"), 1108);
    EXPECT_EQ(log.getList("logs")[0].getText("sourcename"), lord().name);
    EXPECT_EQ(ask(ProtocolCode::GetAllianceDesc).getText("desc"), "Come in!");
}

/// Nothing that happens by itself breaks an alliance, however long it goes on.
TEST_F(AlliancesTest, liveOnByThemselves)
{
    const int points = oakshield().points;
    constexpr int month = 30 * 24 * 3600;
    server.skip(month);
    // A single turn has to catch up on the whole month.
    server.turn();
    EXPECT_GT(oakshield().points, points);
    EXPECT_THAT(oakshield().applications, SizeIs(12)) << "they wait for a player";
    // Declared outside the loop, so a lord who turns up in two alliances is noticed as well as one
    // listed twice in the same.
    std::set<int> members;
    for (const auto& [id, alliance] : practice::alliancesIn(server.world, zone()))
    {
        EXPECT_NE(alliance.hostId(), 0) << alliance.name;
        for (const Member& member : alliance.members)
        {
            EXPECT_TRUE(members.insert(member.lord).second) << "a lord has one alliance";
        }
    }
}
