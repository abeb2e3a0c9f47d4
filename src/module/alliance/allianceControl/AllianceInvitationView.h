#pragma once

#include "module/alliance/SidePanel.h"
#include "net/protocol/Record.h"

#include <vector>

class AllianceList;
class AllianceRow;
struct Message;

/// The alliances that want to be friends, and what the officers answer them.
class AllianceInvitationView : public SidePanel
{
public:
    AllianceInvitationView();

protected:
    void initUI() override;
    void addListeners() override;
    void initData() override;
    void onButton(DisplayObject& button) override;

private:
    void buildRow(std::size_t index, AllianceRow& row);
    void onRequests(const Message& reply);
    void onAnswered(const Message& reply);

    std::vector<Record> requests;
    AllianceList* list = nullptr;
};
