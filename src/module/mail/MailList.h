#pragma once

#include "core/view/View.h"

#include <cstdint>
#include <vector>

class MailListItem;
class RowList;

/// The page of mails, with its pager below.
class MailList : public View
{
protected:
    void initUI() override;
    void addListeners() override;
    void onTriggered(Event& event) override;

private:
    void onMails();
    void onSent();
    std::vector<std::int64_t> getSelectedMails() const;

    Image* sketch = nullptr; ///< Only below a short list.
    RowList* list = nullptr;
    std::vector<MailListItem*> rows;
};
