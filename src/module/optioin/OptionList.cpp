#include "module/optioin/OptionList.h"

#include "conf/PlugEventType.h"
#include "module/sign/SignPlug.h"

void OptionList::initUI()
{
    OptionBase::initUI();
    float y = buildFrame(L("0156000")).y() + 100;
    if (SignPlug::ins().isSysID == 1)
    {
        linkBtn = &buildEntry("0156001", y);
        linkBtn->setName("button_link_account");
        y += 100;
    }
    soundBtn = &buildEntry("0156004", y);
    soundBtn->setName("button_sound");
    exitBtn = &buildEntry("0156005", y + 100);
    exitBtn->setName("button_exit");
}

Button& OptionList::buildEntry(std::string_view textId, float y)
{
    Button& button = buildButton("comp_button_blue_247_69_up", "comp_button_blue_247_69_down", L(textId), 0,
                                 y, 22, engine::white);
    button.setX((static_cast<float>(stageW) - button.width()) / 2);
    return button;
}

void OptionList::onTriggered(Event& event)
{
    event.stop();
    if (linkBtn && event.target == linkBtn)
    {
        open(OptionPage::linkAccount);
    }
    else if (event.target == soundBtn)
    {
        open(OptionPage::sound);
    }
    else if (event.target == exitBtn)
    {
        playTapSound();
        sendEvent(PlugEventType::EXIT_GAME);
    }
}
