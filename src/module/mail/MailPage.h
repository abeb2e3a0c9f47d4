#pragma once

#include "core/view/View.h"
#include "module/comp/PageButtons.h"

/// Leads through the pages of the list on show, which the server cuts.
class MailPage : public View
{
public:
    static constexpr float H = 105;

protected:
    void initUI() override;
    void addListeners() override;
    void onTriggered(Event& event) override;

private:
    void onMails();

    std::array<Button*, pageButtons.size()> buttons{};
    TextField* pageText = nullptr;
};
