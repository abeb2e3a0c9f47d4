#pragma once

#include "core/view/PopupView.h"
#include "module/sub/TabScreen.h"

#include <memory>

struct Message;

/// The player's alliance: its profile, members, wars and journal, and the list of all alliances. The panels
/// of its officers open above them.
class AllianceView : public TabScreen
{
public:
    AllianceView();

protected:
    void initUI() override;
    void addListeners() override;
    void onTriggered(Event& event) override;
    std::shared_ptr<View> makePage(int tab) override;

private:
    void showBar(bool isShown);
    void onHideBar() { showBar(false); }
    void onShowBar() { showBar(true); }
    void onDetails();
    void leaveOffice();
    void onPanel(Event& event);
    void onLeft(const Message& reply);
    void leave();

    int role; ///< As the options button knows it.
    bool isBarShown = true;
    std::weak_ptr<PopupView> officerPanel; ///< The last one that the options have opened.
    Button* optionsBtn = nullptr;
    Button* leaveBtn = nullptr;
};
