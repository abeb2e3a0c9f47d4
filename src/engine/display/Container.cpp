#include "engine/display/Container.h"

#include "engine/platform/MainLoop.h"
#include "engine/render/Renderer.h"

#include <algorithm>
#include <cassert>
#include <limits>

namespace engine
{

Container::~Container()
{
    for (const auto& child : children)
    {
        child->parentContainer = nullptr; // Somebody else may keep it.
        child->currentStage = nullptr;
    }
}

void Container::addChildAt(std::shared_ptr<DisplayObject> child, std::size_t index)
{
    assert(child && !isInside(*child));
    if (child->parentContainer == this)
    {
        setChildIndex(*child, std::min(index, children.size() - 1));
        return;
    }
    DisplayObject& added = *child;
    added.removeFromParent();
    index = std::min(index, children.size());
    children.insert(children.begin() + static_cast<std::ptrdiff_t>(index), std::move(child));
    added.parentContainer = this;
    invalidate();
    added.dispatchEvent(UiEvent::added);
    if (added.parentContainer == this)
    {
        added.changeStage(stage());
    }
}

void Container::removeChild(DisplayObject& child)
{
    const auto place = find(child);
    if (place == children.end())
    {
        return;
    }
    const std::shared_ptr<DisplayObject> kept = child.shared_from_this();
    MainLoop::ins().keepForThisTurn(kept); // It may be one of its own handlers that removes it.
    children.erase(place);
    invalidate();
    kept->parentContainer = nullptr;
    kept->dispatchEvent(UiEvent::removed);
    if (!kept->parentContainer)
    {
        kept->changeStage(nullptr);
    }
}

void Container::removeChildren()
{
    while (!children.empty())
    {
        removeChild(*children.back());
    }
}

void Container::disposeChildren()
{
    while (!children.empty())
    {
        const std::shared_ptr<DisplayObject> child = children.back();
        removeChild(*child);
        child->dispose();
    }
}

void Container::dispose()
{
    removeFromParent(); // First, so that the children are told that they leave the stage while all is whole.
    disposeChildren();
    DisplayObject::dispose();
}

void Container::changeStage(Stage* stage)
{
    DisplayObject::changeStage(stage);
    const auto present = children; // Handlers may add and remove some.
    for (const auto& child : present)
    {
        if (child->parentContainer == this)
        {
            child->changeStage(this->stage());
        }
    }
}

Container::Children::const_iterator Container::find(const DisplayObject& child) const
{
    return std::ranges::find(children, &child, &std::shared_ptr<DisplayObject>::get);
}

DisplayObject* Container::childByName(std::string_view name) const
{
    const auto child =
        std::ranges::find_if(children, [name](const auto& each) { return each->name() == name; });
    return child == children.end() ? nullptr : child->get();
}

DisplayObject* Container::findByName(std::string_view name) const
{
    if (DisplayObject* const child = childByName(name))
    {
        return child;
    }
    for (const auto& child : children)
    {
        const auto* const container = dynamic_cast<const Container*>(child.get());
        if (DisplayObject* const found = container ? container->findByName(name) : nullptr)
        {
            return found;
        }
    }
    return nullptr;
}

std::optional<std::size_t> Container::indexOf(const DisplayObject& child) const
{
    const auto place = find(child);
    return place == children.end() ? std::nullopt : std::optional(place - children.begin());
}

void Container::setChildIndex(DisplayObject& child, std::size_t index)
{
    if (const auto place = find(child); place != children.end())
    {
        const std::shared_ptr<DisplayObject> moved = child.shared_from_this();
        children.erase(place);
        const std::size_t target = std::min(index, children.size());
        children.insert(children.begin() + static_cast<std::ptrdiff_t>(target), moved);
        invalidate();
    }
}

void Container::setClip(std::optional<Rect> clip)
{
    clipRect = clip;
    invalidate();
}

void Container::flatten()
{
    flattened = true;
    flatBatch.reset(); // Recorded anew when it is drawn next.
    invalidate();
}

Rect Container::ownBounds() const
{
    Rect result;
    for (const auto& child : children)
    {
        result = result.unionWith(child->bounds(nullptr));
    }
    return clipRect ? result.intersection(*clipRect) : result;
}

DisplayObject* Container::hitTest(Point local)
{
    if (!isVisible() || !isTouchable() || (clipRect && !clipRect->contains(local)))
    {
        return nullptr;
    }
    for (std::size_t index = children.size(); index-- > 0;)
    {
        DisplayObject& child = *children[index];
        if (!child.isVisible() || !child.isTouchable() || child.matrix().isFlat())
        {
            continue;
        }
        if (DisplayObject* const hit = child.hitTest(child.matrix().inverse().apply(local)))
        {
            return hit;
        }
    }
    return nullptr;
}

void Container::render(Renderer& renderer)
{
    const Renderer::ClipScope scope(renderer, clipRect);
    if (!flattened)
    {
        renderChildren(renderer);
        return;
    }
    if (!flatBatch || flatBatch->isStale())
    {
        flatBatch = renderer.record([this](Renderer& recorder) { renderChildren(recorder); });
    }
    renderer.replay(*flatBatch);
}

void Container::renderChildren(Renderer& renderer)
{
    for (const auto& child : children)
    {
        renderer.draw(*child);
    }
}

} // namespace engine
