#pragma once

#include "core/view/View.h"

#include <array>

/// The strip on the home screen with the two newest lines of the chat, which it opens.
class ChatBarView : public View
{
public:
    static constexpr float H = 62;

protected:
    void initUI() override;
    void addListeners() override;
    void onTriggered(Event& event) override;

private:
    void onSaid();

    std::array<TextField*, 2> lines{};
};
