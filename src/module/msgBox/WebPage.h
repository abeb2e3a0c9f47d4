#pragma once

#include <string>

/// Opens a page in the system browser. Without one a box says so, and the log has the address.
void openWebPage(const std::string& address);
