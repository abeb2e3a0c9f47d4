#include "module/alliance/allianceControl/OptionsView.h"

#include "conf/LogicEventType.h"
#include "module/alliance/AllianceLogic.h"
#include "module/alliance/AllianceMember.h"
#include "module/alliance/allianceControl/MsgRename.h"
#include "module/comp/Scale9Image.h"
#include "module/msgBox/MsgChooseBox.h"
#include "net/requests/MessageSender.h"

#include <algorithm>
#include <array>

namespace
{

void handOver(const std::string&)
{
    MsgRename::ins().showMsg();
}

void dissolve(const std::string& question)
{
    confirm(question, [] { MessageSender::ins().DelAlliance(AllianceLogic::ownId()); });
}

struct Option
{
    std::string_view captionId;
    std::string_view name;
    std::string_view panel;                             ///< The event that opens it, or …
    void (*act)(const std::string& question) = nullptr; ///< … what happens at once.
};

constexpr std::array options{
    Option{"0113027", "option_invitations", AllianceLogic::SHOWINVITE},
    Option{"0113028", "option_applications", AllianceLogic::SHOWPENDINGAPPLICATION},
    Option{"0113029", "option_texts", AllianceLogic::SHOWINTRODUCE},
    Option{"0113030", "option_diplomacy", AllianceLogic::SHOWDIPLOMACY},
    Option{"0113031", "option_friendships", AllianceLogic::SHOWALLIANCEINVITATION},
    Option{"0113032", "option_vice_hosts", AllianceLogic::SHOWVICEHOST},
    Option{"0113033", "option_hand_over", "", handOver},
    Option{"0113034", "option_attributes", AllianceLogic::SHOWDISTRIBUTEATTRIBUTE},
    Option{"0113035", "option_dissolve", "", dissolve},
};
constexpr std::size_t viceHostOptions = 5; ///< The first ones.

} // namespace

OptionsView::OptionsView() : role(AllianceLogic::ownRole()), isHost(role == AllianceMember::host)
{
    bgH = isHost ? 800 : 580;
}

void OptionsView::initUI()
{
    PopupFrameView::initUI();
    buildHead(L("0113036"));
    const float distance = isHost ? 76 : 92;
    float y = bg->y() + headHeight + (isHost ? 8 : 14);
    for (const Option& option : std::span(options).first(isHost ? options.size() : viceHostOptions))
    {
        const std::string picture =
            option.act == dissolve ? "comp_button_red_247_69" : "comp_button_blue_247_69";
        buttons.push_back(&buildButton({.picture = picture,
                                        .caption = L(option.captionId),
                                        .x = (static_cast<float>(stageW) - 247) / 2,
                                        .y = y,
                                        .size = 18,
                                        .name = std::string(option.name)}));
        y += distance;
    }
}

void OptionsView::addListeners()
{
    PopupFrameView::addListeners();
    addListener(LogicEventType::PLAYER_DETAIL_INFO, this, &OptionsView::onDetails);
}

/// Somebody may have given the player another role, or shown them out.
void OptionsView::onDetails()
{
    if (role != AllianceLogic::ownRole())
    {
        close();
    }
}

void OptionsView::onTriggered(Event& event)
{
    const auto button = std::ranges::find(buttons, event.target);
    if (button == buttons.end())
    {
        PopupFrameView::onTriggered(event);
        return;
    }
    playTapSound();
    close(); // First: what opens now lies above.
    choose(static_cast<std::size_t>(button - buttons.begin()));
}

void OptionsView::choose(std::size_t option)
{
    const Option& chosen = options.at(option);
    if (chosen.act)
    {
        chosen.act(L("0113037"));
    }
    else
    {
        sendEvent(chosen.panel);
    }
}
