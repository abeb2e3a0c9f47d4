#pragma once

#include "core/view/View.h"

#include <string>
#include <string_view>
#include <vector>

class SelectGroup;

/// Radio buttons with their captions, side by side: how to look at a ranking.
///
///     const std::vector<RankChoice::Line> orders{{"0109010", "by_name"}, {"0109011", "by_rank"}};
///     SelectGroup& radios = addChild<RankChoice>(orders, 104.F).radios();
class RankChoice : public View
{
public:
    static constexpr float height = 50;

    struct Line
    {
        std::string_view textId;
        std::string name; ///< Of the button.
    };

    /// `width`: of a line.
    RankChoice(std::vector<Line> offered, float width) : lines(std::move(offered)), lineWidth(width) {}

    SelectGroup& radios() const { return *group; }

protected:
    void initUI() override;

private:
    std::vector<Line> lines;
    float lineWidth;
    SelectGroup* group = nullptr;
};
