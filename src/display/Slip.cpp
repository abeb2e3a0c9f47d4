#include "display/Slip.h"

#include "core/view/TouchBlocker.h"
#include "display/SlipBar.h"
#include "engine/platform/MainLoop.h"
#include "engine/render/Renderer.h"
#include "module/comp/FollowsFinger.h"

#include <cmath>

namespace
{

constexpr double stepSeconds = 1.0 / 60;
constexpr float dragThreshold = 5;
constexpr float friction = 0.95F;
constexpr float braking = 0.08F;     // Of the overflow, while the content still moves outwards.
constexpr float returning = 0.15F;   // Of the overflow, covered in each step on the way back.
constexpr float restingSpeed = 0.5F; // Points a step.
constexpr int throwMilliseconds = 100;
constexpr float throwUnitMilliseconds = 15; // The speed of a throw is what the finger covered in this time.
constexpr int barHidingMilliseconds = 300;
constexpr float barMargin = 2;

constexpr float glowReach = 10; // So far beyond its bounds an item may shine.

/// Whether the finger drags something in the list.
bool isTaken(const Touch& touch, const DisplayObject& list)
{
    const DisplayObject* object = touch.target;
    while (object && object != &list && !dynamic_cast<const FollowsFinger*>(object))
    {
        object = object->parent();
    }
    return object && object != &list;
}

} // namespace

/// Holds the items and draws only those that can be seen: lists are long, windows small.
class Slip::Layer : public Container
{
public:
    explicit Layer(Point viewSize) : view(viewSize) {}

    void render(engine::Renderer& renderer) override
    {
        const Rect window{-x() - glowReach, -y() - glowReach, view.x + 2 * glowReach, view.y + 2 * glowReach};
        for (std::size_t index = 0; index < childCount(); ++index)
        {
            if (!childAt(index).bounds(nullptr).intersection(window).isEmpty())
            {
                renderer.draw(childAt(index));
            }
        }
    }

private:
    Point view;
};

/// Steps a list at its fixed pace, whatever the display's own.
struct Slip::Glide : engine::Animated
{
    explicit Glide(Slip& owner) : list(owner), lifetime(owner.lifetime()) {}

    void advance(double seconds) override
    {
        time += seconds;
        while (time >= stepSeconds && !isFinished())
        {
            time -= stepSeconds;
            list.step();
        }
        if (!isFinished())
        {
            // The next step adds exactly the speed, so a frame between two steps shows a part of it.
            list.draw(static_cast<float>(time / stepSeconds));
        }
    }

    bool isFinished() const override { return isStopped || lifetime.expired(); }

    Slip& list;
    std::weak_ptr<const void> lifetime;
    double time = 0;
    bool isStopped = false;
};

Slip::Slip(Direction direction, const Rect& viewRect)
    : scrollDirection(direction), barHiding(
                                      barHidingMilliseconds, [this] { showBars(false); }, 1)
{
    horizontal().viewSize = viewRect.width;
    vertical().viewSize = viewRect.height;
}

Slip::~Slip() = default;

void Slip::onMade()
{
    const float width = horizontal().viewSize;
    const float height = vertical().viewSize;
    setClip(Rect{0, 0, width, height});
    addChild<TouchBlocker>(width, height); // Fingers also scroll by the empty parts.
    content = engine::make<Layer>(Point{width, height});
    content->addEventListener(UiEvent::removed, this, &Slip::onContentRemoved);
    addChild(content);
    setDirection(scrollDirection);
    addEventListener(UiEvent::touch, this, &Slip::onTouch);
}

void Slip::onStageChanged(bool isNowOnStage)
{
    Container::onStageChanged(isNowOnStage);
    if (!glide)
    {
        return;
    }
    if (isNowOnStage)
    {
        engine::FrameClock::ins().add(glide);
    }
    else
    {
        engine::FrameClock::ins().remove(*glide);
    }
}

void Slip::dispose()
{
    stopSteps();
    barHiding.stop();
    Container::dispose();
}

