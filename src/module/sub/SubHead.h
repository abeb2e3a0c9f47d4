#pragma once

#include "core/view/View.h"

/// The ground and the head of a full screen: the way home, the title and the balance.
class SubHead : public View
{
public:
    explicit SubHead(std::string screenTitle) : title(std::move(screenTitle)) {}

    /// Below it the screen's own things begin.
    static constexpr float height = 87;

protected:
    void initUI() override;
    void onTriggered(Event& event) override;

private:
    std::string title;
    Button* home = nullptr;
};
