/*
 * Lays a question area above two buttons and passes the choice to its owner as a bubbling event
 * with an empty payload.
 */
#include "module/comp/PopupConfirmView.h"

#include <utility>

PopupConfirmView::PopupConfirmView(std::string question, std::string okText, std::string cancelText)
    : PopupQuestionView(std::move(question), std::move(okText), std::move(cancelText))
{
}

void PopupConfirmView::initUI()
{
    PopupQuestionView::initUI();
    buildQuestion({44, 40, 440, 130});
    // The question ends 40 + 130 = 170 below the panel's top and the buttons begin at 300 - 105 =
    // 195, so 25 stay free.
    buildButtons(105);
}

void PopupConfirmView::answer(std::string_view type)
{
    dispatchEvent(type, {}, true);
}
