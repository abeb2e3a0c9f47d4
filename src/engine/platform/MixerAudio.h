#pragma once

#include "engine/Lifetime.h"
#include "engine/platform/Audio.h"

#include <vector>

namespace engine
{

/// Sound through SDL's mixer. Files are decoded whole by another thread, so that music can begin anew
/// without a gap and no frame waits for it.
class MixerAudio : public Audio, public Tracked
{
public:
    MixerAudio();
    ~MixerAudio() override;

    std::shared_ptr<SoundChannel> play(const std::filesystem::path& file, int loops, float volume) override;
    void stopAll() override;

private:
    class Sound;

    void poll();

    bool hasDevice;
    std::vector<std::shared_ptr<Sound>> sounds; ///< Being decoded or played.
};

} // namespace engine
