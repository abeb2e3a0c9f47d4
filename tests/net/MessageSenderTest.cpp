/*
 * Calls methods of MessageSender and compares what reaches the fake server with the expected text.
 * The requests pass through the real connection, and describe() turns each into one line holding
 * its code, its tag and its fields. The sender takes the current city and the key from the shared
 * PlayerInfoLogic, so these are set before the first call.
 */
#include "LinkFixture.h"
#include "module/player/PlayerInfoLogic.h"
#include "net/ProtocolCode.h"

namespace
{

/// A field as text, whatever its type, so that a row can say what it expects.
std::string textOf(const Record& record, const FieldDefinition& field)
{
    // PrintToString writes a list as "{ 1, 2 }" and an empty one as "{}", which is the form the
    // expected rows use.
    if (field.type == FieldType::text)
    {
        return field.isList ? testing::PrintToString(record.getTexts(field.name))
                            : record.getText(field.name);
    }
    return field.isList ? testing::PrintToString(record.getInts(field.name))
                        : std::to_string(record.getNumber(field.name));
}

/// "1003 tag 0: cityid=12", with all fields behind `ver` and `user`.
std::string describe(const Message& request)
{
    std::string text = std::to_string(request.head.id) + " tag " + std::to_string(request.head.act) + ":";
    for (const FieldDefinition& field : std::span(request.body.layout()->fields).subspan(2))
    {
        text += " " + field.name + "=" + textOf(request.body, field);
    }
    return text;
}

using MessageSenderTest = LinkFixture;

class BeforeSignInTest : public LinkFixture
{
    // Leaves out the setUser(7) of LinkFixture::SetUp, so this test gives the sender no user.
    void SetUp() override { connect(); }
};

} // namespace

TEST_F(MessageSenderTest, requestsSayWhatTheyAreAskedTo)
{
    MessageSender& sender = MessageSender::ins();
    PlayerInfoLogic::ins().playerInfo.key = "key";
    PlayerInfoLogic::ins().playerInfo.currentCityID = 12;
    struct Case
    {
        std::function<void()> ask;
        std::string expected;
    };
    // Several rows come in pairs that show where a choice tips: BuyItem sends 1408 with a count
    // for item 200 but 1418 without one for 201, and SpeedUp sends 1403 for the types 2 and 1001
    // but 1404 for 3. The mail rows pack two numbers into one, 5 * 256 + 3 = 1283.
    const std::vector<Case> cases{
        {[&] { sender.GetMineCity(5); }, "1003 tag 5: cityid=12"},
        {[&] { sender.GetBuild(12, 3, 2, 0); }, "1007 tag 2: cityid=12 buildingid=12 type=2 rank=3 count=0"},
        {[&] { sender.GetInnHeroList(77); }, "1043 tag 0: cityid=77 itemid=0 needbuy=0"},
        {[&] { sender.GetInnHeroList(); }, "1043 tag 0: cityid=12 itemid=0 needbuy=0"},
        {[&] { sender.SpeedUp(2, 70, "9"); },
         "1403 tag 0: type=2 cityid=12 id=70 autobuy=1 usesend=1 taskid=9"},
        {[&] { sender.SpeedUp(1001, 70, "9"); },
         "1403 tag 0: type=1001 cityid=12 id=70 autobuy=1 usesend=1 taskid=9"},
        {[&] { sender.SpeedUp(3, 70, "9"); }, "1404 tag 0: type=3 cityid=12 id=70"},
        {[&] { sender.BuyItem(200, 3); }, "1408 tag 0: id=200 count=3"},
        {[&] { sender.BuyItem(201, 3); }, "1418 tag 0: id=201"},
        {[&] { sender.GetTributaryItem(12, 33, 3); }, "1407 tag 0: cityid=12 itemid=33 autobuy=0 usesend=1"},
        {[&] {
             // The type 6 travels twice, as the tag and as a field, and the city 12 comes from
             // currentCityID.
             sender.GetCreatArmy(5, 6, {1, 2}, {}, 100, true, "", {});
         },
         "1024 tag 6: cityid=12 targetid=5 type=6 soldierids={ 1, 2 } zbids={} speedrate=100 itemid=20 sign= "
         "hreoids={} v= c="},
        {[&] { sender.GetUserRank(ProtocolCode::GetAllianceList, 101, 1, "Konrad"); },
         "1204 tag 0: id=0 index=0"},
        {[&] { sender.GetUserRank(ProtocolCode::GetHeroRank, 2, 3, "Konrad"); }, "1047 tag 0: type=2 key=3"},
        {[&] { sender.getTaskList(ProtocolCode::GetDetailsHeroInfo); }, "1601 tag 0: pageIndex=0"},
        {[&] { sender.getMailMsg(4, 1, 5, 3); }, "1752 tag 1283: id=4 type=1"},
        {[&] { sender.getMailBattleListMsg(5, 3, 0); },
         "1756 tag 0: id=1283 idtype=2 type=6 subtype=0 pos=0"},
        {[&] { sender.GetChatSend("Hail", 1, ""); },
         "1781 tag 1: msgtype=1 msg=Hail itemids={ 36, 35 } recvname="},
        {[&] { sender.reqTowerAttack(2, 5); }, "1851 tag 2: flag=2"},
        {[&] { sender.reqTowerAttack(1, 5); }, "1851 tag 5: flag=1"},
        {[&] { sender.reqTowerRankInfo(1, "4"); }, "1853 tag 0: key=1 pageOrPos=4 name=4"},
        {[&] { sender.reqTowerRankInfo(2, "Konrad"); }, "1853 tag 0: key=2 pageOrPos=0 name=Konrad"},
    };
    // Each request is taken before the next row asks, so a row that sent two would upset the one
    // after it.
    for (const Case& c : cases)
    {
        c.ask();
        const Message request = server.request();
        EXPECT_EQ(describe(request), c.expected);
        EXPECT_EQ(request.getRecord("user").getText("key"), "key");
    }
}

TEST_F(MessageSenderTest, allResourcesAreFilledOneByOne)
{
    // The server answers none of the four, so they don't wait for one another.
    MessageSender::ins().FullResource();
    for (const int resource : {1, 2, 4, 8})
    {
        EXPECT_EQ(server.request().getInt("type"), resource);
    }
}

TEST_F(BeforeSignInTest, onlySomeRequestsAreSent)
{
    // This one must be held back. Had it been sent, it would arrive ahead of BuyItem, as a
    // connection keeps the order.
    MessageSender::ins().GetUserItems();
    MessageSender::ins().BuyItem(45);
    EXPECT_EQ(server.request().head.id, ProtocolCode::BuyItem);
}
