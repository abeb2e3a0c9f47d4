#pragma once

#include "core/view/SingleView.h"

#include <string>

class BoxView;

/// Covers the stage while the game waits for something. Nobody counts who asked for it: one `closeView()`
/// hides it for everybody.
class LoadingMCWaiting : public SingleView<LoadingMCWaiting>
{
public:
    LoadingMCWaiting();

    /// With a text the stage is darkened, too.
    void init(const std::string& content = "");
    void closeView();

    void show() override;
    bool goesByItself() const override { return true; }

private:
    void build();
    void stayBelow(const BoxView& box);

    Quad* backdrop = nullptr;
    TextField* message = nullptr;
};
