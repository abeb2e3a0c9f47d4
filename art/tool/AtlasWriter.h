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

    struct Result
    {
        /// Of the game's memory, once all pages are loaded.
        double megabytes;
        bool isNew;
    };

    /// `keys` belong to the table's orders, in the same sequence.
    Result write(const std::vector<std::string>& keys);

private:
    struct Entry;
    struct Region;

    /// Whether somebody has deleted none of the files that were written last time.
    bool areThere(std::istream& names) const;
    std::filesystem::path newFile(const std::string& name);

    /// Both return how many pixels the game will load.
    double writeLoose(const std::vector<std::string>& keys);
    double writePacked(const std::vector<std::string>& keys);
    std::vector<Region> readRegions(const std::vector<std::string>& keys) const;
    void writePage(const std::string& pageName, const std::vector<Region>& regions);
    void writeEntry(std::ostream& xml, const Entry& entry, const Region& region) const;
    static std::string looks(const Region& region);
    /// Leaves out the transparent border.
    static Region trimmed(const Order& order, const Canvas& picture);
    void removeOldPages() const;

    const AtlasTable& table;
    const PictureCache& cache;
    std::filesystem::path application;
    std::vector<std::string> written; ///< The names of the new files.
};

} // namespace art
