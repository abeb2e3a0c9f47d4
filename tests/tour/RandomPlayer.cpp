#include "RandomPlayer.h"

#include "engine/platform/TextEntry.h"
#include "net/protocol/Schema.h"

#include <algorithm>
#include <array>
#include <cstdlib>
#include <iostream>

namespace
{
unsigned chooseSeed()
{
    const char* const wanted = std::getenv("TOUR_SEED");
    const unsigned seed = wanted ? static_cast<unsigned>(std::strtoul(wanted, nullptr, 10)) : 1;
    std::cout << "play this again with TOUR_SEED=" << seed << std::endl;
    return seed;
}
} // namespace

RandomPlayer::RandomPlayer() : random(chooseSeed())
{
}

void RandomPlayer::play(int moves)
{
    struct Move
    {
        int weight;
        void (RandomPlayer::*make)();
    };
    static constexpr std::array choices{
        Move{50, &RandomPlayer::touchButton},   Move{15, &RandomPlayer::touchAnywhere},
        Move{10, &RandomPlayer::swipeAnywhere}, Move{10, &RandomPlayer::typeSomething},
        Move{10, &RandomPlayer::rest},          Move{8, &RandomPlayer::pressBack},
        Move{2, &RandomPlayer::lookAway},       Move{1, &RandomPlayer::loseContext},
    };
    std::discrete_distribution<std::size_t> weights(
        choices.size(), 0, static_cast<double>(choices.size()),
        [](double place) { return choices.at(static_cast<std::size_t>(place)).weight; });
    for (int move = 0; move < moves; ++move)
    {
        (this->*choices.at(weights(random)).make)();
    }
}

void RandomPlayer::playInTrouble(int moves)
{
    static constexpr std::array mishaps{&RandomPlayer::dropConnection, &RandomPlayer::refuseConnections,
                                        &RandomPlayer::delayAnswers,   &RandomPlayer::sendCrumbs,
                                        &RandomPlayer::refuseRequests, &RandomPlayer::ignoreRequests};
    expectTrouble(true);
    (this->*pickFrom(mishaps))();
    play(moves);
    server.game.trouble = {};
    server.game.drop(); // What was never answered ends with its connection.
    wait(5);
    expectTrouble(false);
}

void RandomPlayer::refuseRequests()
{
    constexpr std::uint32_t someReason = 1001;
    for (const auto& [code, message] : Schema::ins().messages())
    {
        server.game.trouble.refusals[code] = someReason;
    }
}

void RandomPlayer::ignoreRequests()
{
    for (const auto& [code, message] : Schema::ins().messages())
    {
        server.game.trouble.silences.insert(code);
    }
}

engine::Point RandomPlayer::pickPoint()
{
    return {static_cast<float>(pick(static_cast<int>(app().stage().stageWidth()))),
            static_cast<float>(pick(static_cast<int>(app().stage().stageHeight())))};
}

void RandomPlayer::touchButton()
{
    const auto buttons = eyes().buttons();
    if (buttons.empty())
    {
        return rest();
    }
    if (const auto point = eyes().touchPoint(*pickFrom(buttons)))
    {
        tapAt(*point);
    }
}

void RandomPlayer::touchAnywhere()
{
    tapAt(pickPoint());
}

void RandomPlayer::swipeAnywhere()
{
    const engine::Point from = pickPoint();
    swipe(from, pickPoint());
}

void RandomPlayer::typeSomething()
{
    static constexpr std::array texts{
        "1", "0", "-7", "99999999999", "Konrad", "<b>&amp;</b>", "königlich 🦅", "' --"};
    engine::TextEntry::ins().type(pickFrom(texts));
}

void RandomPlayer::rest()
{
    wait(pick(4));
}

/// Puts the game into the background for a while, as a phone call does.
void RandomPlayer::lookAway()
{
    app().setActive(false);
    rest();
    app().setActive(true);
}

void RandomPlayer::loseContext()
{
    app().loseContext();
}
