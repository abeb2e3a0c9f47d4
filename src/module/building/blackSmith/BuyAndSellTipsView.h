#pragma once

#include "config/WorkshopConfig.h"
#include "core/view/PopupView.h"
#include "model/EquipmentVO.h"
#include "module/equipment/Weapon.h"

#include <array>
#include <string>

/// A piece of equipment with the button that buys or sells it.
class BuyAndSellTipsView : public PopupView
{
public:
    explicit BuyAndSellTipsView(const EquipmentVO& ware);
    explicit BuyAndSellTipsView(const Weapon& piece);

protected:
    void initUI() override;
    void onTriggered(Event& event) override;

private:
    /// What the popup shows and does, whoever owns the piece.
    struct Offer
    {
        int id = 0; ///< As the order wants it.
        int photoid = 0;
        std::string name;
        int level = 0;
        int grade = 0;
        std::string neededLevel;
        std::vector<std::string> bonuses;
        std::array<std::string, WorkshopConfig::socketCount> sockets;
        int gems = 0;
        int emptySockets = 0;
        int price = 0;
        bool isWare = false;
        bool isLocked = false;
    };

    BuyAndSellTipsView();
    void addBonus(int property, int value);
    void buildFacts();
    void buildLine(std::string label, std::string value, float x, int line);
    void buildLine(const std::string& fact, float x, int line);
    void ask();

    Offer offer;
    Button* closeBtn = nullptr;
    Button* tradeBtn = nullptr;
};
