#pragma once

#include "module/comp/PopupFrameView.h"

#include <string>

/// Base of the small popups that ask one question: a title above, OK and Cancel below. It grows out of the
/// middle of the stage, answers once, shrinks away and disposes of itself.
class PopupQuestionView : public PopupFrameView
{
protected:
    PopupQuestionView(std::string title, std::string okLabel, std::string cancelLabel);

    void buildTitle(const Rect& area);
    void buildButtons(float aboveBottom);

    /// Lets the popup grow about its middle; the last thing to do in initUI().
    void centerPivot();
    void appear();

    void onTriggered(Event& event) final;

    /// Tells the owner: `type` is "ok" or "cancel".
    virtual void answer(std::string_view type) = 0;

private:
    void disappear();

    std::string title;
    std::string okLabel;
    std::string cancelLabel;
    Button* okBtn = nullptr;
    Button* cancelBtn = nullptr;
    bool isClosing = false;
};
