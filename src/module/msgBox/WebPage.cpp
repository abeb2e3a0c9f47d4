#include "module/msgBox/WebPage.h"

#include "engine/platform/Browser.h"
#include "engine/platform/Log.h"
#include "model/lang/UITextConf.h"
#include "module/msgBox/MsgBox.h"

void openWebPage(const std::string& address)
{
    if (!engine::openInBrowser(address))
    {
        engine::log::warning("open this page in a browser: {}", address); // Where it can be copied.
        MsgBox::ins().showMsg(uiText("0100040"));
    }
}
