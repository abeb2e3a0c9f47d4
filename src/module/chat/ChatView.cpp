/*
 * Names the chat's three tabs and makes the page for the one that is asked for. A tab is known by
 * its number alone, so Tab, the list in the constructor and the cases in makePage must keep the
 * same order.
 */
#include "module/chat/ChatView.h"

#include "conf/LogicEventType.h"
#include "conf/PlugEventType.h"
#include "module/chat/ChatAllianceView.h"
#include "module/chat/ChatPrivateView.h"
#include "module/chat/ChatWorldView.h"

namespace
{

enum Tab
{
    world,
    alliance,
    conversations
};

} // namespace

ChatView::ChatView()
{
    title = L("0118001");
    tabs = {{L("0118002"), "tab_world"}, {L("0118003"), "tab_alliance"}, {L("0118004"), "tab_private"}};
}

void ChatView::addListeners()
{
    TabScreen::addListeners();
    addListener(LogicEventType::CHAT_PRIVATE, this, &ChatView::onPrivate);
}

std::shared_ptr<View> ChatView::makePage(int tab)
{
    if (tab == world)
    {
        return engine::make<ChatWorldView>();
    }
    if (tab == alliance)
    {
        return engine::make<ChatAllianceView>();
    }
    return engine::make<ChatPrivateView>();
}

void ChatView::onPrivate(const std::string& name)
{
    // The tab is opened before the event goes out, so that the name is sent with the conversations
    // page already asked for.
    openTab(conversations);
    sendEvent(PlugEventType::OPEN_SUB_CHAT_PRIVATE, name);
}
