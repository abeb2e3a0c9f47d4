#include "server/signIn/Accounts.h"

#include "server/signIn/Secrets.h"

#include <algorithm>
#include <cctype>

namespace practice
{

namespace
{

bool hasUsableLength(std::string_view text)
{
    return text.size() >= 6 && text.size() <= 30;
}

bool isLetterOrDigit(unsigned char symbol)
{
    return std::isalnum(symbol) != 0;
}

bool isUsableName(std::string_view name)
{
    return hasUsableLength(name) &&
           std::ranges::all_of(name, [](unsigned char symbol)
                               { return isLetterOrDigit(symbol) || symbol == '@' || symbol == '.'; });
}

bool isUsablePassword(std::string_view password)
{
    return hasUsableLength(password) && std::ranges::all_of(password, isLetterOrDigit);
}

void setPassword(Account& account, std::string_view password)
{
    account.salt = secrets::randomText(16);
    account.passwordHash = secrets::hashPassword(password, account.salt);
}

} // namespace

SignIn Accounts::login(std::string_view name, std::string_view password) const
{
    const Account* const account = find(name);
    if (!account)
    {
        return SignInRefusal::unknownName;
    }
    if (secrets::hashPassword(password, account->salt) != account->passwordHash)
    {
        return SignInRefusal::wrongPassword;
    }
    return account;
}

SignIn Accounts::add(std::string_view name, std::string_view password)
{
    if (!isUsableName(name))
    {
        return SignInRefusal::unusableName;
    }
    if (!isUsablePassword(password))
    {
        return SignInRefusal::unusablePassword;
    }
    if (find(name))
    {
        return SignInRefusal::takenName;
    }
    return &create(name, password);
}

const Account& Accounts::addGuest()
{
    const std::string name = "guest" + secrets::randomText(16);
    create(name, name);
    world.accounts.back().isGuest = true;
    return world.accounts.back();
}

UpgradeResult Accounts::upgrade(std::string_view guest, std::string_view name, std::string_view password)
{
    Account* const account = find(guest);
    if (!account || !account->isGuest)
    {
        return UpgradeResult::noGuest;
    }
    if (!isUsableName(name))
    {
        return UpgradeResult::unusableName;
    }
    if (!isUsablePassword(password))
    {
        return UpgradeResult::unusablePassword;
    }
    if (find(name))
    {
        return UpgradeResult::takenName;
    }
    account->name = name;
    account->isGuest = false;
    setPassword(*account, password);
    return UpgradeResult::done;
}

Account* Accounts::find(std::string_view name) const
{
    const auto account = std::ranges::find(world.accounts, name, &Account::name);
    return account == world.accounts.end() ? nullptr : &*account;
}

const Account& Accounts::create(std::string_view name, std::string_view password)
{
    Account& account = world.accounts.emplace_back();
    account.id = world.nextId();
    account.name = name;
    setPassword(account, password);
    return account;
}

} // namespace practice
