#include "ServerTest.h"
#include "config/BuffKinds.h"
#include "config/Task.h"
#include "net/ProtocolCode.h"
#include "net/protocol/FrameWriter.h"
#include "server/features/Friends.h"
#include "server/features/Lords.h"
#include "server/features/Prizes.h"
#include "server/features/quests/QuestBook.h"
#include "server/world/Economy.h"
#include "server/world/WorldClaim.h"

#include <gmock/gmock.h>
#include <httplib.h>

#include <filesystem>
#include <fstream>
#include <future>
#include <limits>
#include <thread>

using practice::Lord;
using practice::PracticeServer;
using testing::ElementsAre;
using testing::IsSupersetOf;
using testing::UnorderedElementsAre;

namespace
{

constexpr int cottage = 15;
constexpr int farm = 2;
constexpr int academy = 10;
constexpr int pikemen = 101;

struct PracticeServerTest : ServerTest
{
    Message build(int building, int level, int lot)
    {
        return ask(ProtocolCode::RequestBuilding,
                   [&](Record& order) {
                       order.set("type", 1).set("buildingid", building).set("rank", level).set("count", lot);
                   });
    }
};

/// A request whose numbers are all the same.
Message requestWith(int code, int number)
{
    const RecordDefinition& layout = *Schema::ins().request(code);
    Message request{.head = {.id = code}, .body = Record::defaults(layout)};
    for (const FieldDefinition& field : layout.fields)
    {
        if (std::holds_alternative<std::int64_t>(request.body.value(field)))
        {
            request.body.set(field.name, number);
        }
    }
    return request;
}

} // namespace

TEST_F(PracticeServerTest, guestBecomesLord)
{
    player.signIn();
    player.connect();
    EXPECT_EQ(ask(ProtocolCode::GetUserInfo).resultCode(), 1001001U) << "before the login";
    EXPECT_EQ(player.login().resultCode(), 1004U) << "no lord yet";
    EXPECT_TRUE(
        ask(ProtocolCode::CheckRoleName, [](Record& check) { check.set("rolename", "Wendel"); }).isSuccess());
    const auto settleIn = [this](const std::string& city)
    {
        return ask(ProtocolCode::CreateAccount, [&city](Record& lord)
                   { lord.set("nation", 2).set("sex", 1).set("name", "Wendel").set("cityname", city); })
            .resultCode();
    };
    EXPECT_EQ(settleIn(std::string(60000, 'x')), 1025007U) << "nobody could load the land around it";
    EXPECT_EQ(settleIn("Wendel"), 0U);
    EXPECT_TRUE(player.login().isSuccess());
    EXPECT_EQ(ask(ProtocolCode::GetUserInfo).getRecord("playerinfo").getText("name"), "Wendel");
    EXPECT_EQ(player.takeNews().front(), ProtocolCode::CONTROLBUILD)
        << "the switches come before the first city";
}

TEST_F(PracticeServerTest, everyRequestIsAnswered)
{
    player.enter();
    for (const int number : {0, -1, 1, 7, 156, std::numeric_limits<int>::max()})
    {
        for (const auto& [code, message] : Schema::ins().messages())
        {
            if (message.request)
            {
                SCOPED_TRACE("code " + std::to_string(code) + " with " + std::to_string(number));
                const Message answer = player.ask(requestWith(code, number));
                EXPECT_EQ(answer.head.id, code);
                EXPECT_NE(answer.resultCode(), 1U) << "a system error";
            }
        }
    }
}

