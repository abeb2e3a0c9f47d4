#pragma once

#include <cstdint>
#include <string>
#include <string_view>

/// What keeps accounts apart from each other, also on a server that serves only practice.
namespace practice::secrets
{

/// That many random letters and digits.
std::string randomText(int length);

/// What is stored in place of a password. The salt is a random text of the account's own.
std::string hashPassword(std::string_view password, std::string_view salt);

/// Proves that the holder of the key let this user enter until that time.
std::string sign(std::string_view key, std::int64_t userId, std::int64_t expiryTime);
bool isSignature(std::string_view signature, std::string_view key, std::int64_t userId,
                 std::int64_t expiryTime);

} // namespace practice::secrets
