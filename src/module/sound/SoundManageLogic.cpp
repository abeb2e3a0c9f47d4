/*
 * Answers sound events by starting effects once and by keeping each loop in a map under its name.
 * The mute settings live in CookieLogic, where true means muted. Changes to the music setting are
 * applied to the running loops at once through tuneLoops.
 */
#include "module/sound/SoundManageLogic.h"

#include "conf/SoundEventType.h"
#include "module/optioin/CookieLogic.h"
#include "net/ServerEventType.h"

void SoundManageLogic::listen()
{
    addListener(SoundEventType::PLAY, this, &SoundManageLogic::onPlay);
    addListener(SoundEventType::LOOP, this, &SoundManageLogic::onLoop);
    addListener(SoundEventType::STOP, this, &SoundManageLogic::onStop);
    addListener(SoundEventType::STOP_ALL, this, &SoundManageLogic::onStopAll);
    addListener(SoundEventType::MUTE_LOOP, this, &SoundManageLogic::onMuteLoop);
    addListener(SoundEventType::UNMUTE_LOOP, this, &SoundManageLogic::onUnmuteLoop);
    addListener(SoundEventType::MUTE_ACYCLIC, this, &SoundManageLogic::onMuteAcyclic);
    addListener(SoundEventType::UNMUTE_ACYCLIC, this, &SoundManageLogic::onUnmuteAcyclic);
    // The settings may differ once a player has signed in, so loops that began earlier are
    // adjusted.
    addListener(ServerEventType::SIGN_IN, this, &SoundManageLogic::tuneLoops);
}

bool SoundManageLogic::muteLoop() const
{
    return CookieLogic::ins().soundLoop();
}

bool SoundManageLogic::muteAcyclic() const
{
    return CookieLogic::ins().soundAcyclic();
}

void SoundManageLogic::onPlay(const std::string& name)
{
    if (!name.empty() && !muteAcyclic())
    {
        SoundPlay(name).play();
    }
}

void SoundManageLogic::onLoop(const std::string& name)
{
    // A loop already in the map is neither restarted nor doubled, so screens may ask for the same
    // music again.
    const auto [loop, isNew] = loops.try_emplace(name, name, true);
    if (!isNew)
    {
        return;
    }
    // A muted loop is still started and kept, so that unmuting can make it heard without a new
    // request.
    if (muteLoop())
    {
        loop->second.mute();
    }
    loop->second.play();
}

void SoundManageLogic::onStop(const std::string& name)
{
    // A name that is not in the map is ignored. After this the same name can be looped afresh.
    loops.erase(name);
}

void SoundManageLogic::onStopAll()
{
    loops.clear();
}

void SoundManageLogic::onMuteLoop()
{
    CookieLogic::ins().setSoundLoop(true);
    tuneLoops();
}

void SoundManageLogic::onUnmuteLoop()
{
    CookieLogic::ins().setSoundLoop(false);
    tuneLoops();
}

/// As the one who plays now wants them.
void SoundManageLogic::tuneLoops()
{
    const bool isMuted = muteLoop();
    for (auto& [name, loop] : loops)
    {
        isMuted ? loop.mute() : loop.unmute();
    }
}

void SoundManageLogic::onMuteAcyclic()
{
    // Read by onPlay for each new effect; one that is already sounding is not touched.
    CookieLogic::ins().setSoundAcyclic(true);
}

void SoundManageLogic::onUnmuteAcyclic()
{
    CookieLogic::ins().setSoundAcyclic(false);
}
