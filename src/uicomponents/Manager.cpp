#include "uicomponents/Manager.h"

namespace ui
{

Manager& Manager::instance()
{
    static auto* const manager = new Manager; // Components may outlive other statics.
    return *manager;
}

} // namespace ui
