#include "module/alliance/allianceControl/LetterPanel.h"

#include "module/alliance/AllianceLogic.h"
#include "net/ServerEventType.h"
#include "net/protocol/Message.h"
#include "net/requests/MessageSender.h"
#include "utils/Clock.h"

#include <utility>

LetterPanel::LetterPanel(std::string_view titleId, std::string_view listField)
    : SidePanel(titleId), field(listField)
{
}

std::string LetterPanel::changeTime(std::int64_t second)
{
    return Clock::TimeStampToDateString(second, "dd/mm  jj:nn");
}

int LetterPanel::idOf(const Record& letter)
{
    return letter.getRecord("applyform").getInt("id");
}

std::int64_t LetterPanel::timeOf(const Record& letter)
{
    return letter.getRecord("applyform").getNumber("time");
}

void LetterPanel::buildList(ColumnList::Settings settings)
{
    settings.buildRow = [this](std::size_t index, ColumnRow& row) { buildRow(index, row); };
    list = &addChild<ColumnList>(std::move(settings));
}

void LetterPanel::addListeners()
{
    SidePanel::addListeners();
    addListener(ServerEventType::GETALLIANCEAPPLYINFO, this, &LetterPanel::onAnswer);
}

void LetterPanel::askServer()
{
    MessageSender::ins().GetAllianceApplyInfo(AllianceLogic::ownId());
}

void LetterPanel::startOver()
{
    list->startOver();
    askServer();
}

void LetterPanel::onAnswer(const Message& reply)
{
    if (reply.isSuccess())
    {
        const Record& letters = reply.getRecord("applyinfo");
        currArr = letters.getList(field);
        onLetters(letters);
        list->fill(currArr.size());
    }
}
