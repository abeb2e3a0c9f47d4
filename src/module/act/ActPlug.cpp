#include "module/act/ActPlug.h"

#include "Assets.h"
#include "conf/LogicEventType.h"
#include "module/act/ActView.h"
#include "module/act/AlliancePointView.h"
#include "module/act/NewSeverView.h"
#include "module/act/SurpriseTopupOfferView.h"

namespace
{

constexpr PictureFolder list{"asset/act/", "tag_act"};
constexpr PictureFolder newSever{"asset/newSever/", "tag_newSever"};
constexpr PictureFolder alliancePoint{"asset/alliancePoint/", "tag_alliance_point"};
constexpr PictureFolder offer{"asset/SurprisedTopupOffer/", "tag_topup_offer"};

} // namespace

void ActPlug::listen()
{
    addListener(LogicEventType::ACT_LIST, this, &ActPlug::onListed);
    addListener(LogicEventType::ACT_NEWSEVER_INFO, this, &ActPlug::onNewSever);
    addListener(LogicEventType::ACT_ALLIANCEPOINT_INFO, this, &ActPlug::onAlliancePoint);
    addListener(LogicEventType::ACT_SURPRISETOPUPOFFER_INFO, this, &ActPlug::onOffer);
}

void ActPlug::onListed()
{
    Assets::open<ActView>(list);
}

void ActPlug::onNewSever()
{
    Assets::open<NewSeverView>(newSever);
}

void ActPlug::onAlliancePoint()
{
    Assets::open<AlliancePointView>(alliancePoint);
}

void ActPlug::onOffer()
{
    Assets::open<SurpriseTopupOfferView>(offer);
}
