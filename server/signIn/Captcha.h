#pragma once

#include <string>
#include <string_view>

namespace practice
{

/// A picture (BMP) of the digits, large enough to be read and typed.
std::string drawCaptcha(std::string_view digits);

} // namespace practice
