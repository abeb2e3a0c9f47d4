#pragma once

#include "art/tool/Recipe.h"

#include <filesystem>

namespace art
{

/// A table of pictures, read from art/atlases/. Its first line says where they go:
///     atlas asset/texture/ui scale=2        packed pictures, described by an XML file
///     loose asset/load scale=2              single files
/// Every further line orders a picture: its name, a tab, its size in points (with @SCALE
/// where it differs), a tab, a recipe with its words and key=value options. "{01..08}" in
/// a name makes the frames of a clip.
struct AtlasTable
{
    explicit AtlasTable(const std::filesystem::path& file);

    std::string name;
    std::string fileName; ///< Unlike the name, no other table has it.
    std::filesystem::path folder;
    bool isPacked = true;
    double scale = 2;
    std::vector<Order> orders;

private:
    void readHead(const std::string& line);
    void readOrder(const std::string& line);
};

/// The game finds the frames of a clip by the beginning of their names. Tells every other picture
/// of the same folder that would slip into a clip.
std::vector<std::string> findIntruders(const std::vector<AtlasTable>& tables);

} // namespace art
