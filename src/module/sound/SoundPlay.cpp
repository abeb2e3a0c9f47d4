#include "module/sound/SoundPlay.h"

#include "conf/SoundConfig.h"
#include "engine/platform/Folders.h"
#include "engine/platform/Log.h"

#include <utility>

SoundPlay::SoundPlay(std::string soundName, bool loops) : name(std::move(soundName)), looping(loops)
{
}

SoundPlay::~SoundPlay()
{
    if (looping && channel)
    {
        channel->stop();
    }
}

void SoundPlay::play()
{
    if (std::exchange(started, true))
    {
        return;
    }
    const auto file = engine::appFolder() / SoundConfig::URL / (name + ".mp3");
    channel = engine::Audio::ins().play(file, looping ? 0 : 1, volume());
    if (!channel)
    {
        engine::log::trace("_sound load error");
    }
}

void SoundPlay::mute()
{
    muted = true;
    if (channel)
    {
        channel->setVolume(volume());
    }
}

void SoundPlay::unmute()
{
    muted = false;
    if (channel)
    {
        channel->setVolume(volume());
    }
}

float SoundPlay::volume() const
{
    return muted ? 0.0F : 0.5F;
}
