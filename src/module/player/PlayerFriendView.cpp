#include "module/player/PlayerFriendView.h"

#include "conf/LogicEventType.h"
#include "core/view/TextLook.h"
#include "display/Slip.h"
#include "module/comp/DragButton.h"
#include "module/comp/InputBg.h"
#include "module/comp/Panels.h"
#include "module/comp/SelectButton.h"
#include "module/comp/SelectGroup.h"
#include "module/comp/TextInput.h"
#include "module/msgBox/MsgBox.h"
#include "module/msgBox/MsgChooseBox.h"
#include "module/msgBox/MsgTips.h"
#include "module/player/FriendsLogic.h"
#include "module/player/PlayerFriendInfoView.h"
#include "module/shopAndBackpack/TurnPageView.h"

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
    countText = &buildText("", {400, 150, 140, 50}, 20, 0xFFDE82);
    buildTabs();
    buildPanel();
    buildAddRow();
    pager = &addChild<TurnPageView>();
    pager->setY(panelBottom + 8);
    refresh();
}

void PlayerFriendView::buildTabs()
{
    const auto buildTab = [this](std::string_view textId, float x) -> SelectButton&
    {
        return buildSelectButton("comp_button_tab_up_146_51", "comp_button_tab_down_146_51", L(textId), x,
                                 151, 18, 0xC4A470, 0xFFDE82);
    };
    SelectButton& friendTab = buildTab("0134007", 24);
    SelectButton& blackTab = buildTab("0134008", 160);
    friendTab.setName("tab_friends");
    blackTab.setName("tab_blacklist");
    auto& tabs = addChild<SelectGroup>(SelectGroup::Tabs{friendTab, blackTab});
    tabs.setIndex(0, Announce::no);
    tabs.addEventListener(UiEvent::change, this, &PlayerFriendView::onTabChosen);
}

void PlayerFriendView::buildPanel()
{
    const auto panel = makePagePanel("sub_building_infolist_up2", panelBottom - panelTop);
    panel->setPosition(24, panelTop);
    addChild(panel);
}

void PlayerFriendView::buildAddRow()
{
    const float y = static_cast<float>(stageH) - 70;
    addChild<InputBg>(400.F, 44.F).setPosition(50, y);
    input = &buildInput({.size = 20,
                         .color = 0x5E3E23,
                         .maxChars = 30,
                         .restrict = "a-zA-Z0-9",
                         .hAlign = engine::HorizontalAlign::left},
                        {60, y, 380, 44});
    input->setName("input_friend");
    addBtn = &buildButton("comp_button_plus_down", {}, "", 470, y);
    addBtn->setName("button_add");
}

void PlayerFriendView::addListeners()
{
    View::addListeners();
    addListener(LogicEventType::CONNECTED, this, &PlayerFriendView::initData);
    addListener(LogicEventType::FRIENDS, this, &PlayerFriendView::refresh);
    addListener(LogicEventType::FRIEND_CHANGED, this, &PlayerFriendView::onChanged);
}

void PlayerFriendView::initData()
{
    FriendsLogic::ins().reqFriends();
}

void PlayerFriendView::onTabChosen(Event& event)
{
    event.stop(); // The screen around has tabs of its own.
    currType = event.get<double>() == 0 ? FriendList::friends : FriendList::blacklist;
    pages.page = 1;
    refresh();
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
    countText->setText(std::to_string(count) + "/50");
    pages.lastPage = std::max(1, (count + rowsOnPage - 1) / rowsOnPage);
    pages.page = std::min(pages.page, pages.lastPage);
    showPage(pages.page);
}

void PlayerFriendView::showPage(int page)
{
    if (list)
    {
        list->dispose();
    }
    list = engine::make<Slip>(Slip::DIRECTION_VERTICAL, Rect{0, 0, 536, 540});
    list->setPosition((static_cast<float>(stageW) - 536) / 2, panelTop + 8);
    addChild(list);
    const int first = (page - 1) * rowsOnPage;
    const int filled = std::min(static_cast<int>(shownList().size()) - first, rowsOnPage);
    for (int row = 0; row < std::max(filled, fewestRows); ++row)
    {
        const auto item = buildRow(row < filled ? first + row : -1);
        item->setY(static_cast<float>(row) * rowHeight);
        list->addItem(item);
    }
    pager->init(static_cast<unsigned>(page), static_cast<unsigned>(pages.lastPage));
}

/// -1 is a row without a lord.
std::shared_ptr<Container> PlayerFriendView::buildRow(int index)
{
    auto row = engine::make<Container>();
    buildImage("comp_hr_item", 4, 62, -1, -1, row.get());
    if (index < 0)
    {
        return row;
    }
    const FriendEntry& lord = shownList()[static_cast<std::size_t>(index)];
    const std::string& name = lord.playerName;
    const engine::Color color = !lord.isOnline                    ? offlineColor
                                : currType == FriendList::friends ? friendColor
                                                                  : blockedColor;
    TextField& label = buildText(name, {30, 0, 340, 62}, 22, color, TextAlign::center, row.get());
    label.setAlign(engine::HorizontalAlign::left, engine::VerticalAlign::center);
    if (color != offlineColor)
    {
        addShade(label);
    }
    DragButton& info =
        buildDragButton("button_info_green_up", "button_info_green_down", "", 390, 6, 18, 0, row.get());
    info.data = lord;
    info.setName("info_" + name);
    DragButton& remove =
        buildDragButton("button_delete_red_up", "button_delete_red_down", "", 450, 6, 18, 0, row.get());
    remove.data = name;
    remove.setName("remove_" + name);
    return row;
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
    if (name.empty())
    {
        MsgBox::ins().showMsg(L("0100023"));
        return;
    }
    const bool isFriend = currType == FriendList::friends;
    ask(L("0100016") + name + L(isFriend ? "0100017" : "0100018") + "?", name, true);
}

void PlayerFriendView::askToRemove(const std::string& name)
{
    const bool isFriend = currType == FriendList::friends;
    ask(isFriend ? L("0100024") + name + " ?" : L("0100025") + name + L("0100026") + "?", name, false);
}

void PlayerFriendView::ask(const std::string& question, const std::string& name, bool isAdded)
{
    wanted = {name, currType, isAdded};
    MsgChooseBox::ins().showMsg(question);
    MsgChooseBox::ins().okBtn->addEventListener(UiEvent::triggered, this, &PlayerFriendView::sendChange);
}

void PlayerFriendView::sendChange()
{
    MsgChooseBox::ins().close();
    if (wanted.isAdded)
    {
        FriendsLogic::ins().add(wanted.playerName, wanted.list);
    }
    else
    {
        FriendsLogic::ins().remove(wanted.playerName, wanted.list);
    }
}
