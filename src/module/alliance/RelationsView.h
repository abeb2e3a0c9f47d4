#pragma once

#include "module/alliance/SidePanel.h"
#include "net/protocol/Record.h"

#include <vector>

struct Message;

/// The friends and enemies of the player's alliance. A tap on one opens the card of its host.
class RelationsView : public SidePanel
{
public:
    explicit RelationsView(const Record& allianceinfo);

protected:
    void initUI() override;
    void addListeners() override;
    void onButton(DisplayObject& button) override;
    void onClosed() override;

private:
    float buildList(std::string_view titleId, float top, const std::vector<Record>& alliances);
    void onInfo(const Message& reply);

    std::vector<Record> friends;
    std::vector<Record> enemies;
    int wantedAlliance = 0; ///< Whose host we are looking for; 0: nobody's.
};