/// Some screens empty a list by removing all that is in it, and forget it.
void Slip::onContentRemoved(Event& event)
{
    if (event.target == content.get())
    {
        stopSteps();
        barHiding.stop();
    }
}

void Slip::addItem(const std::shared_ptr<DisplayObject>& item)
{
    content->addChild(item);
    onItemsChanged();
}

void Slip::removeItem(DisplayObject& item)
{
    if (item.parent() == content.get())
    {
        content->removeChild(item);
        onItemsChanged();
    }
}

Point Slip::contentPosition() const
{
    return {content->x(), content->y()};
}

void Slip::setContentPosition(Point place)
{
    measure();
    setOffset(place);
    for (Axis& axis : axes)
    {
        axis.speed = 0;
    }
    draw();
    pullBack();
}

void Slip::setOffset(Point place)
{
    horizontal().offset = horizontal().isEnabled ? place.x : horizontal().offset;
    vertical().offset = vertical().isEnabled ? place.y : vertical().offset;
}

void Slip::setDirection(Direction direction)
{
    scrollDirection = direction;
    horizontal().isEnabled = direction != DIRECTION_VERTICAL;
    vertical().isEnabled = direction != DIRECTION_HORIZONTAL;
    resetBars();
}

void Slip::setBarEnabled(bool isEnabled)
{
    barEnabled = isEnabled;
    resetBars();
}

void Slip::setBarWidth(float width)
{
    barThickness = width;
    resetBars();
}

void Slip::onTouch(const TouchEvent& event)
{
    const Touch* const touch = dragger.follow(event);
    if (!touch || content->parent() != this || (touch->phase == TouchPhase::moved && isTaken(*touch, *this)))
    {
        return;
    }
    switch (touch->phase)
    {
    case TouchPhase::began:
        press(touch->position);
        break;
    case TouchPhase::moved:
        move(touch->position);
        break;
    case TouchPhase::ended:
        release();
        break;
    case TouchPhase::stationary:
        break;
    }
}

void Slip::press(Point finger)
{
    measure();
    stopSteps();
    setOffset(contentPosition()); // A frame may have shown a part of the next step.
    isDragging = false;
    path.clear();
    horizontal().speed = vertical().speed = 0;
    horizontal().origin = finger.x;
    vertical().origin = finger.y;
}

void Slip::move(Point finger)
{
    const auto hasLeft = [](const Axis& axis, float place)
    { return axis.isEnabled && std::abs(place - axis.origin) > dragThreshold; };

    if (!isDragging && (hasLeft(horizontal(), finger.x) || hasLeft(vertical(), finger.y)))
    {
        isDragging = true;
        horizontal().beginDrag(finger.x, content->x());
        vertical().beginDrag(finger.y, content->y());
        barHiding.stop();
        showBars(true);
    }
    if (isDragging)
    {
        path.push_back({finger, engine::MainLoop::ins().milliseconds()});
        horizontal().drag(finger.x);
        vertical().drag(finger.y);
        draw();
    }
}

void Slip::release()
{
    const std::int64_t now = engine::MainLoop::ins().milliseconds();
    std::erase_if(path,
                  [now](const PathPoint& point) { return now - point.milliseconds > throwMilliseconds; });
    if (path.size() > 1 && path.back().milliseconds > path.front().milliseconds)
    {
        const auto duration = static_cast<float>(path.back().milliseconds - path.front().milliseconds);
        const Point way = path.back().position - path.front().position;
        horizontal().speed = way.x / (duration / throwUnitMilliseconds);
        vertical().speed = way.y / (duration / throwUnitMilliseconds);
    }
    startSteps();
}

void Slip::Axis::beginDrag(float finger, float contentOffset)
{
    origin = finger; // The content doesn't jump by the threshold.
    startOffset = offset = contentOffset;
}

