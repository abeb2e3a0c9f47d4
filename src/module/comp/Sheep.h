#pragma once

#include "core/view/View.h"
#include "engine/platform/Timer.h"

#include <memory>
#include <string>
#include <vector>

/// Where a figure comes by, and what it does from there on.
struct WayPoint
{
    Point position;
    int direction =
        1; ///< 1 left and up, 2 right and up, 3 left and down, 4 right and down, 0 back to the start.
    double stayLength = 0; ///< Seconds.
};

/// The pictures of a clip: all in the shared asset manager whose names begin with a text, or a ready list.
class ClipFrames
{
public:
    ClipFrames() = default;
    ClipFrames(const char* namePrefix) : prefix(namePrefix) {}
    ClipFrames(std::string namePrefix) : prefix(std::move(namePrefix)) {}
    ClipFrames(std::vector<TexturePtr> textures) : frames(std::move(textures)) {}

    bool isGiven() const { return !prefix.empty() || !frames.empty(); }
    std::vector<TexturePtr> textures() const;

private:
    std::string prefix;
    std::vector<TexturePtr> frames;
};

struct SheepSettings
{
    std::vector<WayPoint> way;
    ClipFrames leftUpTex;    ///< Seen when it goes up; mirrored when it goes to the right.
    ClipFrames rightDownTex; ///< Seen when it goes down; mirrored when it goes to the left.
    int sheepPivotY = 0;     ///< Where its feet are, from the top of the picture.
    int moveSpeed = 0;       ///< Points a second.
    double playInterval = 0; ///< Seconds between bursts; 0: it always moves its legs.
    int playCount = 0;       ///< Runs of the clip in a burst.
    float scale = 1;
    float fps = 6;
};

/// A figure that lives on a map by itself: an animal, a guard on patrol, a bird crossing the sky.
class Sheep : public View
{
public:
    explicit Sheep(SheepSettings settings);

protected:
    void initUI() override;
    void onAddToStage() override;
    void onRemoveFromStage() override;

private:
    MovieClip* buildClip(const ClipFrames& frames);
    void arrive(std::size_t index);
    void face(int direction);
    void move(const WayPoint& from);
    void onMoveOver();
    void startBurst();
    void onCycleEnd();
    void rest();

    SheepSettings settings;
    MovieClip* mc = nullptr; ///< The clip that is seen.
    MovieClip* leftUpMc = nullptr;
    MovieClip* rightDownMc = nullptr;
    std::size_t currentIndex = 0; ///< The way point that it last reached.
    int currentPlayTimes = 0;
    std::shared_ptr<engine::DelayedCall> start;
    std::unique_ptr<engine::Timer> timer;
};
