#pragma once

#include "engine/platform/Keychain.h"

#include <functional>
#include <map>

namespace engine
{

/// Forgets its passwords at the end of the run: for devices without a protected store, and for tests.
class MemoryKeychain : public Keychain
{
public:
    std::optional<std::string> password(std::string_view account) override;
    bool setPassword(std::string_view account, std::string_view password) override;
    void removePassword(std::string_view account) override;

private:
    std::map<std::string, std::string, std::less<>> passwords;
};

} // namespace engine
