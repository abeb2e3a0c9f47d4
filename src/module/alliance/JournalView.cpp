#include "module/alliance/JournalView.h"

#include "module/alliance/AllianceLogic.h"
#include "module/alliance/JournalText.h"
#include "net/ServerEventType.h"
#include "net/requests/MessageSender.h"
#include "utils/NumUtil.h"

JournalView::JournalView()
{
    columns = {{L("0113039"), 10, 374}, {L("0113040"), 394, 96, TextAlign::right}};
}

void JournalView::addListeners()
{
    LogView::addListeners();
    addListener(ServerEventType::GETALLIANCELOGS, this, &JournalView::onLogs);
}

void JournalView::askServer()
{
    MessageSender::ins().GetAllianceLogs(AllianceLogic::ownId());
}

void JournalView::buildRow(const Record& log, ColumnRow& row)
{
    row.addSentence(0, decodeLog(log));
    row.addText(1, NumUtil::second3Date(static_cast<std::uint32_t>(log.getNumber("time"))), 18);
}
