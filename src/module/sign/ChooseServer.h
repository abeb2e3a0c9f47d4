#pragma once

#include "module/sign/CastleScreen.h"
#include "module/sign/SignAttempt.h"

#include <vector>

/// Asks a player who has signed in already which of two realms to enter.
class ChooseServer : public CastleScreen
{
public:
    explicit ChooseServer(std::vector<ServerEntry> list);

protected:
    void initUI() override;
    void onTriggered(Event& event) override;

private:
    std::vector<ServerEntry> servers;
};
