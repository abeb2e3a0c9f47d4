#pragma once

#include "engine/Geometry.h"
#include "engine/Lifetime.h"
#include "engine/display/Glow.h"
#include "engine/event/HandlerTable.h"
#include "engine/event/UiEvent.h"

#include <memory>
#include <optional>
#include <string>
#include <utility>

namespace engine
{

class Container;
class Renderer;
class Stage;

/// Anything that can be seen: a node of the display tree.
///
/// Its container owns it. Who wants to show it again later keeps a shared_ptr of its own. An object that
/// leaves the tree lives on until the running event has been dealt with, so a handler may remove or
/// dispose of the very object that it belongs to.
class DisplayObject : public Tracked, public std::enable_shared_from_this<DisplayObject>
{
public:
    DisplayObject() = default;
    DisplayObject(const DisplayObject&) = delete;
    DisplayObject& operator=(const DisplayObject&) = delete;
    virtual ~DisplayObject() = default;

    // Place, in points of the parent.
    float x() const { return position.x; }
    float y() const { return position.y; }
    void setX(float x) { setPosition(x, position.y); }
    void setY(float y) { setPosition(position.x, y); }
    void setPosition(float x, float y);

    /// The own point that stands at the position and about which the object turns and grows.
    float pivotX() const { return pivot.x; }
    float pivotY() const { return pivot.y; }
    void setPivot(float x, float y);

    /// Negative factors mirror.
    float scaleX() const { return scale.x; }
    float scaleY() const { return scale.y; }
    void setScale(float both) { setScale(both, both); }
    void setScale(float horizontal, float vertical);

    /// Radians, clockwise.
    float rotation() const { return angle; }
    void setRotation(float radians);

    /// The size in the parent, with scale and rotation. Setting it changes the scale, or what a
    /// subclass finds better (a text field takes another box).
    float width() const { return bounds(nullptr).width; }
    float height() const { return bounds(nullptr).height; }
    virtual void setWidth(float width);
    virtual void setHeight(float height);
    virtual void setSize(float width, float height);

    // Look.
    float alpha() const { return opacity; }
    void setAlpha(float alpha);
    bool isVisible() const { return visible; }
    void setVisible(bool isShown);

    /// 0 is untouched, -1 takes all colour out of the object and everything in it.
    void setSaturation(float change);
    float saturation() const { return saturationChange; }
    virtual void setGlow(std::optional<Glow> glow);
    const std::optional<Glow>& glow() const { return outlineGlow; }

    /// Whether render() draws the glow too, because it knows a quicker way.
    virtual bool drawsOwnGlow() const { return false; }

    // Touches.
    bool isTouchable() const { return touchable; }
    void setTouchable(bool canBeTouched) { touchable = canBeTouched; }

    /// What lies under a point of the own space: this object, one of its children, or null.
    virtual DisplayObject* hitTest(Point local);

    const std::string& name() const { return objectName; }
    void setName(std::string name) { objectName = std::move(name); }

    // Tree.
    Container* parent() const { return parentContainer; }
    Stage* stage() const { return currentStage; }
    bool isOnStage() const { return currentStage != nullptr; }
    bool isInside(const DisplayObject& container) const;
    void removeFromParent();

    /// Takes the object out of the tree and frees what it made. Nothing calls it back from then on.
    virtual void dispose();
    bool isDisposed() const { return disposed; }

    // Spaces.
    virtual Rect ownBounds() const = 0;

    /// The smallest upright rectangle around the object in another object's space; null: in that of its
    /// parent, whether or not it has one yet.
    virtual Rect bounds(const DisplayObject* space) const;
    const Matrix& matrix() const;                      ///< From here to the parent.
    Matrix matrixTo(const DisplayObject* space) const; ///< Null stands for the top of the tree.
    Point toGlobal(Point local) const { return matrixTo(nullptr).apply(local); }
    Point toLocal(Point global) const { return matrixTo(nullptr).inverse().apply(global); }

    // Events.
    template<class T, class Method>
    void addEventListener(std::string_view type, T* object, Method method)
    {
        handlers.add(type, Handler(object, method));
    }

    template<class T, class Method>
    void removeEventListener(std::string_view type, T* object, Method method)
    {
        handlers.remove(type, Handler(object, method));
    }

    /// Forgets every handler of somebody else, who doesn't even hear the event that is on its way.
    void removeEventListeners(const Tracked& owner) { handlers.removeOwner(&owner); }
    bool hasEventListener(std::string_view type) const { return handlers.has(type); }

    /// Calls the handlers here and, when the event bubbles, those of every parent.
    void dispatchEvent(Event& event);
    void dispatchEvent(std::string_view type, Payload data = {}, bool bubbles = false);

    /// Draws the object; the renderer holds the mapping, alpha and clip of the parents.
    virtual void render(Renderer& renderer) = 0;

    /// Tells the stage that the next frame differs, unless the object is hidden or part of a flattened one.
    void invalidate();

protected:
    template<class T, class... Arguments>
    friend std::shared_ptr<T> make(Arguments&&... arguments);

    /// Runs once on the finished object, before anybody sees it: the place to make children.
    virtual void onMade() {}

    /// Runs when the object comes onto the stage or leaves it, before the event of that name.
    virtual void onStageChanged(bool) {}

private:
    friend class Container;

    void placeChanged();

    /// Passes the news on to everything inside.
    virtual void changeStage(Stage* stage);

    Point position;
    Point pivot;
    Point scale{1, 1};
    float angle = 0;
    float opacity = 1;
    float saturationChange = 0;
    bool visible = true;
    bool touchable = true;
    bool disposed = false;
    mutable bool matrixIsStale = false;
    mutable Matrix cachedMatrix;
    Container* parentContainer = nullptr;
    Stage* currentStage = nullptr;
    HandlerTable handlers;
    std::optional<Glow> outlineGlow;
    std::string objectName;
};

/// The way to make every display object: constructs it with its arguments, then lets it build its children.
template<class T, class... Arguments>
std::shared_ptr<T> make(Arguments&&... arguments)
{
    auto object = std::make_shared<T>(std::forward<Arguments>(arguments)...);
    static_cast<DisplayObject&>(*object).onMade();
    return object;
}

} // namespace engine
