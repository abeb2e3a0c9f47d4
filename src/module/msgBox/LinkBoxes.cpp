#include "module/msgBox/LinkBoxes.h"

#include "module/actionClip/LoadingMCWaiting.h"
#include "module/msgBox/MsgBox.h"

void LinkBoxes::showWaiting(const std::string& text)
{
    LoadingMCWaiting::ins().init(text);
}

void LinkBoxes::hideWaiting()
{
    LoadingMCWaiting::ins().closeView();
}

bool LinkBoxes::isWaiting() const
{
    return LoadingMCWaiting::ins().isOnStage();
}

void LinkBoxes::showMessage(const std::string& text)
{
    MsgBox::ins().showMsg(text);
}

void LinkBoxes::warn(const std::string& text)
{
    MsgBox::ins().warn(text);
}
