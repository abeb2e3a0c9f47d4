#include "module/alliance/allianceControl/DiplomacyView.h"

#include "module/alliance/AllianceLogic.h"
#include "module/alliance/RowActions.h"
#include "module/alliance/allianceControl/NameEntry.h"
#include "module/comp/ColumnList.h"
#include "module/comp/TextInput.h"
#include "module/msgBox/MsgBox.h"
#include "module/msgBox/MsgChooseBox.h"
#include "module/msgBox/MsgTips.h"
#include "net/ProtocolCode.h"
#include "net/RequestEvents.h"
#include "net/ServerEventType.h"
#include "net/protocol/Message.h"
#include "net/requests/MessageSender.h"

namespace
{

constexpr int byName = 0;

} // namespace

DiplomacyView::DiplomacyView() : SidePanel("0113030")
{
}

void DiplomacyView::initUI()
{
    SidePanel::initUI();
    buildSection(friends, "0113144", "friend", pageTop);
    buildSection(enemies, "0113145", "enemy", friends.list->bottom() + 14);
}

void DiplomacyView::buildSection(Section& section, std::string_view titleId, const std::string& name,
                                 float top)
{
    section.list = &addChild<ColumnList>(ColumnList::Settings{
        .top = top + NameEntry::height,
        .height = 250,
        .rowHeight = 60,
        .columns = {{L(titleId), 0, ColumnList::width, TextAlign::center}},
        .buildRow =
            [&section](std::size_t index, ColumnRow& row)
        {
            const Record& alliance = section.alliances[index];
            row.addText(0, alliance.getText("name"));
            addAction(row, "refuse", 0, "end_" + alliance.getText("name"), alliance.getInt("id"));
        },
        .hasPager = false,
        .parchmentAbove = NameEntry::height});
    section.entry = &addChild<NameEntry>(L(titleId), name);
    section.entry->setPosition(left + 10, top + NameEntry::margin);
    fix(section.entry->input());
}

void DiplomacyView::addListeners()
{
    SidePanel::addListeners();
    addListener(ServerEventType::GETDIDUIALLIANCEINFO, this, &DiplomacyView::onRelations);
    addListener(ServerEventType::REQFRIENDALLIANCE, this, &DiplomacyView::treatmentBack);
    addListener(ServerEventType::SETENEMYALLIANCE, this, &DiplomacyView::treatmentBack);
    addListener(ServerEventType::FREEALLIANCERELATION, this, &DiplomacyView::treatmentBack);
    addListener(refusalOf(ProtocolCode::FreeAllianceRelation), this, &DiplomacyView::askServer);
    addListener(BoxView::SHOWBOX, this, &DiplomacyView::onShowBox);
    addListener(BoxView::CLOSEBOX, this, &DiplomacyView::onCloseBox);
}

void DiplomacyView::askServer()
{
    MessageSender::ins().GetDiDuiAllianceInfo(AllianceLogic::ownId());
}

void DiplomacyView::onRelations(const Message& reply)
{
    if (!reply.isSuccess())
    {
        return;
    }
    const Record& relations = reply.getRecord("redata");
    friends.alliances = relations.getList("friends");
    enemies.alliances = relations.getList("enemys");
    friends.list->fill(friends.alliances.size());
    enemies.list->fill(enemies.alliances.size());
}

void DiplomacyView::onButton(DisplayObject& button)
{
    const std::string& friendName = friends.entry->input().text();
    const std::string& enemyName = enemies.entry->input().text();
    if (friends.entry->isButton(button))
    {
        if (isNamed(friendName))
        {
            MessageSender::ins().ReqFriendAlliance(AllianceLogic::ownId(), byName, friendName);
        }
    }
    else if (enemies.entry->isButton(button))
    {
        if (isNamed(enemyName))
        {
            MessageSender::ins().SetEnemyAlliance(AllianceLogic::ownId(), byName, enemyName);
        }
    }
    else if (const int* const alliance = ColumnRow::dataOf<int>(&button))
    {
        onTreatment(*alliance);
    }
}

bool DiplomacyView::isNamed(const std::string& alliance)
{
    if (alliance.empty())
    {
        MsgBox::ins().showMsg("Alliance name cannot be empty");
    }
    return !alliance.empty();
}

void DiplomacyView::onTreatment(int alliance)
{
    confirm(L("0113146"),
            [alliance] { MessageSender::ins().FreeAllianceRelation(AllianceLogic::ownId(), alliance); });
}

void DiplomacyView::treatmentBack(const Message& reply)
{
    if (reply.isSuccess())
    {
        MsgTips::ins().showMsgTips("Successful");
        askServer();
    }
}

/// Boxes open right above the lower entry.
void DiplomacyView::onShowBox()
{
    enemies.entry->input().setVisible(false);
}

void DiplomacyView::onCloseBox()
{
    enemies.entry->input().setVisible(true);
}
