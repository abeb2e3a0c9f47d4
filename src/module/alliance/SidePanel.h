#pragma once

#include "core/view/PopupView.h"

#include <memory>
#include <string>
#include <vector>

/// Base of what slides in from the right over the alliance's pages. The head of the screen stays in reach,
/// and the back button leads to the pages again.
class SidePanel : public PopupView
{
public:
    void close() override;
    using PopupView::close;

protected:
    static constexpr float pageTop = 164; ///< Here its parchment begins.

    explicit SidePanel(std::string_view titleId);

    void initUI() override;
    void onOpened() override { showFixed(true); }
    void onClosed() override;
    void onTriggered(Event& event) final;

    /// Any button but the way back.
    virtual void onButton(DisplayObject&) {}

    /// Is only there while the panel stands still, like every entry.
    void fix(DisplayObject& thing);

    // Of the texts and frames on its parchment.
    static constexpr float left = 38;
    static constexpr float width = 500;

private:
    void showFixed(bool isShown);

    std::string title;
    std::vector<std::weak_ptr<DisplayObject>> fixed;
    Button* backBtn = nullptr;
};
