/*
 * Stores painted pictures as PNG files named by a hash of their inputs, so that unchanged inputs
 * find their picture again. The constructor hashes the painting library once and notes where the
 * recipe files are. prepare() turns an order into a key, paints if that file is missing, and
 * returns the key for read(). Several threads may call prepare(), as keyOf() guards the shared
 * maps with the mutex. removeUnused() goes by the keys collected there, so it has to come after
 * the prepare() calls.
 */
#include "art/tool/PictureCache.h"

#include <cstdint>
#include <fstream>
#include <regex>
#include <sstream>
#include <stdexcept>

namespace art
{
std::string readFile(const std::filesystem::path& file)
{
    std::ifstream stream(file, std::ios::binary);
    if (!stream)
    {
        throw std::runtime_error("cannot read " + file.string());
    }
    std::ostringstream content;
    content << stream.rdbuf();
    return content.str();
}

std::string contentHash(const std::string& content)
{
    // FNV-1a, twice with different starts, so that chance never makes two pictures one.
    std::uint64_t first = 0xcbf29ce484222325;
    std::uint64_t second = 0x84222325cbf29ce4;
    // Unsigned, so that bytes above 127 are not sign-extended before the XOR. The products wrap
    // modulo 2^64, as FNV intends.
    for (const unsigned char byte : content)
    {
        first = (first ^ byte) * 0x100000001b3;
        second = (second ^ byte) * 0x10000000233;
    }
    std::ostringstream text;
    text << std::hex << first << second;
    return text.str();
}

PictureCache::PictureCache(std::filesystem::path cacheFolder, std::filesystem::path artFolder)
    : folder(std::move(cacheFolder)), art(std::move(artFolder))
{
    std::filesystem::create_directories(folder);
    // A sorted map, because directory_iterator promises no order and the hash depends on the order
    // of the contents.
    std::map<std::string, std::string> files;
    for (const auto& entry : std::filesystem::directory_iterator(art / "paint"))
    {
        files[entry.path()] = readFile(entry.path());
    }
    std::string all;
    for (const auto& [name, content] : files)
    {
        all += content;
    }
    libraryHash = contentHash(all);
    for (const auto& entry : std::filesystem::recursive_directory_iterator(art / "recipes"))
    {
        recipeFiles[entry.path().filename()] = entry.path();
    }
}

std::string PictureCache::prepare(const Order& order)
{
    std::string key = keyOf(order);
    const std::filesystem::path file = fileOf(key);
    if (!std::filesystem::exists(file))
    {
        // Written under a name of its own first: a run that is stopped leaves no half pictures,
        // and two orders for the same picture do not meet.
        const std::filesystem::path unfinished = folder / (key + "." + std::to_string(++painted) + ".png");
        Recipe::find(order.recipe).paint(order).write(unfinished);
        // Both names are in one folder, so the picture appears whole or not at all. If two threads
        // painted the same key, the later rename replaces the earlier file.
        std::filesystem::rename(unfinished, file);
    }
    return key;
}

Canvas PictureCache::read(const std::string& key, double scale) const
{
    return {Canvas::read(fileOf(key)).pixels, scale};
}

void PictureCache::removeUnused() const
{
    for (const auto& entry : std::filesystem::directory_iterator(folder))
    {
        // Unfinished files go too: "KEY.7.png" has the stem "KEY.7", which is not a key.
        if (!used.contains(entry.path().stem()))
        {
            std::filesystem::remove(entry.path());
        }
    }
}

std::string PictureCache::keyOf(const Order& order)
{
    std::ostringstream text;
    // A 64 by 32 button at scale 2 gives "64x32@2 0/1 button" after the library's hash. The
    // order's name is left out, so orders that differ only in name share a picture.
    text << libraryHash << order.width << 'x' << order.height << '@' << order.scale << ' ' << order.frame
         << '/' << order.frames << ' ' << order.recipe;
    for (const std::string& word : order.words)
    {
        text << ' ' << word;
    }
    for (const auto& [key, value] : order.options)
    {
        text << ' ' << key << '=' << value;
    }
    // Held to the end, since hashOfRecipe() changes `fileHashes` and `used` is changed below.
    const std::scoped_lock lock(mutex);
    text << hashOfRecipe(Recipe::find(order.recipe).sourceFile);
    if (const std::string other = order.option("of"); !other.empty())
    {
        text << hashOfRecipe(Recipe::find(other).sourceFile); // It takes part in the painting.
    }
    std::string key = contentHash(text.str());
    used.insert(key);
    return key;
}

std::string PictureCache::hashOfRecipe(const std::string& file)
{
    // Empty means not computed yet; a finished hash has at least one digit. If reading throws, the
    // entry stays empty and the next call tries again.
    std::string& hash = fileHashes[file];
    if (hash.empty())
    {
        std::set<std::string> seen;
        hash = contentHash(withHelpers(file, seen));
    }
    return hash;
}

std::string PictureCache::withHelpers(const std::string& file, std::set<std::string>& seen) const
{
    // Ends circles, such as a helper's .cpp that includes its own header.
    if (!seen.insert(file).second)
    {
        return {};
    }
    const auto place = recipeFiles.find(file);
    // A name without a file adds nothing, as with a helper that has a header but no .cpp.
    const std::string own = place == recipeFiles.end() ? "" : readFile(place->second);
    std::string content = own;
    const auto forEachName = [&own](const char* pattern, const auto& follow)
    {
        const std::regex expression(pattern);
        for (std::sregex_iterator match(own.begin(), own.end(), expression); match != std::sregex_iterator();
             ++match)
        {
            follow((*match)[1].str());
        }
    };
    forEachName(R"(#include "art/recipes/\w+/(\w+)\.h")", [&](const std::string& name)
                { content += withHelpers(name + ".h", seen) + withHelpers(name + ".cpp", seen); });
    // These headers are added as they are, without following their own includes.
    forEachName(R"-(#include "(src/[\w/]+\.h)")-",
                [&](const std::string& header) { content += readFile(art / ".." / header); });
    // Finds only names written out in the code. A recipe named by the "of" option is added by
    // keyOf() instead.
    forEachName(R"-(Recipe::find\("(\w+)"\))-", [&](const std::string& name)
                { content += withHelpers(Recipe::find(name).sourceFile, seen); });
    return content;
}

std::filesystem::path PictureCache::fileOf(const std::string& key) const
{
    return folder / (key + ".png");
}

} // namespace art
