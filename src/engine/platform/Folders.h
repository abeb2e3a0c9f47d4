#pragma once

#include <filesystem>

namespace engine
{

/// What ships with the application: "asset/…" and "conf/…" lie here.
const std::filesystem::path& appFolder();
void setAppFolder(std::filesystem::path folder);

/// Where the application may write: settings and stored values. Made on first use; empty when the device has
/// no place for it.
const std::filesystem::path& dataFolder();
void setDataFolder(std::filesystem::path folder);

} // namespace engine
