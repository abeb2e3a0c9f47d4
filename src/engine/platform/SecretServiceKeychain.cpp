#include "engine/platform/SecretServiceKeychain.h"

#include "engine/platform/Identity.h"
#include "engine/platform/Log.h"

#include <libsecret/secret.h>

namespace engine
{

namespace
{
const SecretSchema* schema()
{
    static const SecretSchema* const created = secret_schema_new(identity::id, SECRET_SCHEMA_NONE, "account",
                                                                 SECRET_SCHEMA_ATTRIBUTE_STRING, nullptr);
    return created;
}

/// Wipes the password when it frees it.
struct PasswordDeleter
{
    void operator()(char* password) const { secret_password_free(password); }
};
} // namespace

std::optional<std::string> SecretServiceKeychain::password(std::string_view account)
{
    if (isReachable)
    {
        GError* error = nullptr;
        const std::unique_ptr<char, PasswordDeleter> found(secret_password_lookup_sync(
            schema(), nullptr, &error, "account", std::string(account).c_str(), nullptr));
        if (hasReached(error))
        {
            return found ? std::optional<std::string>(found.get()) : std::nullopt;
        }
    }
    return memory.password(account);
}

void SecretServiceKeychain::setPassword(std::string_view account, std::string_view password)
{
    if (isReachable)
    {
        GError* error = nullptr;
        secret_password_store_sync(schema(), SECRET_COLLECTION_DEFAULT, identity::application,
                                   std::string(password).c_str(), nullptr, &error, "account",
                                   std::string(account).c_str(), nullptr);
        if (hasReached(error))
        {
            return;
        }
    }
    memory.setPassword(account, password);
}

void SecretServiceKeychain::removePassword(std::string_view account)
{
    if (isReachable)
    {
        GError* error = nullptr;
        secret_password_clear_sync(schema(), nullptr, &error, "account", std::string(account).c_str(),
                                   nullptr);
        hasReached(error);
    }
    memory.removePassword(account);
}

bool SecretServiceKeychain::hasReached(GError* error)
{
    if (error)
    {
        log::warning("no keyring, passwords are kept for this run only: {}", error->message);
        g_error_free(error);
        isReachable = false;
    }
    return isReachable;
}

} // namespace engine
