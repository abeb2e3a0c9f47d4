#include "ScreenList.h"

#include <algorithm>
#include <filesystem>
#include <fstream>
#include <iterator>
#include <map>
#include <regex>

namespace
{

using Names = std::set<std::string>;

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
        for (auto next = bases.begin(); (next = std::ranges::find_if(bases, isNewHeir)) != bases.end();)
        {
            heirs.insert(next->first);
        }
        return heirs;
    }

    bool isBase(const std::string& name) const
    {
        return std::ranges::any_of(bases, [&name](const auto& entry)
                                   { return entry.first != name && entry.second.contains(name); });
    }
};

} // namespace

std::set<std::string> listScreens()
{
    Code code;
    const std::filesystem::path modules = std::filesystem::path(PROJECT_FOLDER) / "src" / "module";
    for (const auto& entry : std::filesystem::recursive_directory_iterator(modules))
    {
        if (entry.is_regular_file())
        {
            std::ifstream file(entry.path());
            code.read({std::istreambuf_iterator<char>(file), {}});
        }
    }
    Names screens = code.heirsOf({"View", "PopupView", "SingleView"});
    const Names popups = code.heirsOf({"PopupView", "SingleView", "MailPaper"});
    std::erase_if(screens,
                  [&](const std::string& name)
                  {
                      const bool isWhole = popups.contains(name) && !code.isBase(name);
                      return !isWhole && !code.opened.contains(name);
                  });
    return screens;
}
