#include "engine/platform/Browser.h"

#include "engine/platform/Log.h"

#include <SDL_misc.h>

#include <algorithm>
#include <utility>

namespace engine
{

namespace
{
bool openWithPlatform(const std::string& address)
{
    return SDL_OpenURL(address.c_str()) == 0; // Starts the platform's opener with this one argument.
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
