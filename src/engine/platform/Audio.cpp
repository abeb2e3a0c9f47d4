#include "engine/platform/Audio.h"

#include "engine/platform/MixerAudio.h"

#include <utility>

namespace engine
{

namespace
{
std::unique_ptr<Audio> current;
}

Audio& Audio::ins()
{
    if (!current)
    {
        current = std::make_unique<MixerAudio>();
    }
    return *current;
}

void Audio::use(std::unique_ptr<Audio> audio)
{
    current = std::move(audio);
}

} // namespace engine