TEST_F(PracticeServerTest, cottageIsBuiltUntilItStands)
{
    player.enter();
    player.takeNews();
    const Message order = build(cottage, 1, 1);
    ASSERT_TRUE(order.isSuccess());
    const Record& task = order.getRecord("queueitem");
    EXPECT_EQ(task.getInt("endtime") - task.getInt("starttime"), 5);
    EXPECT_EQ(order.getRecord("cityinfo").getTexts("buildingqueue"), std::vector{task.getText("id")});
    EXPECT_EQ(order.getRecord("cityinfo").getInt("wood"), 5000 - 500);

    server.skip(6);
    EXPECT_THAT(player.takeNews(),
                IsSupersetOf({ProtocolCode::PushBuildingFinish, ProtocolCode::AfterMyInfoChanged}));
    const Record city = ask(ProtocolCode::GetCurrentCityInfo).getRecord("cityinfo");
    ASSERT_EQ(city.getList("builds").size(), 1U);
    EXPECT_EQ(city.getList("builds")[0].getInt("buildrank"), 1);
    EXPECT_EQ(city.getInt("peoplemax"), 400);

    const Message quests = ask(ProtocolCode::GetAllTaskList);
    ASSERT_EQ(quests.getRecord("data").getList("gettasks").size(), 1U);
    EXPECT_EQ(quests.getRecord("data").getList("gettasks")[0].getRecord("simpletask").getInt("state"), 2);
    EXPECT_TRUE(
        ask(ProtocolCode::RequestFinishTask, [](Record& claim) { claim.set("taskid", 1).set("getType", 1); })
            .isSuccess());
}

TEST_F(PracticeServerTest, tasksWaitAndHurry)
{
    player.enter();
    lord().cities[0].buildings = {{academy, 5, 1}, {8, 5, 2}, {cottage, 5, 3}};
    lord().cities[0].stock.fill(9000);
    const auto recruit = [&](int count)
    {
        return ask(ProtocolCode::RequestBuilding, [&](Record& order)
                   { order.set("type", 4).set("buildingid", pikemen).set("count", count); });
    };
    const Message first = recruit(10);
    const Message second = recruit(1);
    ASSERT_TRUE(first.isSuccess() && second.isSuccess());
    EXPECT_EQ(second.getRecord("queueitem").getInt("starttime"),
              first.getRecord("queueitem").getInt("endtime"));

    const int before = lord().cities[0].armies[pikemen - 97];
    lord().items[107] = 1; // An hour.
    EXPECT_TRUE(ask(ProtocolCode::SpeedUpCreating, [](Record& hurry) { hurry.set("type", 4).set("id", 107); })
                    .isSuccess());
    server.skip(1);
    player.takeNews();
    EXPECT_EQ(lord().cities[0].armies[pikemen - 97], before + 10);
    ASSERT_EQ(lord().cities[0].tasks.size(), 1U);
    EXPECT_LE(lord().cities[0].tasks[0].startTime, server.world.now) << "the next one has moved up";

    const std::string waiting = lord().cities[0].tasks[0].id;
    EXPECT_TRUE(
        ask(ProtocolCode::CancelTask, [&](Record& cancel) { cancel.set("id", waiting); }).isSuccess());
    EXPECT_TRUE(lord().cities[0].tasks.empty());
}

TEST_F(PracticeServerTest, nobodyIsReadyBeforeTheirTurn)
{
    player.enter();
    const auto study = [now = server.world.now](const char* id, int begin, int end)
    {
        return practice::Task{
            .id = id, .kind = practice::Task::research, .startTime = now + begin, .endTime = now + end};
    };
    std::vector<practice::Task>& studies = lord().cities[0].tasks;
    studies = {study("TE1", 0, 3000), study("TE2", 3000, 3100), study("TE3", 3100, 3200)};
    const auto hurry = [this]
    {
        return ask(ProtocolCode::SpeedUpBuilding,
                   [](Record& order) { order.set("type", 2).set("id", 101).set("taskid", "TE2"); })
            .isSuccess();
    };
    EXPECT_TRUE(hurry());
    EXPECT_EQ(studies[1].endTime, studies[0].endTime);
    EXPECT_EQ(studies[2].startTime, studies[0].endTime);
    const int tokens = lord().items[101];
    EXPECT_FALSE(hurry());
    EXPECT_EQ(lord().items[101], tokens) << "nothing was left to hurry";
}

