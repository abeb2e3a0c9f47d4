#pragma once

#include "core/view/View.h"

#include <cstdint>
#include <utility>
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
    void toTop();
    std::vector<std::int64_t> getSelectedMails() const;

    Image* sketch = nullptr; ///< Only below a short list.
    RowList* list = nullptr;
    std::vector<MailListItem*> rows;
    std::pair<int, int> shownPage; ///< Its list, and its place there.
};
