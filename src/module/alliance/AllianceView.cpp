#include "module/alliance/AllianceView.h"

#include "Assets.h"
#include "conf/LogicEventType.h"
#include "conf/PlugEventType.h"
#include "module/alliance/AllianceInfoView.h"
#include "module/alliance/AllianceLogic.h"
#include "module/alliance/AllianceMember.h"
#include "module/alliance/AllianceRankView.h"
#include "module/alliance/JournalView.h"
#include "module/alliance/MemberListView.h"
#include "module/alliance/MilitaryView.h"
#include "module/alliance/allianceControl/AllianceInvitationView.h"
#include "module/alliance/allianceControl/DiplomacyView.h"
#include "module/alliance/allianceControl/DistributeAttributeView.h"
#include "module/alliance/allianceControl/IntroduceView.h"
#include "module/alliance/allianceControl/InviteView.h"
#include "module/alliance/allianceControl/MsgRename.h"
#include "module/alliance/allianceControl/OptionsView.h"
#include "module/alliance/allianceControl/PendingApplicationView.h"
#include "module/alliance/allianceControl/ViceHostView.h"
#include "module/msgBox/MsgBox.h"
#include "module/msgBox/MsgChooseBox.h"
#include "module/player/PlayerInfoLogic.h"
#include "net/ServerEventType.h"
#include "net/protocol/Message.h"
#include "net/requests/MessageSender.h"

#include <algorithm>
#include <array>
#include <utility>

namespace
{

template<class Page>
std::shared_ptr<View> make()
{
    return engine::make<Page>();
}

/// In the order of the tabs.
constexpr std::array pages{make<AllianceInfoView>, make<MemberListView>, make<MilitaryView>,
                           make<JournalView>, make<AllianceRankView>};

template<class Panel>
std::shared_ptr<PopupView> open(Container& screen)
{
    const auto panel = engine::make<Panel>();
    screen.addChild(panel);
    panel->show();
    return panel;
}

/// What the officers' options open.
struct OfficerPanel
{
    std::string_view event;
    std::shared_ptr<PopupView> (*open)(Container& screen);
};
constexpr std::array panels{
    OfficerPanel{AllianceLogic::SHOWINVITE, open<InviteView>},
    OfficerPanel{AllianceLogic::SHOWPENDINGAPPLICATION, open<PendingApplicationView>},
    OfficerPanel{AllianceLogic::SHOWINTRODUCE, open<IntroduceView>},
    OfficerPanel{AllianceLogic::SHOWDIPLOMACY, open<DiplomacyView>},
    OfficerPanel{AllianceLogic::SHOWALLIANCEINVITATION, open<AllianceInvitationView>},
    OfficerPanel{AllianceLogic::SHOWVICEHOST, open<ViceHostView>},
    OfficerPanel{AllianceLogic::SHOWDISTRIBUTEATTRIBUTE, open<DistributeAttributeView>},
};

} // namespace

AllianceView::AllianceView() : role(AllianceLogic::ownRole())
{
    title = L("0113001");
    tabs = {{L("0113002"), "tab_profile"},
            {L("0113003"), "tab_members"},
            {L("0113004"), "tab_wars"},
            {L("0113005"), "tab_journal"},
            {L("0113006"), "tab_alliances"}};
}

void AllianceView::initUI()
{
    TabScreen::initUI();
    constexpr float y = 149;
    constexpr float right = 552;
    constexpr float buttonWidth = 130;
    const auto build = [&](std::string_view textId, const std::string& kind, float x) -> Button&
    {
        const std::string name = "alliance_button_" + kind;
        return buildButton({.up = Assets::getTexture(name + "_up"),
                            .down = Assets::getTexture(name + "_down"),
                            .caption = L(textId),
                            .x = x,
                            .y = y,
                            .size = 20,
                            .name = "button_" + kind});
    };
    optionsBtn = &build("0113007", "options", right - 2 * buttonWidth - 12);
    leaveBtn = &build("0113008", "leave", right - buttonWidth);
    showBar(true);
    addChild(content->shared_from_this()); // Its pages may cover the buttons.
}

void AllianceView::addListeners()
{
    TabScreen::addListeners();
    addListener(AllianceLogic::HIDEBARVIEW, this, &AllianceView::onHideBar);
    addListener(AllianceLogic::SHOWBARVIEW, this, &AllianceView::onShowBar);
    addListener(LogicEventType::PLAYER_DETAIL_INFO, this, &AllianceView::onDetails);
    addListener(ServerEventType::QUITALLIANCE, this, &AllianceView::onLeft);
    for (const OfficerPanel& panel : panels)
    {
        addListener(panel.event, this, &AllianceView::onPanel);
    }
}

std::shared_ptr<View> AllianceView::makePage(int tab)
{
    constexpr int rankingTab = 4;
    constexpr float lower = 20; // Than the others.
    const std::shared_ptr<View> page = pages.at(static_cast<std::size_t>(tab))();
    page->setY(tab == rankingTab ? lower : 0);
    return page;
}

void AllianceView::showBar(bool isShown)
{
    isBarShown = isShown;
    showTabs(isShown);
    leaveBtn->setVisible(isShown);
    optionsBtn->setVisible(isShown && role != AllianceMember::member);
}

/// Somebody may have given the player another role, or shown them out.
void AllianceView::onDetails()
{
    const int before = std::exchange(role, AllianceLogic::ownRole());
    if (role < before)
    {
        leaveOffice();
    }
    if (AllianceLogic::ownId() == 0)
    {
        if (!isLeaving())
        {
            sendEvent(PlugEventType::OPEN_HOME);
        }
    }
    else if (role != before)
    {
        showBar(isBarShown);
        sendEvent(AllianceLogic::CHANGED);
    }
}

/// What the options have opened goes. An open question may be about an officer's work, too.
void AllianceView::leaveOffice()
{
    MsgRename::ins().close();
    MsgChooseBox::ins().close();
    const auto panel = officerPanel.lock();
    if (panel && AllianceLogic::ownId() != 0) // Otherwise it goes with the screen.
    {
        panel->close();
    }
}

void AllianceView::onTriggered(Event& event)
{
    if (event.target == optionsBtn)
    {
        playTapSound();
        engine::make<OptionsView>()->show();
    }
    else if (event.target == leaveBtn)
    {
        playTapSound();
        leave();
    }
}

void AllianceView::onPanel(Event& event)
{
    officerPanel = std::ranges::find(panels, event.type, &OfficerPanel::event)->open(*this);
}

void AllianceView::leave()
{
    if (AllianceLogic::ownRole() == AllianceMember::host)
    {
        MsgBox::ins().showMsg(L("0113009"));
        return;
    }
    confirm(L("0113010"), [] { MessageSender::ins().QuitAlliance(AllianceLogic::ownId()); });
}

void AllianceView::onLeft(const Message& reply)
{
    if (reply.isSuccess())
    {
        sendEvent(PlugEventType::OPEN_HOME);
        MsgBox::ins().showMsg(L("0113011"));
        PlayerInfoLogic::ins().reqPlayerInfo();
    }
}
