#pragma once

#include "net/LinkView.h"

/// Shows the link to the server by the waiting overlay and the message box.
class LinkBoxes : public LinkView
{
public:
    void showWaiting(const std::string& text) override;
    void hideWaiting() override;
    bool isWaiting() const override;
    void showMessage(const std::string& text) override;
    void warn(const std::string& text) override;
};
