/*
 * Keeps the registry of recipes by name and reads the values of an order. Each Recipe enters its
 * own address when it is constructed, and find() hands it out later, so a recipe must stay where
 * it is for as long as anyone may look it up.
 */
#include "art/tool/Recipe.h"

#include <algorithm>
#include <filesystem>
#include <stdexcept>

namespace art
{
namespace
{
std::map<std::string, const Recipe*>& recipes()
{
    // Made on first use, because recipes in other files register during static initialisation,
    // whose order across files is not fixed.
    static std::map<std::string, const Recipe*> all;
    return all;
}
} // namespace

bool Order::has(const std::string& word) const
{
    return std::ranges::find(words, word) != words.end();
}

std::string Order::word(std::size_t place, const std::string& otherwise) const
{
    return place < words.size() ? words[place] : otherwise;
}

std::string Order::option(const std::string& key, const std::string& otherwise) const
{
    const auto found = options.find(key);
    return found == options.end() ? otherwise : found->second;
}

double Order::number(const std::string& key, double otherwise) const
{
    const auto found = options.find(key);
    return found == options.end() ? otherwise : std::stod(found->second);
}

Colour Order::colour(const std::string& key, Colour otherwise) const
{
    const auto found = options.find(key);
    return found == options.end() ? otherwise
                                  : Colour(static_cast<unsigned>(std::stoul(found->second, nullptr, 16)));
}

// Keeps only the file's name, which is how PictureCache looks up recipe files.
Recipe::Recipe(const std::string& name, Painter painter, const char* file)
    : paint(painter), sourceFile(std::filesystem::path(file).filename())
{
    // emplace() leaves an existing entry alone and reports false, so a second recipe cannot
    // silently replace the first.
    if (!recipes().emplace(name, this).second)
    {
        throw std::runtime_error("two recipes are named '" + name + "'");
    }
}

const Recipe& Recipe::find(const std::string& name)
{
    const auto found = recipes().find(name);
    if (found == recipes().end())
    {
        throw std::runtime_error("there is no recipe named '" + name + "'");
    }
    return *found->second;
}

} // namespace art
