#include "module/mail/MailTabBar.h"

#include "conf/PlugEventType.h"
#include "module/comp/SelectGroup.h"
#include "module/mail/MailLogic.h"

namespace
{

enum Tab
{
    inbox,
    reports,
    sent
};

} // namespace

void MailTabBar::initUI()
{
    constexpr float gap = 5;
    constexpr float tabsHeight = 51;
    buildImage("comp_hr", 0, H - 12, static_cast<float>(stageW));
    tabs = &buildTabBar(
        {.up = "comp_button_tab_up_1s",
         .down = "comp_button_tab_down_1s",
         .tabs = {{L("0114004"), "tab_inbox"}, {L("0114005"), "tab_reports"}, {L("0114006"), "tab_sent"}},
         .y = H - tabsHeight - 10,
         .gap = gap});
    tabs->setX((static_cast<float>(stageW) - tabs->width()) / 2);
}

void MailTabBar::addListeners()
{
    View::addListeners();
    tabs->addEventListener(UiEvent::change, this, &MailTabBar::onChange);
    addListener(PlugEventType::MAIL_OPEN_INBOX, this, &MailTabBar::onInbox);
    addListener(PlugEventType::MAIL_OPEN_SENT, this, &MailTabBar::onSent);
}

void MailTabBar::onInbox()
{
    tabs->setSelectIndex(inbox);
}

void MailTabBar::onSent()
{
    tabs->setSelectIndex(sent);
}

void MailTabBar::onChange(Event& event)
{
    event.stop();
    MailLogic& mails = MailLogic::ins();
    switch (tabs->selectIndex())
    {
    case inbox:
        mails.reqInboxMail(0);
        break;
    case reports:
        mails.reqReportMail(0);
        break;
    case sent:
        mails.reqSentMail(0);
        break;
    default:
        return;
    }
    mails.reqAllUnread();
    sendEvent(PlugEventType::MAIL_LIST_QUIT_EDIT);
}
