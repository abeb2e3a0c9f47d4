/*
 * Maps the name of an icon to a line of text that tells how its numbered parts are painted, and
 * hands that line out as it stands. Nothing here checks or interprets it: icon() passes it to
 * IconAnatomy::assignMaterials, which reads the words with a colon, and then looks for the single
 * words itself. A wrong number in a line therefore shows up when that icon is painted, not when
 * the program is built or started. All data is constant, so calls may come in any order.
 */
#include "art/paint/IconMaterials.h"

#include <algorithm>
#include <array>

namespace art
{
namespace
{

// One row of the table. Its views refer to string literals, which last as long as the program; a
// row made from a temporary string would leave them dangling.
struct Drawing
{
    // Has to equal the name that is passed to icon(), letter for letter. Drawings from
    // IconDrawings.cpp, such as "field-cannon", are listed here in the same way as those from the
    // set.
    std::string_view icon;
    // Blanks separate words, so none may stand inside a list: "gold:2, 5" would be read as
    // "gold:2," and "5", and the "5" would be skipped without an error because it has no colon. A
    // range needs both ends of one kind and must rise; "2-c" and "7-5" match nothing. If two words
    // name the same part, the later one wins.
    std::string_view materials;
};

// The groups are for the reader, as the search ignores them; of two rows with the same name the
// first would count. A row lists just what differs from the style: "bow-arrow" names islands 3 to
// 5 and leaves 1 and 2 to the style's own tones. Gaps need a word to be filled at all, hence
// "own:a-c" for "black-belt". Single words change "own" parts alone, so in "ore" the islands 4 and
// 8 stay white while the others become splinters. "fire:1" in "fire-shield" sets one part on fire,
// whereas "burns" does so with every "own" part, in the style's tones.
constexpr std::array drawings{
    // Weapons
    Drawing{"barbed-spear", "wood:2 trim:3,4"},
    Drawing{"bow-arrow", "cream:3 steel:5 red:4"},
    Drawing{"bowie-knife", "leather:2 trim:3-5"},
    Drawing{"broad-dagger", "trim:2,4 leather:5-7"},
    Drawing{"catapult", "stone:2 iron:5,6"},
    Drawing{"field-cannon", "wood:2,3 iron:4,5"},
    Drawing{"flat-hammer", "wood:2"},
    Drawing{"glaive", "wood:2 trim:3"},
    Drawing{"plain-dagger", "trim:2,5 leather:4 raised"},
    Drawing{"relic-blade", "fire:a gold:b-d"},
    Drawing{"sharp-halberd", "wood:5-10"},
    Drawing{"pocket-bow", "steel:2 leather:3"},
    Drawing{"spiked-mace", "iron:3-12"},
    Drawing{"stiletto", "leather:3 trim:2,4"},
    Drawing{"thor-hammer", "trim:2,3 leather:4-10"},
    Drawing{"trebuchet", "leather:2 stone:3"},
    Drawing{"two-handed-sword", "trim:3,5 leather:2,4"},
    Drawing{"whip", "leather:2 gold:3"},
    Drawing{"wood-axe", "wood:3,4"},

    // Armour
    Drawing{"abdominal-armor", "trim:2,3"},
    Drawing{"armored-pants", "leather:2 trim:3-6"},
    Drawing{"black-belt", "own:a-c"},
    Drawing{"black-knight-helm", "trim:3 black:a-l"},
    Drawing{"breastplate", "trim:3 leather:10,13"},
    Drawing{"brodie-helmet", "leather:3"},
    Drawing{"cape-armor", "red:3,4 trim:7,8,9"},
    Drawing{"centurion-helmet", "red:1"},
    Drawing{"chain-mail", "iron:a-d"},
    Drawing{"chest-armor", "trim:4-7"},
    Drawing{"cowled", "black:2,a,b"},
    Drawing{"crested-helmet", "red:3"},
    Drawing{"elf-helmet", "silver:2,3 gold:4"},
    Drawing{"frog-mouth-helm", "black:a"},
    Drawing{"iron-mask", "steel:2"},
    Drawing{"leather-armor", "trim:6,7-11"},
    Drawing{"leg-armor", "trim:5-8"},
    Drawing{"light-helm", "trim:3,6"},
    Drawing{"metal-boot", "gold:5,6"},
    Drawing{"metal-skirt", "gold:2"},
    Drawing{"pickelhaube", "gold:3-5"},
    Drawing{"scale-mail", "gold:2,3"},
    Drawing{"shoulder-armor", "trim:3"},
    Drawing{"spartan-helmet", "red:1"},
    Drawing{"viking-helmet", "cream:3,4 gold:5-19"},
    Drawing{"visored-helm", "black:a-e"},
    Drawing{"warlord-helmet", "cream:2,3 gold:4"},

    // Shields
    Drawing{"bordered-shield", "trim:2"},
    Drawing{"checked-shield", "black:a,b"},
    Drawing{"crenulated-shield", "gold:a,b"},
    Drawing{"edged-shield", "gold:2 black:a"},
    Drawing{"fire-shield", "gold:2 black:a fire:1"},
    Drawing{"griffin-shield", "gold:a"},
    Drawing{"lightning-shield", "trim:a"},
    Drawing{"magic-shield", "gold:a-e"},
    Drawing{"roman-shield", "gold:2-6"},
    Drawing{"rosa-shield", "gold:1,2 own:a"},
    Drawing{"round-shield", "trim:1"},
    Drawing{"templar-shield", "red:a"},
    Drawing{"viking-shield", "iron:1,2 gold:17"},

    // Belts, clothes, horses
    Drawing{"battle-chariot", "gold:2,4 wood:3"},
    Drawing{"belt", "trim:2"},
    Drawing{"belt-buckles", "trim:3,4,9,10"},
    Drawing{"cow", "cream:a"},
    Drawing{"horse-head", "leather:2-9 black:a"},
    Drawing{"horseshoe", "trim:a-j"},
    Drawing{"knapsack", "gold:5,7 wood:4,6"},
    Drawing{"mounted-knight", "wood:1-3,5,6,14"},
    Drawing{"socks", "white:5-8 green:3,4,9,10"},

    // Jewellery
    Drawing{"big-diamond-ring", "gold:1 facets"},
    Drawing{"crown", "red:2-4 blue:5-8"},
    Drawing{"diamond-ring", "trim:2-7"},
    Drawing{"fire-ring", "burns"},
    Drawing{"gothic-cross", "red:8,a"},
    Drawing{"gem-chain", "trim:2-4"},
    Drawing{"gem-pendant", "trim:2,a-g"},
    Drawing{"linked-rings", "silver:2"},
    Drawing{"necklace", "trim:a-e"},
    Drawing{"power-ring", "trim:3-5"},

    // Gems and stones
    Drawing{"amber-mosquito", "leather:a wood:2"},
    Drawing{"crystal-bars", "splinters"},
    Drawing{"crystal-cluster", "splinters white:a"},
    Drawing{"crystal-growth", "splinters"},
    Drawing{"crystal-shine", "gold:1,2,10,11 facets"},
    Drawing{"cut-diamond", "facets"},
    Drawing{"burning-embers", "iron:2 burns"},
    Drawing{"dripping-stone", "black:1 burns"},
    Drawing{"drop", "pink:a"},
    Drawing{"emerald", "own:a-g facets"},
    Drawing{"fire-gem", "gold:2-9 fire:a"},
    Drawing{"celebration-fire", "burns"},
    Drawing{"flame", "burns"},
    Drawing{"floating-crystal", "splinters"},
    Drawing{"mineral-pearls", "red:2 blue:3 green:4 orange:5 white:a-e"},
    Drawing{"moon", "steel:a"},
    Drawing{"ore", "white:4,8 splinters"},
    Drawing{"oyster-pearl", "white:3"},
    Drawing{"rune-stone", "white:a-d"},
    Drawing{"rupee", "own:a-e facets"},
    Drawing{"stone-pile", "wood:2 iron:3 bronze:4 steel:5 gold:6"},
    Drawing{"sun", "orange:2-9"},
    Drawing{"topaz", "facets white:b"},

    // Potions and food
    Drawing{"cheese-wedge", "orange:3,4"},
    Drawing{"chocolate-bar", "red:1 silver:2"},
    Drawing{"holy-water", "gold:a wood:4 white:2,3,5-16"},
    Drawing{"honey-jar", "cream:1 gold:2 glass:4"},
    Drawing{"round-bottom-flask", "glass:2 wood:3"},
    Drawing{"standing-potion", "gold:2 wood:c white:a,b"},
    Drawing{"health-potion", "glass:2 wood:3 white:b-d"},
    Drawing{"waterskin", "wood:2,4,5 blue:3"},
    Drawing{"wine-bottle", "cream:3 red:4,b glass:2"},

    // Chests, bags and gifts
    Drawing{"chest", "iron:3-5,10-12 gold:6"},
    Drawing{"cornucopia", "wood:1,3-5,8,10 red:2,6,9 green:7,11-15 violet:16-27"},
    Drawing{"covered-jar", "gold:3"},
    Drawing{"fertilizer-bag", "green:2,4 leather:3"},
    Drawing{"grain", "wheat:2,a-g"},
    Drawing{"locked-chest", "trim:4-8,10 gold:9"},
    Drawing{"open-treasure-chest", "gold:3,6,8,9 trim:5,7,10,11"},
    Drawing{"pouch-with-beads", "gold:3 trim:4-11"},
    Drawing{"present", "trim:3,6-8"},
    Drawing{"swap-bag", "gold:5,6"},
    Drawing{"wooden-crate", "leather:6-11 iron:a-l"},

    // Papers and books
    Drawing{"book-pile", "red:2 blue:3 green:4 gold:5,8 cream:6,7"},
    Drawing{"card-ace-clubs", "green:a-c"},
    Drawing{"love-letter", "red:2"},
    Drawing{"quill", "leather:a"},
    Drawing{"scroll-quill", "trim:2 wheat:3,4 leather:a"},
    Drawing{"scroll-unfurled", "wheat:3,a,b"},
    Drawing{"secret-book", "gold:4,7,8 cream:3,10"},
    Drawing{"spell-book", "cream:1,2,6,9 leather:a-e gold:4,7,11,12"},
    Drawing{"tied-scroll", "red:3,5,6"},
    Drawing{"treasure-map", "red:b leather:a,c-n"},
    Drawing{"wanted-reward", "leather:a-g"},
    Drawing{"white-book", "cream:2"},

    // Flags and carts
    Drawing{"rally-the-troops", "wood:2 steel:3-8 gold:9"},
    Drawing{"flying-flag", "wood:2"},
    Drawing{"knight-banner", "gold:2,4,a"},
    Drawing{"medal", "red:3,4 cream:1"},
    Drawing{"old-wagon", "cream:2,4 wood:5-24"},
    Drawing{"tattered-banner", "wood:3"},
    Drawing{"trumpet-flag", "trim:1 own:a"},
    Drawing{"vertical-banner", "gold:2-6"},
    Drawing{"war-wagon", "wood:2-4 trim:5-7"},

    // Tools and goods
    Drawing{"berry-bush", "own:a,b wood:2,3"},
    Drawing{"compass", "cream:a-d"},
    Drawing{"crosscut-saw", "wood:2,3"},
    Drawing{"hand-saw", "wood:2"},
    Drawing{"hourglass", "wheat:1 glass:2"},
    Drawing{"hunting-horn", "trim:2,5-8 leather:3,4"},
    Drawing{"lightning-trio", "burns"},
    Drawing{"log", "cream:2"},
    Drawing{"melting-metal", "black:a"},
    Drawing{"mining", "stone:1,4,5 wood:3 steel:2,6"},
    Drawing{"needle-drill", "wood:1"},
    Drawing{"rake", "wood:2,3"},
    Drawing{"ringing-bell", "cream:2-5"},
    Drawing{"scarecrow", "cream:2"},
    Drawing{"spyglass", "leather:1,2,5 glass:4"},
    Drawing{"toolbox", "iron:4"},
    Drawing{"trowel", "wood:2,3"},
    Drawing{"war-pick", "wood:1,4-7,9,10"},
    Drawing{"wheat", "green:1,2,23,24"},
    Drawing{"wheeled-plough", "wood:2-4"},
    Drawing{"wolf-trap", "gold:3"},
    Drawing{"wood-beam", "cream:2,4,5"},
    Drawing{"wood-pile", "wheat:a-z"},

    // Creatures
    Drawing{"beast-eye", "wheat:1,2"},
    Drawing{"deer", "cream:2,5,6"},
    Drawing{"deer-head", "cream:2,3 black:a-c"},
    Drawing{"easter-egg", "wheat:2 red:3 green:4 blue:5-7 orange:8-10 pink:11-18"},
    Drawing{"guards", "red:3,4 steel:7,8 wood:5,6,9-11"},
    Drawing{"rabbit", "pink:3 black:a"},
    Drawing{"rabbit-head", "pink:a black:b,c"},
    Drawing{"skull-ring", "black:a,b"},
};

} // namespace

// The view stays valid for the whole run, as it refers to the constant table. A drawing without a
// row is no error: its islands keep the style's own tones and its gaps stay open.
std::string_view materialsOf(std::string_view icon)
{
    // Compares the texts of the `icon` fields one after the other. The search is linear, and
    // icon() makes it once for each picture.
    const auto drawing = std::ranges::find(drawings, icon, &Drawing::icon);
    // Both branches become a string_view on constant text, so nothing is copied and nothing
    // temporary is referred to.
    return drawing == drawings.end() ? "" : drawing->materials;
}

} // namespace art
