/*
 * Asks the server for the timed events, keeps its answer and announces it with ACT_LIST. The
 * remaining listeners answer events that ActItem::open() sends, each by sending another one.
 */
#include "module/act/ActLogic.h"

#include "conf/LogicEventType.h"
#include "conf/PlugEventType.h"
#include "module/msgBox/MsgBox.h"
#include "net/ServerEventType.h"
#include "net/protocol/Message.h"
#include "net/requests/MessageSender.h"

#include <algorithm>

void ActLogic::listen()
{
    addListener(PlugEventType::OPEN_ACTIVITY_OTHER, this, &ActLogic::sendActinfo);
    addListener(ServerEventType::ACTINFO, this, &ActLogic::actinfoBack);
    addListener(PlugEventType::ACT_SURPRISETOPUPOFFER, this, &ActLogic::openSurpriseTopupOffer);
    addListener(PlugEventType::ACT_ALLIANCEPOINT, this, &ActLogic::openAlliancePoint);
    addListener(PlugEventType::ACT_ROULETTE, this, &ActLogic::openRoulette);
}

void ActLogic::sendActinfo()
{
    MessageSender::ins().sendActInfo();
}

void ActLogic::actinfoBack(const Message& reply)
{
    constexpr std::size_t fewestRows = 3;
    // A failed reply leaves the former list in place and announces nothing.
    if (!reply.isSuccess())
    {
        return;
    }
    actArr = readActs(reply);
    if (actArr.empty())
    {
        MsgBox::ins().showMsg("");
        return;
    }
    // Fills up with events of kind none: one event gives three rows, five stay five. This must
    // come after the check above, since a padded list is no longer empty.
    actArr.resize(std::max(actArr.size(), fewestRows));
    sendEvent(LogicEventType::ACT_LIST);
}

std::string ActLogic::periodOf(ActInfo::Kind kind) const
{
    // Searched from the end, so of two events of one kind the later counts.
    const auto event = std::find_if(actArr.rbegin(), actArr.rend(),
                                    [kind](const ActInfo& each) { return each.kind == kind; });
    return event == actArr.rend() ? "" : event->period();
}

void ActLogic::openSurpriseTopupOffer()
{
    sendEvent(PlugEventType::OPER_SURPRISETOPUPOFFER);
}

void ActLogic::openAlliancePoint()
{
    sendEvent(PlugEventType::OPER_ALLIANCEPOINT);
}

void ActLogic::openRoulette()
{
    sendEvent(PlugEventType::OPEN_ROULETTE);
}
