/*
 * Loads pictures by short names from below one folder, which the whole program shares and which
 * has to be set before the first picture is read.
 */
#include "art/paint/Sources.h"

namespace art::sources
{
namespace
{
std::filesystem::path& folder()
{
    static std::filesystem::path path;
    return path;
}
} // namespace

void setFolder(const std::filesystem::path& path)
{
    // Until this is called the path is empty, and names are looked up from the working directory.
    folder() = path;
}

std::filesystem::path file(const std::string& name)
{
    return folder() / name;
}

Canvas wesnoth(const std::string& name)
{
    return Canvas::read(file("wesnoth/data/core/images/" + name + ".png"));
}

Canvas widelands(const std::string& name)
{
    return Canvas::read(file("widelands/" + name + ".png"));
}

Canvas landscape(const std::string& name)
{
    return Canvas::read(file("wesnoth/data/core/images/story/" + name + ".jpg"));
}

} // namespace art::sources
