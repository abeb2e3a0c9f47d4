#pragma once

#include "art/tool/Recipe.h"

#include <atomic>
#include <filesystem>
#include <mutex>
#include <set>

namespace art
{

/// Keeps every painted picture under a hash of what it was made from: its order, the file
/// of its recipe with the helpers it includes, and the painting library.
class PictureCache
{
public:
    /// `artFolder` holds the painting library and the recipes.
    PictureCache(std::filesystem::path cacheFolder, std::filesystem::path artFolder);

    /// Paints the picture unless it is there already, and returns its key.
    std::string prepare(const Order& order);
    Canvas read(const std::string& key, double scale) const;
    /// Forgets the pictures that nobody prepared in this run.
    void removeUnused() const;

    int paintedCount() const { return painted; }

private:
    std::string keyOf(const Order& order);
    std::string hashOfRecipe(const std::string& file);
    /// The text of a recipe's file, of the helpers that it includes and the recipes that it calls.
    std::string withHelpers(const std::string& file, std::set<std::string>& seen) const;
    std::filesystem::path fileOf(const std::string& key) const;

    std::filesystem::path folder;
    std::filesystem::path art;
    std::string libraryHash;
    /// By their names, which are unique.
    std::map<std::string, std::filesystem::path> recipeFiles;
    std::mutex mutex;
    std::map<std::string, std::string> fileHashes;
    std::set<std::string> used;
    std::atomic<int> painted = 0;
};

/// Throws when there is none.
std::string readFile(const std::filesystem::path& file);

/// A short text that differs whenever the content does.
std::string contentHash(const std::string& content);

} // namespace art
