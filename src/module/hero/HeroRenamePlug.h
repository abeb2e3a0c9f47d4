#pragma once

#include "core/Singleton.h"
#include "core/plug/Plug.h"

#include <memory>

class HeroRename;

/// Opens and closes the popup that renames, appoints and dismisses a hero. The opening event brings the
/// hero's id.
class HeroRenamePlug : public Plug, public Singleton<HeroRenamePlug>
{
public:
    void listen() override;

private:
    void onOpen(int heroid);
    void onClose();

    std::weak_ptr<HeroRename> popup; ///< The last one.
};
