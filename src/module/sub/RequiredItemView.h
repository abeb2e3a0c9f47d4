#pragma once

#include "core/view/View.h"
#include "module/sub/Requirement.h"

/// One line of a list of requirements, with a tick or a cross. RequirementList shows them below headings.
class RequiredItemView : public View
{
public:
    static constexpr float lineHeight = 38;

    // Numbers end at the right edge of their column.
    static constexpr Rect labelColumn{24, 0, 176, 34};
    static constexpr Rect requiredColumn{204, 0, 116, 34};
    static constexpr Rect ownedColumn{374, 0, 130, 34};

    explicit RequiredItemView(Requirement shown) : requirement(std::move(shown)) {}

    /// For another requirement of the same kind.
    void update(const Requirement& shown);

protected:
    void initUI() override;

private:
    Requirement requirement;
    TextField* labelText = nullptr;
    TextField* requiredText = nullptr;
    TextField* ownedText = nullptr;
    Image* tick = nullptr;
    Image* cross = nullptr;
};
