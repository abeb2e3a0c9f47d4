/*
 * Looks up factories by class name or by an object's type, and makes text fields out of holder
 * classes. An object leads first to the name under which its type was entered, then through the
 * same lookup as a plain name.
 */
#include "uicomponents/Reflection.h"

#include "engine/display/Container.h"

namespace ui
{

ClassRegistry& ClassRegistry::application()
{
    static auto* const registry = new ClassRegistry; // Others may use it while the program ends.
    return *registry;
}

DisplayClass ClassRegistry::find(std::string_view name) const
{
    const auto entry = classes.find(name);
    return entry == classes.end() ? DisplayClass() : entry->second;
}

DisplayClass ClassRegistry::find(const engine::DisplayObject& object) const
{
    // The dynamic type counts, so an object of a derived class isn't found under its base.
    const auto name = types.find(typeid(object));
    return name == types.end() ? DisplayClass() : find(name->second);
}

std::shared_ptr<engine::TextField> Reflection::getTextField(std::string_view holder)
{
    const auto made = std::dynamic_pointer_cast<engine::Container>(getClassInstance(holder));
    if (made && made->childCount() > 0)
    {
        // The field needs an owning pointer of its own, as `made` lets go of the holder on return.
        if (auto field = std::dynamic_pointer_cast<engine::TextField>(made->childAt(0).shared_from_this()))
        {
            return field;
        }
    }
    return engine::make<engine::TextField>(0.0F, 0.0F);
}

} // namespace ui
