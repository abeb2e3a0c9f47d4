#pragma once

#include <filesystem>
#include <string>

namespace engine
{

/// What ships with the application: "asset/…" and "conf/…" lie here.
const std::filesystem::path& appFolder();
void setAppFolder(std::filesystem::path folder);

/// Where the application may write: settings and stored values. Made on first use; empty when the device has
/// no place for it. Windows that are open at the same time are devices of their own: each has another folder.
const std::filesystem::path& dataFolder();
void setDataFolder(std::filesystem::path folder);

/// Tells this window's things from those of other windows, wherever they lie together. Empty for the first
/// one, then "window-2" and so on; whoever closes a window leaves its name to the next.
const std::string& windowName();

/// The first name that no open window has taken in a folder. It is ours until the application ends.
std::string takeWindowName(const std::filesystem::path& folder);

} // namespace engine
