#include "module/optioin/OptionList.h"

#include "conf/PlugEventType.h"

void OptionList::initUI()
{
    OptionBase::initUI();
    const float top = buildFrame(L("0156000")).y();
    soundBtn = &buildEntry("0156004", top + 100);
    soundBtn->setName("button_sound");
    exitBtn = &buildEntry("0156005", top + 200);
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
    if (event.target == soundBtn)
    {
        open(OptionPage::sound);
    }
    else if (event.target == exitBtn)
    {
        playTapSound();
        sendEvent(PlugEventType::EXIT_GAME);
    }
}
