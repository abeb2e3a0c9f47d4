#pragma once

#include "core/view/View.h"

#include <array>
#include <vector>

class ResInfoItem;

/// Food, wood, iron and stone, side by side.
class ReportResBar : public View
{
public:
    /// What the list lacks reads 0.
    void update(const std::vector<int>& values);

protected:
    void initUI() override;

private:
    std::array<ResInfoItem*, 4> cells{};
};
