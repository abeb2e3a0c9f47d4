/*
 * Finds things in the tree of display objects as a player would see them. The lookups by name,
 * text or kind all go through search(), which walks from the top of the stage downwards and leaves
 * out what is hidden; they differ only in the visit they hand over. A visit that answers true ends
 * the walk, while those that collect answer false and so get to see everything visible. Whether a
 * finger gets through is decided by touchPoint() with the stage's own hit test.
 */
#include "Sight.h"

#include "core/view/PopupView.h"
#include "engine/display/Button.h"

#include <cxxabi.h>

#include <cstdlib>
#include <memory>
#include <typeindex>
#include <unordered_map>

using engine::Container;
using engine::DisplayObject;
using engine::Point;
using engine::Rect;
using engine::TextField;

namespace
{

// Reads a path from its end: for "troop_101/input_amount" the object itself must be input_amount,
// and some parent, however far out, troop_101. Layers between them needn't be named. A class in a
// namespace goes by its full name here, such as engine::Button.
bool isCalled(const DisplayObject& object, std::string_view name)
{
    if (object.name() == name || Sight::className(object) == name)
    {
        return true;
    }
    const std::size_t slash = name.rfind('/');
    // The check for npos comes first: slash + 1 would wrap around to 0, and the call would repeat
    // itself with the same name for ever.
    if (slash == std::string_view::npos || !isCalled(object, name.substr(slash + 1)))
    {
        return false;
    }
    const DisplayObject* outer = object.parent();
    while (outer && !isCalled(*outer, name.substr(0, slash)))
    {
        outer = outer->parent();
    }
    return outer != nullptr;
}

} // namespace

DisplayObject* Sight::search(DisplayObject& from, const Visit& visit)
{
    // Leaves out the whole branch, because children of a hidden object can't be seen either.
    if (!from.isVisible() || from.alpha() <= 0)
    {
        return nullptr;
    }
    if (const auto* const container = dynamic_cast<const Container*>(&from))
    {
        // Later children lie on top, so they are asked first, and all of them before their
        // container. The index stays one ahead, as an unsigned number can't go below 0.
        for (std::size_t index = container->childCount(); index > 0; --index)
        {
            if (DisplayObject* const found = search(container->childAt(index - 1), visit))
            {
                return found;
            }
        }
    }
    return visit(from) ? &from : nullptr;
}

DisplayObject* Sight::find(std::string_view name) const
{
    return search(stage, [name](const DisplayObject& object) { return isCalled(object, name); });
}

DisplayObject* Sight::findWithinReach(std::string_view name) const
{
    return search(stage, [this, name](const DisplayObject& object)
                  { return isCalled(object, name) && touchPoint(object); });
}

DisplayObject* Sight::findText(std::string_view text) const
{
    return search(stage,
                  [text](const DisplayObject& object)
                  {
                      const auto* const field = dynamic_cast<const TextField*>(&object);
                      return field && field->text() == text;
                  });
}

// Being visible is enough here; whether a finger gets there is for touchPoint() to say.
std::vector<DisplayObject*> Sight::buttons() const
{
    std::vector<DisplayObject*> found;
    search(stage,
           [&found](DisplayObject& object)
           {
               if (dynamic_cast<const engine::Button*>(&object) ||
                   object.hasEventListener(engine::UiEvent::touch))
               {
                   found.push_back(&object);
               }
               return false;
           });
    return found;
}

std::set<std::string> Sight::views() const
{
    std::set<std::string> found;
    search(stage,
           [&found](const DisplayObject& object)
           {
               if (dynamic_cast<const View*>(&object))
               {
                   const std::string& name = className(object);
                   // Cuts off the namespaces. Without a colon, npos + 1 is 0 and the whole name
                   // stays.
                   found.insert(name.substr(name.rfind(':') + 1));
               }
               return false;
           });
    return found;
}

std::optional<Point> Sight::touchPoint(const DisplayObject& object) const
{
    // Only the part on the stage counts. Of an object from 500 to 700 on a stage 640 wide, 140 are
    // left, and their middle is at 570.
    const Rect area = object.bounds(&stage).intersection(stage.ownBounds());
    const Point middle{area.x + area.width / 2, area.y + area.height / 2};
    const DisplayObject* const reached = area.isEmpty() ? nullptr : stage.hitTest(middle);
    // A caption lets the finger through to the picture that it stands on.
    const bool isOnPicture =
        reached && dynamic_cast<const TextField*>(&object) && reached->parent() == object.parent();
    // A dialog itself is hit beside all that it shows.
    const bool isPartOfHit = reached && object.isInside(*reached) && !dynamic_cast<const PopupView*>(reached);
    // The hit may be something inside the object, such as the picture on a button, or something
    // that the object is a part of, or the picture behind a caption.
    const bool isOpen = reached && (reached->isInside(object) || isPartOfHit || isOnPicture);
    return isOpen ? std::optional(middle) : std::nullopt;
}

std::string Sight::describe() const
{
    std::string names;
    std::string texts;
    search(stage,
           [&](const DisplayObject& object)
           {
               names += object.name().empty() ? "" : " " + object.name();
               if (const auto* const field = dynamic_cast<const TextField*>(&object);
                   field && !field->text().empty())
               {
                   texts += "\n  " + field->text();
               }
               return false;
           });
    return "names on the stage:" + names + "\ntexts on the stage:" + texts;
}

const std::string& Sight::className(const DisplayObject& object)
{
    static std::unordered_map<std::type_index, std::string>
        names; // Everything on the stage is asked in every step.
    // The first question about a class makes an empty entry, which is filled below. The reference
    // that is returned stays valid, since an unordered_map doesn't move its elements when it
    // grows.
    std::string& name = names[typeid(object)];
    if (name.empty())
    {
        // The readable name comes from malloc, so it has to go back with free. If there is none,
        // "?" is kept, and the class isn't tried again.
        const std::unique_ptr<char, decltype(&std::free)> readable(
            abi::__cxa_demangle(typeid(object).name(), nullptr, nullptr, nullptr), &std::free);
        name = readable ? readable.get() : "?";
    }
    return name;
}
