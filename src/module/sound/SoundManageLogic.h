#pragma once

#include "core/Singleton.h"
#include "core/logic/Logic.h"
#include "module/sound/SoundPlay.h"

#include <map>
#include <string>

/// Plays what others ask to hear through the events of SoundEventType: short effects, and music that loops
/// until it is stopped. Players may mute either.
class SoundManageLogic : public Logic, public Singleton<SoundManageLogic>
{
public:
    void listen() override;

    bool muteLoop() const;    ///< Whether the player has muted the music …
    bool muteAcyclic() const; ///< … and the effects.

private:
    void onPlay(const std::string& name);
    void onLoop(const std::string& name);
    void onStop(const std::string& name);
    void onStopAll();
    void onMuteLoop();
    void onUnmuteLoop();
    void tuneLoops();
    void onMuteAcyclic();
    void onUnmuteAcyclic();

    std::map<std::string, SoundPlay> loops; ///< By name; a file that is missing keeps its place.
};
