#pragma once

#include <functional>
#include <string>
#include <string_view>

namespace engine
{

/// Opens an address in the system browser: http and https only, as one argument and never through a shell.
/// False when it was refused, or when there is no browser.
bool openInBrowser(std::string_view address);

/// Tests and the tour note the address instead of opening it.
void setBrowser(std::function<bool(const std::string& address)> open);

} // namespace engine
