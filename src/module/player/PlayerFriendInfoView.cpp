#include "module/player/PlayerFriendInfoView.h"

#include "Assets.h"
#include "conf/GameDefine.h"
#include "conf/LogicEventType.h"
#include "conf/PlugEventType.h"
#include "core/view/TextLook.h"
#include "engine/platform/Timer.h"
#include "module/chat/ChatLogic.h"
#include "module/comp/Panels.h"
#include "module/mail/WriteMail.h"
#include "module/msgBox/MsgChooseBox.h"
#include "module/player/FriendsLogic.h"
#include "module/player/LordPortrait.h"

#include <algorithm>
#include <utility>

namespace
{

constexpr Point boxSize{530, 470};
constexpr double growSeconds = 0.5;
constexpr int chatMilliseconds = 500; ///< Until the chat screen is there.

} // namespace

PlayerFriendInfoView::PlayerFriendInfoView(FriendEntry shown) : entry(std::move(shown))
{
    keep(Assets::hold(Assets::playerInfo));
    opening = {.scale = 0.1F, .alpha = 1, .seconds = growSeconds, .easing = Easing::easeOutBack};
    closing = {.alpha = 1, .seconds = growSeconds, .easing = Easing::easeInBack};
}

void PlayerFriendInfoView::initUI()
{
    View::initUI();
    const Point stage{static_cast<float>(stageW), static_cast<float>(stageH)};
    const auto box = makeDialogPanel(boxSize.x, boxSize.y);
    const Point corner{(stage.x - boxSize.x) / 2, (stage.y - boxSize.y) / 2};
    box->setPosition(corner.x, corner.y);
    addChild(box);
    closeBtn = &buildButton({.picture = "comp_button_close",
                             .x = corner.x + boxSize.x - 42,
                             .y = corner.y - 20,
                             .name = "button_close"});
    buildTitle({.text = L("0134001"),
                .area = {corner.x, corner.y + 25, boxSize.x, 40},
                .size = 24,
                .color = parchment::title});
    buildImage("comp_hr_item", corner.x + 15, corner.y + 75, boxSize.x - 30);
    buildLord();
    buildImage("comp_hr_item", corner.x + 15, corner.y + 235, boxSize.x - 30);

    const float left = corner.x + 70;
    const float right = corner.x + 293;
    const float y = corner.y + 262;
    mailBtn = &buildAction("0134005", {left, y}, true);
    mailBtn->setName("button_mail");
    chatBtn = &buildAction("0134006", {right, y}, entry.isOnline);
    chatBtn->setName("button_chat");
    befriendBtn = &buildAction("0134007", {left, y + 90}, entry.list == FriendList::blacklist);
    befriendBtn->setName("button_befriend");
    blockBtn = &buildAction("0134008", {right, y + 90}, entry.list == FriendList::friends);
    blockBtn->setName("button_block");
}

void PlayerFriendInfoView::buildLord()
{
    const float x = (static_cast<float>(stageW) - boxSize.x) / 2 + 40;
    const float y = (static_cast<float>(stageH) - boxSize.y) / 2 + 100;
    buildImage(lordPortrait(entry.isFemale, entry.headId), x + 6, y + 6);
    buildImage("comp_item_bg", x, y);

    const int title = std::max(entry.level, 1) - 1;
    float lineY = y;
    for (const auto& [labelId, value] : {std::pair("0134002", entry.playerName),
                                         std::pair("0134003", std::string(GameDefine::OFFICE[title])),
                                         std::pair("0134004", orDash(entry.allianceName))})
    {
        showFact(buildText({.area = {x + 125, lineY, 330, 34},
                            .color = parchment::value,
                            .align = TextAlign::left,
                            .isOneLine = true}),
                 L(labelId), value);
        lineY += 34;
    }
}

Button& PlayerFriendInfoView::buildAction(std::string_view textId, Point place, bool isUsable)
{
    return buildButton({.picture = "comp_button_blue_167_69",
                        .caption = L(textId),
                        .x = place.x,
                        .y = place.y,
                        .size = 20,
                        .isUsable = isUsable});
}

void PlayerFriendInfoView::onTriggered(Event& event)
{
    playTapSound();
    if (event.target == closeBtn)
    {
        close();
    }
    else if (event.target == mailBtn)
    {
        addChild<WriteMail>().update({.to = entry.playerName});
    }
    else if (event.target == chatBtn)
    {
        openChat();
    }
    else if (event.target == befriendBtn || event.target == blockBtn)
    {
        askToMove();
    }
}

void PlayerFriendInfoView::openChat()
{
    const auto openConversation = [name = entry.playerName](const FolderPictures& pictures)
    {
        Notifier::ins().sendEvent(PlugEventType::OPEN_SUB_CHAT); // At once, for it needs no others.
        engine::Timer::once(ChatLogic::ins(), chatMilliseconds,
                            [name, pictures]
                            { Notifier::ins().sendEvent(LogicEventType::CHAT_PRIVATE, name); });
    };
    close(Animation::none);
    Assets::loadThen(Assets::chat, openConversation);
}

void PlayerFriendInfoView::askToMove()
{
    const bool isFriend = entry.list == FriendList::friends;
    const FriendList other = isFriend ? FriendList::blacklist : FriendList::friends;
    confirm(*this, L("0100016") + entry.playerName + L(isFriend ? "0100018" : "0100017") + "?",
            [this, name = entry.playerName, other]
            {
                close(Animation::none);
                FriendsLogic::ins().add(name, other);
            });
}
