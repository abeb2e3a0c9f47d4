#include "utils/HashMap.h"

#include <gmock/gmock.h>

#include <stdexcept>

using testing::ElementsAre;
using testing::Pointee;

TEST(HashMap, keepsTheOrderInWhichKeysWereFirstStored)
{
    HashMap<std::string, int> map;
    map.put("a", 1);
    map.put("b", 2);
    int* first = map.get("a");
    map.put("a", 3);
    map.add("b", 4);
    map.add("c", 5);

    EXPECT_THAT(map.keys(), ElementsAre("a", "b", "c"));
    EXPECT_THAT(map.values(), ElementsAre(Pointee(3), Pointee(2), Pointee(5)));
    EXPECT_EQ(map.get("a"), first) << "readers keep the record";

    map.remove("a");
    map.remove("nobody");
    map.put("a", 6);
    EXPECT_THAT(map.keys(), ElementsAre("b", "c", "a"));

    map.removeAll();
    EXPECT_EQ(map.get("b"), nullptr);
    EXPECT_TRUE(map.values().empty());
}

TEST(HashMap, walksOnAfterAFailure)
{
    HashMap<int, int> map;
    map.put(1, 10);
    map.put(2, 20);

    std::vector<int> seen;
    map.eachKey(
        [&](int key)
        {
            seen.push_back(key);
            map.add(3, 30);
            throw std::runtime_error("a reader that fails");
        });
    map.eachValue(
        [&](int value)
        {
            seen.push_back(value);
            throw std::runtime_error("a reader that fails");
        });

    EXPECT_THAT(seen, ElementsAre(1, 2, 3, 10, 20, 30));
}
