/*
 * Looks messages up in the shared LanguageModel by key, and checks how arguments are put into the
 * numbered placeholders of a text.
 */
#include "basedata/LanguageModel.h"

#include <gtest/gtest.h>

TEST(LanguageModel, findsTextsByTheWholeKey)
{
    struct Case
    {
        const char* key;
        const char* text;
    };
    for (const Case& c : {Case{"0101001", "Food"}, Case{"101001", ""}, Case{"0101022", "h "},
                          Case{"0101010", "Matieral"}, Case{"2701004", "Bohema"}, Case{"0105003", ""}})
    {
        SCOPED_TRACE(c.key);
        EXPECT_EQ(LanguageModel::ins().getNationMsg(c.key), c.text);
    }
}

TEST(LanguageModel, fillsEachPlaceholderWhereItStandsFirst)
{
    LanguageModel& texts = LanguageModel::ins();
    const std::string start = "<br><font color='#FFD631'>Battle ends. ";

    EXPECT_EQ(texts.getNationMsg("1103010", "Otto"), start + "Otto draw and {1} draw</font>");
    EXPECT_EQ(texts.getNationMsg("1103010", "$1\\", 0.25), start + "$1\\ draw and 0.25 draw</font>");
    // The first argument puts a new {1} where {0} stood. The second then fills the first {1} it
    // meets, which is that one, so the text's own {1} stays.
    EXPECT_EQ(texts.getNationMsg("1103010", "{1}", 3.0), start + "3 draw and {1} draw</font>");
    EXPECT_EQ(texts.getNationMsg("1103010"), start + "{0} draw and {1} draw</font>");
}
