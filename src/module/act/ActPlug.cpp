#include "module/act/ActPlug.h"

#include "conf/LogicEventType.h"
#include "conf/PlugEventType.h"
#include "module/act/ActView.h"
#include "module/act/AlliancePointView.h"
#include "module/act/NewSeverView.h"
#include "module/act/SurpriseTopupOfferView.h"

void ActPlug::listen()
{
    addListener(LogicEventType::ACT_LIST, this, &ActPlug::onListed);
    addListener(LogicEventType::ACT_NEWSEVER_INFO, this, &ActPlug::onNewSever);
    addListener(LogicEventType::ACT_ALLIANCEPOINT_INFO, this, &ActPlug::onAlliancePoint);
    addListener(LogicEventType::ACT_SURPRISETOPUPOFFER_INFO, this, &ActPlug::onOffer);
    addListener(PlugEventType::EXIT_GAME, this, &ActPlug::onExitGame);
}

/// What was about to open won't.
void ActPlug::onExitGame()
{
    for (auto& [folder, dialog] : dialogs)
    {
        dialog.isOpening = false;
    }
}

template<class T>
void ActPlug::open(const PictureFolder& folder)
{
    Dialog& dialog = dialogs[folder.path];
    const std::shared_ptr<View> shown = dialog.view.lock();
    if (dialog.isOpening || (shown && shown->stage()))
    {
        return;
    }
    dialog.isOpening = true;
    Assets::loadThen(folder,
                     [&dialog](const FolderPictures& pictures)
                     {
                         dialog.isOpening = false;
                         const auto view = engine::make<T>();
                         view->keep(pictures);
                         view->show();
                         dialog.view = view;
                     });
}

void ActPlug::onListed()
{
    open<ActView>(Assets::act);
}

void ActPlug::onNewSever()
{
    open<NewSeverView>(Assets::newSever);
}

void ActPlug::onAlliancePoint()
{
    open<AlliancePointView>(Assets::alliancePoint);
}

void ActPlug::onOffer()
{
    open<SurpriseTopupOfferView>(Assets::topupOffer);
}
