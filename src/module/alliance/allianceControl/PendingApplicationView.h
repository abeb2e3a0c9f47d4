#pragma once

#include "module/alliance/SidePanel.h"
#include "net/protocol/Record.h"

#include <vector>

class AllianceList;
class AllianceRow;
struct Message;

/// The lords who want to join, and what the officers answer them.
class PendingApplicationView : public SidePanel
{
public:
    PendingApplicationView();

    /// "5/3" for the 5th of March in the device's time zone.
    static std::string timeToStr(std::int64_t second);

protected:
    void initUI() override;
    void addListeners() override;
    void initData() override;
    void onButton(DisplayObject& button) override;

private:
    void buildRow(std::size_t index, AllianceRow& row);
    void onApplications(const Message& reply);
    void onAnswered(const Message& reply);

    std::vector<Record> currArr;
    std::vector<int> currArr2; ///< The prestige of each.
    AllianceList* list = nullptr;
};
