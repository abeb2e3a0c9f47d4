#pragma once

#include "core/view/View.h"
#include "module/sub/Requirement.h"

/// One line of a list of requirements, with a tick or a cross.
class RequiredItemView : public View
{
public:
    static constexpr float lineHeight = 44;

    explicit RequiredItemView(Requirement shown) : requirement(std::move(shown)) {}

protected:
    void initUI() override;

private:
    Requirement requirement;
};