TEST_F(PracticeServerTest, itemIsBoughtAndUsed)
{
    player.enter();
    lord().premium = 100;
    const Message purchase =
        ask(ProtocolCode::BuyItem, [](Record& order) { order.set("id", 156).set("count", 2); });
    EXPECT_EQ(purchase.getInt("count"), 3) << "one of them was a present";
    EXPECT_EQ(ask(ProtocolCode::GetUserRcash).getInt("rcash"), 40);

    const Message use = ask(ProtocolCode::GeneralItemUse, [](Record& order) { order.set("itemid", 156); });
    EXPECT_EQ(use.getInt("restcount"), 2);
    EXPECT_EQ(ask(ProtocolCode::GetCurrentCityInfo)
                  .getRecord("cityinfo")
                  .getRecord("citybuff")
                  .getList("buff")[0]
                  .getInt("id"),
              104);
    EXPECT_TRUE(build(cottage, 1, 1).isSuccess());
    EXPECT_TRUE(build(farm, 1, 50).isSuccess()) << "a second building at the same time";
}

TEST_F(PracticeServerTest, chestIsCredited)
{
    player.enter();
    const int coins = lord().coins;
    lord().items[171] = 1;
    const Message opened = ask(ProtocolCode::OpenChest, [](Record& order) { order.set("boxid", 171); });
    ASSERT_EQ(opened.getList("prizes").size(), 1U);
    EXPECT_EQ(opened.getList("prizes")[0].getText("info"), "Coins");
    EXPECT_EQ(lord().coins, coins + opened.getList("prizes")[0].getInt("count"));
    EXPECT_EQ(ask(ProtocolCode::OpenChest, [](Record& order) { order.set("boxid", 171); }).resultCode(),
              1400017U)
        << "it is gone";
}

TEST_F(PracticeServerTest, everyPrizeIsPaidAndAnnouncedOnce)
{
    player.enter();
    player.takeNews();
    practice::City& second = lord().cities[1];
    const auto give = [&](int type, int id, int count) {
        practice::grant(server.world, lord(), {type, id, count}, &second);
    };
    struct Case
    {
        const char* name;
        int type;
        int id;
        std::function<double()> owned;
        int change;
    };
    const std::vector<Case> cases{
        {"coins", 1, 0, [&] { return lord().coins; }, 9},
        {"stone", 2, 8, [&] { return second.stock[practice::stone]; }, 2},
        {"material", 3, 306, [&] { return lord().materials[306]; }, 3},
        {"item by its short number", 4, 56, [&] { return lord().items[156]; }, 4},
        {"equipment", 5, 110, [&] { return lord().equipment.size(); }, 5},
        {"hero", 6, 0, [&] { return lord().heroes.size(); }, 6},
        {"premium", 9, 0, [&] { return lord().premium; }, 9},
        {"equipment shard", 50, 1110, [&] { return lord().items[1110]; }, 4},
        {"hero shard", 60, 2200, [&] { return lord().items[2200]; }, 4},
        {"prestige", 100, 0, [&] { return lord().prestige; }, 1},
        {"soldiers", 204, pikemen, [&] { return second.armies[pikemen - 97]; }, 2},
    };
    for (const Case& c : cases)
    {
        SCOPED_TRACE(c.name);
        const double before = c.owned();
        give(c.type, c.id, 2);
        give(c.type, c.id, 1);
        EXPECT_NEAR(c.owned(), before + 3, 0.5) << "stone also grows by itself";
        const std::vector<practice::World::News> news = server.world.takeNews();
        ASSERT_EQ(news.size(), 1U);
        ASSERT_EQ(news[0].message.getList("changeinfos").size(), 1U);
        EXPECT_EQ(news[0].message.getList("changeinfos")[0].getInt("type"), c.change);
    }
    EXPECT_EQ(practice::describe({50, 1110, 2}).getText("info"), "Bascinet Shard");
    for (const TaskItemVO* const quest : ::Task::taskMap().values())
    {
        for (const int id : quest->prizes)
        {
            const TaskAwardVO* const award = ::Task::taskAwardMap().get(id);
            EXPECT_NO_THROW(award ? give(award->type, award->prizeID, award->count) : void()) << quest->name;
        }
    }
}

