#include "module/optioin/CookieLogic.h"

#include "conf/GameDefine.h"
#include "engine/platform/Keychain.h"
#include "module/msgBox/MsgBox.h"
#include "module/player/PlayerInfoLogic.h"

#include <nlohmann/json.hpp>

#include <cstdint>
#include <utility>

namespace
{

constexpr std::string_view nameKey = "user_name";
constexpr std::string_view oldPasswordKey = "password";

/// Set for guests. They have their name for a password, and find their town again even if the device has no
/// keychain.
constexpr std::string_view guestKey = "name_is_password";

constexpr int millisecondsBetweenTries = 60'000;

} // namespace

CookieLogic::CookieLogic() : store(GameDefine::APP_ID), nextTry(millisecondsBetweenTries, [this] { save(); })
{
    adoptOldPassword();
}

/// Earlier versions kept the password in the store, where anybody could read it.
void CookieLogic::adoptOldPassword()
{
    const std::string old = read<std::string>(oldPasswordKey, "");
    if (!old.empty())
    {
        const std::string password = engine::Keychain::ins().password(GameDefine::APP_ID).value_or(old);
        keepAccount(userName(), password, password == userName()); // Nothing else told guests from others.
    }
}

template<class T>
T CookieLogic::read(std::string_view key, T absent) const
{
    const nlohmann::json value = store.get(key);
    const bool fits =
        value.type() == nlohmann::json(absent).type() || (value.is_number() && std::is_same_v<T, int>);
    return fits ? value.get<T>() : absent;
}

template<class T>
void CookieLogic::write(std::string_view key, const T& value)
{
    if (!store.set(key, value))
    {
        nextTry.start();
    }
}

void CookieLogic::save()
{
    if (store.save())
    {
        nextTry.stop();
    }
}

std::string CookieLogic::ownKey(std::string_view name)
{
    const std::int64_t lord = std::int64_t{GameDefine::ZoneID} + PlayerInfoLogic::ins().playerInfo.id;
    return std::to_string(lord).append(name);
}

int CookieLogic::zoneId() const
{
    return read("zone_id", 0);
}

void CookieLogic::setZoneId(int id)
{
    write("zone_id", id);
}

std::string CookieLogic::userName() const
{
    return read<std::string>(nameKey, "");
}

std::string CookieLogic::password() const
{
    if (isGuest())
    {
        return userName(); // A keyring that was away meanwhile may still hold the password of somebody else.
    }
    return engine::Keychain::ins().password(GameDefine::APP_ID).value_or("");
}

bool CookieLogic::isGuest() const
{
    return read(guestKey, false);
}

void CookieLogic::setAccount(const std::string& userName, const std::string& password)
{
    keepAccount(userName, password, false);
}

void CookieLogic::setGuest(const std::string& userName)
{
    keepAccount(userName, userName, true);
    const bool isRemembered = store.isSaved(nameKey) && store.isSaved(guestKey);
    if (!isRemembered && !std::exchange(isWarned, true))
    {
        MsgBox::ins().showMsg(L("0135016"));
    }
}

void CookieLogic::keepAccount(const std::string& userName, const std::string& password, bool isGuest)
{
    write(nameKey, userName);
    write(guestKey, isGuest);
    const bool isKept = engine::Keychain::ins().setPassword(GameDefine::APP_ID, password) || isGuest;
    if (isKept || password != read<std::string>(oldPasswordKey, "")) // Or the next run would not know it.
    {
        store.remove(oldPasswordKey);
    }
}

int CookieLogic::forceMapId() const
{
    return read(ownKey("map_id"), 0);
}

void CookieLogic::setForceMapId(int id)
{
    write(ownKey("map_id"), id);
}

int CookieLogic::forceElite() const
{
    return read(ownKey("elite"), 0);
}

void CookieLogic::setForceElite(int mode)
{
    write(ownKey("elite"), mode);
}

bool CookieLogic::soundLoop() const
{
    return read(ownKey("sound_loop"), false);
}

void CookieLogic::setSoundLoop(bool isMuted)
{
    write(ownKey("sound_loop"), isMuted);
}

bool CookieLogic::soundAcyclic() const
{
    return read(ownKey("sound_acyclic"), false);
}

void CookieLogic::setSoundAcyclic(bool isMuted)
{
    write(ownKey("sound_acyclic"), isMuted);
}
