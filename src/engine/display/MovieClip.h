#pragma once

#include "engine/display/Image.h"

#include <memory>
#include <vector>

namespace engine
{

class Animated;

/// Plays textures one after another, by the frame clock, while it is on the stage.
class MovieClip : public Image
{
public:
    explicit MovieClip(std::vector<TexturePtr> clipFrames, float rate = 12);

    void play();
    void pause();

    /// Back to the first frame.
    void stop();

    bool isPlaying() const { return playing; }
    void setLooping(bool loops) { looping = loops; }

    int frameCount() const { return static_cast<int>(frames.size()); }
    int currentFrame() const { return frame; }
    void setCurrentFrame(int index);

    /// Sends "complete" at the end of every run, also when it loops.
    void advance(double seconds);

protected:
    void onStageChanged(bool isOnStage) override;

private:
    void run();

    std::shared_ptr<Animated> runner;
    std::vector<TexturePtr> frames;
    float framesPerSecond;
    double elapsed = 0;
    int frame = 0;
    bool playing = true;
    bool looping = true;
};

} // namespace engine
