#pragma once

#include "engine/platform/Timer.h"
#include "module/sign/CastleScreen.h"
#include "module/sign/SignPanels.h"

#include <functional>
#include <memory>
#include <vector>

/// The first screen: tells the news, lets the player choose a server, and gets them an account.
class Signview : public CastleScreen
{
public:
    Signview();

protected:
    void initUI() override;
    void addListeners() override;

private:
    void loadNotice();
    void loadServers();
    void onServers(const nlohmann::json& answer);
    void onRetry();

    void showHome();
    void showSignIn();
    void showRegister();
    void showServers();
    template<class Panel, class... Arguments>
    Panel& showPanel(Arguments&&... arguments);

    void onPlayNow();
    void onSignIn();
    void onRegister();
    void onBack();

    /// Runs an attempt with the typed account. Guests are asked before this device forgets them.
    void signInAs(std::function<void(SignAttempt&)> start);
    void onServerChosen(int zone);

    SignAttempt& beginAttempt();
    void onAttemptEnded(SignAttempt::End how);
    void unlock();
    const ServerEntry* chosenServer() const;

    /// What was typed on one panel is still there on the next.
    void keepTyped();

    bool isNoticeKnown = false;
    std::vector<ServerEntry> currserverArr;
    int currZonId;
    SignService::Account typed;
    std::shared_ptr<SignPanel> panel;
    bool bCanConnect = false; ///< The service has answered an attempt.
    std::unique_ptr<SignAttempt> attempt;
    std::unique_ptr<engine::Timer> lockout;
};
