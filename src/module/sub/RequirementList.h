#pragma once

#include "core/view/View.h"
#include "module/sub/Requirement.h"

class RequiredItemView;
class RowList;

/// What an order needs, beside what the city owns: headings, and a line for each requirement. It is as wide
/// as the parchment of a page, and begins at the parchment's left edge.
///
///     auto& needs = addChild<RequirementList>();
///     needs.setPosition(24, 400);
///     needs.fill(requirements);
class RequirementList : public View
{
public:
    static constexpr float headHeight = 48;

    /// `heightOfLines`: of the part below the headings, which scrolls. Eight lines are the most that a
    /// building needs.
    explicit RequirementList(float heightOfLines = 304) : linesHeight(heightOfLines) {}

    void fill(const Requirements& requirements);

protected:
    void initUI() override;

private:
    void buildHeading(std::string_view textId, const Rect& column, TextAlign align);

    float linesHeight;
    RowList* lines = nullptr;
    std::vector<RequiredItemView*> items;
    Requirements shown;
};
