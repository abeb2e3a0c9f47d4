/*
 * Keeps the green, autumn and snow countries as one table and hands out an entry by its name.
 * Nothing is painted here: an entry only carries the paths, grounds, colours, rivers, mountain
 * ranges, fields, woods and landmarks of its country. The table is built at the first call and
 * shared by all callers from then on. The northern row of peaks is written once and copied into
 * all three countries, each of which adds smaller ranges of its own.
 */
#include "art/recipes/world/Countries.h"

#include <algorithm>
#include <stdexcept>

namespace art::campaign
{

namespace
{

/// Behind every country, below its title.
const std::vector<Massif::Peak> northernRange{
    {{10, 100}, 40, 60},  {{62, 92}, 50, 66},  {{120, 104}, 42, 60}, {{178, 90}, 46, 62},
    {{238, 100}, 34, 50}, {{304, 92}, 36, 52}, {{372, 100}, 38, 54}, {{430, 90}, 48, 64},
    {{490, 104}, 42, 60}, {{552, 94}, 50, 66}};

} // namespace

// The name must match character for character, in lower case. The reference points into a static
// table, so it stays valid until the program ends and callers need no copy. `places` is itself a
// reference to a path defined elsewhere, so even a copied country still shares that path.
const Country& countryNamed(const std::string& name)
{
    // std::array takes its length from the entries, so a fourth country needs no count to be
    // changed. Members must be given in the order in which Country declares them, or the
    // designated initialisers don't compile; `isFrozen` may be left out and is then false, as for
    // green and autumn. northernRange is copied here, so it has to be initialised before the first
    // call. A river that ends at x = -40 runs on beyond the left edge instead of stopping in view.
    static const std::array countries{
        Country{.name = "green",
                .turn = Turn::none,
                .places = greenPath,
                .grounds = {"green", "semidry", "dry"},
                .tint = {1.02F, 1.08F, 0.88F},
                .road = "road",
                .roadTint = {1.12F, 1.04F, 0.86F},
                .water = {.deep = Colour(0x16507A), .shallow = Colour(0x58A8A8), .bank = 8},
                .rivers = {{{330, 96, 10},
                            {318, 140, 14},
                            {276, 200, 20},
                            {240, 268, 24},
                            {150, 300, 28},
                            {70, 350, 32},
                            {52, 430, 34},
                            {40, 500, 38},
                            {-40, 560, 46}},
                           {{616, 400, 30},
                            {540, 430, 84},
                            {520, 452, 90},
                            {556, 520, 26},
                            {540, 620, 22},
                            {616, 660, 26}}},
                .ranges = {northernRange,
                           {{{20, 292}, 40, 44}, {{52, 302}, 26, 34}},
                           {{{330, 458}, 36, 42}, {{366, 452}, 24, 30}},
                           {{{540, 846}, 38, 46}, {{500, 856}, 24, 34}}},
                .rock = "grey",
                .fields = {{{390, 282}, 76, 0xB8A83C, false},
                           {{330, 300}, 52, 0x7C9A30, true},
                           {{60, 610}, 70, 0xC0A840, true},
                           {{300, 720}, 70, 0xB8A83C, false},
                           {{360, 700}, 50, 0x86A234, true}},
                .woods = {"leaves", "pines"},
                .landmarks = {{"scenery/monolith1", {196, 588}}, {"scenery/rock-cairn2", {560, 300}}}},
        Country{.name = "autumn",
                .turn = Turn::half,
                .places = autumnPath,
                .grounds = {"dry", "semidry", "leaves"},
                .tint = {1.16F, 1.0F, 0.72F},
                .road = "dirt",
                .roadTint = {1.36F, 1.24F, 1.04F},
                .water = {.deep = Colour(0x1C4A5E), .shallow = Colour(0x6C9C90), .bank = 8},
                .rivers = {{{446, 92, 10}, {432, 150, 16}, {380, 214, 24}, {320, 250, 80}, {270, 262, 90}},
                           {{616, 350, 30},
                            {540, 400, 30},
                            {512, 480, 30},
                            {524, 580, 32},
                            {450, 660, 34},
                            {330, 700, 36},
                            {220, 694, 38},
                            {90, 694, 40},
                            {-40, 670, 46}}},
                .ranges = {northernRange,
                           {{{30, 386}, 40, 46}, {{66, 396}, 26, 32}},
                           {{{530, 746}, 40, 46}, {{496, 754}, 24, 32}},
                           {{{250, 548}, 34, 40}, {{280, 552}, 22, 28}}},
                .rock = "dry",
                .fields = {{{40, 560}, 70, 0xC88A30, false},
                           {{360, 742}, 70, 0xB87C2C, true},
                           {{420, 728}, 50, 0x9A7030, false},
                           {{560, 250}, 60, 0xC88A30, true}},
                .woods = {"autumn", "pines"},
                .landmarks = {{"scenery/monolith3", {390, 420}},
                              {"scenery/monolith2", {412, 428}},
                              {"scenery/temple-cracked1", {30, 190}}}},
        Country{.name = "snow",
                .turn = Turn::mirrored,
                .places = snowPath,
                .grounds = {"snow", "snow", "snow"},
                .tint = {0.93F, 0.96F, 1.02F},
                .road = "dirt",
                .roadTint = {1.2F, 1.16F, 1.14F},
                .water = {.deep = Colour(0x5C98B8), .shallow = Colour(0xC4E2EC), .bank = 5},
                .isFrozen = true,
                .rivers = {{{300, 250, 60}, {250, 276, 96}, {320, 286, 70}},
                           {{-40, 400, 40}, {30, 440, 50}, {60, 480, 30}, {20, 560, 26}, {-40, 600, 26}},
                           {{616, 520, 30}, {540, 560, 40}, {524, 600, 30}, {616, 650, 30}}},
                .ranges = {northernRange,
                           {{{536, 336}, 48, 56}, {{500, 346}, 30, 40}},
                           {{{250, 458}, 36, 42}, {{220, 462}, 22, 28}},
                           {{{250, 724}, 34, 42}, {{330, 738}, 32, 40}, {{292, 722}, 26, 36}},
                           {{{36, 856}, 34, 40}}},
                .rock = "snow",
                .fields = {},
                .woods = {"snow", "frost"},
                .landmarks = {{"scenery/rock-cairn", {470, 470}}, {"scenery/monolith4", {30, 330}}}},
    };
    // Compares the `name` of one entry after the other and stops at the first match, so a second
    // entry of the same name would never be found.
    const auto found = std::ranges::find(countries, name, &Country::name);
    if (found == countries.end())
    {
        // An unknown name ends here with an exception that quotes it, so callers never have to
        // test for a missing country.
        throw std::runtime_error("no campaign map is named " + name);
    }
    return *found;
}

} // namespace art::campaign
