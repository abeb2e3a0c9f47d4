#pragma once

#include "core/view/PopupView.h"

/// A page about one construct. It slides in from the right over the list where the construct was chosen, and
/// its back button leads there again. See TabScreen::openDetail.
class DetailView : public PopupView
{
protected:
    struct Head
    {
        int pictured; ///< The construct whose portrait is shown.
        std::string title;
        std::string text;
    };

    static constexpr float left = 48;
    static constexpr float right = 528;
    static constexpr float headBottom = 308; ///< The page's own things begin here.

    explicit DetailView(Head about);

    void initUI() override;
    void onTriggered(Event& event) override;

private:
    Head head;
    Button* backBtn = nullptr;
};
