#include "engine/platform/MixerAudio.h"

#include "engine/platform/Log.h"
#include "engine/platform/MainLoop.h"

#include <SDL_mixer.h>

#include <algorithm>
#include <chrono>
#include <future>
#include <utility>

namespace engine
{

namespace
{
constexpr int soundsAtOnce = 32;
constexpr int fadeMilliseconds = 300; // Music that just breaks off clicks.

struct ChunkDeleter
{
    void operator()(Mix_Chunk* chunk) const { Mix_FreeChunk(chunk); } // Silences it first.
};
using ChunkPtr = std::unique_ptr<Mix_Chunk, ChunkDeleter>;

/// For a thread of its own, for which SDL must not keep anything afterwards.
ChunkPtr decode(const std::filesystem::path& file)
{
    ChunkPtr chunk(Mix_LoadWAV(file.c_str()));
    if (!chunk)
    {
        log::warning("{} can't be decoded: {}", file.string(), Mix_GetError());
    }
    SDL_TLSCleanup();
    return chunk;
}
} // namespace

class MixerAudio::Sound : public SoundChannel
{
public:
    Sound(const std::filesystem::path& file, int timesToPlay, float startVolume)
        : decoding(std::async(std::launch::async, [file] { return decode(file); })), loops(timesToPlay),
          volume(startVolume)
    {
    }

    void stop() override
    {
        isStopped = true;
        if (hasChannel())
        {
            Mix_FadeOutChannel(channel, fadeMilliseconds);
        }
    }

    void setVolume(float newVolume) override
    {
        volume = newVolume;
        if (hasChannel())
        {
            Mix_Volume(channel, static_cast<int>(std::clamp(volume, 0.0F, 1.0F) * MIX_MAX_VOLUME));
        }
    }

    bool isPlaying() const override { return !isStopped && !isOver(); }

    /// Whether it can go. One that was stopped still fades, or is being decoded, and nobody shall wait for
    /// it.
    bool isOver() const { return !decoding.valid() && (!hasChannel() || Mix_Playing(channel) == 0); }

    /// Begins as soon as the file is decoded.
    void advance()
    {
        if (!decoding.valid() || decoding.wait_for(std::chrono::seconds(0)) != std::future_status::ready)
        {
            return;
        }
        chunk = decoding.get();
        if (chunk && !isStopped)
        {
            channel = Mix_PlayChannel(-1, chunk.get(), loops - 1); // It counts repeats, and -1 is for ever.
            setVolume(volume);
        }
    }

private:
    /// The mixer gives a channel away again when its sound has ended.
    bool hasChannel() const { return channel >= 0 && Mix_GetChunk(channel) == chunk.get(); }

    std::future<ChunkPtr> decoding;
    ChunkPtr chunk;
    int loops;
    float volume;
    int channel = -1;
    bool isStopped = false;
};

MixerAudio::MixerAudio()
    : hasDevice(Mix_OpenAudio(MIX_DEFAULT_FREQUENCY, MIX_DEFAULT_FORMAT, MIX_DEFAULT_CHANNELS, 1024) == 0)
{
    if (!hasDevice)
    {
        log::warning("no sound: {}", Mix_GetError());
        return;
    }
    Mix_Init(MIX_INIT_MP3);
    Mix_AllocateChannels(soundsAtOnce);
    MainLoop::ins().addSource(*this, [this] { poll(); });
}

MixerAudio::~MixerAudio()
{
    if (hasDevice)
    {
        sounds.clear();
        Mix_CloseAudio();
    }
}

std::shared_ptr<SoundChannel> MixerAudio::play(const std::filesystem::path& file, int loops, float volume)
{
    std::error_code ignored;
    if (!std::filesystem::is_regular_file(file, ignored))
    {
        log::error("there is no sound {}", file.string());
        return nullptr;
    }
    if (!hasDevice)
    {
        return nullptr;
    }
    return sounds.emplace_back(std::make_shared<Sound>(file, loops, volume));
}

void MixerAudio::stopAll()
{
    for (const auto& sound : sounds)
    {
        sound->stop();
    }
}

void MixerAudio::poll()
{
    for (const auto& sound : sounds)
    {
        sound->advance();
    }
    std::erase_if(sounds, [](const auto& sound) { return sound->isOver(); });
}

} // namespace engine
