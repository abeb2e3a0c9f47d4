#include "module/alliance/SidePanel.h"

#include "module/alliance/AllianceLogic.h"
#include "module/sub/SubHead.h"

SidePanel::SidePanel(std::string_view titleId) : title(L(titleId))
{
    layerType.clear(); // It lies on the screen that opens it.
    isModal = false;
    opening = closing = {.away = {640, 0}, .scale = 1};
}

void SidePanel::initUI()
{
    PopupView::initUI();
    const auto stageWidth = static_cast<float>(stageW);
    constexpr float top = SubHead::height;
    const Picture ground = "sub_bg";
    if (const TexturePtr& whole = ground)
    {
        const Rect belowHead{0, top, whole->width(), whole->height() - top};
        buildImage(Texture::region(whole, belowHead), 0, top, stageWidth, static_cast<float>(stageH) - top)
            .setTouchable(true);
    }
    backBtn = &buildButton({.picture = "comp_button_back", .x = 12, .y = top + 5, .name = "button_back"});
    buildTitle({.text = title, .area = {100, top + 5, stageWidth - 200, 70}});
    fix(*backBtn);
}

void SidePanel::close()
{
    showFixed(false);
    PopupView::close();
}

void SidePanel::onClosed()
{
    sendEvent(AllianceLogic::CHANGED);
    PopupView::onClosed();
}

void SidePanel::fix(DisplayObject& thing)
{
    thing.setVisible(false); // It begins on its way in.
    fixed.push_back(thing.weak_from_this());
}

void SidePanel::showFixed(bool isShown)
{
    for (const std::weak_ptr<DisplayObject>& each : fixed)
    {
        if (const auto thing = each.lock())
        {
            thing->setVisible(isShown);
        }
    }
}

void SidePanel::onTriggered(Event& event)
{
    event.stop(); // The screen below has buttons of its own.
    playTapSound();
    if (event.target == backBtn)
    {
        close();
    }
    else
    {
        onButton(*event.target);
    }
}
