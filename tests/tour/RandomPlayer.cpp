#include "RandomPlayer.h"

#include "ScreenList.h"
#include "core/view/View.h"
#include "engine/platform/TextEntry.h"
#include "module/sign/SignGameLogic.h"
#include "net/protocol/Schema.h"

#include <algorithm>
#include <array>
#include <cctype>
#include <cstdlib>
#include <iostream>
#include <iterator>
#include <string_view>

namespace
{
unsigned chooseSeed()
{
    const char* const wanted = std::getenv("TOUR_SEED");
    const unsigned seed = wanted ? static_cast<unsigned>(std::strtoul(wanted, nullptr, 10)) : 1;
    std::cout << "play this again with TOUR_SEED=" << seed << std::endl;
    return seed;
}

/// Rows of a list, lots and cells of the land are of one kind each: they differ only in what follows "row_".
/// Every building is one of its own.
std::string kindOf(const engine::DisplayObject& button)
{
    const std::string& name = button.name().empty() ? Sight::className(button) : button.name();
    const std::size_t line = name.starts_with("building") ? std::string::npos : name.find('_');
    const bool isNumbered =
        line < name.size() - 1 && !std::islower(static_cast<unsigned char>(name[line + 1]));
    const engine::DisplayObject* screen = button.parent();
    while (screen && !dynamic_cast<const View*>(screen))
    {
        screen = screen->parent();
    }
    return (screen ? Sight::className(*screen) : "") + '/' + (isNumbered ? name.substr(0, line) : name);
}

bool leadsAway(const engine::DisplayObject& button)
{
    static constexpr std::array<std::string_view, 8> exits{
        "button_close", "button_cancel", "button_choose_cancel", "button_home",
        "button_back",  "button_msg_ok", "button_input_ok",      "closeBtn"};
    return std::ranges::count(exits, button.name()) > 0;
}

void tell(const std::string& what, const std::set<std::string>& screens)
{
    std::cout << what << " (" << screens.size() << "):";
    for (const std::string& screen : screens)
    {
        std::cout << ' ' << screen;
    }
    std::cout << std::endl;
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
        Move{150, &RandomPlayer::touchButton},  Move{20, &RandomPlayer::touchAnywhere},
        Move{10, &RandomPlayer::swipeAnywhere}, Move{10, &RandomPlayer::typeSomething},
        Move{5, &RandomPlayer::rest},           Move{8, &RandomPlayer::pressBack},
        Move{3, &RandomPlayer::lookAway},       Move{1, &RandomPlayer::loseContext},
    };
    std::discrete_distribution<std::size_t> weights(
        choices.size(), 0, static_cast<double>(choices.size()),
        [](double place) { return choices.at(static_cast<std::size_t>(place)).weight; });
    for (int move = 0; move < moves; ++move)
    {
        (this->*choices.at(weights(random)).make)();
        seenViews.merge(eyes().views());
    }
}

void RandomPlayer::explore(int rounds, const std::string& account)
{
    constexpr int moves = 110;
    constexpr int movesInTrouble = 15;
    for (int round = 0; round < rounds; ++round)
    {
        play(moves);
        playInTrouble(movesInTrouble);
        if (SignGameLogic::ins().stage != SignGameLogic::Stage::inGame)
        {
            start();
            enterTown(account);
        }
        findWayBack("button_map");
        touchIfOpen("button_map"); // The next round begins on another map.
    }
}

void RandomPlayer::tellScreens() const
{
    const std::set<std::string> all = listScreens();
    std::set<std::string> seen;
    std::set<std::string> missed;
    std::ranges::set_intersection(all, seenViews, std::inserter(seen, seen.end()));
    std::ranges::set_difference(all, seenViews, std::inserter(missed, missed.end()));
    tell("screens seen", seen);
    tell("screens not seen", missed);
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

/// What has been touched least comes first, mostly, and what has led to something new soon comes again.
/// Nobody leaves before having looked around, but then they do, for there are other doors.
std::vector<engine::DisplayObject*> RandomPlayer::buttonsByNovelty()
{
    constexpr int longestStay = 10;
    constexpr double toLeave = 0.7;
    constexpr double toSignOut = 5;
    constexpr double known = 0.6;
    const engine::DisplayObject* const home = eyes().find("button_map");
    stay = home && eyes().touchPoint(*home) ? 0 : stay + 1;

    std::uniform_real_distribution<> mood(0, 1);
    std::multimap<double, engine::DisplayObject*> ranked;
    bool isNewHere = false;
    for (engine::DisplayObject* const button : eyes().buttons())
    {
        const auto [entry, isNew] = touches.try_emplace(kindOf(*button), 0);
        isNewHere = isNewHere || isNew;
        double rank = entry->second + mood(random) + (button->name() == "button_exit" ? toSignOut : 0);
        if (leadsAway(*button))
        {
            rank = stay > longestStay ? -mood(random) : rank + toLeave;
        }
        ranked.emplace(rank, button);
    }
    for (const std::string& kind : way)
    {
        touches[kind] = isNewHere ? std::min(touches[kind], known) : touches[kind];
    }
    std::vector<engine::DisplayObject*> buttons;
    std::ranges::transform(ranked, std::back_inserter(buttons), [](const auto& each) { return each.second; });
    return buttons;
}

void RandomPlayer::touchButton()
{
    constexpr std::size_t memory = 3;
    for (const engine::DisplayObject* const button : buttonsByNovelty())
    {
        const std::string kind = kindOf(*button);
        if (const auto point = eyes().touchPoint(*button))
        {
            ++touches[kind];
            way.push_back(kind);
            if (way.size() > memory)
            {
                way.pop_front();
            }
            tapAt(*point);
            wait(pick(3) * 0.15); // Sometimes the next touch comes before the screen does.
            return;
        }
        if (pullCloser(*button))
        {
            touches[kind] += 0.2; // Not everything can be pulled.
            return;
        }
    }
    rest();
}

/// Lists, bars and maps follow whatever lies on them. False when the button is not beside the stage.
bool RandomPlayer::pullCloser(const engine::DisplayObject& button)
{
    constexpr float reach = 300;
    const engine::Stage& stage = app().stage();
    const engine::Rect area = button.bounds(&stage);
    const engine::Container* const ground = button.parent();
    for (std::size_t index = 0;
         area.intersection(stage.ownBounds()).isEmpty() && index < ground->childCount(); ++index)
    {
        if (const auto from = eyes().touchPoint(ground->childAt(index)))
        {
            swipe(*from, {from->x + std::clamp(from->x - area.x, -reach, reach),
                          from->y + std::clamp(from->y - area.y, -reach, reach)});
            return true;
        }
    }
    return false;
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
