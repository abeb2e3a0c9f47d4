#pragma once

#include "core/view/View.h"
#include "module/mail/MailItem.h"

/// A mail in its list. While the player is marking mails, it shows its mark.
class MailListItem : public View
{
public:
    static constexpr float H = 112;
    static constexpr float width = 512;

    explicit MailListItem(MailItem mail);

    bool isSelected() const;
    void setSelected(bool isMarked);

    const MailItem data;

protected:
    void initUI() override;
    void addListeners() override;

private:
    void onEnterEdit();
    void onQuitEdit();
    void onSelectAll(double isMarked);
    void showMark(bool isShown);

    SelectButton* mark = nullptr;
    Image* unreadMark = nullptr;
};
