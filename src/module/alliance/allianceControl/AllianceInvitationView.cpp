#include "module/alliance/allianceControl/AllianceInvitationView.h"

#include "conf/LogicEventType.h"
#include "module/alliance/AllianceList.h"
#include "module/alliance/AllianceLogic.h"
#include "module/alliance/allianceControl/InviteView.h"
#include "net/ServerEventType.h"
#include "net/protocol/Message.h"
#include "net/requests/MessageSender.h"

AllianceInvitationView::AllianceInvitationView() : SidePanel("0113031")
{
}

void AllianceInvitationView::initUI()
{
    SidePanel::initUI();
    list = &addChild<AllianceList>(AllianceList::Settings{
        .top = pageTop + 8,
        .height = 600,
        .columns = {{L("0113126"), 10, 176}, {L("0113132"), 190, 120, TextAlign::center}},
        .buildRow = [this](std::size_t index, AllianceRow& row) { buildRow(index, row); },
        .hasPager = false});
}

void AllianceInvitationView::addListeners()
{
    SidePanel::addListeners();
    addListener(ServerEventType::GETALLIANCEAPPLYINFO, this, &AllianceInvitationView::onRequests);
    addListener(ServerEventType::SETFRIENDALLIANCE, this, &AllianceInvitationView::onAnswered);
    addListener(LogicEventType::CONNECTED, this, &AllianceInvitationView::initData);
}

void AllianceInvitationView::initData()
{
    MessageSender::ins().GetAllianceApplyInfo(AllianceLogic::ownId());
}

void AllianceInvitationView::onRequests(const Message& reply)
{
    if (reply.isSuccess())
    {
        requests = reply.getRecord("applyinfo").getList("leaguelist");
        list->fill(requests.size());
    }
}

void AllianceInvitationView::buildRow(std::size_t index, AllianceRow& row)
{
    const Record& request = requests[index];
    const std::string& name = request.getText("name");
    row.addText(0, name);
    row.addText(1, InviteView::changeTime(request.getRecord("applyform").getNumber("time")), 18);
    row.addAnswers(index, name);
}

void AllianceInvitationView::onButton(DisplayObject& button)
{
    const auto* const answer = AllianceRow::dataOf<AllianceRow::Answer>(&button);
    if (!answer)
    {
        return;
    }
    const int alliance = requests.at(answer->index).getRecord("applyform").getInt("id");
    MessageSender::ins().SetFriendAlliance(AllianceLogic::ownId(), alliance, answer->flag());
    if (answer->isYes)
    {
        AllianceLogic::ins().reqOwnInfo(); // The profile below has a friend more.
    }
}

void AllianceInvitationView::onAnswered(const Message& reply)
{
    if (reply.isSuccess())
    {
        initData();
    }
}
