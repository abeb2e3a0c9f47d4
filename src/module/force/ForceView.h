#pragma once

#include "Assets.h"
#include "core/view/View.h"
#include "module/force/ForceMap.h"

#include <optional>

class ForceBoard;
struct Message;

/// The campaign: leads from map to map and between its modes. A tap on a stronghold asks for its card.
class ForceView : public View
{
public:
    explicit ForceView(const FolderPictures& pictures);

protected:
    void initUI() override;
    void addListeners() override;
    void askServer() override;
    void onTriggered(Event& event) override;

private:
    void buildHead();
    void buildPageArrows();
    Button& buildModeButton(std::string_view captionId, float x, const std::string& name);

    void onMap(const Message& reply);
    void onLevel(const Message& reply);

    void onRefused();

    void goTo(int mapId, int mode);
    void showMap();
    void showMode(int mode);

    void chooseCommon();
    void chooseElite();
    void openSlot(int slot);

    const engine::AssetManager& assets;
    std::optional<ForceMap> map; ///< Nothing before the first answer.
    int wantedMap;               ///< Where the player wants to be.
    int wantedMode;
    int wantedLevel = 0; ///< Whose card has been asked for.
    ForceBoard* board = nullptr;
    Button* home = nullptr;
    Button* commonBtn = nullptr;
    Button* eliteBtn = nullptr;
    Button* previousBtn = nullptr;
    Button* nextBtn = nullptr;
    TextField* countText = nullptr;
    TextField* title = nullptr;
};
