#pragma once

#include "core/view/View.h"
#include "module/activity/award/AwardData.h"

#include <array>
#include <memory>
#include <vector>

class AwardItemIcon;

/// Celebrates what the player has just received. It serves one reward and then disposes of itself.
class AwardView : public View
{
public:
    /// The pictures of "asset/activity/", which live as long as the popup.
    explicit AwardView(std::unique_ptr<engine::AssetManager> atlas);

    /// Shows the popup.
    void update(const AwardDataPtr& data);
    void show() override;

protected:
    void initUI() override;
    void addListeners() override;
    void onTriggered(Event& event) override;

private:
    void buildLights();
    void buildPanel();
    void buildTexts();
    void placeTiles();
    void onFrame();
    void onTouch(const engine::TouchEvent& event);
    void disappear();

    std::unique_ptr<engine::AssetManager> atlas;
    AwardDataPtr payload;
    Image* ray = nullptr;
    std::array<Image*, 4> sparkles{};
    Rect panel;
    TextField* title = nullptr;
    TextField* caption = nullptr;
    TextField* tipLine = nullptr;
    Button* okBtn = nullptr;
    std::vector<AwardItemIcon*> tiles;
    bool isClosing = false;
};
