#pragma once

#include "module/mail/MailPaper.h"
#include "module/mail/MailResultLogic.h"

#include <optional>

class Slip;

/// One mail of the inbox or of those that the player has sent.
class ReadMail : public MailPaper
{
protected:
    void initUI() override;
    void addListeners() override;
    void onButton(const DisplayObject& button) override;
    void onLeft() override;

private:
    void buildHead();
    void buildButtons();
    void onMail(const MailInfo& mail);
    void showContent();
    void placeButtons(bool canClaim);
    void reply();
    void forward();

    std::optional<Report> letter;
    TextField* titleText = nullptr;
    TextField* nameText = nullptr;
    TextField* timeText = nullptr;
    Image* sketch = nullptr; ///< Only below a short letter.
    Slip* paper = nullptr;
    TextField* contentText = nullptr;
    Button* previousBtn = nullptr;
    Button* nextBtn = nullptr;
    Button* replyBtn = nullptr;
    Button* forwardBtn = nullptr;
    Button* deleteBtn = nullptr;
    Button* claimBtn = nullptr;
};
