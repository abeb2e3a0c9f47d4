#pragma once

#include <array>
#include <string_view>

/// What neighbours and heralds say to many. Each line is short enough for the home screen, also behind a long
/// name.
namespace practice::wordings
{

/// The words around what it is about.
struct Wording
{
    std::string_view before;
    std::string_view after;
};

/// About a place.
inline constexpr std::array camp{
    Wording{"Savages at ", "! Who rides?"},  Wording{"Smoke at ", ". Not a bakery."},
    Wording{"Bad singing at ", ". Swords!"}, Wording{"", " has my goat. Revenge!"},
    Wording{"Who drums at ", " at night?"},  Wording{"Loot at ", "! Nearly free."},
};

/// About a resource, which never comes first: it has a small letter.
inline constexpr std::array goods{
    Wording{"Who needs ", "? I have a hill."}, Wording{"For sale: ", ", hardly used."},
    Wording{"I sell ", ". The goat stays."},   Wording{"I sleep on ", ". Buy some!"},
    Wording{"Mother says the ", " must go."},  Wording{"Fresh ", ", nearly paid for!"},
};

/// About somebody.
inline constexpr std::array newLord{
    Wording{"Has ", " got bread yet?"}, Wording{"", " moved in. Wave!"}, Wording{"Who lends ", " a ladder?"},
    Wording{"Salt for ", ", anyone?"},  Wording{"", " has curtains!"},   Wording{"Ssh, ", " is unpacking."},
};

/// The same, to their face.
inline constexpr std::array greeting{
    Wording{"Welcome, ", "! Mind the goat."}, Wording{"Welcome, ", "! Soup is on."},
    Wording{"Hello ", "! Nice roof."},        Wording{"A neighbor! Hail, ", "!"},
    Wording{"", "! Sit down, eat."},          Wording{"Good day, ", "! Got eggs?"},
};

/// About the speaker's place among the lords.
inline constexpr std::array fame{
    Wording{"Prestige: number ", ". Beat that!"}, Wording{"Number ", " by prestige. Bow!"},
    Wording{"Place ", " in fame. Mother cried."}, Wording{"Rank ", ", and modest about it."},
    Wording{"Only rank ", "? I blame my cook."},  Wording{"Rank ", " by fame. Nice view."},
};

/// About the alliance's place among all.
inline constexpr std::array standing{
    Wording{"We are number ", ". Wave flags!"}, Wording{"Place ", " for us. Who has cake?"},
    Wording{"Place ", "? Flags, everybody!"},   Wording{"Number ", ", says our scribe."},
    Wording{"We hold place ", ". Hold tight!"}, Wording{"Rank ", "! The bards are late."},
};

// Heralds know one for each event.
inline constexpr std::array alliancePoints{Wording{"The alliances race for points. Wave your flags!", ""}};
inline constexpr std::array richTopUps{Wording{"Whoever buys Q-Cash these days gets a tenth more.", ""}};
inline constexpr std::array roulette{Wording{"Events: the Fortune Roulette turns!", ""}};

} // namespace practice::wordings
