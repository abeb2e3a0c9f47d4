#pragma once

#include <filesystem>

namespace art
{

/// Writes the shipped bitmap font: a page of white letters and an XML file that says where each
/// one lies.
void writeBitmapFont(const std::filesystem::path& folder);

} // namespace art
