#include "module/mail/MailLogic.h"

void MailLogic::listen()
{
}
