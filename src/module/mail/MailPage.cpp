#include "module/mail/MailPage.h"

#include "conf/LogicEventType.h"
#include "module/mail/MailLogic.h"
#include "utils/NumUtil.h"

#include <algorithm>

namespace
{

constexpr float fieldWidth = 123;
constexpr float disabledAlpha = 0.4F;

} // namespace

void MailPage::initUI()
{
    constexpr std::array places{50.F, 128.F, 370.F, 448.F};
    constexpr float buttonHeight = 69;
    constexpr float fieldHeight = 44;
    const float middle = (static_cast<float>(stageW) - fieldWidth) / 2;
    for (const PageButton which : pageButtons)
    {
        const auto index = static_cast<std::size_t>(which);
        buttons[index] = &buildButton({.up = pageButtonUp(which),
                                       .down = pageButtonDown(which),
                                       .x = places[index],
                                       .y = (H - buttonHeight) / 2,
                                       .name = pageButtonName(which)});
        buttons[index]->setDisabledAlpha(disabledAlpha);
    }
    buildImage("comp_input_bg_123_44", middle, (H - fieldHeight) / 2);
    pageText = &buildText({.text = "1 / 1",
                           .area = {middle, (H - fieldHeight) / 2, fieldWidth, fieldHeight},
                           .size = 22,
                           .name = "page_text"});
}

void MailPage::addListeners()
{
    View::addListeners();
    addListener(LogicEventType::MAIL_LIST, this, &MailPage::onMails);
}

void MailPage::onMails()
{
    const int page = MailLogic::ins().mailListPos();
    const int pages = MailLogic::ins().pageCount();
    pageText->setText(NumUtil::outOf(page + 1, pages));
    for (const PageButton which : pageButtons)
    {
        buttons[static_cast<std::size_t>(which)]->setEnabled(leadsOn(which, page, pages));
    }
}

void MailPage::onTriggered(Event& event)
{
    event.stop();
    const auto which = pageButtons[std::ranges::find(buttons, event.target) - buttons.begin()];
    const int page = MailLogic::ins().mailListPos();
    const int pages = MailLogic::ins().pageCount();
    const int target = pageBehind(which, page, pages);
    if (target != page && target >= 0 && target < pages)
    {
        playTapSound();
        MailLogic::ins().reqCurrentTypeMails(target);
    }
}
