#pragma once

#include "engine/display/Container.h"
#include "engine/display/Keys.h"
#include "engine/display/Touch.h"

#include <cstdint>

namespace engine
{

/// The top of the display tree, 576 x 960 points for the game, stretched to the whole screen.
class Stage : public Container
{
public:
    Stage(float width, float height);

    float stageWidth() const { return size.x; }
    float stageHeight() const { return size.y; }

    /// What the fingers do, in stage points. A finger belongs to what it comes down on, and when that leaves
    /// the stage, as the rows of a list that is filled anew, to what it lay in.
    void touch(int id, TouchPhase phase, Point position);

    /// Whether somebody has just put a finger down, so that what lies under it should stay where it is. It
    /// lasts half a second at most, however many fingers follow.
    bool isTapUnderWay() const;

    /// Where the mouse is while no button is pressed. It costs nothing until somebody watches it.
    void hover(Point position);
    void watchMouse() { isMouseWatched = true; }

    /// Who hears the keyboard; null: the stage itself. Whoever leaves the stage loses the focus.
    DisplayObject* focus() const { return focused.get(); }
    void setFocus(DisplayObject* object);
    void pressKey(const KeyEvent& key);
    void releaseKey(const KeyEvent& key);

    /// Lets something live as long as the stage.
    void keep(std::shared_ptr<const void> companion) { companions.push_back(std::move(companion)); }

    /// Sends "enterFrame"; fingers count as stationary until they move again.
    void beginFrame(double seconds);

    /// Whether something has changed since the last frame was drawn.
    bool needsFrame() const { return changed; }
    void frameDrawn() { changed = false; }
    void requestFrame() { changed = true; }

    /// Sends "render" if somebody has asked for it since the last frame. Whoever draws the stage calls it
    /// first.
    void prepareFrame();
    void requestRenderNotice();

    Rect ownBounds() const override { return {0, 0, size.x, size.y}; }
    DisplayObject* hitTest(Point local) override;

protected:
    void onMade() override;

private:
    /// An object and what it lies in below the stage, the innermost first.
    using Line = std::vector<std::shared_ptr<DisplayObject>>;

    struct Finger
    {
        Touch touch;
        Line line; ///< What it came down on, without what has left the stage since.
    };

    Line lineAt(Point position);
    void restFingers();
    void report(const Finger& finger);
    void sendKey(std::string_view type, const KeyEvent& key);

    Point size;
    std::vector<Finger> fingers;
    std::int64_t firstFingerCame = 0; ///< Of those that are down.
    bool changed = true;
    bool isNoticeWanted = false;
    bool isMouseWatched = false;
    Line hovered; ///< What lies under the mouse.
    std::shared_ptr<DisplayObject> focused;
    std::vector<std::shared_ptr<const void>> companions;
};

} // namespace engine
