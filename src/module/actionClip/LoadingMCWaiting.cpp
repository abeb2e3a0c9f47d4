#include "module/actionClip/LoadingMCWaiting.h"

#include "core/layer/LayerType.h"
#include "module/msgBox/MsgBox.h"
#include "module/msgBox/MsgChooseBox.h"

namespace
{

constexpr float backdropWidth = 640;
constexpr float darkened = 0.4F;
constexpr float framesPerSecond = 16;
constexpr float textHeight = 300;

} // namespace

LoadingMCWaiting::LoadingMCWaiting()
{
    layerType = LayerType::POPUP;
}

void LoadingMCWaiting::build()
{
    const auto width = static_cast<float>(stageW);
    const auto height = static_cast<float>(stageH);
    backdrop = &addChild<Quad>(backdropWidth, height, engine::black);

    auto& spinner = addChild<MovieClip>(asset ? asset->textures("circleloading") : std::vector<TexturePtr>(),
                                        framesPerSecond);
    spinner.setTouchable(false);
    spinner.setPosition((width - spinner.width()) / 2, (height - spinner.height()) / 2);

    message = &buildText({.area = {50, spinner.y() + spinner.height() + 20, width - 100, textHeight},
                          .size = 22,
                          .color = engine::white});
    message->setAlign(engine::HorizontalAlign::center, engine::VerticalAlign::top);
    message->setName("waiting_message");
}

void LoadingMCWaiting::init(const std::string& content)
{
    if (!backdrop)
    {
        build();
    }
    message->setText(content);
    backdrop->setAlpha(content.empty() ? 0 : darkened);
    show();
}

/// Whoever is asked or told something must be able to read and to answer it.
void LoadingMCWaiting::show()
{
    SingleView::show();
    stayBelow(MsgChooseBox::ins());
    stayBelow(MsgBox::ins());
}

void LoadingMCWaiting::stayBelow(const BoxView& box)
{
    const auto place = parent() ? parent()->indexOf(box) : std::nullopt;
    if (place && place < parent()->indexOf(*this))
    {
        parent()->setChildIndex(*this, *place);
    }
}

void LoadingMCWaiting::closeView()
{
    removeFromParent();
}
