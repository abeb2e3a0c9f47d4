#pragma once

#include "engine/platform/Audio.h"

#include <memory>
#include <string>

/// One sound while it is being played. A looping one stops when its object goes; others play to their end.
class SoundPlay
{
public:
    explicit SoundPlay(std::string soundName, bool loops = false);
    ~SoundPlay();
    SoundPlay(const SoundPlay&) = delete;
    SoundPlay& operator=(const SoundPlay&) = delete;

    /// Once; further calls do nothing.
    void play();
    void mute();
    void unmute();

private:
    float volume() const;

    std::string name;
    bool looping;
    bool muted = false;
    bool started = false;
    std::shared_ptr<engine::SoundChannel> channel; ///< Null when there is nothing to hear.
};
