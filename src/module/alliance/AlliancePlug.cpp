#include "module/alliance/AlliancePlug.h"

#include "Assets.h"
#include "conf/PlugEventType.h"
#include "module/alliance/AllianceLogic.h"
#include "module/alliance/AllianceView.h"
#include "module/alliance/CreateAllianceView.h"

namespace
{

/// The player may have joined or left while the pictures were loading.
std::shared_ptr<View> makeScreen()
{
    if (AllianceLogic::ownId() == 0)
    {
        return engine::make<CreateAllianceView>();
    }
    return engine::make<AllianceView>();
}

void show(const FolderPictures& pictures)
{
    const std::shared_ptr<View> screen = makeScreen();
    screen->keep(pictures);
    screen->show();
}

} // namespace

void AlliancePlug::listen()
{
    addListener(PlugEventType::OPEN_ALLIANCE, this, &AlliancePlug::onOpen);
}

void AlliancePlug::onOpen()
{
    Assets::loadThen(Assets::alliance, show);
}
