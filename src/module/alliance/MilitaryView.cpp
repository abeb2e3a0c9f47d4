#include "module/alliance/MilitaryView.h"

#include "module/alliance/AllianceLogic.h"
#include "net/ServerEventType.h"
#include "net/requests/MessageSender.h"
#include "utils/NumUtil.h"

MilitaryView::MilitaryView()
{
    columns = {{L("0113038"), 10, 62}, {L("0113039"), 76, 314}, {L("0113040"), 398, 92, TextAlign::right}};
}

void MilitaryView::addListeners()
{
    LogView::addListeners();
    addListener(ServerEventType::GETALLIANCEWARLOG, this, &MilitaryView::onLogs);
}

void MilitaryView::askServer()
{
    MessageSender::ins().GetAllianceWarLogs(AllianceLogic::ownId());
}

void MilitaryView::buildRow(const Record& log, ColumnRow& row)
{
    constexpr int warCode = 1180;
    const bool isWar = log.getInt("ver") == warCode;
    row.addText(0, L(isWar ? "0113041" : "0113043"), 20, isWar ? parchment::warning : parchment::gain);
    row.addSentence(1,
                    log.getText("sourcename") + L(isWar ? "0113042" : "0113044") + log.getText("targetname"));
    row.addText(2, NumUtil::second3Date(static_cast<std::uint32_t>(log.getNumber("time"))), 18);
}
