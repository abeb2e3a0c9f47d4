#include "module/chat/ChatPlug.h"

void ChatPlug::listen()
{
}
