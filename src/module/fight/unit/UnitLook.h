#pragma once

#include "engine/Geometry.h"

#include <string>

/// How a kind of troops or fortifications looks and sounds in a battle.
struct UnitLook
{
    int id;
    int figures;               ///< How many stand together.
    int effects;               ///< How many fly at whom they hit.
    engine::Point invaderFoot; ///< On the picture of a figure.
    engine::Point defenderFoot;
    engine::Point effectPivot;
    float effectDegrees = 0;

    bool isFort() const;

    /// The pictures' names begin so.
    std::string figurePrefix(bool isInvader) const;
    std::string effectPrefix() const;
    std::string sound() const; ///< Empty: none.

    /// Savages look like soldiers: theirs is the id that everybody else has already.
    static int lookOf(int id);

    /// Null for who never fights.
    static const UnitLook* find(int id);
};
