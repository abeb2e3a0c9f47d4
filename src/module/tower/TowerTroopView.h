#pragma once

#include "module/fight/SendTroopsView.h"
#include "net/protocol/Message.h"

#include <optional>

/// Starts a climb and leads it on: it stays open from battle to battle, and each tap is the next layer.
class TowerTroopView : public SendTroopsView
{
public:
    TowerTroopView();

protected:
    void addListeners() override;
    void onTriggered(Event& event) override;
    void onStart() override;
    void onOrderLost() override;

private:
    void onAttacked(const Message& reply);
    void askToLeave();
    void onLeaving() { close(); }

    /// Whether those in the tower are no longer those who are chosen here.
    bool needsMarch() const;

    std::optional<Message> lastBattle;

    /// The climb may have begun or led on unseen. The next tap goes on with it, whoever is chosen: only its
    /// answer tells who is up there.
    bool hasLostBattle = false;
};
