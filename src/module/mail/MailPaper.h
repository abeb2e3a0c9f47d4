#pragma once

#include "core/view/View.h"

#include <vector>

struct LetterDraft;

/// Base of what opens above the mailbox, or above whatever else leads to a letter: a page of its own that
/// takes every touch and slides out to the right. Buttons on it are nobody else's business.
class MailPaper : public View
{
public:
    /// Without anything below it, `show()` opens it as a popup.
    MailPaper();

protected:
    /// The ground, the band of the head, and the way back.
    void initUI() override;
    void onTriggered(Event& event) final;

    /// Any button but the way back.
    virtual void onButton(const DisplayObject& button) = 0;

    /// The lists may have changed.
    virtual void onLeft() {}

    void slideOut();

    /// Makes room for a new letter at once.
    void write(const LetterDraft& draft);

    /// Places the buttons of the foot that are shown, with equal gaps.
    static void spread(const std::vector<Button*>& buttons);

    static constexpr float headHeight = 87;
    double slideSeconds = 0.18;

private:
    Button* backBtn = nullptr;
};
