#pragma once

#include "engine/display/Container.h"
#include "engine/display/Touch.h"

namespace engine
{

/// The top of the display tree, 576 x 960 points for the game, stretched to the whole screen.
class Stage : public Container
{
public:
    Stage(float width, float height);

    float stageWidth() const { return size.x; }
    float stageHeight() const { return size.y; }

    /// What the fingers do, in stage points. The target of a finger is settled when it comes down.
    void touch(int id, TouchPhase phase, Point position);

    /// Sends "enterFrame"; fingers count as stationary until they move again.
    void beginFrame(double seconds);

    /// Whether something has changed since the last frame was drawn.
    bool needsFrame() const { return changed; }
    void frameDrawn() { changed = false; }
    void requestFrame() { changed = true; }

    Rect ownBounds() const override { return {0, 0, size.x, size.y}; }
    DisplayObject* hitTest(Point local) override;

protected:
    void onMade() override;

private:
    struct Finger
    {
        Touch touch;
        std::shared_ptr<DisplayObject> target; ///< Kept until the finger is lifted.
    };

    void restFingers();
    void report(const Finger& finger);

    Point size;
    std::vector<Finger> fingers;
    bool changed = true;
};

} // namespace engine
