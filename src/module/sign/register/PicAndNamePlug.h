#pragma once

#include "core/Singleton.h"
#include "core/plug/Plug.h"

/// Leads a new lord through introduction, portrait, name and the opening scene.
class PicAndNamePlug : public Plug, public Singleton<PicAndNamePlug>
{
public:
    void listen() override;

private:
    void onIntroduction();
    void onNewUser();
    void onOpeningScene();
};
