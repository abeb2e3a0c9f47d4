#include "server/signIn/Secrets.h"

#include <openssl/crypto.h>
#include <openssl/evp.h>
#include <openssl/hmac.h>

#include <algorithm>
#include <array>
#include <random>
#include <span>

namespace
{

using Digest = std::array<unsigned char, 32>;

std::string toHex(std::span<const unsigned char> bytes)
{
    constexpr std::string_view digits = "0123456789abcdef";
    std::string text;
    for (const unsigned char byte : bytes)
    {
        text += digits[byte >> 4];
        text += digits[byte & 15];
    }
    return text;
}

} // namespace

std::string practice::secrets::randomText(int length)
{
    constexpr std::string_view symbols = "abcdefghijklmnopqrstuvwxyz0123456789";
    std::random_device source;
    std::uniform_int_distribution<std::size_t> choice(0, symbols.size() - 1);
    std::string text(length, ' ');
    std::ranges::generate(text, [&] { return symbols[choice(source)]; });
    return text;
}

std::string practice::secrets::hashPassword(std::string_view password, std::string_view salt)
{
    constexpr int rounds = 100'000;
    Digest digest;
    PKCS5_PBKDF2_HMAC(password.data(), static_cast<int>(password.size()),
                      reinterpret_cast<const unsigned char*>(salt.data()), static_cast<int>(salt.size()),
                      rounds, EVP_sha256(), digest.size(), digest.data());
    return toHex(digest);
}

std::string practice::secrets::sign(std::string_view key, std::int64_t userId, std::int64_t expiryTime)
{
    const std::string content = std::to_string(userId) + ':' + std::to_string(expiryTime);
    Digest digest;
    HMAC(EVP_sha256(), key.data(), static_cast<int>(key.size()),
         reinterpret_cast<const unsigned char*>(content.data()), content.size(), digest.data(), nullptr);
    return toHex(digest);
}

bool practice::secrets::isSignature(std::string_view signature, std::string_view key, std::int64_t userId,
                                    std::int64_t expiryTime)
{
    const std::string expected = sign(key, userId, expiryTime);
    return signature.size() == expected.size() &&
           CRYPTO_memcmp(signature.data(), expected.data(), expected.size()) == 0;
}
