#pragma once

#include "engine/display/TextField.h"
#include "uicomponents/Style.h"

#include <typeindex>

namespace ui
{

/// Classes that can be made by their names.
class ClassRegistry
{
public:
    /// Where the application's own classes are entered, before the first component is made: styles look
    /// their skins up once.
    static ClassRegistry& application();

    template<class T>
    void add(std::string name)
    {
        types.insert_or_assign(typeid(T), name);
        add(std::move(name), [] { return engine::make<T>(); });
    }

    void add(std::string name, DisplayClass make)
    {
        classes.insert_or_assign(std::move(name), std::move(make));
    }

    DisplayClass find(std::string_view name) const;
    DisplayClass find(const engine::DisplayObject& object) const;

private:
    std::map<std::string, DisplayClass, std::less<>> classes;
    std::map<std::type_index, std::string> types;
};

/// Finds classes by name or by one of their objects; an empty one when there is none.
class Reflection
{
public:
    template<class NameOrObject>
    static DisplayClass getClass(const NameOrObject& source,
                                 const ClassRegistry& registry = ClassRegistry::application())
    {
        return registry.find(source);
    }

    template<class NameOrObject>
    static std::shared_ptr<engine::DisplayObject>
    getClassInstance(const NameOrObject& source, const ClassRegistry& registry = ClassRegistry::application())
    {
        const DisplayClass found = registry.find(source);
        return found ? found() : nullptr;
    }

    /// The first child of a new holder, or a plain text field when no class has that name.
    static std::shared_ptr<engine::TextField> getTextField(std::string_view holder = "TextFieldHolder");
};

} // namespace ui
