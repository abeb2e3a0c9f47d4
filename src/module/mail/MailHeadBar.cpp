#include "module/mail/MailHeadBar.h"

#include "conf/GameDefine.h"
#include "conf/PlugEventType.h"
#include "module/mail/MailLogic.h"

void MailHeadBar::initUI()
{
    constexpr float buttonWidth = 167;
    const auto width = static_cast<float>(stageW);
    buildImage("sub_head_bg_tab", 0, 0, width);
    homeBtn = &buildButton({.picture = "comp_button_home",
                            .x = GameDefine::HOME_X,
                            .y = GameDefine::HOME_Y,
                            .name = "button_home"});
    const float left = homeBtn->x() + homeBtn->width();
    const float right = width - buttonWidth - GameDefine::HOME_X;
    buildTitle({.text = L("0114001"), .area = {left, homeBtn->y(), right - left, homeBtn->height()}});
    editBtn = &buildButton({.picture = "comp_button_blue_167_69",
                            .caption = L("0114002"),
                            .x = right,
                            .y = 9,
                            .name = "button_edit"});
}

void MailHeadBar::addListeners()
{
    View::addListeners();
    addListener(PlugEventType::MAIL_LIST_ENTER_EDIT, this, &MailHeadBar::onEnterEdit);
    addListener(PlugEventType::MAIL_LIST_QUIT_EDIT, this, &MailHeadBar::onQuitEdit);
}

void MailHeadBar::onTriggered(Event& event)
{
    event.stop();
    playTapSound();
    if (event.target == homeBtn)
    {
        sendEvent(PlugEventType::OPEN_HOME);
        return;
    }
    sendEvent(MailLogic::ins().isEditList ? PlugEventType::MAIL_LIST_QUIT_EDIT
                                          : PlugEventType::MAIL_LIST_ENTER_EDIT);
}

void MailHeadBar::onEnterEdit()
{
    MailLogic::ins().isEditList = true;
    editBtn->setCaption(L("0114003"));
}

void MailHeadBar::onQuitEdit()
{
    MailLogic::ins().isEditList = false;
    editBtn->setCaption(L("0114002"));
}
