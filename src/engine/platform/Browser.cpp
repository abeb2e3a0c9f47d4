#include "engine/platform/Browser.h"

#include "engine/platform/Log.h"

#include <SDL_misc.h>

#include <algorithm>
#include <cstdlib>
#include <filesystem>
#include <sstream>
#include <utility>

namespace engine
{

namespace
{
/// On a desk SDL starts a program, and doesn't hear whether there is one.
bool hasOpener()
{
#if defined(__linux__) && !defined(__ANDROID__)
    const char* const path = std::getenv("PATH");
    std::istringstream folders(path ? path : "");
    std::string folder;
    while (std::getline(folders, folder, ':'))
    {
        if (std::error_code unreadable; std::filesystem::exists(folder + "/xdg-open", unreadable))
        {
            return true;
        }
    }
    return false;
#else
    return true;
#endif
}

bool openWithPlatform(const std::string& address)
{
    return hasOpener() && SDL_OpenURL(address.c_str()) == 0; // Starts the opener with this one argument.
}

std::function<bool(const std::string&)> browser = openWithPlatform;

bool isWebAddress(std::string_view address)
{
    const bool isPrintable =
        std::ranges::all_of(address, [](char each) { return each > ' ' && each != 127; });
    return isPrintable && (address.starts_with("https://") || address.starts_with("http://"));
}
} // namespace

bool openInBrowser(std::string_view address)
{
    if (!isWebAddress(address))
    {
        log::warning("this is no address for the browser: {}", address);
        return false;
    }
    return browser(std::string(address));
}

void setBrowser(std::function<bool(const std::string& address)> open)
{
    browser = std::move(open);
}

} // namespace engine
