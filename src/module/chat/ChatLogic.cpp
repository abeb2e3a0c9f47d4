#include "module/chat/ChatLogic.h"

void ChatLogic::listen()
{
}
