#include "module/mail/MailPaper.h"

#include "core/layer/LayerType.h"

MailPaper::MailPaper()
{
    layerType = LayerType::POPUP;
}

void MailPaper::initUI()
{
    View::initUI();
    const auto width = static_cast<float>(stageW);
    buildImage("sub_bg", 0, 0, width, static_cast<float>(stageH)).setTouchable(true);
    buildImage("sub_head_bg_tab_none", 0, 0, width);
    backBtn = &buildButton({.picture = "comp_button_back", .x = 12, .y = 9, .name = "button_back"});
}

void MailPaper::onTriggered(Event& event)
{
    event.stopAtOnce();
    playTapSound();
    if (event.target == backBtn)
    {
        slideOut();
    }
    else
    {
        onButton(*event.target);
    }
}

void MailPaper::slideOut()
{
    if (isLeaving())
    {
        return;
    }
    setLeaving(true);
    engine::FrameClock::ins()
        .tween(*this, slideSeconds, Easing::easeOut)
        .moveToX(static_cast<float>(stageW))
        .fadeTo(0)
        .then(*this,
              [this]
              {
                  onLeft();
                  dispose();
              });
}
