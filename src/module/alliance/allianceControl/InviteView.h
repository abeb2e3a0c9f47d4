#pragma once

#include "module/alliance/SidePanel.h"
#include "net/protocol/Record.h"

#include <vector>

class AllianceList;
class AllianceRow;
class NameEntry;
struct Message;

/// Where officers invite lords by name, and take invitations back.
class InviteView : public SidePanel
{
public:
    InviteView();

    /// "05/03  09:07" for the 5th of March in the device's time zone.
    static std::string changeTime(std::int64_t second);

protected:
    void initUI() override;
    void addListeners() override;
    void initData() override;
    void onButton(DisplayObject& button) override;

private:
    void buildRow(const Record& invitation, AllianceRow& row);
    void invite();
    void onInvitations(const Message& reply);
    void onChanged(const Message& reply);

    std::vector<Record> currArr;
    AllianceList* list = nullptr;
    NameEntry* entry = nullptr;
};
