#include "module/comp/PopupConfirmView.h"

#include "core/layer/LayerType.h"

#include <utility>

PopupConfirmView::PopupConfirmView(std::string question, std::string okText, std::string cancelText)
    : PopupQuestionView(std::move(question), std::move(okText), std::move(cancelText))
{
    layerType = LayerType::POPUP;
}

void PopupConfirmView::initUI()
{
    PopupQuestionView::initUI();
    buildTitle({44, 40, 440, 130});
    buildButtons(105);
    centerPivot();
}

void PopupConfirmView::show()
{
    PopupQuestionView::show();
    appear();
}

void PopupConfirmView::answer(std::string_view type)
{
    dispatchEvent(type, {}, true);
}
