#pragma once

#include "conf/CommonEventType.h"
#include "module/comp/PopupFrameView.h"

#include <string>

/// Base of the small popups that ask one question: a title above, OK and Cancel below. It answers once and
/// closes.
class PopupQuestionView : public PopupFrameView
{
protected:
    PopupQuestionView(std::string title, std::string okLabel, std::string cancelLabel);

    void buildQuestion(const Rect& area);
    void buildButtons(float aboveBottom);
    void onTriggered(Event& event) final;

    /// Tells the owner: `type` is a CommonEventType.
    virtual void answer(std::string_view type) = 0;

private:
    std::string title;
    std::string okLabel;
    std::string cancelLabel;
    Button* okBtn = nullptr;
    Button* cancelBtn = nullptr;
};
