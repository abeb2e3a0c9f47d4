/*
 * Compares the English and Chinese interface texts with each other, and the ids in the sources
 * with the English ones. Both tests read the project's own files, so they depend on
 * PROJECT_FOLDER.
 */
#include "basedata/LanguageModel.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>
#include <pugixml.hpp>

#include <filesystem>
#include <fstream>
#include <map>
#include <regex>
#include <set>

namespace
{

using Texts = std::map<std::string, std::string>;

const std::filesystem::path project = PROJECT_FOLDER;

Texts readTexts(const std::string& language)
{
    pugi::xml_document document;
    const auto result = document.load_file((project / "data/conf/lang" / language / "uiText.xml").c_str());
    EXPECT_TRUE(result) << language << ": " << result.description();

    Texts texts;
    for (const pugi::xml_node item : document.document_element())
    {
        const std::string id = item.attribute("id").value();
        // Emplace keeps the first text and reports false when an id comes again.
        EXPECT_TRUE(texts.emplace(id, item.attribute("msg").value()).second) << id << " stands there twice";
    }
    return texts;
}

std::set<std::string> findAll(const std::string& text, const std::regex& pattern)
{
    std::set<std::string> found;
    for (std::sregex_iterator match(text.begin(), text.end(), pattern), end; match != end; ++match)
    {
        // Takes the last group, or the whole match if there is none: {0} stays as it is, while a
        // quoted id loses its quotes.
        found.insert(match->str(match->size() - 1));
    }
    return found;
}

std::string readFile(const std::filesystem::path& path)
{
    std::ifstream file(path);
    return {std::istreambuf_iterator<char>(file), {}};
}

} // namespace

TEST(InterfaceTexts, sayTheSameInEveryLanguage)
{
    const std::regex placeholder(R"(\{\d\})");
    const Texts english = readTexts("en");
    Texts chinese = readTexts("zh");
    // Must come before the loop, where looking up a missing id adds an empty text to the map.
    EXPECT_EQ(english.size(), chinese.size());

    for (const auto& [id, text] : english)
    {
        SCOPED_TRACE(id);
        EXPECT_FALSE(text.empty());
        EXPECT_FALSE(chinese[id].empty());
        // These are sets, so a translation may reorder or repeat its placeholders.
        EXPECT_EQ(findAll(text, placeholder), findAll(chinese[id], placeholder));
    }
}

TEST(InterfaceTexts, existForEveryIdInTheCode)
{
    // The delimiter lit is needed because the pattern itself contains a bracket followed by a
    // quote.
    const std::regex quotedId(R"lit("(01\d{5})")lit");
    const Texts texts = readTexts("en");

    for (const auto& entry : std::filesystem::recursive_directory_iterator(project / "src"))
    {
        if (!entry.is_regular_file())
        {
            continue;
        }
        for (const std::string& id : findAll(readFile(entry.path()), quotedId))
        {
            const bool isKeyedText = !LanguageModel::ins().getNationMsg(id).empty();
            EXPECT_TRUE(texts.contains(id) || isKeyedText) << id << " in " << entry.path();
        }
    }
}
