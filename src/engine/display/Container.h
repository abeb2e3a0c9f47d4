#pragma once

#include "engine/display/DisplayObject.h"

#include <algorithm>
#include <concepts>
#include <utility>
#include <vector>

namespace engine
{

class DrawList;

/// Holds other display objects; the last child is drawn on top.
class Container : public DisplayObject
{
public:
    Container() = default;
    ~Container() override;

    /// Makes a child and puts it on top: addChild<Image>(texture).
    template<std::derived_from<DisplayObject> T, class... Arguments>
    T& addChild(Arguments&&... arguments)
    {
        auto child = make<T>(std::forward<Arguments>(arguments)...);
        T& result = *child;
        addChild(std::move(child));
        return result;
    }

    /// A child that has another parent changes over; one that is here already moves to the top.
    void addChild(std::shared_ptr<DisplayObject> child) { addChildAt(std::move(child), childCount()); }
    void addChildAt(std::shared_ptr<DisplayObject> child, std::size_t index);

    void removeChild(DisplayObject& child);
    void removeChildren();

    /// Removes all children and disposes of them.
    void disposeChildren();

    std::size_t childCount() const { return children.size(); }
    DisplayObject& childAt(std::size_t index) const { return *children.at(index); }
    DisplayObject* childByName(std::string_view name) const;

    /// Also looks into the containers below.
    DisplayObject* findByName(std::string_view name) const;

    /// Where the child stands, or nothing when it isn't one.
    std::optional<std::size_t> indexOf(const DisplayObject& child) const;
    void setChildIndex(DisplayObject& child, std::size_t index);

    template<class Less>
    void sortChildren(Less less)
    {
        std::ranges::stable_sort(children, [&less](const auto& a, const auto& b) { return less(*a, *b); });
        invalidate();
    }

    /// Limits drawing, bounds and touches to a rectangle of the own space.
    void setClip(std::optional<Rect> clip);
    const std::optional<Rect>& clip() const { return clipRect; }

    /// Merges everything inside into one unchanging batch. Later changes show when it is flattened again.
    void flatten();
    bool isFlattened() const { return flattened; }

    Rect ownBounds() const override;
    DisplayObject* hitTest(Point local) override;
    void render(Renderer& renderer) override;
    void dispose() override;

protected:
    void changeStage(Stage* stage) override;

private:
    friend class DisplayObject;
    using Children = std::vector<std::shared_ptr<DisplayObject>>;

    Children::const_iterator find(const DisplayObject& child) const;
    void renderChildren(Renderer& renderer);

    Children children;
    std::optional<Rect> clipRect;
    bool flattened = false;
    std::shared_ptr<const DrawList> flatBatch;
};

} // namespace engine
