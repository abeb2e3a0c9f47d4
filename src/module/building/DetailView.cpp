#include "module/building/DetailView.h"

#include "core/view/Placing.h"
#include "core/view/TouchBlocker.h"
#include "module/comp/Panels.h"
#include "module/sub/ConstructPicture.h"
#include "module/sub/TabScreen.h"

#include <utility>

namespace
{

/// Nothing of the list looks out beside the page.
void coverList(Container& detail, float top)
{
    if (const TexturePtr wood = Picture("sub_bg"))
    {
        const Rect lowerPart{0, top, wood->width(), wood->height() - top};
        detail.addChild<Image>(Texture::region(wood, lowerPart)).setY(top);
    }
}

} // namespace

DetailView::DetailView(Head about) : head(std::move(about))
{
    layerType.clear(); // It lies on the screen that opens it, whose tabs stay in reach.
    isModal = false;
    constexpr Point besideStage{640, 0};
    opening = {.away = besideStage, .scale = 1, .alpha = 0.3F};
    closing = {.away = besideStage, .scale = 1, .alpha = 0};
}

void DetailView::initUI()
{
    PopupView::initUI();
    constexpr float top = TabScreen::pageTop;
    addChild<TouchBlocker>(static_cast<float>(stageW), static_cast<float>(stageH) - top).setY(top);
    coverList(*this, top);
    addPagePanel(*this, top);
    backBtn =
        &buildButton({.picture = "comp_button_back", .x = left - 12, .y = top + 14, .name = "button_back"});
    const Image& frame = buildImage("sub_technology_frame", right - 119, top + 16);
    centerOn(buildImage(constructPicture(head.pictured)), frame);

    const float textX = backBtn->x() + backBtn->width() + 10;
    const float textWidth = frame.x() - textX - 10;
    buildText({.text = head.title,
               .area = {textX, top + 18, textWidth, 30},
               .size = 22,
               .color = parchment::value,
               .align = TextAlign::left,
               .isOneLine = true});
    buildText({.text = head.text,
               .area = {textX, top + 52, textWidth, 100},
               .size = 18,
               .align = TextAlign::topLeft});
}

void DetailView::onTriggered(Event& event)
{
    if (event.target == backBtn)
    {
        event.stop();
        playTapSound();
        close();
    }
}
