#pragma once

#include "server/world/World.h"

#include <string>
#include <string_view>
#include <variant>

namespace practice
{

/// Why nobody may sign in, as the sign-in service numbers it.
enum class SignInRefusal
{
    wrongPassword = 1,
    unusableName = 2,
    unusablePassword = 3,
    wrongCaptcha = 4,
    takenName = 5,
    unknownName = 6
};

/// The numbers of the page that turns a guest account into a full one.
enum class UpgradeResult
{
    done = 0,
    wrongCaptcha = 1,
    takenName = 2,
    unusableName = 3,
    unusablePassword = 4,
    noGuest = 5
};

using SignIn = std::variant<const Account*, SignInRefusal>;

/// Lets people into the world and keeps their passwords safe.
class Accounts
{
public:
    explicit Accounts(World& home) : world(home) {}

    SignIn login(std::string_view name, std::string_view password) const;
    SignIn add(std::string_view name, std::string_view password);

    /// A guest's password is the account's name, which nobody can guess.
    const Account& addGuest();
    UpgradeResult upgrade(std::string_view guest, std::string_view name, std::string_view password);

private:
    Account* find(std::string_view name) const;
    const Account& create(std::string_view name, std::string_view password);

    World& world;
};

} // namespace practice
