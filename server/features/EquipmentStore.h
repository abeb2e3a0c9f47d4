#pragma once

#include "model/EquipmentVO.h"
#include "server/Feature.h"

namespace practice
{

/// What a piece is like; null when there is none of that id.
const EquipmentVO* findPiece(int configId);

/// What all that a hero wears adds to a GameDefine::EquipmentProperty.
int bonusOf(const Lord& lord, const Hero& hero, int property);

/// The pieces that a lord owns, who wears them, and the workshop's trade.
Feature equipment();

} // namespace practice
