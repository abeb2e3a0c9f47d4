#pragma once

#include "core/view/View.h"

/// Inbox, reports and sent mails. Choosing one asks for its first page.
class MailTabBar : public View
{
public:
    static constexpr float Y = 87;
    static constexpr float H = 66;

protected:
    void initUI() override;
    void addListeners() override;

private:
    void onInbox();
    void onSent();
    void onChange(Event& event);

    SelectGroup* tabs = nullptr;
};
