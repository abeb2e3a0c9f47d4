#include "engine/display/MovieClip.h"

#include "engine/clock/FrameClock.h"

#include <algorithm>
#include <utility>

namespace engine
{

namespace
{
/// Moves a clip on the frame clock for as long as it can be seen moving.
class ClipRunner : public Animated
{
public:
    explicit ClipRunner(MovieClip& movieClip) : clip(&movieClip), lifetime(movieClip.lifetime()) {}

    void advance(double seconds) override { clip->advance(seconds); }
    bool isFinished() const override
    {
        return lifetime.expired() || !clip->isOnStage() || !clip->isPlaying();
    }

private:
    MovieClip* clip;
    std::weak_ptr<const void> lifetime;
};
} // namespace

MovieClip::MovieClip(std::vector<TexturePtr> clipFrames, float rate)
    : Image(clipFrames.empty() ? nullptr : clipFrames.front()), frames(std::move(clipFrames)),
      framesPerSecond(rate)
{
}

void MovieClip::onStageChanged(bool)
{
    run();
}

void MovieClip::run()
{
    if (!isOnStage() || !playing)
    {
        return;
    }
    if (!runner)
    {
        runner = std::make_shared<ClipRunner>(*this);
    }
    FrameClock::ins().add(runner); // The clock drops it whenever the clip rests.
}

void MovieClip::play()
{
    playing = true;
    run();
}

void MovieClip::pause()
{
    playing = false;
}

void MovieClip::stop()
{
    playing = false;
    setCurrentFrame(0);
}

void MovieClip::setCurrentFrame(int index)
{
    frame = std::clamp(index, 0, std::max(0, frameCount() - 1));
    elapsed = 0;
    setTexture(frames.empty() ? nullptr : frames[static_cast<std::size_t>(frame)]);
}

void MovieClip::advance(double seconds)
{
    if (!playing || frames.empty() || framesPerSecond <= 0)
    {
        return;
    }
    const double frameTime = 1 / static_cast<double>(framesPerSecond);
    elapsed += seconds;
    const int steps = static_cast<int>(elapsed / frameTime);
    elapsed -= steps * frameTime;
    const int next = frame + steps;
    const bool isAtEnd = next >= frameCount();
    frame = isAtEnd && !looping ? frameCount() - 1 : next % frameCount();
    setTexture(frames[static_cast<std::size_t>(frame)]);
    if (isAtEnd)
    {
        playing = looping;
        dispatchEvent(UiEvent::complete);
    }
}

} // namespace engine
