/*
 * Plays the game at random but not blindly: buttons of a kind that has been touched little are
 * preferred, among a smaller share of stray taps, swipes, typing and pauses. explore() mixes such
 * moves with changes of the world and trouble in the network and then goes home; endure() hands
 * the server's messages to a BadMood and starts the game anew after each round. Both draw on one
 * seeded generator, so that a run can be repeated, and play() gathers the views met on the way for
 * tellScreens().
 */
#include "RandomPlayer.h"

#include "BadMood.h"
#include "ScreenList.h"
#include "core/view/View.h"
#include "display/Slip.h"
#include "engine/platform/TextEntry.h"
#include "module/sign/SignGameLogic.h"
#include "net/protocol/Schema.h"
#include "server/Feature.h"

#include <algorithm>
#include <array>
#include <cctype>
#include <cstdlib>
#include <iostream>
#include <iterator>

namespace
{
// Without TOUR_SEED the seed is 1, so plain runs start alike; text that is no number gives 0.
unsigned chooseSeed()
{
    const char* const wanted = std::getenv("TOUR_SEED");
    const unsigned seed = wanted ? static_cast<unsigned>(std::strtoul(wanted, nullptr, 10)) : 1;
    std::cout << "play this again with TOUR_SEED=" << seed << std::endl;
    return seed;
}

// TOUR_ROUNDS replaces the usual number; 0, or text that is no number, means no round at all.
int countRounds(int usual)
{
    const char* const wanted = std::getenv("TOUR_ROUNDS");
    return wanted ? std::atoi(wanted) : usual;
}

// Marks a kind with many members. kindOf puts it at the end, where boredomAfter and touchButton
// look for it.
constexpr const char* many = "_…";

/// The screen and the name. Rows of a list, lots and cells of the land are of one kind each: they differ only
/// in what follows "row_". Every building and event is one of its own.
std::string kindOf(const engine::DisplayObject& button)
{
    const std::string& name = button.name().empty() ? Sight::className(button) : button.name();
    const bool isUnique = name.starts_with("building") || name.starts_with("act_");
    const std::size_t line = name.find('_');
    // Numbered is what goes on after the first underscore with anything but a small letter: lot_5
    // and row_Konrad become lot_… and row_…, button_map stays whole. Without an underscore find
    // gives npos, which is not below size() - 1, so name[line + 1] is not read past the end.
    const bool isNumbered =
        !isUnique && line < name.size() - 1 && !std::islower(static_cast<unsigned char>(name[line + 1]));
    const engine::DisplayObject* screen = button.parent();
    while (screen && !dynamic_cast<const View*>(screen))
    {
        screen = screen->parent();
    }
    return (screen ? Sight::className(*screen) : "") + '/' +
           (isNumbered ? name.substr(0, line) + many : name);
}

/// What a touch leaves of the wish to touch the same again.
double boredomAfter(const std::string& kind)
{
    constexpr double oneOfMany = 0.1; // They are like each other, but not quite.
    constexpr double input = 0.3;     // Next time something else is typed.
    constexpr double signingOut = 5;  // It takes long to come back.
    // The first match decides: a numbered kind costs 0.1 even if it is an input, any other input
    // 0.3. Ten touches on rows thus weigh as much as one on a plain button.
    return kind.ends_with(many)                        ? oneOfMany
           : kind.find("/input_") != std::string::npos ? input
           : kind.ends_with("button_exit")             ? signingOut
                                                       : 1;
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
    stepsForADrawing = 100;
}

void RandomPlayer::play(int moves)
{
    struct Move
    {
        int weight;
        void (RandomPlayer::*make)();
    };
    // The weights add up to 207, so while no text entry is open touchButton gets about 72 of 100
    // moves and loseContext roughly one in 207.
    static constexpr std::array choices{
        Move{150, &RandomPlayer::touchButton},  Move{20, &RandomPlayer::touchAnywhere},
        Move{10, &RandomPlayer::swipeAnywhere}, Move{10, &RandomPlayer::typeSomething},
        Move{5, &RandomPlayer::rest},           Move{8, &RandomPlayer::pressBack},
        Move{3, &RandomPlayer::lookAway},       Move{1, &RandomPlayer::loseContext},
    };
    // This constructor cuts 0 to 8 into eight parts and asks for the weight at the middle of each,
    // 0.5, 1.5 and so on to 7.5; the cast to size_t turns these into the indices 0 to 7.
    std::discrete_distribution<std::size_t> weights(
        choices.size(), 0, static_cast<double>(choices.size()),
        [](double place) { return choices.at(static_cast<std::size_t>(place)).weight; });
    for (int move = 0; move < moves; ++move)
    {
        // An open text entry gets about half of the moves, on top of the chance typing has anyway.
        // The coin is not tossed while none is open.
        const bool isAsked = engine::TextEntry::ins().isOpen() && pick(2) == 0;
        (this->*(isAsked ? &RandomPlayer::typeSomething : choices.at(weights(random)).make))();
        seenViews.merge(eyes().views());
    }
}

void RandomPlayer::explore(int rounds, const std::string& account)
{
    constexpr int moves = 110;
    constexpr int movesInTrouble = 15;
    for (int round = countRounds(rounds); round > 0; --round)
    {
        meetFate();
        play(moves);
        playInTrouble(movesInTrouble);
        comeHome(account);
        touchIfOpen("button_map"); // The next round begins on another map.
    }
}

void RandomPlayer::comeHome(const std::string& account)
{
    // Random moves may have signed the player out; then the game is started again before looking
    // for the way back.
    if (SignGameLogic::ins().stage != SignGameLogic::Stage::inGame)
    {
        start();
        enterTown(account);
    }
    findWayBack("button_map");
}

void RandomPlayer::endure(int rounds, const std::string& account)
{
    constexpr int moves = 60;
    expectedErrors = "picture"; // Of things that don't exist.
    for (int round = countRounds(rounds); round > 0; --round)
    {
        BadMood mood(static_cast<unsigned>(random()));
        meetFate();
        expectTrouble(true);
        // The callback holds mood by reference, which lives for this round only, so trouble must
        // be emptied before the round ends.
        server.game.trouble.afterthought = [&](const Message& message) { return mood.answer(message); };
        play(moves);
        server.game.trouble = {};
        expectTrouble(false);
        start(); // What the game believes by now has little to do with the world.
        enterTown(account);
    }
}

void RandomPlayer::meetFate()
{
    struct Fate
    {
        std::string command;
        std::multimap<std::string, std::string> query;
    };
    static const std::array fates{
        Fate{"alliance", {}},
        Fate{"alliance", {{"name", "Oakshield"}, {"role", "1"}}},
        Fate{"alliance", {{"name", "Oakshield"}, {"role", "9"}}},
        Fate{"announce", {{"text", "Market day"}}},
        Fate{"events", {{"ids", "1002,1005,1008,1015,1017"}}},
        Fate{"give", {{"type", "1"}, {"count", "5000"}}},
        Fate{"mail", {{"text", "Well done"}, {"type", "4"}, {"id", "156"}}},
        Fate{"activity", {{"box", "2"}, {"day", "5"}, {"points", "45"}}},
        Fate{"force", {{"level", "151"}}},
        Fate{"challenge", {{"tower", "30"}, {"furnace", "20"}, {"attempts", "4"}}},
        Fate{"quest", {{"id", "33"}}},
    };
    for (const Fate& fate : fates)
    {
        if (pick(2) == 0)
        {
            continue;
        }
        try
        {
            operate(fate.command, fate.query);
        }
        catch (const practice::WebError&)
        {
            // We have dissolved that alliance.
        }
    }
}

void RandomPlayer::tellScreens() const
{
    const std::set<std::string> all = listScreens();
    std::set<std::string> seen;
    std::set<std::string> missed;
    // Both algorithms need sorted input, which the sets provide. A view that was seen but is not
    // in listScreens() appears in neither report.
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
    // Announced before the mishap strikes, and taken back after the five seconds the game has to
    // connect again. The troubles are cleared before the drop, or the new connection would suffer
    // from them as well.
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
    // Braces fix the order, x before y; the same seed therefore gives the same point.
    return {static_cast<float>(pick(static_cast<int>(app().stage().stageWidth()))),
            static_cast<float>(pick(static_cast<int>(app().stage().stageHeight())))};
}

/// What a finger can reach, perhaps after pulling it closer.
std::vector<engine::DisplayObject*> RandomPlayer::buttonsInReach()
{
    std::map<const engine::Container*, bool> grounds; // Whether they can be pulled.
    const auto isOutOfReach = [&](const engine::DisplayObject* button)
    {
        if (eyes().touchPoint(*button))
        {
            return false;
        }
        const engine::Container* const ground = groundOf(*button);
        // One search for a grip per ground is enough: forty hidden rows of a list share the answer
        // found for the first. Buttons with no ground share the entry for null, which stays false.
        const auto [known, isNew] = grounds.try_emplace(ground, false);
        known->second = known->second || (isNew && ground && gripOn(*ground));
        return !known->second;
    };
    std::vector<engine::DisplayObject*> buttons = eyes().buttons();
    std::erase(buttons, &app().stage());
    std::erase_if(buttons, isOutOfReach);
    return buttons;
}

/// Null when there is nothing to touch.
std::shared_ptr<engine::DisplayObject> RandomPlayer::mostInterestingButton()
{
    const std::vector<engine::DisplayObject*> buttons = buttonsInReach();
    std::set<std::string> kinds;
    std::ranges::transform(buttons, std::inserter(kinds, kinds.end()),
                           [](const engine::DisplayObject* button) { return kindOf(*button); });
    curiosity.look(kinds);

    // Breaks ties and loosens the order a little: a boredom of 0.3 can come before 0, but 1 can't,
    // as at most 0.5 is added.
    std::uniform_real_distribution<> mood(0, 0.5);
    std::multimap<double, engine::DisplayObject*> ranked;
    for (engine::DisplayObject* const button : buttons)
    {
        // The kind's boredom is shared by all rows of a list; touches, kept by name, makes the row
        // touched before stand behind its neighbours.
        const double boredom = curiosity.boredomOf(kindOf(*button)) + touches[button->name()];
        ranked.emplace(boredom + mood(random), button);
    }
    // The smallest sum comes first in the multimap. The caller gets shared ownership, as the touch
    // may remove the button from the game.
    return ranked.empty() ? nullptr : ranked.begin()->second->shared_from_this();
}

bool RandomPlayer::isOnStage(const engine::DisplayObject& object)
{
    const engine::Stage& stage = app().stage();
    return !object.bounds(&stage).intersection(stage.ownBounds()).isEmpty();
}

void RandomPlayer::touchButton()
{
    const std::shared_ptr<engine::DisplayObject> button = mostInterestingButton();
    if (!button)
    {
        rest();
        return;
    }
    // Noted before the touch, so that a button that can't be reached after all loses interest too
    // instead of being chosen again and again.
    curiosity.touch(kindOf(*button), boredomAfter(kindOf(*button)));
    touches[button->name()] += kindOf(*button).ends_with(many) ? 1 : 0;
    pullCloser(*button);
    if (const auto point = eyes().touchPoint(*button))
    {
        const bool isList = !dynamic_cast<const engine::Button*>(button.get()); // Or a map, or a slider.
        if (isList && pick(3) != 0)
        {
            swipe(*point, pickPoint());
        }
        else
        {
            tapAt(*point);
        }
        wait(pick(3) * 0.15); // Sometimes the next touch comes before the screen does.
    }
}

/// The list, bar or map that something out of sight moves along with.
const engine::Container* RandomPlayer::groundOf(const engine::DisplayObject& object)
{
    for (const engine::Container* outer = object.parent(); outer; outer = outer->parent())
    {
        if (dynamic_cast<const Slip*>(outer))
        {
            return outer;
        }
    }
    // With no Slip above, the nearest ancestor that reaches onto the stage will do. An object that
    // is itself on the stage then has no ground, and null is returned.
    const engine::Container* ground = isOnStage(object) ? nullptr : object.parent();
    while (ground && !isOnStage(*ground))
    {
        ground = ground->parent();
    }
    return ground;
}

std::optional<engine::Point> RandomPlayer::gripOn(const engine::Container& ground)
{
    for (std::size_t index = 0; index < ground.childCount(); ++index)
    {
        if (const auto point = eyes().touchPoint(ground.childAt(index)))
        {
            return point;
        }
    }
    return std::nullopt;
}

void RandomPlayer::pullCloser(const engine::DisplayObject& button)
{
    constexpr float reach = 300;
    constexpr int mostPulls = 6;
    for (int pull = 0; pull < mostPulls && !eyes().touchPoint(button); ++pull)
    {
        const engine::Rect area = button.bounds(&app().stage());
        const engine::Container* const ground = groundOf(button);
        if (const auto from = ground ? gripOn(*ground) : std::nullopt)
        {
            // The pull brings the button towards the grip, by at most 300 each way. With the grip
            // at x 400 and the button at 900, the difference of -500 becomes -300 and the finger
            // goes to 100; if the list follows, the button is at 600 and the next pull is 200.
            swipe(*from, {from->x + std::clamp(from->x - area.x, -reach, reach),
                          from->y + std::clamp(from->y - area.y, -reach, reach)});
        }
    }
}

void RandomPlayer::touchAnywhere()
{
    tapAt(pickPoint());
}

void RandomPlayer::swipeAnywhere()
{
    // Drawn in a statement of its own: the order in which arguments are evaluated is open, and the
    // two points could change places between compilers despite the same seed.
    const engine::Point from = pickPoint();
    swipe(from, pickPoint());
}

void RandomPlayer::typeSomething()
{
    static constexpr std::array texts{
        "1",           "Konrad", "-7",          "512",          "secret1",
        "99999999999", "Aldric", "Red Lantern", "<b>&amp;</b>", "königlich 🦅"};
    engine::TextEntry& entry = engine::TextEntry::ins();
    if (pick(2) == 0)
    {
        entry.press(engine::EditKey::selectAll); // What is typed takes its place.
    }
    entry.type(pickFrom(texts));
    // One time in four the entry is left as it is, and while it stays open play() will likely type
    // into it again.
    if (pick(4) != 0)
    {
        touchIfOpen("button_input_ok");
    }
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
