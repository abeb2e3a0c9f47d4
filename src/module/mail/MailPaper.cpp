#include "module/mail/MailPaper.h"

#include "conf/PlugEventType.h"
#include "core/layer/LayerType.h"
#include "module/mail/WriteMail.h"

#include <cmath>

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

void MailPaper::write(const LetterDraft& draft)
{
    sendEvent(PlugEventType::MAIL_OPEN_WRITE_MAIL, draft);
    dispose();
}

void MailPaper::spread(const std::vector<Button*>& buttons)
{
    float gaps = 1;
    float room = static_cast<float>(stageW);
    for (const Button* const button : buttons)
    {
        gaps += button->isVisible() ? 1 : 0;
        room -= button->isVisible() ? button->width() : 0;
    }
    const float gap = std::floor(room / gaps);
    float x = gap;
    for (Button* const button : buttons)
    {
        if (button->isVisible())
        {
            button->setX(x);
            x += button->width() + gap;
        }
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
