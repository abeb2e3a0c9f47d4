/*
 * Looks up, stores and clears passwords in the desktop's keyring through libsecret's blocking
 * calls. While isReachable holds, a call goes to the keyring; an error makes it call giveUp() and
 * carry on with the MemoryKeychain. Nothing sets isReachable back, so later calls go straight to
 * memory.
 */
#include "engine/platform/SecretServiceKeychain.h"

#include "engine/platform/Folders.h"
#include "engine/platform/Identity.h"
#include "engine/platform/Log.h"

#include <libsecret/secret.h>

namespace engine
{

namespace
{
const SecretSchema* schema()
{
    // Made on the first call and kept until the process ends.
    static const SecretSchema* const created = secret_schema_new(identity::id, SECRET_SCHEMA_NONE, "account",
                                                                 SECRET_SCHEMA_ATTRIBUTE_STRING, nullptr);
    return created;
}

/// All windows share the keyring.
std::string nameInKeyring(std::string_view account)
{
    const std::string& window = windowName();
    // Account "mail" in window "b" becomes "mail/b"; without a window name it stays "mail".
    return std::string(account) + (window.empty() ? "" : "/" + window);
}

/// Wipes the password when it frees it.
struct PasswordDeleter
{
    void operator()(char* password) const { secret_password_free(password); }
};

struct Failure
{
    Failure() = default;
    Failure(const Failure&) = delete;
    Failure& operator=(const Failure&) = delete;
    // g_clear_error() accepts a null error, so success needs no check.
    ~Failure() { g_clear_error(&error); }

    GError* error = nullptr; ///< Null: it went well.
};
} // namespace

std::optional<std::string> SecretServiceKeychain::password(std::string_view account)
{
    if (isReachable)
    {
        Failure failure;
        const std::unique_ptr<char, PasswordDeleter> found(secret_password_lookup_sync(
            schema(), nullptr, &failure.error, "account", nameInKeyring(account).c_str(), nullptr));
        // The lookup returns null both for a missing password and for a failure; only the error
        // tells them apart.
        if (!failure.error)
        {
            return found ? std::optional<std::string>(found.get()) : std::nullopt;
        }
        giveUp(failure.error->message);
    }
    return memory.password(account);
}

bool SecretServiceKeychain::setPassword(std::string_view account, std::string_view password)
{
    if (isReachable)
    {
        Failure failure;
        // A string_view need not end with a zero, so a copy supplies it.
        secret_password_store_sync(schema(), SECRET_COLLECTION_DEFAULT, identity::application,
                                   std::string(password).c_str(), nullptr, &failure.error, "account",
                                   nameInKeyring(account).c_str(), nullptr);
        if (!failure.error)
        {
            return true;
        }
        giveUp(failure.error->message);
    }
    return memory.setPassword(account, password);
}

void SecretServiceKeychain::removePassword(std::string_view account)
{
    if (isReachable)
    {
        Failure failure;
        secret_password_clear_sync(schema(), nullptr, &failure.error, "account",
                                   nameInKeyring(account).c_str(), nullptr);
        // The returned bool is no guide: it is also false when there was nothing to clear.
        if (failure.error)
        {
            giveUp(failure.error->message);
        }
    }
    memory.removePassword(account);
}

void SecretServiceKeychain::giveUp(const char* reason)
{
    log::warning("no keyring, passwords are kept for this run only: {}", reason);
    isReachable = false;
}

} // namespace engine
