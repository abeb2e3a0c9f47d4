#include "art/tool/AtlasTable.h"

#include <algorithm>
#include <fstream>
#include <iterator>
#include <regex>
#include <sstream>
#include <stdexcept>

namespace art
{
namespace
{

/// Words separated by blanks; quotes keep a word with blanks together.
std::vector<std::string> splitWords(const std::string& text)
{
    std::vector<std::string> words(1);
    bool isQuoted = false;
    for (const char letter : text)
    {
        if (letter == '"')
        {
            isQuoted = !isQuoted;
        }
        else if (letter == ' ' && !isQuoted)
        {
            words.emplace_back();
        }
        else
        {
            words.back() += letter;
        }
    }
    std::erase(words, "");
    return words;
}

std::string padded(int number, std::size_t digits)
{
    std::string text = std::to_string(number);
    return std::string(digits > text.size() ? digits - text.size() : 0, '0') + text;
}

/// The recipe's name, then words and key=value options.
void readRecipe(const std::string& text, Order& order)
{
    for (const std::string& word : splitWords(text))
    {
        const std::size_t equals = word.find('=');
        if (order.recipe.empty())
        {
            order.recipe = word;
        }
        else if (equals != std::string::npos)
        {
            order.options[word.substr(0, equals)] = word.substr(equals + 1);
        }
        else
        {
            order.words.push_back(word);
        }
    }
}

/// One order for each frame that a name like spark_{01..08} stands for.
std::vector<Order> framesOf(Order order)
{
    static const std::regex frameRange(R"((.*)\{(\d+)\.\.(\d+)\}(.*))");
    const std::string pattern = order.name;
    order.clip = pattern.substr(0, pattern.find('{'));
    std::smatch range;
    if (!std::regex_match(pattern, range, frameRange))
    {
        return {order};
    }
    const int first = std::stoi(range[2]);
    order.frames = std::stoi(range[3]) - first + 1;
    std::vector<Order> frames;
    for (order.frame = 0; order.frame < order.frames; ++order.frame)
    {
        order.name = range[1].str() + padded(first + order.frame, range[2].str().size()) + range[4].str();
        frames.push_back(order);
    }
    return frames;
}

} // namespace

AtlasTable::AtlasTable(const std::filesystem::path& file) : fileName(file.stem())
{
    std::ifstream stream(file);
    std::string line;
    int number = 0;
    while (std::getline(stream, line))
    {
        ++number;
        if (line.empty() || line[0] == '#')
        {
            continue;
        }
        try
        {
            name.empty() ? readHead(line) : readOrder(line);
        }
        catch (const std::exception& error)
        {
            throw std::runtime_error(file.string() + ":" + std::to_string(number) + ": " + error.what());
        }
    }
}

void AtlasTable::readHead(const std::string& line)
{
    const std::vector<std::string> words = splitWords(line);
    if (words.size() < 2 || (words[0] != "atlas" && words[0] != "loose"))
    {
        throw std::runtime_error("the first line must begin with 'atlas' or 'loose' and a path");
    }
    isPacked = words[0] == "atlas";
    const std::filesystem::path path(words[1]);
    name = path.filename();
    folder = isPacked ? path.parent_path() : path;
    for (const std::string& word : words)
    {
        if (word.starts_with("scale="))
        {
            scale = std::stod(word.substr(6));
        }
    }
}

void AtlasTable::readOrder(const std::string& line)
{
    static const std::regex layout(R"(([^\t]+)\t([0-9.]+)x([0-9.]+)(?:@([0-9.]+))?\t(.+))");
    std::smatch parts;
    if (!std::regex_match(line, parts, layout))
    {
        throw std::runtime_error("expected NAME, tab, WIDTHxHEIGHT, tab, RECIPE");
    }
    Order order;
    order.name = parts[1];
    order.width = std::stod(parts[2]);
    order.height = std::stod(parts[3]);
    order.scale = parts[4].matched ? std::stod(parts[4]) : scale;
    readRecipe(parts[5], order);
    std::ranges::move(framesOf(std::move(order)), std::back_inserter(orders));
}

std::vector<std::string> findIntruders(const std::vector<AtlasTable>& tables)
{
    std::vector<std::string> found;
    for (const AtlasTable& clips : tables)
    {
        for (const Order& clip : clips.orders)
        {
            if (clip.frames == 1 || clip.frame > 0)
            {
                continue;
            }
            for (const AtlasTable& table : tables)
            {
                for (const Order& order : table.orders)
                {
                    if (table.folder == clips.folder && order.clip != clip.clip &&
                        order.name.starts_with(clip.clip))
                    {
                        found.push_back(table.name + "/" + order.name +
                                        " would be shown as a frame of the clip " + clip.clip);
                    }
                }
            }
        }
    }
    return found;
}

} // namespace art
