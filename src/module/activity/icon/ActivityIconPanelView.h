#pragma once

#include "core/view/View.h"

#include <map>

/// Gifts for playing over the town: an icon for each activity that is on.
class ActivityIconPanelView : public View
{
protected:
    void addListeners() override;
    void initData() override { refresh(); }

private:
    void refresh();
    void layOut();

    std::map<int, std::shared_ptr<View>> icons; ///< By the activity.
};
