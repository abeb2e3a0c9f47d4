#include "module/alliance/allianceControl/PendingApplicationView.h"

#include "module/alliance/AllianceLogic.h"
#include "module/alliance/RowActions.h"
#include "module/msgBox/MsgBox.h"
#include "net/ProtocolCode.h"
#include "net/RequestEvents.h"
#include "net/ServerEventType.h"
#include "net/protocol/Message.h"
#include "net/requests/MessageSender.h"
#include "utils/Clock.h"
#include "utils/NumUtil.h"

std::string PendingApplicationView::timeToStr(std::int64_t second)
{
    return Clock::TimeStampToDateString(second, "d/m");
}

PendingApplicationView::PendingApplicationView() : LetterPanel("0113028", "joinlist")
{
}

void PendingApplicationView::initUI()
{
    LetterPanel::initUI();
    buildList({.top = pageTop + 8,
               .height = 600,
               .columns = {{L("0113126"), 10, 156},
                           {L("0113127"), 170, 86, TextAlign::right},
                           {L("0113128"), 274, 56, TextAlign::right}}});
}

void PendingApplicationView::addListeners()
{
    LetterPanel::addListeners();
    addListener(ServerEventType::PROCESSALLIANCEAPPLY, this, &PendingApplicationView::onAnswered);
    addListener(refusalOf(ProtocolCode::ProcessAllianceApply), this, &PendingApplicationView::askServer);
}

void PendingApplicationView::onLetters(const Record& letters)
{
    currArr2 = letters.getInts("pointlist");
    currArr2.resize(currArr.size()); // Whoever's prestige is missing has none.
}

void PendingApplicationView::buildRow(std::size_t index, ColumnRow& row)
{
    const std::string& name = currArr[index].getText("name");
    row.addText(0, name);
    row.addText(1, NumUtil::withCommas(currArr2[index]), 18);
    row.addText(2, timeToStr(timeOf(currArr[index])), 18);
    addAnswers(row, index, name);
}

void PendingApplicationView::onButton(DisplayObject& button)
{
    if (const auto* const answer = ColumnRow::dataOf<RowAnswer>(&button))
    {
        MessageSender::ins().ProcessAllianceApply(idOf(currArr.at(answer->index)), AllianceLogic::ownId(),
                                                  answer->flag());
    }
}

void PendingApplicationView::onAnswered(const Message& reply)
{
    if (reply.isSuccess())
    {
        MsgBox::ins().showMsg(L("0113129"));
        startOver();
    }
}
