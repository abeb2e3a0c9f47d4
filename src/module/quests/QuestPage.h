#pragma once

#include "core/view/View.h"

#include <vector>

class QuestItem;
class RowList;

/// The list of one type of quests. It follows the server's news.
class QuestPage : public View
{
public:
    /// `questType`: a GameDefine::QuestKind.
    explicit QuestPage(int questType) : type(questType) {}

protected:
    void initUI() override;
    void addListeners() override;
    void initData() override;
    void onTriggered(Event& event) override;

private:
    void fillList();
    void onCommitted();
    void onBack() { choose(0); }
    void choose(int quest);

    int type;
    int chosen = 0;          ///< The quest whose details are open; 0: none.
    Image* sketch = nullptr; ///< Only below a short list.
    RowList* list = nullptr;
    std::vector<QuestItem*> rows;
};