TEST_F(PracticeServerTest, heroIsHiredOnce)
{
    constexpr int inn = 20;
    player.enter();
    lord().cities[0].buildings = {{inn, 2, 1}};
    lord().coins = 100'000;
    const std::size_t heroes = lord().heroes.size();
    ASSERT_EQ(ask(ProtocolCode::GetInnHeroList).getList("herolist").size(), 2U);
    EXPECT_TRUE(ask(ProtocolCode::RecruitInnHero).isSuccess());
    EXPECT_EQ(ask(ProtocolCode::RecruitInnHero).resultCode(), 1413000U) << "the chair is empty now";
    EXPECT_EQ(ask(ProtocolCode::GetHeroInfo).getList("heros").size(), heroes + 1);
    EXPECT_EQ(ask(ProtocolCode::GetInnHeroList).getList("herolist")[0].getInt("configid"), 0);
}

TEST_F(PracticeServerTest, newsArrive)
{
    player.enter();
    player.takeNews();
    player.call("/operator/announce?text=Market+day&times=2");
    practice::earnPrestige(server.world, lord(), 2000);
    player.call("/operator/block?lord=Wendel");
    EXPECT_THAT(player.takeNews(),
                UnorderedElementsAre(ProtocolCode::Marquee, ProtocolCode::UserUpdateLevel,
                                     ProtocolCode::ActivityLevelUp, ProtocolCode::AfterMyInfoChanged,
                                     ProtocolCode::Title));
    EXPECT_EQ(lord().level, 5);
}

TEST_F(PracticeServerTest, operatorIsObeyedOrToldWhyNot)
{
    player.enter();
    const int coins = lord().coins;
    lord().cities[0].buffs[BuffKind::fastTrack] = server.world.now + 3000;
    EXPECT_EQ(player.call("/operator/give?lord=Wendel&type=1&count=-20").dump(), "{}");
    EXPECT_EQ(lord().coins, coins - 20);
    EXPECT_EQ(player.call("/operator/build?lord=Wendel&id=15&level=3").dump(), "{}");
    EXPECT_EQ(practice::economy::levelOf(lord().cities[0], cottage), 3);
    EXPECT_EQ(player.call("/operator/skip?seconds=3600").dump(), "{}");
    player.takeNews();
    EXPECT_TRUE(lord().cities[0].buffs.empty());
    for (const char* const mistake :
         {"give?lord=Nobody&type=1", "build?lord=Wendel&id=17&level=1", "build?lord=Wendel&id=15&level=99",
          "give?lord=Wendel&type=1&count=many", "give?lord=Wendel&type=4&id=99999", "skip?seconds=-1", "skip",
          "dance"})
    {
        EXPECT_FALSE(player.call(std::string("/operator/") + mistake).value("error", "").empty()) << mistake;
    }
}

TEST_F(PracticeServerTest, pagesOfOthersGiveNoOrders)
{
    httplib::Client browser(server.signInAddress());
    for (const httplib::Headers& stranger : {httplib::Headers{{"Host", "rebound.example:80"}},
                                             httplib::Headers{{"Sec-Fetch-Site", "cross-site"}},
                                             httplib::Headers{{"Sec-Fetch-Site", "same-site"}}})
    {
        const auto answer = browser.Get("/operator/skip?seconds=60", stranger);
        ASSERT_TRUE(answer);
        EXPECT_EQ(answer->status, 403) << stranger.begin()->second;
    }
    EXPECT_EQ(server.world.skippedSeconds, 0);
}

TEST_F(PracticeServerTest, newLordsBeginAlike)
{
    player.enter();
    EXPECT_EQ(lord().cities[0].armies, (std::vector{10, 2, 2, 1, 5, 3, 0, 0, 0, 0, 0, 0, 200}));
    EXPECT_LE(practice::economy::hourlyFood(lord().cities[0]),
              practice::economy::hourlyGain(lord().cities[0], practice::food));
    EXPECT_TRUE(lord().cities[0].buildings.empty());
    EXPECT_EQ(lord().cities.size(), 2U);
    ASSERT_EQ(lord().heroes.size(), 2U);
    EXPECT_EQ(lord().heroes[0].name, "Falk Redglove");
    EXPECT_EQ(lord().heroes[1].name, "Hilda Stonegate") << "the grown town has others with other faces";
    EXPECT_EQ(lord().equipment.size(), 4U);
}

