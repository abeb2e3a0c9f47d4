#pragma once

#include "core/Singleton.h"
#include "core/logic/Logic.h"
#include "engine/platform/KeyValueStore.h"
#include "engine/platform/Timer.h"

#include <string>
#include <string_view>

/// What the game remembers on this device from one run to the next. The sounds and the force campaign are
/// remembered for each lord apart.
class CookieLogic : public Logic, public Singleton<CookieLogic>
{
public:
    CookieLogic();

    /// Where the player last was; 0 is nowhere yet.
    int zoneId() const;
    void setZoneId(int id);

    /// Empty when nobody has signed in here.
    std::string userName() const;

    /// Lies in the device's keychain. Empty when there is none.
    std::string password() const;
    void setAccount(const std::string& userName, const std::string& password);

    /// Only this device knows the account of a guest, whose password is the name. Tells the player, once in a
    /// run, when the device can't remember it.
    void setGuest(const std::string& userName);
    bool isGuest() const;

    /// Tries again to write what a full device has refused. Happens by itself every minute.
    void save();

    int forceMapId() const;
    void setForceMapId(int id);
    int forceElite() const;
    void setForceElite(int mode);

    bool soundLoop() const; ///< Whether the music is muted …
    void setSoundLoop(bool isMuted);
    bool soundAcyclic() const; ///< … and the effects.
    void setSoundAcyclic(bool isMuted);

private:
    template<class T>
    T read(std::string_view key, T absent) const;
    template<class T>
    void write(std::string_view key, const T& value);

    /// The key for the present lord. Two lords whose zone and id add up to the same share theirs.
    static std::string ownKey(std::string_view name);

    void adoptOldPassword();
    void keepAccount(const std::string& userName, const std::string& password, bool isGuest);

    engine::KeyValueStore store;
    engine::Timer nextTry;
    bool isWarned = false;
};
