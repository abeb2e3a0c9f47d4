#include "engine/platform/MemoryKeychain.h"

namespace engine
{

std::optional<std::string> MemoryKeychain::password(std::string_view account)
{
    const auto entry = passwords.find(account);
    return entry == passwords.end() ? std::nullopt : std::optional(entry->second);
}

bool MemoryKeychain::setPassword(std::string_view account, std::string_view password)
{
    passwords.insert_or_assign(std::string(account), std::string(password));
    return false;
}

void MemoryKeychain::removePassword(std::string_view account)
{
    passwords.erase(std::string(account));
}

} // namespace engine
