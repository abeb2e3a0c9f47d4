#include "module/chat/ChatPlug.h"

#include "Assets.h"
#include "conf/PlugEventType.h"
#include "module/chat/ChatView.h"
#include "module/chat/MarqueeView.h"

void ChatPlug::listen()
{
    addListener(PlugEventType::OPEN_SUB_CHAT, this, &ChatPlug::onOpen);
    addListener(PlugEventType::MARGUEE, this, &ChatPlug::onNews);
}

void ChatPlug::onOpen()
{
    Assets::open<ChatView>(Assets::chat);
}

void ChatPlug::onNews()
{
    MarqueeView::ins().showMsg();
}
