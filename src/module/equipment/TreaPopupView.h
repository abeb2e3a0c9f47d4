#pragma once

#include "core/view/PopupView.h"
#include "module/equipment/EquipmentInfo.h"

/// A piece of equipment in full. From here a hero puts it on or takes it off, or it is thrown away.
class TreaPopupView : public PopupView
{
public:
    explicit TreaPopupView(PieceChoice choice);

protected:
    void initUI() override;
    void onTriggered(Event& event) override;

private:
    void buildPanel();
    void buildFacts();
    void buildSockets();
    void buildLine(std::string label, std::string value, float x, int line);

    WeaponPtr piece;
    int wearer;
    Button* closeBtn = nullptr;
    Button* discardBtn = nullptr;
};
