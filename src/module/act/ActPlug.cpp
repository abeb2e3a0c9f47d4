#include "module/act/ActPlug.h"

#include "Assets.h"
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

void ActPlug::onListed()
{
    Assets::open<ActView>(Assets::act);
}

void ActPlug::onNewSever()
{
    Assets::open<NewSeverView>(Assets::newSever);
}

void ActPlug::onAlliancePoint()
{
    Assets::open<AlliancePointView>(Assets::alliancePoint);
}

void ActPlug::onOffer()
{
    Assets::open<SurpriseTopupOfferView>(Assets::topupOffer);
}
