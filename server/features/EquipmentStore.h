#pragma once

#include "model/EquipmentVO.h"
#include "server/Feature.h"

#include <string_view>
#include <vector>

namespace practice
{

/// What a piece is like; null when there is none of that id.
const EquipmentVO* findPiece(int configId);

/// What a piece adds to a GameDefine::EquipmentProperty, gems included.
int bonusOf(const Equipment& piece, int property);

/// The same for all that a hero wears.
int bonusOf(const Lord& lord, const Hero& hero, int property);

/// The piece that a field of the request names. Refuses when the lord has none of that id.
Equipment& pieceOf(Call& call, std::string_view field);

/// What a piece adds at its level, as records "Property".
std::vector<Record> describeBonuses(const Equipment& piece);

/// As the record "Weapon".
Record describe(const Equipment& piece);

/// The pieces that a lord owns, and who wears them.
Feature equipment();

} // namespace practice
