#include "module/mail/MailPlug.h"

void MailPlug::listen()
{
}
