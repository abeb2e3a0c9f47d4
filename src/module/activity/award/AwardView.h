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
    ~AwardView() override;

    /// Shows the popup.
    void update(const AwardDataPtr& data);
    void show() override;

protected:
    void initUI() override;
    void onTriggered(Event& event) override;

private:
    void buildLights();
    Image& buildCentered(std::string_view picture, Point center);
    void buildPanel();
    void buildTexts();
    void placeTiles();
    void placeRow(std::size_t first, std::size_t count, float y);
    void twinkle();
    void onTouch(const TouchEvent& event);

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
