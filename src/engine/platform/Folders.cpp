#include "engine/platform/Folders.h"

#include "engine/platform/Identity.h"

#include <SDL_filesystem.h>
#include <SDL_stdinc.h>

#include <memory>
#include <system_error>
#include <utility>

namespace engine
{

namespace
{
namespace fs = std::filesystem;

fs::path chosenAppFolder;
fs::path chosenDataFolder;

fs::path takePath(char* text)
{
    const std::unique_ptr<char, decltype(&SDL_free)> owned(text, SDL_free);
    return text ? fs::path(text) : fs::path();
}

/// Installed, it lies beside the program; while we build, in a folder above.
fs::path findAppFolder()
{
    const fs::path basePath = takePath(SDL_GetBasePath());
    const fs::path programFolder = basePath.empty() ? fs::current_path() : basePath;
    for (fs::path folder = programFolder; folder != folder.parent_path(); folder = folder.parent_path())
    {
        std::error_code ignored;
        if (fs::is_directory(folder / "app", ignored))
        {
            return folder / "app";
        }
    }
    return programFolder / "app";
}
} // namespace

const fs::path& appFolder()
{
    if (chosenAppFolder.empty())
    {
        chosenAppFolder = findAppFolder();
    }
    return chosenAppFolder;
}

void setAppFolder(fs::path folder)
{
    chosenAppFolder = std::move(folder);
}

const fs::path& dataFolder()
{
    if (chosenDataFolder.empty())
    {
        setDataFolder(takePath(SDL_GetPrefPath(identity::maker, identity::application)));
    }
    return chosenDataFolder;
}

void setDataFolder(fs::path folder)
{
    std::error_code ignored; // Whoever writes there finds out and says so.
    fs::create_directories(folder, ignored);
    chosenDataFolder = std::move(folder);
}

} // namespace engine
