/*
 * Turns the logic's announcements into dialogs. Each goes through open(), which loads a folder of
 * pictures and then makes and shows the view, unless the one remembered for that folder is still
 * on the stage.
 */
#include "module/act/ActPlug.h"

#include "conf/LogicEventType.h"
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
}

template<class T>
void ActPlug::open(const PictureFolder& folder)
{
    // The entries of a std::map stay where they are when others are added, so the callback below
    // can hold this reference until the pictures are there.
    std::weak_ptr<View>& last = dialogs[folder.path];
    const auto isShown = [&last]
    {
        // The entry does not keep the view alive: a destroyed one gives null here. One that has
        // left the stage counts as not shown either, so a new one may open.
        const std::shared_ptr<View> view = last.lock();
        return view && view->isOnStage();
    };
    if (isShown())
    {
        return;
    }
    Assets::loadThen(folder,
                     [&last, isShown](const FolderPictures& pictures)
                     {
                         if (!isShown()) // It may have been asked for twice.
                         {
                             const auto view = engine::make<T>();
                             view->keep(pictures);
                             view->show();
                             last = view;
                         }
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
