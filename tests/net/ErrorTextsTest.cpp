/*
 * Looks up one error code of each kind, among them an unknown one and one with a placeholder, in
 * the shared ErrorTexts instance.
 */
#include "net/ErrorTexts.h"

#include <gtest/gtest.h>

TEST(ErrorTexts, giveEachCodeItsSentence)
{
    ErrorTexts::ins().setOfficialSite("https://example.org");

    struct Case
    {
        const char* name;
        std::uint32_t code;
        const char* text;
    };
    // An unknown code comes back as its own digits, while 1650015 is known and has an empty
    // sentence.
    for (const Case& c :
         {Case{"plain", 1014, "The system is busy. Please try again later."},
          Case{"deliberately empty", 1650015, ""}, Case{"unknown", 1001006, "1001006"},
          Case{"minus one on the wire", 0xFFFFFFFF, "No return for illegal data request"},
          Case{"with the official site", 1790003,
               "Please redeem your gift package from the official site at: https://example.org"}})
    {
        SCOPED_TRACE(c.name);
        EXPECT_EQ(ErrorTexts::ins().find(c.code), c.text);
    }
}
