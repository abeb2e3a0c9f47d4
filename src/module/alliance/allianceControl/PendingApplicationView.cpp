#include "module/alliance/allianceControl/PendingApplicationView.h"

#include "conf/LogicEventType.h"
#include "module/alliance/AllianceList.h"
#include "module/alliance/AllianceLogic.h"
#include "module/msgBox/MsgBox.h"
#include "net/ServerEventType.h"
#include "net/protocol/Message.h"
#include "net/requests/MessageSender.h"
#include "utils/Clock.h"
#include "utils/NumUtil.h"

std::string PendingApplicationView::timeToStr(std::int64_t second)
{
    return Clock::TimeStampToDateString(second, "d/m");
}

PendingApplicationView::PendingApplicationView() : SidePanel("0113028")
{
}

void PendingApplicationView::initUI()
{
    SidePanel::initUI();
    list = &addChild<AllianceList>(AllianceList::Settings{
        .top = pageTop + 8,
        .height = 600,
        .columns = {{L("0113126"), 10, 154},
                    {L("0113127"), 166, 80, TextAlign::right},
                    {L("0113128"), 250, 52, TextAlign::right}},
        .buildRow = [this](std::size_t index, AllianceRow& row) { buildRow(index, row); }});
}

void PendingApplicationView::addListeners()
{
    SidePanel::addListeners();
    addListener(ServerEventType::GETALLIANCEAPPLYINFO, this, &PendingApplicationView::onApplications);
    addListener(ServerEventType::PROCESSALLIANCEAPPLY, this, &PendingApplicationView::onAnswered);
    addListener(LogicEventType::CONNECTED, this, &PendingApplicationView::initData);
}

void PendingApplicationView::initData()
{
    MessageSender::ins().GetAllianceApplyInfo(AllianceLogic::ownId());
}

void PendingApplicationView::onApplications(const Message& reply)
{
    if (reply.isSuccess())
    {
        const Record& letters = reply.getRecord("applyinfo");
        currArr = letters.getList("joinlist");
        currArr2 = letters.getInts("pointlist");
        currArr2.resize(currArr.size()); // Whoever's prestige is missing has none.
        list->fill(currArr.size());
    }
}

void PendingApplicationView::buildRow(std::size_t index, AllianceRow& row)
{
    const Record& application = currArr[index];
    const std::string& name = application.getText("name");
    row.addText(0, name);
    row.addText(1, NumUtil::withCommas(currArr2[index]), 18);
    row.addText(2, timeToStr(application.getRecord("applyform").getNumber("time")), 18);
    row.addAnswers(index, name);
}

void PendingApplicationView::onButton(DisplayObject& button)
{
    if (const auto* const answer = AllianceRow::dataOf<AllianceRow::Answer>(&button))
    {
        const int applicant = currArr.at(answer->index).getRecord("applyform").getInt("id");
        MessageSender::ins().ProcessAllianceApply(applicant, AllianceLogic::ownId(), answer->flag());
    }
}

void PendingApplicationView::onAnswered(const Message& reply)
{
    if (reply.isSuccess())
    {
        MsgBox::ins().showMsg(L("0113129"));
        initData();
    }
}
