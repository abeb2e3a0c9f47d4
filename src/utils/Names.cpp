/*
 * Compares two names by their lower-case forms, leaving both unchanged.
 */
#include "utils/Names.h"

bool isSameName(std::string_view one, std::string_view other)
{
    return engine::toLowerCase(one) == engine::toLowerCase(other);
}
