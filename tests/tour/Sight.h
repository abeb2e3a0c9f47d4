#pragma once

#include "engine/display/Stage.h"

#include <functional>
#include <set>
#include <string>
#include <string_view>
#include <vector>

/// What a player makes out on the stage: only things that are visible count, and only those that lie open
/// can be touched.
class Sight
{
public:
    explicit Sight(engine::Stage& seen) : stage(seen) {}

    /// A widget by its name, or a screen by the name of its class. Where several have the same name, say what
    /// it lies in: "troop_101/input_amount".
    engine::DisplayObject* find(std::string_view name) const;

    /// The same, but only one that a finger can reach: of the rows in a list, one that is in view.
    engine::DisplayObject* findWithinReach(std::string_view name) const;

    /// A piece of text, whole; the one on top when there are several.
    engine::DisplayObject* findText(std::string_view text) const;

    /// Everything that answers to a finger.
    std::vector<engine::DisplayObject*> buttons() const;

    /// The classes of all screens and of the composite widgets on them, without namespaces.
    std::set<std::string> views() const;

    /// The middle of an object, if a finger there would reach it.
    std::optional<engine::Point> touchPoint(const engine::DisplayObject& object) const;

    /// Every readable text and every name on the stage, for the report of a failure.
    std::string describe() const;

    static const std::string& className(const engine::DisplayObject& object);

private:
    using Visit = std::function<bool(engine::DisplayObject&)>;

    /// From the top of the stage to its ground, until a visit says that it has seen enough.
    static engine::DisplayObject* search(engine::DisplayObject& from, const Visit& visit);

    engine::Stage& stage;
};
