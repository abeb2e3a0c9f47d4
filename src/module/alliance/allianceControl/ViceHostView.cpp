#include "module/alliance/allianceControl/ViceHostView.h"

#include "module/alliance/AllianceLogic.h"
#include "module/alliance/AllianceMember.h"
#include "module/alliance/MemberLogic.h"
#include "module/alliance/RowActions.h"
#include "module/comp/ColumnList.h"
#include "module/comp/SelectGroup.h"
#include "net/ProtocolCode.h"
#include "net/RequestEvents.h"
#include "net/ServerEventType.h"
#include "net/protocol/Message.h"
#include "net/requests/MessageSender.h"

#include <algorithm>
#include <iterator>

namespace
{

constexpr int membersTab = 0;

} // namespace

ViceHostView::ViceHostView() : SidePanel("0113032")
{
}

void ViceHostView::initUI()
{
    SidePanel::initUI();
    tabs = &buildTabBar({.up = "comp_button_tab_up_146_51",
                         .down = "comp_button_tab_down_146_51",
                         .tabs = {{L("0113051"), "tab_plain_members"}, {L("0113052"), "tab_vice_hosts"}},
                         .x = 24,
                         .y = pageTop - 2,
                         .gap = -10,
                         .size = 18});
    tabs->setIndex(membersTab, Announce::no);
    tabs->addEventListener(UiEvent::change, this, &ViceHostView::onTabChosen);
    content = &addChild<Container>();
    showTab();
}

void ViceHostView::addListeners()
{
    SidePanel::addListeners();
    addListener(ServerEventType::GETALLIANCEMEMBERS, this, &ViceHostView::onMembers);
    addListener(ServerEventType::CHGUSERALLIANCERANK, this, &ViceHostView::onChanged);
    addListener(refusalOf(ProtocolCode::ChgUserAllianceRank), this, &ViceHostView::askServer);
}

void ViceHostView::askServer()
{
    MemberLogic::ins().getMemberList(AllianceLogic::ownId());
}

bool ViceHostView::areMembersShown() const
{
    return tabs->selectIndex() == membersTab;
}

void ViceHostView::onMembers(const Message& reply)
{
    const auto members = MemberLogic::ownMembers(reply);
    if (!members)
    {
        return;
    }
    const auto withRole = [&members](int role)
    {
        std::vector<AllianceMember> found;
        std::ranges::copy_if(*members, std::back_inserter(found),
                             [role](const AllianceMember& each) { return each.role == role; });
        return found;
    };
    memberArr = withRole(AllianceMember::member);
    hostArr = withRole(AllianceMember::viceHost);
    fillList();
}

void ViceHostView::onTabChosen(Event& event)
{
    event.stop(); // The screen below has tabs of its own.
    showTab();
}

void ViceHostView::showTab()
{
    content->disposeChildren();
    list = &content->addChild<ColumnList>(
        ColumnList::Settings{.top = pageTop + 58,
                             .columns = {{"", 0, 50, TextAlign::center}, {L("0113045"), 64, 320}},
                             .buildRow = [this](std::size_t index, ColumnRow& row) { buildRow(index, row); },
                             .hasPager = areMembersShown()});
    fillList();
}

/// An alliance has no more vice hosts than fit one page.
void ViceHostView::fillList()
{
    const std::size_t count = currArr().size();
    list->fill(areMembersShown() ? count : std::min(count, ColumnList::pageSize));
}

void ViceHostView::buildRow(std::size_t index, ColumnRow& row)
{
    const AllianceMember& member = currArr()[index];
    row.addText(0, std::to_string(index + 1));
    row.addText(1, member.name);
    if (areMembersShown())
    {
        addAction(row, "accept", 0, "appoint_" + member.name, member);
    }
    else
    {
        addAction(row, "refuse", 0, "depose_" + member.name, member);
    }
}

void ViceHostView::onButton(DisplayObject& button)
{
    if (const auto* const member = ColumnRow::dataOf<AllianceMember>(&button))
    {
        const int flag = areMembersShown() ? 1 : 0;
        MessageSender::ins().ChgUserAllianceRank(AllianceLogic::ownId(), static_cast<int>(member->id),
                                                 member->name, flag);
    }
}

void ViceHostView::onChanged(const Message& reply)
{
    if (reply.isSuccess())
    {
        tabs->setIndex(membersTab, Announce::no);
        showTab();
        askServer();
    }
}
