/*
 * Checks how alliance data becomes what players read: names, a member's fields, times since a
 * login and journal sentences. The functions are called directly, without a page on a stage. The
 * two tests that expect whole phrases load the real texts first, so a new wording there has to be
 * repeated here.
 */
#include "RealTexts.h"
#include "module/alliance/AllianceMember.h"
#include "module/alliance/JournalText.h"
#include "module/alliance/MemberListView.h"
#include "utils/Names.h"
#include "utils/TextUtil.h"

#include <gtest/gtest.h>

// The first letter and one after an underscore become capitals, the others small; a space starts
// nothing new. "@" turns into "İ", which stays as it is even inside a word.
TEST(TextUtil, writesNamesInOneWay)
{
    struct Case
    {
        const char* typed;
        const char* regular;
    };
    for (const Case& c :
         {Case{"my_alliance", "My_Alliance"}, Case{"HELLO world", "Hello world"}, Case{"__x", "__X"},
          Case{"İZMİR", "İzmİr"}, Case{"izm@r", "Izmİr"}, Case{"öLBERG", "Ölberg"}, Case{"", ""}})
    {
        EXPECT_EQ(regularName(c.typed), c.regular);
    }
}

// Only the first letter changes, though it may take several bytes; signs without case and empty
// text come back as they were.
TEST(TextUtil, beginsWithACapitalOfAnyAlphabet)
{
    for (const auto& [typed, shown] : {std::pair("österreich", "Österreich"),
                                       {"zum Ochsen", "Zum Ochsen"},
                                       {"жизнь", "Жизнь"},
                                       {"風", "風"},
                                       {"", ""}})
    {
        EXPECT_EQ(capitalized(typed), shown);
    }
}

TEST(Names, areFoundInAnyCase)
{
    const std::vector<std::string> names{"Conrad", "CONRAD", "Übermut"};
    const auto find = [&names](std::string_view name)
    {
        // An exact match wins over an earlier one that differs in case. Null means no match and is
        // turned into empty text for the comparisons.
        const std::string* const found = findNamed(names, name, std::identity());
        return found ? *found : "";
    };
    EXPECT_EQ(find("conrad"), "Conrad");
    EXPECT_EQ(find("CONRAD"), "CONRAD") << "written just so";
    EXPECT_EQ(find("üBERMUT"), "Übermut");
    EXPECT_EQ(find("Ubermut"), "");
}

TEST(AllianceMember, readsWhatIsThere)
{
    // Fields go by position, counted from 0: level is field 4, role 8 and last login 14. Surplus
    // fields do no harm, missing ones read as zero.
    const AllianceMember whole("1017|Ulrich|900|3|4||||9||||||1700000000|more");
    EXPECT_EQ(whole.id, 1017U);
    EXPECT_EQ(whole.name, "Ulrich");
    EXPECT_EQ(whole.level, "4");
    EXPECT_EQ(whole.role, 9);
    EXPECT_EQ(whole.lastLogin, 1700000000);

    const AllianceMember broken("1017|Ulrich");
    EXPECT_EQ(broken.name, "Ulrich");
    EXPECT_EQ(broken.role, 0);
    EXPECT_EQ(AllianceMember("").id, 0U);
}

TEST(MemberListView, tellsHowLongAMemberIsAway)
{
    loadRealTexts(PROJECT_FOLDER);
    constexpr int hour = 3600;
    struct Case
    {
        int seconds;
        const char* text;
    };
    // Units are rounded down: 479 hours are 19 days and 23 hours, hence "19d". A negative span,
    // from clocks that disagree, counts as "just now".
    for (const Case& c : {Case{-5, "just now"}, Case{2 * hour - 1, "just now"}, Case{2 * hour, "2h ago"},
                          Case{24 * hour - 1, "23h ago"}, Case{24 * hour, "1d ago"},
                          Case{479 * hour, "19d ago"}, Case{480 * hour, "long ago"}})
    {
        EXPECT_EQ(MemberListView::timeChange(1'000'000, 1'000'000 + c.seconds), c.text) << c.seconds;
    }
}

TEST(JournalText, writesASentenceForEachKind)
{
    loadRealTexts(PROJECT_FOLDER);
    struct Case
    {
        int code;
        const char* source;
        const char* sentence;
        int targetId = 0;
        std::int64_t info = 0;
    };
    // The info of 1130 packs two signed 32-bit coordinates, the first in the upper half:
    // 0xFFFFFFF9 below reads as -7. Codes without a sentence, such as 1199, leave just the
    // source's name.
    for (const Case& c :
         {Case{1101, "Wendel", "Wendel has founded the alliance"},
          Case{1110, "Wendel", "Wendel has made Ulrich a vice host"},
          Case{1115, "Wendel", "Wendel has turned down Ulrich"},
          Case{1119, "", "Ulrich wants to be our friend"},
          Case{1128, "Wendel", "Wendel has given Fire Flag: 15 alliance points", 165},
          Case{1128, "Wendel", "Wendel has given : 35 alliance points", 66},
          Case{1129, "Wendel", "Wendel has earned 250 alliance points", 0, 250},
          Case{1130, "Wendel", "Wendel has fought at 2,-7 ", 0, (2LL << 32) + 0xFFFFFFF9LL},
          Case{1133, "", "Ulrich  used More Members. 5 more members are allowed in his/her alliance."},
          Case{1180, "Wendel", "Wendel has declared war on Ulrich"},
          Case{1183, "Wendel", "Wendel plundered Ulrich's escorting vehicle"},
          Case{1184, "Wendel", "Wendel was plundered by Ulrich"}, Case{1199, "Wendel", "Wendel"},
          Case{11, "Wendel", "Wendel"}})
    {
        SCOPED_TRACE(c.code);
        Record log("alliancelogs");
        log.set("ver", c.code).set("sourcename", c.source).set("targetname", "Ulrich");
        log.set("targetid", c.targetId).set("info", c.info);
        EXPECT_EQ(decodeLog(log), c.sentence);
    }
}
