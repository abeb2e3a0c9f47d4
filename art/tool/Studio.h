#pragma once

#include "art/tool/AtlasTable.h"
#include "art/tool/PictureCache.h"

#include <regex>

namespace art
{

/// Makes everything that the tables of the project order, with all processor cores.
class Studio
{
public:
    explicit Studio(const std::filesystem::path& projectFolder);

    /// Paints the pictures whose ATLAS/NAME fits, unless the cache has them. Returns how many failed.
    int paint(const std::regex& wanted);
    /// Shows what was painted last.
    void writeSheet(const std::string& file) const;
    /// Brings all pictures and fonts to the application folder, and tells what the atlases weigh. Returns how
    /// many atlases failed.
    int deliver();

private:
    struct Job
    {
        const AtlasTable* table;
        const Order* order;
        /// Of the finished picture in the cache; empty when it failed.
        std::string* key;
    };

    void paint(const Job& job);
    int writeAtlases() const;

    std::filesystem::path application;
    std::vector<AtlasTable> tables;
    /// One for each order of each table.
    std::vector<std::vector<std::string>> keys;
    std::vector<Job> jobs;
    PictureCache cache;
};

} // namespace art
