#include "module/mail/BottomBar.h"

#include "Assets.h"
#include "conf/LogicEventType.h"
#include "conf/PlugEventType.h"
#include "module/comp/RadioLines.h"
#include "module/comp/SelectButton.h"
#include "module/mail/MailLogic.h"

namespace
{

constexpr float left = 20;
constexpr float buttonY = 13;
constexpr float firstButtonX = 228;
constexpr float secondButtonX = 401;

} // namespace

void BottomBar::initUI()
{
    buildImage(Assets::getTexture("mail_bottom_bar_bg"), 0, 0, static_cast<float>(stageW)).setTouchable(true);
    buildCounts();
    allBox = &buildSelectButton({.up = "comp_button_check_up",
                                 .down = "comp_button_check_down",
                                 .x = left + 8,
                                 .y = 28,
                                 .name = "check_all"});
    widen(*allBox, 96, 70);
    const auto build = [this](std::string_view textId, std::string color, float x, std::string name)
    {
        return &buildButton({.picture = "comp_button_" + color + "_153_69",
                             .caption = L(textId),
                             .x = x,
                             .y = buttonY,
                             .size = 20,
                             .name = std::move(name)});
    };
    emptyBtn = build("0114009", "blue", firstButtonX, "button_empty");
    writeBtn = build("0114010", "blue", secondButtonX, "button_write");
    deleteBtn = build("0114011", "blue", firstButtonX, "button_delete");
    readBtn = build("0114012", "blue", secondButtonX, "button_mark_read");
    showEditing(false);
}

void BottomBar::buildCounts()
{
    const auto build = [this](std::string_view textId, float y)
    {
        return &buildText({.text = "0" + L(textId),
                           .area = {left, y, 200, 28},
                           .size = 18,
                           .color = wood::text,
                           .align = TextAlign::left});
    };
    totalText = build("0114007", 20);
    unreadText = build("0114008", 48);
}

void BottomBar::addListeners()
{
    View::addListeners();
    addListener(PlugEventType::MAIL_LIST_ENTER_EDIT, this, &BottomBar::onEnterEdit);
    addListener(PlugEventType::MAIL_LIST_QUIT_EDIT, this, &BottomBar::onQuitEdit);
    addListener(LogicEventType::MAIL_LIST, this, &BottomBar::onMails);
    addListener(LogicEventType::MAIL_ALL_UNREAD, this, &BottomBar::onUnread);
}

void BottomBar::onEnterEdit()
{
    showEditing(true);
}

void BottomBar::onQuitEdit()
{
    showEditing(false);
    allBox->setSelected(false);
}

void BottomBar::showEditing(bool isEditing)
{
    for (DisplayObject* const each :
         std::initializer_list<DisplayObject*>{totalText, unreadText, emptyBtn, writeBtn})
    {
        each->setVisible(!isEditing);
    }
    for (DisplayObject* const each : std::initializer_list<DisplayObject*>{allBox, deleteBtn, readBtn})
    {
        each->setVisible(isEditing);
    }
}

void BottomBar::onMails()
{
    const MailLogic& mails = MailLogic::ins();
    totalText->setText(std::to_string(mails.totalCountOfCurrentType()) + L("0114007"));
    emptyBtn->setVisible(!mails.isEditList && mails.totalCountOfCurrentType() != 0);
    allBox->setSelected(false); // Nothing on the new page is marked.
}

void BottomBar::onUnread()
{
    const MailLogic& mails = MailLogic::ins();
    const auto count = mails.unread.find(mails.mailListType());
    if (count != mails.unread.end())
    {
        unreadText->setText(std::to_string(count->second) + L("0114008"));
    }
}

void BottomBar::onTriggered(Event& event)
{
    event.stop();
    MailLogic& mails = MailLogic::ins();
    if (event.target == allBox)
    {
        sendEvent(PlugEventType::MAIL_LIST_SELECTE_ALL, allBox->isSelected() ? 1 : 0);
        return;
    }
    playTapSound();
    if (event.target == emptyBtn)
    {
        mails.emptyCurrentTypeMails();
    }
    else if (event.target == writeBtn)
    {
        sendEvent(PlugEventType::MAIL_OPEN_WRITE_MAIL);
    }
    else if (event.target == deleteBtn)
    {
        mails.deleteSelectedMails();
        sendEvent(PlugEventType::MAIL_LIST_QUIT_EDIT);
    }
    else if (event.target == readBtn)
    {
        mails.markAsRead();
        sendEvent(PlugEventType::MAIL_LIST_QUIT_EDIT);
    }
}
