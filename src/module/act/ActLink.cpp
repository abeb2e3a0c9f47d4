/*
 * A button without a visible face: its texture is fully transparent and only gives it a size, with
 * the caption on the left and an arrow on the right.
 */
#include "module/act/ActLink.h"

#include "core/view/Palette.h"
#include "core/view/View.h"

#include <utility>

namespace
{

constexpr Point linkSize{150, 44};
constexpr float arrowSize = 28;

} // namespace

ActLink::ActLink(std::string caption, std::size_t page)
    : Button(Texture::fromColor(linkSize.x, linkSize.y, 0), std::move(caption)), index(page)
{
    setName("link_" + std::to_string(index));
}

void ActLink::onMade()
{
    Button::onMade();
    setCaptionStyle({.size = 20, .color = parchment::value});
    // 150 - 28 - 6 = 116 points, so the right-aligned text ends 6 points before the arrow at 122.
    captionField().setSize(linkSize.x - arrowSize - 6, linkSize.y);
    captionField().setAlign(engine::HorizontalAlign::right, engine::VerticalAlign::center);
    captionField().setX(0);
    auto& arrow = addChild<Image>(Picture("returnBBS"));
    arrow.setSize(arrowSize, arrowSize);
    arrow.setPosition(linkSize.x - arrowSize, (linkSize.y - arrowSize) / 2);
}
