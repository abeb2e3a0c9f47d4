#include "module/mail/MailView.h"

#include "conf/LogicEventType.h"
#include "conf/PlugEventType.h"
#include "core/layer/LayerType.h"
#include "module/mail/BottomBar.h"
#include "module/mail/MailHeadBar.h"
#include "module/mail/MailList.h"
#include "module/mail/MailLogic.h"
#include "module/mail/MailTabBar.h"
#include "module/mail/ReadMail.h"
#include "module/mail/ReadReport.h"
#include "module/mail/WriteMail.h"

MailView::MailView()
{
    layerType = LayerType::SUB;
}

void MailView::initUI()
{
    View::initUI();
    const auto width = static_cast<float>(stageW);
    const auto height = static_cast<float>(stageH);
    buildImage("sub_bg", 0, 0, width, height).setTouchable(true);
    addChild<MailHeadBar>();
    addChild<MailTabBar>().setY(MailTabBar::Y);
    addChild<MailList>().setY(MailTabBar::Y + MailTabBar::H);
    addChild<BottomBar>().setY(height - BottomBar::H);
    subContainer = &addChild<Container>();
}

void MailView::addListeners()
{
    View::addListeners();
    addListener(PlugEventType::MAIL_OPEN_WRITE_MAIL, this, &MailView::onWrite);
    addListener(PlugEventType::MAIL_OPEN_READ_MAIL, this, &MailView::onRead);
    addListener(PlugEventType::MAIL_OPEN_SENT, this, &MailView::onRead);
    addListener(PlugEventType::MAIL_OPEN_READ_REPORT, this, &MailView::onReadReport);
    addListener(LogicEventType::MAIL_LIST, this, &MailView::onListed);
    addListener(MailLogic::ARRIVED, this, &MailView::onArrived);
}

/// The pages come when the mailbox has arrived.
void MailView::initData()
{
    constexpr double untilOpen = 0.5;
    delayCall(untilOpen, [this] { sendEvent(PlugEventType::MAIL_OPEN_INBOX); });
}

void MailView::onWrite(const LetterDraft& draft)
{
    auto& sheet = subContainer->addChild<WriteMail>();
    sheet.update(draft);
    sheet.addEventListener(UiEvent::removed, this, &MailView::listNews);
}

void MailView::onRead()
{
    subContainer->addChild<ReadMail>();
}

void MailView::onReadReport()
{
    subContainer->addChild<ReadReport>();
}

void MailView::onListed()
{
    hasNews = false;
}

void MailView::onArrived()
{
    hasNews = true;
    listNews();
}

/// The newest mails stand on the first page. Whoever reads, writes or marks isn't disturbed.
void MailView::listNews()
{
    MailLogic& mails = MailLogic::ins();
    if (hasNews && mails.mailListPos() == 0 && !mails.isEditList && subContainer->childCount() == 0)
    {
        mails.reqCurrentTypeMails(0);
    }
}
