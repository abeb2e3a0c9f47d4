#pragma once

#include "core/view/View.h"
#include "model/ActiveDegreeItemVO.h"

/// One of the day's activities. A tap leads to where it is done, and sends a bubbling "cancel".
class DailyItem : public View
{
public:
    static constexpr float width = 508;
    static constexpr float height = 96;

    explicit DailyItem(const ActiveDegreeItemVO& activity) : data(activity) {}

protected:
    void initUI() override;
    void onTriggered(Event& event) override;

private:
    void buildProgress();
    void buildScore();
    void buildWay();

    bool isDone() const { return data.count >= data.maxCount; }

    const ActiveDegreeItemVO& data; ///< Of the table.
};
