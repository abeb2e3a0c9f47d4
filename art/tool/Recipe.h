#pragma once

#include "art/paint/Canvas.h"

#include <map>
#include <string>
#include <vector>

namespace art
{

/// One picture to be painted: a row of an atlas table.
struct Order
{
    std::string name;
    double width = 0;
    double height = 0;
    double scale = 2;
    /// Clips: which frame this is, from 0, and how many there are.
    int frame = 0;
    int frames = 1;
    /// The name without the frame's number.
    std::string clip;
    std::string recipe;
    std::vector<std::string> words;
    std::map<std::string, std::string> options;

    Canvas canvas() const { return {width, height, scale}; }
    /// How far the clip has run, from 0 to just below 1.
    double progress() const { return static_cast<double>(frame) / frames; }
    bool has(const std::string& word) const;
    /// The word at a place after the recipe's name.
    std::string word(std::size_t place, const std::string& otherwise = "") const;
    std::string option(const std::string& key, const std::string& otherwise = "") const;
    double number(const std::string& key, double otherwise) const;
    /// From RRGGBB.
    Colour colour(const std::string& key, Colour otherwise) const;
};

/// Paints every picture of one kind. A recipe registers itself:
///     const Recipe buttonRecipe("button", paintButton);
class Recipe
{
public:
    using Painter = Canvas (*)(const Order&);

    /// `file` is where the call stands. Not every compiler that reads this has std::source_location.
    Recipe(const std::string& name, Painter painter, const char* file = __builtin_FILE());

    static const Recipe& find(const std::string& name);

    Painter paint;
    /// The name of the file that holds the recipe: when it changes, its pictures are painted again.
    std::string sourceFile;
};

} // namespace art
