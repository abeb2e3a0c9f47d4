#include "module/alliance/LogView.h"

#include "module/alliance/AllianceLogic.h"
#include "module/alliance/PagePlace.h"
#include "module/comp/ColumnList.h"
#include "net/protocol/Message.h"

void LogView::initUI()
{
    View::initUI();
    list = &addChild<ColumnList>(ColumnList::Settings{.top = alliancePageTop + 8,
                                                      .columns = columns,
                                                      .buildRow = [this](std::size_t index, ColumnRow& row)
                                                      { buildRow(logsArr[index], row); }});
}

void LogView::addListeners()
{
    View::addListeners();
    addListener(AllianceLogic::CHANGED, this, &LogView::askServer);
}

void LogView::onLogs(const Message& reply)
{
    if (reply.isSuccess())
    {
        const std::vector<Record>& logs = reply.getList("logs");
        logsArr.assign(logs.rbegin(), logs.rend());
        list->fill(logsArr.size());
    }
}