TEST_F(PracticeServerTest, everybodyMayVisitTheGrownTown)
{
    player.signIn("/index/login?accountName=oldtown&password=whatever");
    player.connect();
    ASSERT_TRUE(player.login().isSuccess());
    const practice::City& city = lord().cities[0];
    EXPECT_EQ(practice::economy::levelOf(city, 21), 21);
    EXPECT_GT(practice::economy::hourlyGain(city, practice::food), practice::economy::hourlyFood(city));
    EXPECT_GT(practice::economy::peopleLimit(city), practice::economy::peopleAtWork(city) + 10'000);
    EXPECT_EQ(lord().heroes.size(), 5U);
    EXPECT_EQ(lord().heroes[1].level, 150);
    player.takeNews();
    const Message equipment = ask(ProtocolCode::GetUserWeapons);
    EXPECT_EQ(equipment.getInt("storage"), 25);
    EXPECT_EQ(equipment.getList("weapons").size(), 10U);
    EXPECT_EQ(player.takeNews(), std::vector(2, ProtocolCode::GetUserWeapons)) << "in three parts";
    EXPECT_EQ(lord().items.count(180), 0U);
    const std::size_t lords = server.world.lords.size();
    EXPECT_TRUE(player.login().isSuccess());
    EXPECT_EQ(server.world.lords.size(), lords) << "it is the same lord";
}

TEST_F(PracticeServerTest, neighboursAreLordsLikeOthers)
{
    std::map<int, std::set<std::string>> names;
    std::set<std::pair<int, int>> cells;
    practice::forEachCity(server.world,
                          [&](const Lord& lord, const practice::City& city)
                          {
                              names[practice::zoneOf(lord.id)].insert(lord.name);
                              EXPECT_TRUE(cells.emplace(practice::zoneOf(lord.id), city.grid).second)
                                  << city.name;
                          });
    ASSERT_EQ(names.size(), 3U);
    EXPECT_EQ(names[1].size(), 200U);
    EXPECT_TRUE(names[3].contains("Aldric"));
    player.enter();
    EXPECT_EQ(lord().name, "Wendel") << "players come first";
}

TEST_F(PracticeServerTest, refusals)
{
    player.enter();
    lord().premium = 20;
    struct Case
    {
        const char* name;
        int code;
        std::function<void(Record&)> fill;
        std::uint32_t refusal;
    };
    const auto order = [](int building, int level, int count) {
        return [=](Record& body) { body.set("buildingid", building).set("rank", level).set("count", count); };
    };
    const auto name = [](const char* text) { return [=](Record& body) { body.set("rolename", text); }; };
    const std::vector<Case> cases{
        {"name taken", ProtocolCode::CheckRoleName, name("Wendel"), 1025001},
        {"name of a neighbour", ProtocolCode::CheckRoleName, name("Aldric"), 1025001},
        {"name too long", ProtocolCode::CheckRoleName, name("Bartholomaeus15"), 1025006},
        {"two underlines", ProtocolCode::CheckRoleName, name("a__b"), 1025009},
        {"field inside the town", ProtocolCode::RequestBuilding, order(farm, 1, 3), 1007015},
        {"skipped level", ProtocolCode::RequestBuilding, order(cottage, 2, 1), 1007008},
        {"no such level", ProtocolCode::RequestBuilding, order(cottage, 99, 1), 1007008},
        {"no such building", ProtocolCode::RequestBuilding, order(77, 1, 1), 1007007},
        {"academy too low", ProtocolCode::RequestBuilding, order(35, 1, 0), 1007007},
        {"nobody recruited", ProtocolCode::RequestBuilding, order(pikemen, 0, 0), 1007012},
        {"more than fit into a queue", ProtocolCode::RequestBuilding, order(pikemen, 0, 2'000'000'000),
         1007011},
        {"troops that come by themselves", ProtocolCode::RequestBuilding, order(109, 0, 1), 1007013},
        {"lowering what nobody has built", ProtocolCode::DegradeBuilding,
         [](Record& body) { body.set("buildid", 99).set("buildpos", 1); }, 1007017},
        {"cannot pay", ProtocolCode::BuyItem, [](Record& body) { body.set("id", 156).set("count", 1); },
         1400012},
        {"price that overflows", ProtocolCode::BuyItem,
         [](Record& body) { body.set("id", 156).set("count", 143165577); }, 1408000},
        {"not on sale", ProtocolCode::BuyItem, [](Record& body) { body.set("id", 311).set("count", 1); },
         1400016},
        {"none left", ProtocolCode::GeneralItemUse, [](Record& body) { body.set("itemid", 117); }, 1400017},
        {"no such task", ProtocolCode::CancelTask, [](Record& body) { body.set("id", "IT1"); }, 1004004},
        {"unknown friend", ProtocolCode::OPERATORFRIEND,
         [](Record& body) { body.set("playerName", "Nobody").set("type", 1); }, 13000335},
        {"quest not finished", ProtocolCode::RequestFinishTask, [](Record& body) { body.set("taskid", 1); },
         1500006},
    };
    for (const Case& c : cases)
    {
        SCOPED_TRACE(c.name);
        const Message answer = ask(c.code, c.fill);
        EXPECT_TRUE(answer.isRefused());
        EXPECT_EQ(answer.resultCode(), c.refusal);
    }
}

TEST_F(PracticeServerTest, signInAnswers)
{
    player.call("/index/captcha");
    const std::string newAccount = "/index/reg?accountName=konrad&password=secret1&extcode=";
    EXPECT_EQ(player.call(newAccount + server.signIn.captchaDigits()).value("ret", -1), 0);
    struct Case
    {
        const char* query;
        int result;
    };
    for (const Case& c : {Case{"/index/login?accountName=nobody&password=secret1", 6},
                          Case{"/index/login?accountName=refusal12&password=x", 12},
                          Case{"/index/login?accountName=konrad&password=secret1", 0},
                          Case{"/index/login?accountName=konrad&password=secret2", 1},
                          Case{"/index/reg?accountName=konrad&password=secret1&extcode=12345", 4}})
    {
        EXPECT_EQ(player.call(c.query).value("ret", -1), c.result) << c.query;
    }
    player.signIn("/index/login?accountName=busyserver&password=x");
    player.connect();
    EXPECT_EQ(player.login().resultCode(), 1001002U);
}

TEST_F(PracticeServerTest, nobodyEntersWithoutSignature)
{
    player.enter();
    Message forged = Message::request(ProtocolCode::UserLogin);
    forged.body.set("siginfo", Record::defaults("siginfo").set("expiretime", 2'000'000'000).set("sig", "x"));
    EXPECT_EQ(player.ask(forged).resultCode(), 1001U);
    EXPECT_EQ(ask(ProtocolCode::GetUserInfo).resultCode(), 1001001U);

    EXPECT_TRUE(player.login().isSuccess());
    player.signIn("/index/demo?UDID=another&clientType=1");
    EXPECT_TRUE(player.login().isRefused()) << "an account without a lord follows on the same connection";
    EXPECT_EQ(ask(ProtocolCode::GetUserInfo).resultCode(), 1001001U);
}

TEST_F(PracticeServerTest, troubleOnDemand)
{
    player.enter();
    server.game.trouble.largestChunk = 7;
    EXPECT_EQ(ask(ProtocolCode::GetCurrentCityInfo).getRecord("cityinfo").getText("cityname"), "Wendel")
        << "in many small pieces";
    server.game.trouble.largestChunk = 0;
    server.game.trouble.refusals[ProtocolCode::GetCurrentCityInfo] = 1001002;
    EXPECT_EQ(ask(ProtocolCode::GetCurrentCityInfo).resultCode(), 1001002U);
    EXPECT_TRUE(ask(ProtocolCode::GetCurrentCityInfo).isSuccess()) << "only once";
    server.game.drop();
    EXPECT_FALSE(player.isConnected());
}

TEST_F(PracticeServerTest, whoeverNeverStopsAskingSilencesNobody)
{
    player.enter();
    std::vector<std::uint8_t> requests;
    for (int count = 0; count < 1000; ++count)
    {
        std::vector<std::uint8_t> frame;
        writeFrame(requestWith(ProtocolCode::GetUserInfo, 0), frame);
        requests.insert(requests.end(), frame.begin(), frame.end());
    }
    asio::io_context context;
    asio::ip::tcp::socket socket(context);
    socket.connect({asio::ip::address_v4::loopback(), static_cast<std::uint16_t>(server.game.port())});
    std::thread stranger(
        [&]
        {
            asio::error_code end;
            while (!end)
            {
                asio::write(socket, asio::buffer(requests), end);
            }
        });
    EXPECT_TRUE(ask(ProtocolCode::GetUserInfo).isSuccess());
    server.game.drop();
    stranger.join();
}

TEST_F(PracticeServerTest, whoeverNeverListensIsLeft)
{
    player.enter();
    Message speech = Message::reply(ProtocolCode::ChatMessageRecv);
    speech.body.set("septName", std::string(60'000, 'x'));
    for (int count = 0; count < 10'000 && !server.world.playing.empty(); ++count)
    {
        server.world.push(lord(), speech);
        server.turn();
    }
    EXPECT_TRUE(server.world.playing.empty());
}

namespace
{

struct PracticeWorld : testing::Test
{
    ~PracticeWorld() override { std::filesystem::remove(file); }

    const std::filesystem::path file =
        std::filesystem::temp_directory_path() / ("practice" + std::to_string(getpid()));
};

} // namespace

TEST_F(PracticeWorld, outlivesTheServer)
{
    std::string name;
    std::int64_t now = 0;
    const auto neighbours = [](const PracticeServer& server)
    {
        const Lord& known = server.world.lords.rbegin()->second; // To the file.
        const Lord& other = std::next(server.world.lords.rbegin())->second;
        return std::vector{known.coins, known.prestige, other.coins, other.prestige};
    };
    std::vector<int> figures;
    const std::int64_t start = practice::clockTime();
    const practice::Settings settings{.worldFile = file, .clock = [start] { return start; }};
    {
        PracticeServer server(settings);
        Visitor player(server);
        player.enter();
        player.ask(Message::request(ProtocolCode::SendMail));
        player.call("/operator/mail?lord=Wendel&text=Gr%FC%DFe"); // As browsers of old wrote it.
        name = server.world.accounts.front().name;
        server.world.lords.begin()->second.states.get<practice::Friends>().friends = {{"Ute", true}};
        practice::grant(server.world, server.world.lords.rbegin()->second, {1, 0, 1000});
        const std::vector<int> before = neighbours(server);
        server.skip(36'000);
        server.turn();
        figures = neighbours(server);
        EXPECT_NE(figures, before) << "they get on in life";
        now = server.world.now;
    }
    EXPECT_LT(std::filesystem::file_size(file), 200'000U) << "only neighbours whom play has changed are kept";
    PracticeServer server(settings);
    EXPECT_EQ(neighbours(server), figures);
    Visitor player(server);
    player.signIn("/index/login?accountName=" + name + "&password=" + name);
    player.connect();
    EXPECT_TRUE(player.login().isSuccess());
    EXPECT_GE(server.world.now, now) << "skipped time has been skipped for good";
    EXPECT_EQ(player.ask(Message::request(ProtocolCode::PLAYERFRIEND)).getList("blackArr").size(), 1U);
}

TEST_F(PracticeWorld, isKeptByOneServerAtATime)
{
    {
        const practice::WorldClaim first(file);
        EXPECT_EQ(first.otherServer(), "");
        EXPECT_FALSE(first.hasGuests());
        auto second =
            std::async(std::launch::async, [this] { return std::make_unique<practice::WorldClaim>(file); });
        while (!first.hasGuests())
        {
            std::this_thread::yield();
        }
        first.announce("http://127.0.0.1:43210");
        EXPECT_EQ(second.get()->otherServer(), "http://127.0.0.1:43210") << "as soon as it is known";
        EXPECT_FALSE(first.hasGuests());
        EXPECT_EQ(practice::WorldClaim(file).otherServer(), "http://127.0.0.1:43210") << "and still is";
    }
    EXPECT_EQ(practice::WorldClaim(file).otherServer(), "");
    std::filesystem::remove(file.string() + ".address");
}

TEST_F(PracticeWorld, readsFilesOfEarlierServers)
{
    nlohmann::json older =
        nlohmann::json::parse(R"({"signingKey": "key", "lastId": 1010, "accounts": [], "lords": [[1001001, {
        "id": 1001001, "name": "Wendel", "coins": 77, "finishedQuests": [1], "guideSteps": [1, 0],
        "friends": [{"name": "Ute", "isBlocked": false}], "mails": [{"id": 1009, "title": "Hail"}], "cities": [{
            "id": 1002, "name": "Home", "grid": 120130, "armies": [0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0],
            "innHeroes": [{"id": 1003, "name": "Otto"}], "innRefreshTime": 1, "stock": [1, 2, 3, 4],
            "marches": [{"id": "MA1", "target": 5, "troops": [7], "startTime": 1, "arrivalTime": 2}]}]}]]})");
    older["lords"][0][1]["cities"][0]["techs"] = std::vector<int>(72);
    std::ofstream(file) << older;
    PracticeServer server({.worldFile = file});
    Lord& lord = server.world.lords.at(1001001);
    EXPECT_EQ(lord.coins, 77);
    EXPECT_EQ(lord.states.get<practice::Friends>().friends.at(0).name, "Ute");
    EXPECT_EQ(lord.states.get<practice::Mails>().mails.at(0).title, "Hail");
    EXPECT_EQ(lord.states.get<practice::Quests>().openQuests.size(), 5U) << "those after the first one";
    EXPECT_TRUE(lord.heroes.empty()) << "nobody gets twice what new lords get";
    EXPECT_EQ(lord.cities[0].armies[0], 10 + 7)
        << "what new lords have, and those who were on their way home";
}

TEST_F(PracticeWorld, endsBeforeItsTimesDo)
{
    constexpr std::int64_t yearBeforeTheEnd = std::numeric_limits<std::int32_t>::max() - 365 * 24 * 3600;
    PracticeServer server({.clock = [] { return (yearBeforeTheEnd - 100) * 1000; }});
    Visitor player(server);
    EXPECT_EQ(player.call("/operator/skip?seconds=60").dump(), "{}");
    EXPECT_TRUE(player.call("/operator/skip?seconds=60").contains("error"));
    EXPECT_EQ(server.world.now, yearBeforeTheEnd - 40);
}

TEST_F(PracticeWorld, happensInOrderWhenTimeJumps)
{
    PracticeServer server;
    Visitor player(server);
    player.enter();
    practice::City& city = server.world.lords.begin()->second.cities[0];
    const std::int64_t now = server.world.now;
    const auto task = [now](std::string id, int level, int seconds)
    {
        return practice::Task{
            .id = std::move(id), .construct = cottage, .goal = level, .lot = 1, .endTime = now + seconds};
    };
    city.tasks = {task("IT2", 2, 200), task("IT1", 1, 100)};
    city.buffs[BuffKind::doubleStores] = now + 150;
    server.skip(10'000);
    server.turn();
    ASSERT_EQ(city.buildings.size(), 1U);
    EXPECT_EQ(city.buildings[0].level, 2);
    EXPECT_EQ(practice::countOf(server.world.lords.begin()->second, practice::Deed::build, cottage), 2);
}
