/*
 * Reads the game's sources as plain text and finds with regular expressions which screens can be
 * opened and which events are awaited but not sent. Code gathers class headers and openings from
 * one text after another. Descent is worked out only when all of them are read, as a base class
 * may stand in a later file. Nothing is compiled, so a class counts only if it is written in the
 * form that the patterns expect.
 */
#include "ScreenList.h"

#include <algorithm>
#include <filesystem>
#include <fstream>
#include <iterator>
#include <map>
#include <regex>
#include <string_view>
#include <vector>

namespace
{

using Names = std::set<std::string>;

// Keeps the first group of each match, so a pattern needs at least one. A name found twice is kept
// once.
Names findAll(const std::string& text, const std::regex& pattern)
{
    Names found;
    for (std::sregex_iterator match(text.begin(), text.end(), pattern), end; match != end; ++match)
    {
        found.insert(match->str(1));
    }
    return found;
}

struct Code
{
    std::map<std::string, Names> bases; ///< Of every class.
    Names opened;                       ///< What is made by itself, not as a part of something.

    void read(const std::string& text)
    {
        // Takes all that stands between the first public and the brace. "class A : public B,
        // public C" gives A the words B, public and C; the keyword does no harm, since no class
        // can be called so.
        static const std::regex heir(R"(class (\w+) : public ([^{;]+))");
        static const std::regex opening(R"(\b(?:make|open)<(?:\w+::)*(\w+)>)");
        static const std::regex word(R"((\w+))");
        for (std::sregex_iterator match(text.begin(), text.end(), heir), end; match != end; ++match)
        {
            bases[match->str(1)].merge(findAll(match->str(2), word));
        }
        opened.merge(findAll(text, opening));
    }

    /// All classes that descend from one of these.
    Names heirsOf(const Names& ancestors) const
    {
        Names heirs;
        const auto isNewHeir = [&](const auto& entry)
        {
            return !heirs.contains(entry.first) &&
                   std::ranges::any_of(entry.second, [&](const std::string& base)
                                       { return ancestors.contains(base) || heirs.contains(base); });
        };
        // Searches from the beginning after each find, because a new heir can make an earlier
        // entry one as well. With A from B and B from View, the first search finds B and the
        // second A. Nobody is taken twice, so the loop ends even if names form a circle.
        for (auto next = bases.begin(); (next = std::ranges::find_if(bases, isNewHeir)) != bases.end();)
        {
            heirs.insert(next->first);
        }
        return heirs;
    }

    // An entry doesn't count as its own heir: names are read without their namespaces, so a class
    // may seem to extend itself.
    bool isBase(const std::string& name) const
    {
        return std::ranges::any_of(bases, [&name](const auto& entry)
                                   { return entry.first != name && entry.second.contains(name); });
    }
};

/// The texts of all source files in a folder of the game.
std::vector<std::string> readFiles(std::string_view folder)
{
    std::vector<std::string> texts;
    for (const auto& entry :
         std::filesystem::recursive_directory_iterator(std::filesystem::path(PROJECT_FOLDER) / folder))
    {
        if (entry.is_regular_file())
        {
            std::ifstream file(entry.path());
            texts.emplace_back(std::istreambuf_iterator<char>(file), std::istreambuf_iterator<char>());
        }
    }
    return texts;
}

} // namespace

std::set<std::string> listScreens()
{
    Code code;
    for (const std::string& text : readFiles("src/module"))
    {
        code.read(text);
    }
    Names screens = code.heirsOf({"View", "PopupView", "SingleView"});
    const Names popups = code.heirsOf({"PopupView", "SingleView", "MailPaper"});
    std::erase_if(screens,
                  [&](const std::string& name)
                  {
                      // A dialog from which nothing descends counts even if no make or open names
                      // it. Any other screen has to be opened by itself somewhere.
                      const bool isWhole = popups.contains(name) && !code.isBase(name);
                      return !isWhole && !code.opened.contains(name);
                  });
    return screens;
}

std::set<std::string> listUnsentEvents()
{
    static const std::regex listening(R"(addListener\(PlugEventType::(\w+))");
    static const std::regex mention(R"(PlugEventType::(\w+))");
    Names awaited;
    Names sent;
    for (const std::string& text : readFiles("src"))
    {
        awaited.merge(findAll(text, listening));
        // The listening is cut out first, or each awaited event would count as sent, too. Any
        // mention that remains is taken for sending.
        sent.merge(findAll(std::regex_replace(text, listening, ""), mention));
    }
    std::erase_if(awaited, [&sent](const std::string& event) { return sent.contains(event); });
    return awaited;
}
