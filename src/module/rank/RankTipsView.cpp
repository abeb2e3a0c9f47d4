/*
 * Shows a lord's record as a card and, on request, turns the same card into that of the lord's
 * alliance. For that the card sets awaitsAlliance, closes, and sends two requests from onClosed;
 * onAlliance keeps the first answer, onMembers builds the new content from both and shows the card
 * again. A refusal or a new connection ends the wait through giveUpLooking. CLOSED is sent only
 * when the card closes for good, so the screen below learns nothing of the pause between.
 */
#include "module/rank/RankTipsView.h"

#include "conf/LogicEventType.h"
#include "config/UserRank.h"
#include "core/view/TextLook.h"
#include "module/comp/Panels.h"
#include "module/comp/Scale9Image.h"
#include "module/mail/WriteMail.h"
#include "module/msgBox/MsgBox.h"
#include "module/player/PlayerInfoLogic.h"
#include "module/rank/AllianceCard.h"
#include "module/rank/FactList.h"
#include "net/ProtocolCode.h"
#include "net/RequestEvents.h"
#include "net/ServerEventType.h"
#include "net/protocol/Message.h"
#include "net/requests/MessageSender.h"
#include "utils/NumUtil.h"

#include <algorithm>
#include <array>
#include <limits>
#include <utility>

namespace
{

/// Empty for no nation, and for one that nobody knows.
std::string_view nationTextId(int nation)
{
    // Nations count from 1, so 1 takes the first id and 7 the last; 0 and 8 give an empty view.
    constexpr std::array ids{"0119023", "0119024", "0119025", "0119026", "0119027", "0119028", "0119029"};
    return nation >= 1 && nation <= static_cast<int>(ids.size()) ? ids[nation - 1] : "";
}

std::string titleOf(std::int64_t prestige)
{
    constexpr std::int64_t most = std::numeric_limits<int>::max();
    // Caps a 64-bit prestige at the largest int, as a plain cast could turn it into another, even
    // negative, number.
    const UserRank::Title* const title = UserRank::findByPrestige(static_cast<int>(std::min(prestige, most)));
    return title ? title->name : "";
}

} // namespace

RankTipsView::RankTipsView(const Message& reply, Mode wanted)
    : mode(wanted), lord(reply.getRecord("simpleplayer"))
{
    bgH = 800;
    opening.alpha = 0.3F;
}

void RankTipsView::initUI()
{
    PopupFrameView::initUI();
    title = &buildHead(L("0109026"));
    page = &addChild<Container>();
    // Centres a column of the alliance card's width, so both contents fit the same container.
    page->setPosition(bg->x() + (bg->width() - AllianceCard::width) / 2, bg->y() + headHeight + 8);
    buildPerson();
    buildStanding();
    buildActions();
}

/// Beside the arms of the nation.
void RankTipsView::buildPerson()
{
    constexpr float left = 122;
    const int nation = lord.getInt("nationid");
    const std::string_view nationId = nationTextId(nation);
    if (!nationId.empty())
    {
        buildImage({.picture = "comp_arms_" + std::to_string(nation), .y = 20, .parent = page});
    }
    const std::vector<Fact> facts{{"0109027", lord.getText("name")},
                                  {"0109028", L(nationId)},
                                  {"0109029", titleOf(lord.getNumber("point"))}};
    page->addChild<FactList>(facts, FactList::Look{{AllianceCard::width - left, 48}, 24})
        .setPosition(left, 4);
}

void RankTipsView::buildStanding()
{
    constexpr float top = 166;
    const std::vector<Fact> facts{{"0109030", NumUtil::withCommas(lord.getNumber("point"))},
                                  {"0109031", std::to_string(lord.getNumber("seq"))},
                                  {"0109032", lord.getRecord("maincity").getText("name")},
                                  {"0109033", orDash(lord.getText("familyname"))}};
    buildImage({.picture = "popup_hr", .y = top - 4, .parent = page});
    // Four lines of 66 from 166 end at 430, which leaves room above the first button at 480.
    page->addChild<FactList>(facts, FactList::Look{{AllianceCard::width, 66}, 22, true}).setY(top);
}

// The buttons that aren't built stay null. Without an alliance, familyid 0, a ranking card offers
// only a letter; in the chat the player's own card gets a sketch instead of buttons.
void RankTipsView::buildActions()
{
    if (mode == Mode::ranking)
    {
        mailBtn = buildAction(0, "0109023", "card_mail");
        allianceBtn = lord.getInt("familyid") == 0 ? nullptr : buildAction(1, "0109024", "card_alliance");
    }
    else if (lord.getNumber("id") != PlayerInfoLogic::ins().playerInfo.id)
    {
        chatBtn = buildAction(0, "0109048", "card_chat");
        reportBtn = buildAction(1, "0109049", "card_report");
    }
    else
    {
        addSketch(*this, bg->y() + bgH - 24, Sketch::bridge, 0.7F);
    }
}

