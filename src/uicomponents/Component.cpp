/*
 * Collects changes and draws them together: setters put flags into invalidHash and queue draw(),
 * and the queue is worked off when the stage sends its render notice. draw() renews the background
 * first, then the layout, and forgets the flags. Off the stage the queue waits, and
 * onStageChanged() asks for a frame when the component arrives. The focus manager is that of the
 * nearest component upward with one of its own, else the stage's.
 */
#include "uicomponents/Component.h"

#include "engine/Guarded.h"
#include "engine/display/Stage.h"
#include "uicomponents/FocusManager.h"
#include "uicomponents/Manager.h"

#include <algorithm>
#include <cmath>
#include <utility>

using engine::Event;
using engine::Point;
using engine::Rect;
using engine::Stage;
namespace UiEvent = engine::UiEvent;

namespace ui
{

namespace
{

/// To the nearest whole point, halves upward.
float whole(float value)
{
    return std::floor(value + 0.5F);
}

} // namespace

void Component::onMade()
{
    if (takesKeys())
    {
        addEventListener(UiEvent::focusIn, this, &Component::onFocusIn);
        addEventListener(UiEvent::focusOut, this, &Component::onFocusOut);
    }
    configUI();
}

void Component::onStageChanged(bool isOnStage)
{
    if (!isOnStage)
    {
        return;
    }
    if (takesKeys())
    {
        FocusManager::of(*stage());
    }
    // Operations queued off the stage had no frame to wait for, as awaitFrame() returned early;
    // this is where they get one.
    if (!callLaterMethods.empty())
    {
        awaitFrame();
    }
}

void Component::setSize(float width, float height)
{
    nominalWidth = width;
    nominalHeight = height;
    invalidate(SIZE);
    dispatchEvent(RESIZE);
}

void Component::setWidth(float width)
{
    // A width that was never set differs from every number, so the first call goes through. It
    // also fixes the height: with content of 80 by 20, setWidth(100) leaves 100 by 20, and later
    // content changes neither.
    if (nominalWidth != width)
    {
        setSize(width, size().y);
    }
}

void Component::setHeight(float height)
{
    if (nominalHeight != height)
    {
        setSize(size().x, height);
    }
}

Rect Component::ownBounds() const
{
    const Point own = size();
    return {0, 0, own.x, own.y};
}

Point Component::size() const
{
    // Asks whether sizes are set, not whether they are above zero, so 0 is a size like any other.
    // Container's version is named because the override in this class calls size() and would
    // recurse without end.
    const Rect content = nominalWidth && nominalHeight ? Rect() : Container::ownBounds();
    return {nominalWidth.value_or(content.right()), nominalHeight.value_or(content.bottom())};
}

void Component::move(float x, float y)
{
    setPosition(whole(x), whole(y));
    dispatchEvent(MOVE);
}

void Component::setRectTarget(DisplayObject& placeholder)
{
    // Read and taken off first, so that the size copied below is that of the unturned placeholder.
    const float rotation = placeholder.rotation();
    placeholder.setRotation(0);
    move(placeholder.x(), placeholder.y());
    setSize(placeholder.width(), placeholder.height());
    setRotation(rotation);
    if (Container* const parent = placeholder.parent())
    {
        // Goes in at the placeholder's index while that is still there, so the order among the
        // siblings stays the same.
        parent->addChildAt(shared_from_this(), *parent->indexOf(placeholder));
        parent->removeChild(placeholder);
    }
}

void Component::setEnabled(bool isEnabledNow)
{
    if (std::exchange(enabled, isEnabledNow) != isEnabledNow)
    {
        invalidate(STATE);
    }
}

void Component::setStyle(StylePtr newStyle)
{
    // Null leaves the present style alone, so setDefaultStyle() with an unknown name changes
    // nothing; configStyle() relies on look being set.
    if (newStyle)
    {
        look = std::move(newStyle);
        configStyle();
    }
}

std::optional<Style::Value> Component::getStyleProp(std::string_view name) const
{
    return look ? look->value(name) : std::nullopt;
}

StylePtr Component::getDefaultStyle(std::string_view className)
{
    return Manager::instance().getStyle(className);
}

void Component::configStyle()
{
    if (const DisplayClass skinClass = look->displayClass("skinClass"))
    {
        setSkinClass(skinClass);
    }
}

void Component::setSkinClass(const DisplayClass& skinClass)
{
    if (skinClass)
    {
        setSkin(skinClass());
    }
    else if (skinMc)
    {
        std::exchange(skinMc, nullptr)->removeFromParent();
        invalidate(SIZE);
    }
}

void Component::setSkin(std::shared_ptr<DisplayObject> newSkin)
{
    if (!newSkin)
    {
        return;
    }
    if (skinMc)
    {
        skinMc->removeFromParent();
    }
    skinMc = std::move(newSkin);
    addChildAt(skinMc, 0);
    invalidate(STATE); // The new one shows nothing of the component yet.
    invalidate(SIZE);
}

void Component::invalidate(std::string_view flag, bool isDeferred)
{
    invalidHash.emplace(flag);
    if (isDeferred)
    {
        callLater(&Component::draw);
    }
}

bool Component::isInvalid(std::string_view flag) const
{
    return invalidHash.contains(flag) || invalidHash.contains(ALL);
}

void Component::validateNow()
{
    invalidate(ALL, false);
    draw();
}

void Component::drawNow()
{
    draw();
}

// An override that tests isInvalid() must do so before it calls this version, which clears the
// flags.
void Component::draw()
{
    if (isInvalid(STATE))
    {
        drawBackground();
        // A new background may need fitting, so a changed state brings a layout with it. Nothing
        // is queued for that, as the check below picks the flag up in this same pass.
        invalidate(SIZE, false);
    }
    if (isInvalid(SIZE))
    {
        drawLayout();
    }
    invalidHash.clear();
}

void Component::drawLayout()
{
    if (skinMc && hasSize())
    {
        skinMc->setSize(size().x, size().y);
    }
}

void Component::callLater(Operation operation)
{
    if (std::ranges::find(callLaterMethods, operation) == callLaterMethods.end())
    {
        callLaterMethods.push_back(operation);
        awaitFrame();
    }
}

void Component::awaitFrame()
{
    if (!isOnStage())
    {
        return; // It is asked for again when the component comes.
    }
    // Requests made while a queue runs go through enterFrame first, and onEnterFrame() then asks
    // for the render notice. The flag is shared by all components, so a request to another
    // component is put off as well.
    if (isCallingLater)
    {
        stage()->addEventListener(UiEvent::enterFrame, this, &Component::onEnterFrame);
        stage()->requestFrame();
        return;
    }
    stage()->addEventListener(UiEvent::render, this, &Component::onRender);
    stage()->requestRenderNotice();
}

void Component::onEnterFrame()
{
    if (isOnStage())
    {
        stage()->removeEventListener(UiEvent::enterFrame, this, &Component::onEnterFrame);
        awaitFrame();
    }
}

void Component::onRender()
{
    if (!isOnStage())
    {
        return;
    }
    stage()->removeEventListener(UiEvent::render, this, &Component::onRender);
    isCallingLater = true;
    // The queue is emptied before the first call, so an operation that calls callLater() fills a
    // new list and not the one being walked.
    for (const Operation operation : std::exchange(callLaterMethods, {}))
    {
        engine::callGuarded("drawing a component", [this, operation] { (this->*operation)(); });
    }
    isCallingLater = false;
}

bool Component::isWithinReach() const
{
    if (!isOnStage() || !enabled)
    {
        return false;
    }
    // Tests a single point, the middle: with x 100 and width 40 it is at 120. A component whose
    // middle is covered by something else counts as out of reach, even if its edges are free.
    const Rect area = bounds(stage());
    const DisplayObject* const hit = stage()->hitTest({area.x + area.width / 2, area.y + area.height / 2});
    return hit && hit->isInside(*this);
}

bool Component::isTabEnabled() const
{
    return tabSettings(*this).isEnabled;
}

int Component::tabIndex() const
{
    return tabSettings(*this).index;
}

void Component::setFocus()
{
    if (isOnStage())
    {
        stage()->setFocus(this);
    }
}

engine::DisplayObject* Component::getFocus() const
{
    return isOnStage() ? stage()->focus() : nullptr;
}

void Component::drawFocus(bool isShown)
{
    showsFocus = isShown;
    const auto* const frames = dynamic_cast<const Container*>(skinMc.get());
    if (DisplayObject* const mark = frames ? frames->childByName("focus") : nullptr)
    {
        mark->setVisible(isShown);
    }
}

void Component::onFocusIn(Event& event)
{
    const auto manager = focusManager();
    if (isOurFocus(*event.target) && manager && manager->showFocusIndicator)
    {
        drawFocus(true);
    }
}

void Component::onFocusOut(Event& event)
{
    if (isOurFocus(*event.target))
    {
        drawFocus(false);
    }
}

std::shared_ptr<FocusManager> Component::focusManager() const
{
    for (const DisplayObject* object = this; object; object = object->parent())
    {
        const auto* const component = dynamic_cast<const Component*>(object);
        if (component && component->ownFocusManager)
        {
            return component->ownFocusManager;
        }
    }
    return isOnStage() ? FocusManager::of(*stage()) : nullptr;
}

} // namespace ui
