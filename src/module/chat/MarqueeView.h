#pragma once

#include "core/view/SingleView.h"

#include <array>
#include <string>
#include <vector>

/// The news for everybody, which run across the top of the stage piece by piece. What lies below them still
/// takes touches.
class MarqueeView : public SingleView<MarqueeView>
{
public:
    MarqueeView();

    /// Shows the news that have just come. Those that come while others run wait in PushMyInfoChangeLogic for
    /// the next run.
    void showMsg();

    bool goesByItself() const override { return true; }

private:
    void build();
    void bringNext();
    void finish();

    Container* ticker = nullptr;
    std::array<TextField*, 2> fields{}; ///< They take turns.
    std::vector<std::string> pieces;
};
