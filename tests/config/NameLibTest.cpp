/*
 * Checks that the stock holds 862 names of two to eleven letters and that a proposed name ends in
 * digits.
 */
#include "config/NameLib.h"

#include <gmock/gmock.h>

TEST(NameLib, proposesNamesThatFitTheField)
{
    EXPECT_EQ(NameLib::nameArr().size(), 862U);
    for (const std::string& name : NameLib::nameArr())
    {
        EXPECT_THAT(name, testing::MatchesRegex("[A-Z][a-z]{1,10}"));
    }
    EXPECT_THAT(NameLib::getName(), testing::MatchesRegex("[A-Z][a-z]+[0-9]+"));
}
