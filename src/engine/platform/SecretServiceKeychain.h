#pragma once

#include "engine/platform/MemoryKeychain.h"

namespace engine
{

/// Keeps passwords in the desktop's keyring. When that can't be reached they live in memory until the end.
class SecretServiceKeychain : public Keychain
{
public:
    std::optional<std::string> password(std::string_view account) override;
    bool setPassword(std::string_view account, std::string_view password) override;
    void removePassword(std::string_view account) override;

private:
    void giveUp(const char* reason);

    MemoryKeychain memory;
    bool isReachable = true;
};

} // namespace engine
