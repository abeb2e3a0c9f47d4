#pragma once

#include "module/sub/TabHead.h"

/// The ground and the head of a full screen without tabs.
class SubHead : public TabHead
{
public:
    using TabHead::TabHead;

    /// Below it the screen's own things begin.
    static constexpr float height = 87;

protected:
    void initUI() override;
};
