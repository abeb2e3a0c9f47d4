#pragma once

#include "module/comp/PopupFrameView.h"

/// The VIP levels: on one page what they bring, on the other what they cost. Its pictures are those of
/// Assets::vip, which also come with the player screen.
///
///     Assets::open<VipView>(Assets::vip);
class VipView : public PopupFrameView
{
public:
    VipView();

protected:
    void initUI() override;
    void onTriggered(Event& event) override;

private:
    enum class Page
    {
        benefits,
        topUps
    };

    void buildFeatures();
    void buildLevels();
    void buildPage();
    void buildBenefits();
    void buildTopUps();
    void buildHeading(std::string_view textId, float x, float width);
    void turn();
    void bringIn();

    Page page = Page::benefits;
    Container* columns = nullptr; ///< Of the page that is shown.
    Image* arrow = nullptr;
    Button* turnBtn = nullptr;
    Button* payBtn = nullptr;
};
