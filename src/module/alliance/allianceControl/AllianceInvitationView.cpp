#include "module/alliance/allianceControl/AllianceInvitationView.h"

#include "module/alliance/AllianceLogic.h"
#include "module/alliance/RowActions.h"
#include "net/ProtocolCode.h"
#include "net/RequestEvents.h"
#include "net/ServerEventType.h"
#include "net/protocol/Message.h"
#include "net/requests/MessageSender.h"

AllianceInvitationView::AllianceInvitationView() : LetterPanel("0113031", "leaguelist")
{
}

void AllianceInvitationView::initUI()
{
    LetterPanel::initUI();
    buildList({.top = pageTop + 8,
               .height = 600,
               .columns = {{L("0113126"), 10, 206}, {L("0113132"), 220, 114, TextAlign::center}},
               .hasPager = false});
}

void AllianceInvitationView::addListeners()
{
    LetterPanel::addListeners();
    addListener(ServerEventType::SETFRIENDALLIANCE, this, &AllianceInvitationView::onAnswered);
    addListener(refusalOf(ProtocolCode::SetFriendAlliance), this, &AllianceInvitationView::askServer);
}

void AllianceInvitationView::buildRow(std::size_t index, ColumnRow& row)
{
    const std::string& name = currArr[index].getText("name");
    row.addText(0, name);
    row.addText(1, changeTime(timeOf(currArr[index])), 18);
    addAnswers(row, index, name);
}

void AllianceInvitationView::onButton(DisplayObject& button)
{
    const auto* const answer = ColumnRow::dataOf<RowAnswer>(&button);
    if (!answer)
    {
        return;
    }
    MessageSender::ins().SetFriendAlliance(AllianceLogic::ownId(), idOf(currArr.at(answer->index)),
                                           answer->flag());
    if (answer->isYes)
    {
        AllianceLogic::ins().reqOwnInfo(); // The profile below has a friend more.
    }
}

void AllianceInvitationView::onAnswered(const Message& reply)
{
    if (reply.isSuccess())
    {
        startOver();
    }
}
