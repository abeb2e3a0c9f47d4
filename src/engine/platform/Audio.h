#pragma once

#include <filesystem>
#include <memory>

namespace engine
{

/// A sound that is being played. Destroying it does not stop it.
class SoundChannel
{
public:
    virtual ~SoundChannel() = default;
    virtual void stop() = 0;
    virtual void setVolume(float volume) = 0;
    virtual bool isPlaying() const = 0;
};

/// Plays sound files. Several may sound at once.
class Audio
{
public:
    virtual ~Audio() = default;

    /// Null when the file is missing or the device is silent. `loops`: how often it plays in all, 0 for ever.
    virtual std::shared_ptr<SoundChannel> play(const std::filesystem::path& file, int loops,
                                               float volume) = 0;
    virtual void stopAll() = 0;

    static Audio& ins();
    static void use(std::unique_ptr<Audio> audio);
};

} // namespace engine
