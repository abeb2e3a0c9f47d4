#pragma once

#include "core/view/SingleView.h"
#include "module/msgBox/BoxView.h"

#include <string>

/// A question with OK and Cancel. Cancel closes the box; what OK does is up to whoever asks:
///
///     MsgChooseBox::ins().showMsg(L("0122005"));
///     MsgChooseBox::ins().okBtn->addEventListener(UiEvent::triggered, this,
///     &FalconView::onReleaseConfirmed);
///
/// with a handler that calls `MsgChooseBox::ins().close()`.
class MsgChooseBox : public SingleView<MsgChooseBox, BoxView>
{
public:
    static constexpr std::string_view CANCELEVENT = "cancelevent";

    /// Drops the handlers of the question before.
    void showMsg(const std::string& msg);
    void close() override;

    Button* okBtn = nullptr; ///< There from the first question on.

protected:
    void onTriggered(Event& event) override;

private:
    void build();

    TextField* message = nullptr;
    Button* cancelBtn = nullptr;
};
