/*
 * Turns the raw texts that the server writes into letters and reports, and checks what a player
 * would read. Every case goes through read(), which sets who the player is before it asks for the
 * content, because the winner, the other lord and the wording of trades depend on that id. The
 * texts are not strict JSON: they have no outer braces, end in a comma and mix both kinds of
 * quotes. Content that cannot be read must still give a report with its title.
 */
#include "module/mail/MailResultLogic.h"

#include "module/mail/MailLogic.h"
#include "module/player/PlayerInfoLogic.h"

#include <gtest/gtest.h>

namespace
{

constexpr int me = 7;

/// Reads what the server has written, as a player with the id 7.
Report read(int type, int subtype, const std::string& content)
{
    PlayerInfoLogic::ins().playerInfo.id = me;
    return MailResultLogic::ins().GetMailContent(
        MailInfo(Record("mailinfo")
                     .set("mailitem",
                          Record("mailitem").set("type", type).set("subtype", subtype).set("title", "Title"))
                     .set("content", content)));
}

} // namespace

TEST(MailResultLogic, readsWhatBecameOfAnArmy)
{
    // Exercises the odd quoting: an apostrophe inside double quotes, and an escaped one next to
    // double quotes inside single ones.
    const Report report = read(MailItem::report, 0, R"('CWhopRandom': {
        "CCitySumInfo": {"iUin": 7, "szNick": "Ulrich 'the Loud'", "iCityGrid": 123456},
        'szRandomName': 'Dwarf\'s "Cave"', 'iRandomPlace': 999, "iWarResult": 0, "iInvaderValue": 12,
        "atPayPrize": [{"iHarvestID": 3, "iHarvestType": 2, "iHarvestData": 500, "szRemark": "Resources"}],
        "astMainArmy": [
            {"astArmyInfo": [{"ashArmy": [10, 0, 5]}, {"ashArmy": [4]}, {"ashArmy": [1]}]},
            {"astArmyInfo": [{"ashArmy": [8]}, {"ashArmy": [8]}]}],
        "stWarSteps": [[1, 97, 10, 129, 8, 70, 3, 0, 2]]},)");
    // A place is a single number, the column times 1000 plus the row: 123456 is (123,456) and 999
    // is (0,999).
    EXPECT_EQ(report.from, "Ulrich 'the Loud'(123,456)");
    EXPECT_EQ(report.to, "Dwarf's \"Cave\"(0,999)");
    // The army is [10, 0, 5]. The kind with 0 soldiers gets no entry, so two are left.
    ASSERT_EQ(report.attack.size(), 2U);
    EXPECT_EQ(report.attack[0].name, "Worker");
    // Ten workers set out and the one step of the fight kills 3, so 7 remain.
    EXPECT_EQ(report.attack[0].left, 7);
    ASSERT_EQ(report.defend.size(), 1U);
    EXPECT_EQ(report.defend[0].name, "Pikeman") << "camps have no workers";
    EXPECT_EQ(report.defend[0].left, 0);
    ASSERT_EQ(report.fight.steps.size(), 1U);
    EXPECT_EQ(report.fight.steps[0].iDeadNum, 3);
    ASSERT_EQ(report.prizes.size(), 1U);
    EXPECT_EQ(report.prizes[0].count, 500);
    EXPECT_EQ(MailLogic::getMyResult(report), MailLogic::won);
    EXPECT_EQ(report.otherLord, "") << "nobody reads letters in a camp";
}

TEST(MailResultLogic, knowsWhoCanBeAnswered)
{
    const std::string us = R"({"iUin": 7, "szNick": "Ulrich", "szCityName": "Elm"})";
    const std::string them = R"({"iUin": 8, "szNick": "Berta", "szCityName": "Oak"})";
    const auto answered = [](const std::string& kind, const std::string& from, const std::string& to)
    {
        // Builds a report about two cities and returns only the lord who can be answered. The
        // order of the cities says who acted, so both orders are tried.
        return read(MailItem::report, 0, '"' + kind + R"(": {"astCityInfo": [)" + from + ',' + to + "]},")
            .otherLord;
    };
    EXPECT_EQ(answered("CAttackParForMail", us, them), "Berta");
    EXPECT_EQ(answered("CAttackParForMail", them, us), "Berta");
    EXPECT_EQ(answered("CConveyPara", us, them), "Berta") << "though the report names the cities";
    // Both cities belong to the player, so there is no other lord and the name stays empty.
    EXPECT_EQ(answered("CConveyPara", us, us), "");
}

TEST(MailResultLogic, survivesWhateverComes)
{
    // Covers an empty text, values of the wrong type, missing fields, unclosed braces and a number
    // too large for an int. The title comes from the mail item and not from the content, so it
    // must survive all of them.
    for (const char* const content :
         {"", "'CSpyWarPara': 5,", "'CSpyWarPara': {},",
          "'CAttackParForMail': {'astMainArmy': 'none', 'stWarSteps': [[1], 2]},", "{{{",
          "'CWhopRandom': {'iWarResult': 'won'},", "'CConveyPara': {'atConvRes': [1e99]},"})
    {
        const Report report = read(MailItem::report, 0, content);
        EXPECT_EQ(report.title, "Title") << content;
        EXPECT_EQ(MailLogic::getMyResult(report), MailLogic::noOutcome) << content;
    }
}

TEST(MailResultLogic, tellsWhatTheMarketDid)
{
    struct Case
    {
        // The text is only how the content begins. An empty one means that the whole content must
        // be empty, which is checked separately because every string starts with an empty one.
        const char* bill;
        const char* text;
    };
    for (const auto& [bill, text] :
         {Case{"'CExItemBill': {'iStats': 1, 'm_iOwner': 7, 'm_iCount': 20, 'm_iType': 2, 'm_iSubType': 1, "
               "'m_iPrice': 3},",
               "Your  20 "},
          Case{"'CExItemBill': {'iStats': 1, 'm_iOwner': 8, 'm_iBuyer': 9},", ""},
          Case{"'CExItemBill': {'iStats': 2},", "Your offer is expired."},
          Case{"'CClearItemBill': {},", "Your pending trade"},
          Case{"'CExpireItemBill': {},", " Dear player,\nYour"}, Case{"nonsense", ""}})
    {
        const std::string content = read(MailItem::inbox, MailItem::bill, bill).content;
        EXPECT_TRUE(content.starts_with(text)) << bill << ": " << content;
        EXPECT_EQ(content.empty(), *text == '\0') << bill << ": " << content;
        EXPECT_EQ(content.find('<'), std::string::npos) << content;
    }
    EXPECT_EQ(read(MailItem::inbox, MailItem::gift, R"({"desc": "Well done"})").content, "Well done");
    // A plain letter is not parsed even if it looks like a report, and its tags stay as they were
    // written.
    EXPECT_EQ(read(MailItem::inbox, 0, "{'as': <b>it</b> is}").content, "{'as': <b>it</b> is}");
}
