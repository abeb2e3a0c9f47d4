#pragma once

#include <string_view>

namespace art
{

/// What the parts of a drawing from the icon set are made of, as in "wood:2,5-7 glass:a".
///
/// Parts count from the largest: 1 and on for what is drawn, a and on for the gaps that it
/// encloses (others stay open). `item THING numbered` shows the numbers. Beside materials there
/// are "own" and "trim", which the picture's line names; parts without a word are "own". The word
/// "facets" cuts them like one gem, "splinters" like several, "burns" makes fire of them, "raised" turns a
/// sword's point up.
std::string_view materialsOf(std::string_view icon);

} // namespace art
