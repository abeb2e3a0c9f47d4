#pragma once

#include "config/WorkshopConfig.h"
#include "module/building/blackSmith/SmithPanel.h"
#include "module/equipment/Weapon.h"

#include <array>
#include <vector>

struct Message;
class PieceHead;

/// The sockets of a piece: closed ones are drilled, open ones take a gem, and a gem can be replaced.
class DrillAndInlayView : public SmithPanel
{
protected:
    void initUI() override;
    void addListeners() override;
    void onTriggered(Event& event) override;
    void askStores() override;

private:
    static constexpr int socketCount = WorkshopConfig::socketCount;

    void buildDetails();
    void buildSocket(int index);
    TextField& buildNotice(std::string_view textId, engine::Color color, float y);

    void onPieceTapped(int index);
    void onEquipment();
    void choose(const WeaponPtr& piece);
    void showLines();
    void showSockets();
    void onWorked(const Message& reply);
    void endShow(Event& event);

    std::vector<WeaponPtr> pieces; ///< As the row shows them.
    WeaponPtr chosen;              ///< Null while there is none.
    PlaceRow* row = nullptr;
    Container* details = nullptr;
    PieceHead* head = nullptr;
    TextField* socketText = nullptr;
    std::array<TextField*, socketCount> bonusTexts{};
    std::array<TextField*, socketCount> gemTexts{};
    Image* sketch = nullptr;       ///< While no piece is shown.
    TextField* lockText = nullptr; ///< Says why nothing can be done here.
    std::array<Container*, socketCount> pictures{};
    std::array<Button*, socketCount> sockets{}; ///< Over the pictures; they do what the buttons do.
    std::array<Button*, socketCount> buttons{};
    Button* plusBtn = nullptr;
    bool isLocked = false;
    int worked = 0; ///< The socket whose button was tapped last.
};
