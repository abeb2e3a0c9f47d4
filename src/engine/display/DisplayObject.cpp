#include "engine/display/DisplayObject.h"

#include "engine/display/Container.h"
#include "engine/display/Stage.h"

#include <cmath>
#include <vector>

namespace engine
{

void DisplayObject::setPosition(float x, float y)
{
    if (position != Point{x, y})
    {
        position = {x, y};
        placeChanged();
    }
}

void DisplayObject::setPivot(float x, float y)
{
    if (pivot != Point{x, y})
    {
        pivot = {x, y};
        placeChanged();
    }
}

void DisplayObject::setScale(float horizontal, float vertical)
{
    if (scale != Point{horizontal, vertical})
    {
        scale = {horizontal, vertical};
        placeChanged();
    }
}

void DisplayObject::setRotation(float radians)
{
    if (angle != radians)
    {
        angle = radians;
        placeChanged();
    }
}

void DisplayObject::placeChanged()
{
    matrixIsStale = true;
    invalidate();
}

const Matrix& DisplayObject::matrix() const
{
    if (matrixIsStale)
    {
        const float cosine = angle == 0 ? 1 : std::cos(angle);
        const float sine = angle == 0 ? 0 : std::sin(angle);
        cachedMatrix = {scale.x * cosine, scale.x * sine, -scale.y * sine, scale.y * cosine, 0, 0};
        const Point pivotOffset = cachedMatrix.apply(pivot);
        cachedMatrix.tx = position.x - pivotOffset.x;
        cachedMatrix.ty = position.y - pivotOffset.y;
        matrixIsStale = false;
    }
    return cachedMatrix;
}

void DisplayObject::setWidth(float width)
{
    float current = bounds(nullptr).width;
    if (current == 0 && scale.x == 0)
    {
        setScale(1, scale.y); // What was squeezed to nothing starts from its own size.
        current = bounds(nullptr).width;
    }
    if (current != 0)
    {
        setScale(scale.x * width / current, scale.y);
    }
}

void DisplayObject::setHeight(float height)
{
    float current = bounds(nullptr).height;
    if (current == 0 && scale.y == 0)
    {
        setScale(scale.x, 1);
        current = bounds(nullptr).height;
    }
    if (current != 0)
    {
        setScale(scale.x, scale.y * height / current);
    }
}

void DisplayObject::setSize(float width, float height)
{
    setWidth(width);
    setHeight(height);
}

void DisplayObject::setAlpha(float alpha)
{
    if (opacity != alpha)
    {
        invalidate(); // Before it may vanish, and after it may have appeared.
        opacity = alpha;
        invalidate();
    }
}

void DisplayObject::setVisible(bool isShown)
{
    if (visible != isShown)
    {
        invalidate();
        visible = isShown;
        invalidate();
    }
}

void DisplayObject::setSaturation(float change)
{
    if (saturationChange != change)
    {
        saturationChange = change;
        invalidate();
    }
}

void DisplayObject::setGlow(std::optional<Glow> glow)
{
    if (outlineGlow != glow)
    {
        outlineGlow = glow;
        invalidate();
    }
}

DisplayObject* DisplayObject::hitTest(Point local)
{
    return visible && touchable && ownBounds().contains(local) ? this : nullptr;
}

bool DisplayObject::isInside(const DisplayObject& container) const
{
    for (const DisplayObject* object = this; object; object = object->parentContainer)
    {
        if (object == &container)
        {
            return true;
        }
    }
    return false;
}

void DisplayObject::removeFromParent()
{
    if (parentContainer)
    {
        parentContainer->removeChild(*this);
    }
}

void DisplayObject::dispose()
{
    removeFromParent();
    endLifetime();
    handlers.clear();
    disposed = true;
}

Rect DisplayObject::bounds(const DisplayObject* space) const
{
    return (space ? matrixTo(space) : matrix()).bounds(ownBounds());
}

Matrix DisplayObject::matrixTo(const DisplayObject* space) const
{
    Matrix result;
    const DisplayObject* object = this;
    for (; object && object != space; object = object->parentContainer)
    {
        result = result.within(object->matrix());
    }
    // The other space may lie in another branch: up to the top, then down to it.
    return object == space ? result : result.within(space->matrixTo(nullptr).inverse());
}

void DisplayObject::dispatchEvent(Event& event)
{
    // Who hears the event is settled before anybody can change the tree.
    std::vector<std::shared_ptr<DisplayObject>> path{shared_from_this()};
    for (Container* above = event.bubbles ? parentContainer : nullptr; above; above = above->parentContainer)
    {
        path.push_back(above->shared_from_this());
    }
    event.target = this;
    for (const auto& object : path)
    {
        if (event.isStopped())
        {
            return;
        }
        event.currentTarget = object.get();
        object->handlers.dispatch(event);
    }
}

void DisplayObject::dispatchEvent(std::string_view type, Payload data, bool bubbles)
{
    Event event(type, data, bubbles);
    dispatchEvent(event);
}

void DisplayObject::invalidate()
{
    if (!currentStage || currentStage->needsFrame())
    {
        return;
    }
    for (const DisplayObject* object = this; object; object = object->parentContainer)
    {
        const Container* const above = object->parentContainer;
        if (!object->visible || object->opacity <= 0 || (above && above->isFlattened()))
        {
            return; // Nobody would see a difference.
        }
    }
    currentStage->requestFrame();
}

void DisplayObject::changeStage(Stage* stage)
{
    if (currentStage == stage)
    {
        return;
    }
    Stage* const before = std::exchange(currentStage, stage);
    if (before && before->focus() == this)
    {
        before->setFocus(nullptr);
    }
    onStageChanged(stage != nullptr);
    if (currentStage == stage) // Nobody has moved it again meanwhile.
    {
        dispatchEvent(stage ? UiEvent::addedToStage : UiEvent::removedFromStage);
    }
}

} // namespace engine
