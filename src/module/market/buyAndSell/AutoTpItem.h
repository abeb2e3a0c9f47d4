#pragma once

#include "core/view/View.h"
#include "net/protocol/Record.h"

/// A transport: what travels and when. A tap tells from where to where.
class AutoTpItem : public View
{
public:
    static constexpr float H = 80;

    // Of its columns.
    static constexpr float goodsX = 24; ///< An icon, and its amount to the right.
    static constexpr float goodsWidth = 130;
    static constexpr float timeX = 190;
    static constexpr float timeWidth = 180;

    /// `place`: in the list.
    AutoTpItem(Record itsTransport, int place) : transport(std::move(itsTransport)), index(place) {}

protected:
    void initUI() override;
    void onTriggered(Event& event) override;

private:
    void buildCover();
    static std::string describeCity(int id);

    Record transport;
    int index;
    Button* ground = nullptr; ///< The whole row.
    Button* cancelBtn = nullptr;
    Button* cover = nullptr;
};