Button* RankTipsView::buildAction(int place, std::string_view captionId, std::string name)
{
    constexpr float width = 247;
    return &buildButton({.picture = "comp_button_blue_247_69",
                         .caption = L(captionId),
                         .x = (AllianceCard::width - width) / 2,
                         .y = 480 + 85 * static_cast<float>(place),
                         .name = std::move(name),
                         .parent = page});
}

void RankTipsView::addListeners()
{
    PopupFrameView::addListeners();
    addListener(ServerEventType::GETALLIANCEINFO, this, &RankTipsView::onAlliance);
    addListener(ServerEventType::GETALLIANCEMEMBERS, this, &RankTipsView::onMembers);
    addListener(ServerEventType::CHATREPORT, this, &RankTipsView::onReported);
    addListener(LogicEventType::CONNECTED, this, &RankTipsView::giveUpLooking);
    addListener(refusalOf(ProtocolCode::GetAllianceInfo), this, &RankTipsView::giveUpLooking);
    addListener(refusalOf(ProtocolCode::GetAllianceMembers), this, &RankTipsView::giveUpLooking);
}

void RankTipsView::onTriggered(Event& event)
{
    if (event.target == mailBtn)
    {
        playTapSound();
        addChild<WriteMail>().update({.to = lord.getText("name")});
    }
    else if (event.target == allianceBtn)
    {
        playTapSound();
        lookAtAlliance();
    }
    else if (event.target == chatBtn)
    {
        playTapSound();
        sendEvent(LogicEventType::CHAT_PRIVATE, lord.getText("name"));
        close(Animation::none);
    }
    else if (event.target == reportBtn)
    {
        playTapSound();
        MessageSender::ins().sendChatReport(lord.getInt("id"));
    }
    else
    {
        PopupFrameView::onTriggered(event);
    }
}

// ---- The lord's alliance

/// The card turns into that of the alliance while nobody sees it.
void RankTipsView::lookAtAlliance()
{
    // Must be set before close, since onClosed decides by it.
    awaitsAlliance = true;
    close();
}

void RankTipsView::onClosed()
{
    if (awaitsAlliance)
    {
        MessageSender::ins().GetAllianceInfo(lord.getInt("familyid"), lord.getText("familyname"));
        // The members come second because onMembers needs the alliance already stored.
        MessageSender::ins().GetAllianceMembers(lord.getInt("familyid"));
        // The base class isn't told, and CLOSED isn't sent, as this card will be shown again.
        return;
    }
    PopupFrameView::onClosed();
    sendEvent(CLOSED);
}

/// The server has refused, or its answer was lost with the connection.
void RankTipsView::giveUpLooking()
{
    // Lowering the flag first lets onClosed finish in the ordinary way. Without a wait this does
    // nothing, so a refusal meant for another request can't close a card that isn't waiting.
    if (std::exchange(awaitsAlliance, false))
    {
        close(Animation::none);
    }
}

/// The screen below asks for alliances, too.
void RankTipsView::onAlliance(const Message& reply)
{
    const Record& info = reply.getRecord("info");
    if (awaitsAlliance && reply.isSuccess() && info.getInt("id") == lord.getInt("familyid"))
    {
        alliance = info;
    }
}

/// Comes after the alliance itself, which was asked for first.
void RankTipsView::onMembers(const Message& reply)
{
    // layout() is empty until onAlliance has stored a record with fields; members alone make no
    // card.
    if (!awaitsAlliance || !alliance.layout() || !reply.isSuccess() ||
        reply.getInt("id") != lord.getInt("familyid"))
    {
        return;
    }
    // Lowered before the card is shown again, so its next closing is final.
    awaitsAlliance = false;
    title->setText(L("0109034"));
    page->disposeChildren();
    // The old buttons go with the children, so their pointers must be cleared too: onTriggered
    // compares targets with them. The chat's buttons are null already, as only a ranking card has
    // the way to an alliance.
    mailBtn = allianceBtn = nullptr;
    const std::vector<std::string>& members = reply.getTexts("usernames");
    page->addChild<AllianceCard>(alliance, std::vector<AllianceMember>(members.begin(), members.end()));
    show();
}

// ---- In the chat

void RankTipsView::onReported(const Message& reply)
{
    // A refused report leaves the card open for another try.
    if (reply.isSuccess())
    {
        MsgBox::ins().showMsg(L("0100039"));
        close();
    }
}
