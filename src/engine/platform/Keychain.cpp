#include "engine/platform/Keychain.h"

#include "engine/platform/Folders.h"
#include "engine/platform/SecretServiceKeychain.h"

#include <utility>

namespace engine
{

namespace
{
std::unique_ptr<Keychain> current;
}

Keychain& Keychain::ins()
{
    if (!current && dataFolder().empty())
    {
        current = std::make_unique<MemoryKeychain>(); // Nothing tells whose password the keyring holds.
    }
    else if (!current)
    {
        current = std::make_unique<SecretServiceKeychain>();
    }
    return *current;
}

void Keychain::use(std::unique_ptr<Keychain> keychain)
{
    current = std::move(keychain);
}

} // namespace engine
