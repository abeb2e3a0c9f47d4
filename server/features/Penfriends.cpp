#include "server/features/Penfriends.h"

#include "server/features/Neighbours.h"
#include "server/world/Fate.h"
#include "server/world/Players.h"

#include <algorithm>
#include <array>
#include <functional>
#include <vector>

namespace practice
{

namespace
{

/// What they think of it. Chosen by the letter.
constexpr std::array answers{
    "Thank you for your letter! I read it twice, once to the goose. We both agree with you.",
    "You are right, of course. Come over when the roads are dry, and bring cheese.",
    "My scribe says that your spelling has improved. I say that your friendship hasn't, for it was perfect "
    "before.",
    "I can't say yes, and I won't say no. Let us ask the stars, or at least the miller.",
    "Somebody has to write the truth, and today it was you. I shall think about it behind the barn.",
    "The pigeon arrived hungry and your letter arrived damp, but the words were fine. All the best from my "
    "wall!",
};

void writeAnswers(World& world)
{
    forEachPlayer(world,
                  [&world](Lord& lord)
                  {
                      std::vector<Penfriend>& penfriends = lord.states.get<Mails>().penfriends;
                      const auto due = std::ranges::stable_partition(
                          penfriends, [&world](const Penfriend& each) { return each.time > world.now; });
                      for (const Penfriend& each : std::vector(due.begin(), due.end()))
                      {
                          writeAnswer(world, lord, each);
                      }
                      std::erase_if(penfriends,
                                    [&world](const Penfriend& each) { return each.time <= world.now; });
                  });
}

std::int64_t nextAnswer(const World& world)
{
    std::int64_t next = never;
    for (const auto& [id, lord] : world.lords)
    {
        if (isNeighbour(id))
        {
            break;
        }
        for (const Penfriend& each : lord.states.get<Mails>().penfriends)
        {
            next = std::min(next, each.time);
        }
    }
    return next;
}

} // namespace

void thinkOfAnswer(const World& world, Lord& writer, const Mail& letter)
{
    constexpr int thinkingSeconds = 20;
    writer.states.get<Mails>().penfriends.push_back({letter.name, letter.title, world.now + thinkingSeconds});
}

void writeAnswer(World& world, Lord& lord, const Penfriend& friendOfLord)
{
    const auto letter =
        static_cast<std::int64_t>(std::hash<std::string>()(friendOfLord.name + friendOfLord.title));
    Fate fate{letter, friendOfLord.time};
    const std::string_view re = "Re: ";
    deliver(world, lord,
            {.name = friendOfLord.name,
             .title = friendOfLord.title.starts_with(re) ? friendOfLord.title
                                                         : std::string(re) + friendOfLord.title,
             .content = answers.at(fate.pick(0, answers.size() - 1))});
}

Feature penfriends()
{
    return {.name = "penfriends", .turn = writeAnswers, .nextTurn = nextAnswer};
}

} // namespace practice
