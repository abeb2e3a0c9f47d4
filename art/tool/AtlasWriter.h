#pragma once

#include "art/tool/AtlasTable.h"
#include "art/tool/PictureCache.h"

namespace art
{

/// Writes the pictures of a table into the application folder, packed or one by one, unless
/// they lie there already.
class AtlasWriter
{
public:
    AtlasWriter(const AtlasTable& atlasTable, const PictureCache& pictureCache,
                std::filesystem::path applicationFolder)
        : table(atlasTable), cache(pictureCache), application(std::move(applicationFolder))
    {
    }

    /// `keys` belong to the table's orders, in the same sequence.
    void write(const std::vector<std::string>& keys) const;

private:
    struct Entry;
    struct Region;

    void writeLoose(const std::vector<std::string>& keys) const;
    void writePacked(const std::vector<std::string>& keys) const;
    void writePage(const std::string& pageName, const std::vector<Region>& regions) const;
    void writeEntry(std::ostream& xml, const Entry& entry, const Region& region) const;
    /// Shares the pictures out among as few and as small pages as possible.
    std::vector<std::vector<Region>> onPages(std::vector<Region> regions, int widest) const;
    static std::string looks(const Region& region);
    Region trimmed(const Order& order, const Canvas& picture) const;
    void removeOldPages() const;

    const AtlasTable& table;
    const PictureCache& cache;
    std::filesystem::path application;
};

} // namespace art