void Slip::Axis::drag(float finger)
{
    const float way = finger - origin;
    const float target = startOffset + way;
    const bool isInside = endLimit <= 0 && target <= 0 && target >= endLimit;
    const bool beganOutside = startOffset > 0 || startOffset < endLimit;
    if (isInside)
    {
        offset = target;
    }
    else if (beganOutside)
    {
        offset = startOffset + way / 2;
    }
    else
    {
        // Beyond an edge the content follows at half the finger's speed.
        const float edge = endLimit > 0 || target > 0 ? 0 : endLimit;
        offset = edge + (target - edge) / 2;
    }
}

void Slip::step()
{
    measure();
    for (Axis& axis : axes)
    {
        axis.offset += axis.speed;
        axis.speed *= friction;
    }
    pullBack();
    draw();
}

void Slip::pullBack()
{
    const float overflowX = horizontal().pullBack();
    const float overflowY = vertical().pullBack();
    const float speed = std::hypot(horizontal().speed, vertical().speed);
    if (std::abs(overflowX) < 1 && std::abs(overflowY) < 1 && speed < restingSpeed)
    {
        settle();
    }
}

float Slip::Axis::pullBack()
{
    const float beyond = overflow();
    if (beyond != 0)
    {
        speed = beyond * speed > 0 ? speed - beyond * braking : -beyond * returning;
    }
    return beyond;
}

float Slip::Axis::overflow() const
{
    if (!isEnabled)
    {
        return 0;
    }
    if (contentSize < viewSize || offset > 0)
    {
        return offset; // Short content always returns to its start.
    }
    return std::min(offset - endLimit, 0.0F);
}

void Slip::settle()
{
    stopSteps();
    barHiding.reset();
    barHiding.start();
    horizontal().snap();
    vertical().snap();
}

void Slip::Axis::snap()
{
    for (const float edge : {0.0F, endLimit})
    {
        if (isEnabled && std::abs(offset - edge) < 1)
        {
            offset = edge;
            return;
        }
    }
}

void Slip::startSteps()
{
    if (!glide)
    {
        glide = std::make_shared<Glide>(*this);
        if (isOnStage())
        {
            engine::FrameClock::ins().add(glide);
        }
    }
}

void Slip::stopSteps()
{
    if (glide)
    {
        glide->isStopped = true;
        engine::FrameClock::ins().remove(*glide);
        glide.reset();
    }
}

void Slip::onItemsChanged()
{
    isMeasured = false;
    startSteps();
}

void Slip::measure()
{
    if (isMeasured)
    {
        return;
    }
    isMeasured = true;
    const Rect size = content->ownBounds();
    horizontal().contentSize = size.width;
    vertical().contentSize = size.height;
    for (Axis& axis : axes)
    {
        axis.endLimit = axis.viewSize - axis.contentSize;
    }
}

void Slip::draw(float partOfStep)
{
    const auto place = [partOfStep](const Axis& axis, float unmoved)
    { return axis.isEnabled ? axis.offset + axis.speed * partOfStep : unmoved; };
    content->setPosition(place(horizontal(), content->x()), place(vertical(), content->y()));

    for (const Axis& axis : axes)
    {
        if (axis.bar)
        {
            const float offset = &axis == &horizontal() ? content->x() : content->y();
            axis.bar->update(axis.viewSize, axis.contentSize, offset, axis.endLimit);
        }
    }
}

void Slip::resetBars()
{
    for (Axis& axis : axes)
    {
        const bool isVertical = &axis == &vertical();
        if (axis.bar)
        {
            axis.bar->dispose();
            axis.bar = nullptr;
        }
        if (barEnabled && axis.isEnabled)
        {
            axis.bar = &addChild<SlipBar>(isVertical, barThickness);
            const float across = (isVertical ? horizontal() : vertical()).viewSize - barThickness - barMargin;
            axis.bar->setPosition(isVertical ? across : 0, isVertical ? 0 : across);
        }
    }
}

void Slip::showBars(bool isShown)
{
    for (const Axis& axis : axes)
    {
        if (axis.bar)
        {
            axis.bar->show(isShown);
        }
    }
}
