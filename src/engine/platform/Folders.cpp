#include "engine/platform/Folders.h"

#include "engine/platform/Identity.h"

#include <SDL_filesystem.h>
#include <SDL_stdinc.h>
#include <fcntl.h>
#include <sys/file.h>
#include <unistd.h>

#include <cerrno>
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
std::string ownWindowName;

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

/// False when another window has the folder. The lock stays open: it ends with the application, in whatever
/// way that ends.
bool take(const fs::path& folder)
{
    const int lock = open((folder / "window.lock").c_str(), O_RDWR | O_CREAT | O_CLOEXEC, 0600);
    const bool isTaken = lock != -1 && flock(lock, LOCK_EX | LOCK_NB) == -1 && errno == EWOULDBLOCK;
    if (isTaken)
    {
        close(lock);
    }
    return !isTaken; // Where nothing can be locked, there is no better place either.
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
        const fs::path folder = takePath(SDL_GetPrefPath(identity::maker, identity::application));
        ownWindowName = folder.empty() ? "" : takeWindowName(folder);
        setDataFolder(folder / ownWindowName);
    }
    return chosenDataFolder;
}

void setDataFolder(fs::path folder)
{
    std::error_code ignored; // Whoever writes there finds out and says so.
    fs::create_directories(folder, ignored);
    chosenDataFolder = std::move(folder);
}

const std::string& windowName()
{
    dataFolder(); // Whose lock says which window this is.
    return ownWindowName;
}

std::string takeWindowName(const fs::path& folder)
{
    std::string name;
    for (int window = 2; !take(folder / name); ++window)
    {
        name = "window-" + std::to_string(window);
        std::error_code ignored; // Whoever writes there finds out and says so.
        fs::create_directories(folder / name, ignored);
    }
    return name;
}

} // namespace engine
