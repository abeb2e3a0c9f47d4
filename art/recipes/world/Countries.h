#pragma once

#include "art/recipes/land/GroundPainter.h"
#include "art/recipes/world/CampaignPath.h"
#include "art/recipes/world/Massif.h"

/// The three countries of the force campaign.
namespace art::campaign
{

/// All places are points of the map picture.
struct Landmark
{
    const char* name;
    Point foot;
};

struct Field
{
    Point centre;
    double width;
    unsigned crop;
    bool isTurned;
};

struct Country
{
    std::string_view name;
    Turn turn;
    const Path& places;
    /// Three grounds that mix.
    std::array<const char*, 3> grounds;
    Colour tint;
    const char* road;
    Colour roadTint;
    GroundPainter::Water water;
    bool isFrozen = false;
    std::vector<std::vector<GroundPainter::RiverPoint>> rivers;
    std::vector<std::vector<Massif::Peak>> ranges;
    /// What covers them.
    const char* rock;
    std::vector<Field> fields;
    /// The first grows in thick woods, the second between them.
    std::array<const char*, 2> woods;
    std::vector<Landmark> landmarks;
};

/// green, autumn or snow
const Country& countryNamed(const std::string& name);

} // namespace art::campaign
