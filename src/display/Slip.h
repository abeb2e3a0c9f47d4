#pragma once

#include "core/view/Display.h"
#include "engine/platform/Timer.h"
#include "module/comp/DragFinger.h"

#include <array>
#include <cstdint>
#include <memory>
#include <vector>

class SlipBar;

/// The list that a finger scrolls. It glides on after the finger and is drawn back elastically from beyond
/// its edges.
///
///     auto& list = addChild<Slip>(Slip::DIRECTION_VERTICAL, Rect{0, 0, 500, 600});
///     row->setY(index * 85);
///     list.addItem(row);
class Slip : public Container
{
public:
    enum Direction
    {
        DIRECTION_HORIZONTAL = 1,
        DIRECTION_VERTICAL = 2,
        DIRECTION_AUTO = 3 ///< Both ways.
    };

    /// Only the size of the rectangle counts; place the list itself by its x and y.
    Slip(Direction direction, const Rect& viewRect);
    ~Slip() override;

    /// Place an item before it is added: the list measures itself only when items come and go.
    void addItem(const std::shared_ptr<DisplayObject>& item);
    void addItem(DisplayObject& item) { addItem(item.shared_from_this()); }

    /// The item stays whole, for whoever keeps it.
    void removeItem(DisplayObject& item);

    /// How far the content is scrolled: 0 at the start, negative further on.
    Point contentPosition() const;
    void setContentPosition(Point position);

    Direction direction() const { return scrollDirection; }
    void setDirection(Direction direction);

    /// Thin bars that show the place while the content moves; off at the start.
    bool isBarEnabled() const { return barEnabled; }
    void setBarEnabled(bool enabled);
    float barWidth() const { return barThickness; }
    void setBarWidth(float width);

    void dispose() override;

protected:
    void onMade() override;
    void onStageChanged(bool isOnStage) override;

private:
    class Layer;
    struct Glide;

    /// One direction of scrolling.
    struct Axis
    {
        bool isEnabled = false;
        float viewSize = 0;
        float contentSize = 0;
        float endLimit = 0;    ///< The offset at which the content ends with the view.
        float offset = 0;      ///< Where the content is scrolled to.
        float startOffset = 0; ///< The offset when the drag began.
        float origin = 0;      ///< Where the finger was when the drag began.
        float speed = 0;       ///< Points a step.
        SlipBar* bar = nullptr;

        void beginDrag(float finger, float contentOffset);
        void drag(float finger);
        float overflow() const;

        /// Bends the speed towards the range and says how far outside the content is.
        float pullBack();
        void snap();
    };

    /// Where the finger was, and when.
    struct PathPoint
    {
        Point position;
        std::int64_t milliseconds;
    };

    void onTouch(const engine::TouchEvent& event);
    void onContentRemoved(Event& event);
    void press(Point finger);
    void move(Point finger);
    void release();

    void step();
    void pullBack();
    void settle();
    void startSteps();
    void stopSteps();

    /// If items have come or gone.
    void measure();
    void onItemsChanged();

    /// Where the next drag or step begins.
    void setOffset(Point place);

    /// Puts the content where it is scrolled to, or a part of the next step further.
    void draw(float partOfStep = 0);
    void resetBars();
    void showBars(bool isShown);

    Axis& horizontal() { return axes[0]; }
    Axis& vertical() { return axes[1]; }

    std::array<Axis, 2> axes;
    Direction scrollDirection;
    bool barEnabled = false;
    float barThickness = 5;
    DragFinger dragger;
    bool isDragging = false;
    bool isMeasured = true;
    std::vector<PathPoint> path;
    std::shared_ptr<Layer> content;
    std::shared_ptr<Glide> glide;
    engine::Timer barHiding;
};
