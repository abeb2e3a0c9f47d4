#pragma once

#include "module/comp/PopupQuestionView.h"

/// Asks for a yes or no, in force, tower and furnace; others ask by confirm(), see MsgChooseBox.h. Its owner
/// hears "ok" or "cancel" on it; the close button says neither.
///
///     auto popup = engine::make<PopupConfirmView>("Reset the tower?");
///     popup->addEventListener(CommonEventType::OK, this, &TowerView::onResetConfirmed);
///     popup->show();
class PopupConfirmView : public PopupQuestionView
{
public:
    explicit PopupConfirmView(std::string title, std::string okLabel = "OK",
                              std::string cancelLabel = "Cancel");

protected:
    void initUI() override;
    void answer(std::string_view type) override;
};
