#pragma once

#include "core/view/PopupView.h"
#include "module/activity/award/AwardData.h"

#include <array>
#include <memory>
#include <vector>

class AwardItemIcon;

/// Celebrates what the player has just received. It serves one reward and then disposes of itself.
class AwardView : public PopupView
{
public:
    explicit AwardView(AwardDataPtr award);

protected:
    void initUI() override;
    void onOpened() override;
    void onTriggered(Event& event) override;

private:
    void buildLights();
    Image& buildCentered(std::string_view picture, Point center);
    void buildPanel();
    void buildTexts();
    void twinkle();
    void onTouch(const TouchEvent& event);

    AwardDataPtr payload;
    Image* ray = nullptr;
    std::array<Image*, 4> sparkles{};
    Rect panel;
    TextField* caption = nullptr;
    TextField* tipLine = nullptr;
    std::vector<AwardItemIcon*> tiles;
};
