#include "module/player/PlayerFriendView.h"

#include "conf/LogicEventType.h"
#include "config/LordLimits.h"
#include "core/view/TextLook.h"
#include "display/RowList.h"
#include "module/comp/DragButton.h"
#include "module/comp/InputBg.h"
#include "module/comp/Panels.h"
#include "module/comp/SelectGroup.h"
#include "module/comp/TextInput.h"
#include "module/comp/TurnPageView.h"
#include "module/msgBox/MsgBox.h"
#include "module/msgBox/MsgChooseBox.h"
#include "module/msgBox/MsgTips.h"
#include "module/player/FriendsLogic.h"
#include "module/player/PlayerFriendInfoView.h"
#include "net/ProtocolCode.h"
#include "net/RequestEvents.h"
#include "utils/NumUtil.h"

#include <algorithm>

namespace
{

constexpr int rowsOnPage = 15;
constexpr int fewestRows = 8;
constexpr float rowHeight = 68;
constexpr float panelTop = 202;
constexpr float panelBottom = 768;
constexpr engine::Color friendColor = 0x7BC100;
constexpr engine::Color blockedColor = 0xFF2C00;
constexpr engine::Color offlineColor = 0x875420;

} // namespace

void PlayerFriendView::initUI()
{
    View::initUI();
    countText = &buildText({.area = {400, 150, 140, 50}, .color = wood::label});
    buildTabs();
    buildList();
    buildAddRow();
    pager = &addChild<TurnPageView>();
    pager->setY(panelBottom + 8);
    refresh();
}

void PlayerFriendView::buildTabs()
{
    auto& tabs = buildTabBar({.up = "comp_button_tab_up_146_51",
                              .down = "comp_button_tab_down_146_51",
                              .tabs = {{L("0134007"), "tab_friends"}, {L("0134008"), "tab_blacklist"}},
                              .x = 24,
                              .y = 151,
                              .gap = -10,
                              .size = 18});
    tabs.setIndex(0, Announce::no);
    tabs.addEventListener(UiEvent::change, this, &PlayerFriendView::onTabChosen);
}

void PlayerFriendView::buildList()
{
    addPagePanel(*this, panelTop, panelBottom);
    list = &addChild<RowList>(Point{536, 540}, rowHeight);
    list->setPosition((static_cast<float>(stageW) - 536) / 2, panelTop + 8);
}

void PlayerFriendView::buildAddRow()
{
    const float y = static_cast<float>(stageH) - 70;
    addChild<InputBg>(400.F, 44.F).setPosition(50, y);
    input = &buildInput({.size = 20,
                         .color = parchment::text,
                         .maxChars = 30,
                         .hAlign = engine::HorizontalAlign::left,
                         .blankText = L("0100023")},
                        {.area = {60, y, 380, 44}, .name = "input_friend"});
    addBtn = &buildButton({.up = "comp_button_plus_down", .x = 470, .y = y, .name = "button_add"});
}

void PlayerFriendView::addListeners()
{
    View::addListeners();
    addListener(LogicEventType::FRIENDS, this, &PlayerFriendView::refresh);
    addListener(LogicEventType::FRIEND_CHANGED, this, &PlayerFriendView::onChanged);
    addListener(refusalOf(ProtocolCode::OPERATORFRIEND), this, &PlayerFriendView::askServer);
}

void PlayerFriendView::askServer()
{
    FriendsLogic::ins().reqFriends();
}

void PlayerFriendView::onTabChosen(Event& event)
{
    event.stop(); // The screen around has tabs of its own.
    currType = event.get<double>() == 0 ? FriendList::friends : FriendList::blacklist;
    pages.page = 1;
    refresh();
    list->setContentPosition({});
}

void PlayerFriendView::onChanged(const FriendChange& change)
{
    const bool isFriend = change.list == FriendList::friends;
    MsgTips::ins().showMsgTips(
        change.isAdded ? L("0100019") + change.playerName + L(isFriend ? "0100017" : "0100022") + "."
                       : L(isFriend ? "0100020" : "0100021") + change.playerName + ".");
}

const std::vector<FriendEntry>& PlayerFriendView::shownList() const
{
    return FriendsLogic::ins().lords(currType);
}

void PlayerFriendView::refresh()
{
    const int count = static_cast<int>(shownList().size());
    countText->setText(NumUtil::outOf(count, LordLimits::friends));
    pages.update(std::max(1, (count + rowsOnPage - 1) / rowsOnPage));
    showPage(pages.page);
}

void PlayerFriendView::showPage(int page)
{
    list->clearRows();
    const int first = (page - 1) * rowsOnPage;
    const int filled = std::min(static_cast<int>(shownList().size()) - first, rowsOnPage);
    for (int row = 0; row < std::max(filled, fewestRows); ++row)
    {
        auto& line = list->addRow<Container>();
        buildImage({.picture = "comp_hr_item", .x = 4, .y = 62, .parent = &line});
        if (row < filled)
        {
            buildLord(shownList()[static_cast<std::size_t>(first + row)], line);
        }
    }
    pager->init(static_cast<unsigned>(page), static_cast<unsigned>(pages.lastPage));
}

void PlayerFriendView::turnTo(int page)
{
    showPage(page);
    list->setContentPosition({});
}

void PlayerFriendView::buildLord(const FriendEntry& lord, Container& row)
{
    const engine::Color color = !lord.isOnline                    ? offlineColor
                                : currType == FriendList::friends ? friendColor
                                                                  : blockedColor;
    TextField& label = buildText({.text = lord.playerName,
                                  .area = {30, 0, 340, 62},
                                  .size = 22,
                                  .color = color,
                                  .align = TextAlign::left,
                                  .isOneLine = true,
                                  .parent = &row});
    if (color != offlineColor)
    {
        addShade(label);
    }
    buildDragButton(
        {.picture = "button_info_green", .x = 390, .y = 6, .name = "info_" + lord.playerName, .parent = &row},
        lord);
    buildDragButton({.picture = "button_delete_red",
                     .x = 450,
                     .y = 6,
                     .name = "remove_" + lord.playerName,
                     .parent = &row},
                    lord.playerName);
}

void PlayerFriendView::onTriggered(Event& event)
{
    if (event.target == addBtn)
    {
        playTapSound();
        askToAdd();
        return;
    }
    const auto* const button = dynamic_cast<DragButton*>(event.target);
    if (!button)
    {
        return;
    }
    if (const auto* const entry = std::any_cast<FriendEntry>(&button->data))
    {
        playTapSound();
        engine::make<PlayerFriendInfoView>(*entry)->show();
    }
    else if (const auto* const name = std::any_cast<std::string>(&button->data))
    {
        playTapSound();
        askToRemove(*name);
    }
}

void PlayerFriendView::askToAdd()
{
    const std::string name = input->text();
    if (input->isBlank())
    {
        MsgBox::ins().showMsg(L("0100023"));
        return;
    }
    const bool isFriend = currType == FriendList::friends;
    confirm(L("0100016") + name + L(isFriend ? "0100017" : "0100018") + "?",
            [name, lords = currType] { FriendsLogic::ins().add(name, lords); });
}

void PlayerFriendView::askToRemove(const std::string& name)
{
    const bool isFriend = currType == FriendList::friends;
    confirm(isFriend ? L("0100024") + name + " ?" : L("0100025") + name + L("0100026") + "?",
            [name, lords = currType] { FriendsLogic::ins().remove(name, lords); });
}
