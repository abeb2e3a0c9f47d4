/*
 * Gives components one shared access point to styles, labels and named classes. Style and label
 * calls go to the two managers it owns, so what is added through instance() is seen by later
 * lookups there. The class lookups are static and keep no state here; they go straight to
 * Reflection and the registry they are given.
 */
#pragma once

#include "uicomponents/Reflection.h"
#include "uicomponents/StringManager.h"
#include "uicomponents/StyleManager.h"

namespace engine
{
class Stage;
}

namespace ui
{

/// Where components get their styles, labels and classes.
class Manager
{
public:
    static Manager& instance();

    // Not const, since the first lookup may install the default table.
    StylePtr getStyle(std::string_view name) { return styleManager.getStyle(name); }
    // Called before the first getStyle(), this keeps the defaults from being installed, so a name
    // missing from the given styles then yields null.
    void addStyles(const StyleManager::Styles& styles) { styleManager.setStyles(styles); }

    std::string getLabel(std::string_view module, std::string_view id,
                         const std::vector<std::string>& values = {}) const
    {
        return stringManager.getLabel(module, id, values);
    }
    void addLabels(const pugi::xml_node& labels) { stringManager.addMoudler(labels); }
    void setParam(std::string prefix) { stringManager.setParam(std::move(prefix)); }

    /// A plain one, unless a class holds another.
    static std::shared_ptr<engine::TextField> getTextField(std::string_view holder = "TextFieldHolder")
    {
        return Reflection::getTextField(holder);
    }

    template<class NameOrObject>
    static DisplayClass getClass(const NameOrObject& source,
                                 const ClassRegistry& registry = ClassRegistry::application())
    {
        return Reflection::getClass(source, registry);
    }

    template<class NameOrObject>
    static std::shared_ptr<engine::DisplayObject>
    getClassInstance(const NameOrObject& source, const ClassRegistry& registry = ClassRegistry::application())
    {
        return Reflection::getClassInstance(source, registry);
    }

    /// Whoever enters one finds it here; components ask for their own.
    std::weak_ptr<engine::Stage> stage;

private:
    StyleManager styleManager;
    StringManager stringManager;
};

} // namespace ui
