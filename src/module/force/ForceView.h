#pragma once

#include "Assets.h"
#include "core/view/View.h"
#include "module/force/ForceMap.h"

#include <array>
#include <optional>

class TouchImage;
struct Message;

/// The campaign's map. A tap on a stronghold asks for its card; an arrow bobs above the next one to win.
class ForceView : public View
{
public:
    explicit ForceView(const FolderPictures& pictures);

protected:
    void initUI() override;
    void addListeners() override;
    void initData() override;
    void onTriggered(Event& event) override;

private:
    void buildHead();
    void buildMap();
    void buildSlots();
    Button& buildModeButton(std::string_view captionId, float x, const std::string& name);

    void onMap(const Message& reply);
    void onLevel(const Message& reply);
    void refresh();

    void showMap();
    void showMode(int mode);
    void showSlot(int slot);
    void showArrow(int slot);

    void chooseCommon();
    void chooseElite();
    void openSlot(int slot);

    const engine::AssetManager& assets;
    std::optional<ForceMap> map; ///< Nothing before the first answer.
    Button* home = nullptr;
    Button* commonBtn = nullptr;
    Button* eliteBtn = nullptr;
    Button* previousBtn = nullptr;
    Button* nextBtn = nullptr;
    TextField* countText = nullptr;
    TextField* title = nullptr;
    Image* ground = nullptr;
    Image* way = nullptr;
    Image* arrow = nullptr;
    std::array<TouchImage*, ForceMap::slotCount> strongholds{};
};
