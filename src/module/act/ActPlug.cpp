#include "module/act/ActPlug.h"

#include "Assets.h"
#include "module/act/ActLogic.h"
#include "module/act/ActView.h"
#include "module/act/AlliancePointLogic.h"
#include "module/act/AlliancePointView.h"
#include "module/act/NewSeverLogic.h"
#include "module/act/NewSeverView.h"
#include "module/act/SurpriseTopupOfferLogic.h"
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
    addListener(ActLogic::LISTED, this, &ActPlug::onListed);
    addListener(NewSeverLogic::KNOWN, this, &ActPlug::onNewSever);
    addListener(AlliancePointLogic::KNOWN, this, &ActPlug::onAlliancePoint);
    addListener(SurpriseTopupOfferLogic::KNOWN, this, &ActPlug::onOffer);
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
