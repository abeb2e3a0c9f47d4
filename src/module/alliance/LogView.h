#pragma once

#include "core/view/View.h"
#include "module/comp/ColumnRow.h"
#include "net/protocol/Record.h"

#include <vector>

class ColumnList;
struct Message;

/// Base of the alliance's two logs. The server sends a log whole, the oldest record first; players read the
/// newest first.
class LogView : public View
{
protected:
    void initUI() override;
    void addListeners() override;

    virtual void buildRow(const Record& log, ColumnRow& row) = 0;

    void onLogs(const Message& reply);

    std::vector<ColumnRow::Column> columns; ///< Set them in the constructor.

private:
    std::vector<Record> logsArr;
    ColumnList* list = nullptr;
};
