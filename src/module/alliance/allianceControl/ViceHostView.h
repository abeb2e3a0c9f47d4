#pragma once

#include "module/alliance/AllianceMember.h"
#include "module/alliance/SidePanel.h"

#include <vector>

class ColumnList;
class ColumnRow;
class SelectGroup;
struct Message;

/// Where the host makes members vice hosts, and vice hosts members.
class ViceHostView : public SidePanel
{
public:
    ViceHostView();

protected:
    void initUI() override;
    void addListeners() override;
    void askServer() override;
    void onButton(DisplayObject& button) override;

private:
    void onTabChosen(Event& event);
    void showTab();
    void fillList();
    void buildRow(std::size_t index, ColumnRow& row);
    void onMembers(const Message& reply);
    void onChanged(const Message& reply);

    bool areMembersShown() const;
    const std::vector<AllianceMember>& currArr() const { return areMembersShown() ? memberArr : hostArr; }

    std::vector<AllianceMember> memberArr;
    std::vector<AllianceMember> hostArr;
    SelectGroup* tabs = nullptr;
    Container* content = nullptr;
    ColumnList* list = nullptr; ///< Of the chosen tab.
};
