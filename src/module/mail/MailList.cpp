#include "module/mail/MailList.h"

#include "conf/LogicEventType.h"
#include "conf/PlugEventType.h"
#include "display/RowList.h"
#include "module/comp/Panels.h"
#include "module/mail/BottomBar.h"
#include "module/mail/MailListItem.h"
#include "module/mail/MailLogic.h"
#include "module/mail/MailPage.h"
#include "module/mail/MailTabBar.h"
#include "net/ServerEventType.h"

#include <algorithm>

namespace
{

constexpr float edge = 8; ///< The frame of the parchment.

std::string_view openingEvent(int list)
{
    switch (list)
    {
    case MailLogic::MAIL_REPORT:
        return PlugEventType::MAIL_OPEN_READ_REPORT;
    case MailLogic::MAIL_SENT:
        return PlugEventType::MAIL_OPEN_SENT;
    default:
        return PlugEventType::MAIL_OPEN_READ_MAIL;
    }
}

} // namespace

void MailList::initUI()
{
    const float height =
        static_cast<float>(stageH) - MailTabBar::Y - MailTabBar::H - MailPage::H - BottomBar::H;
    addPagePanel(*this, 0, height);
    sketch = &addSketch(*this, height - 2 * edge, Sketch::bridge);
    sketch->setVisible(false);
    list = &addChild<RowList>(Point{MailListItem::width, height - 2 * edge}, MailListItem::H);
    list->setPosition((static_cast<float>(stageW) - MailListItem::width) / 2, edge);
    list->setBarEnabled(true);
    addChild<MailPage>().setY(height);
}

void MailList::addListeners()
{
    View::addListeners();
    addListener(LogicEventType::MAIL_LIST, this, &MailList::onMails);
    addListener(LogicEventType::MAIL_SEND_MAIL, this, &MailList::onSent);
    for (const std::string_view order :
         {ServerEventType::USER_MAIL_DELETE, ServerEventType::USER_MAIL_MARK_AS_READ,
          ServerEventType::USER_MAIL_CLAIM})
    {
        addListener(order, this, &MailList::toTop);
    }
    MailLogic::ins().getSelectedMailsFunc = [this, alive = lifetime()]
    { return alive.expired() ? std::vector<std::int64_t>() : getSelectedMails(); };
}

/// News leave the player where they are.
void MailList::onMails()
{
    const MailLogic& mails = MailLogic::ins();
    const std::pair page(mails.mailListType(), mails.mailListPos());
    list->clearRows();
    rows.clear();
    for (const MailItem& mail : mails.mailList())
    {
        rows.push_back(&list->addRow<MailListItem>(mail));
    }
    if (std::exchange(shownPage, page) != page)
    {
        toTop();
    }
    constexpr std::size_t shortList = 2;
    sketch->setVisible(rows.size() <= shortList);
}

void MailList::toTop()
{
    list->setContentPosition({});
}

void MailList::onSent()
{
    MailLogic::ins().refreshList();
}

std::vector<std::int64_t> MailList::getSelectedMails() const
{
    std::vector<std::int64_t> ids;
    for (const MailListItem* const row : rows)
    {
        if (row->isSelected())
        {
            ids.push_back(row->data.mailid);
        }
    }
    return ids;
}

void MailList::onTriggered(Event& event)
{
    event.stop();
    const auto row = std::ranges::find_if(rows, [&event](const MailListItem* each)
                                          { return event.target->isInside(*each); });
    if (row == rows.end())
    {
        return;
    }
    playTapSound();
    MailLogic& mails = MailLogic::ins();
    if (mails.isEditList)
    {
        (*row)->setSelected(!(*row)->isSelected());
        return;
    }
    if (mails.mailList().empty())
    {
        return; // Others are on their way.
    }
    const auto index = static_cast<int>(row - rows.begin());
    sendEvent(openingEvent(mails.mailListType())); // The screen must be there to hear of the mail.
    mails.readMail(index);
}
