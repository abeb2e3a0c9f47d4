#include "module/activity/award/AwardItemIcon.h"

#include <utility>

namespace
{

constexpr float border = 6;
constexpr float fromRight = 7;
constexpr float fromBottom = 5;

} // namespace

AwardItemIcon::AwardItemIcon(ItemVO item) : data(std::move(item))
{
}

void AwardItemIcon::initUI()
{
    View::initUI();
    const auto frame = engine::make<Image>(Picture("comp_item_bg"));
    if (!data.picName.empty())
    {
        buildImage("comp_item_bg2"); // Coins and resources have no ground of their own.
        buildPicture(frame->width() - 2 * border, frame->height() - 2 * border);
    }
    if (data.count > 0)
    {
        Image& strip = buildImage("comp_count_bg");
        strip.setPosition(border, frame->height() - border - strip.height());
        TextField& count = buildText(
            {.text = std::to_string(data.count), .area = {0, 0, 1, 1}, .size = 28, .color = 0xFCF975});
        count.setPosition(frame->width() - fromRight - count.width(),
                          frame->height() - fromBottom - count.height());
    }
    addChild(frame); // On top, and the only part that fingers find.
    flatten();
}

void AwardItemIcon::buildPicture(float width, float height)
{
    if (asset && asset->hasTexture(data.picName))
    {
        buildImage(data.picName, border, border, width, height);
    }
    else
    {
        engine::log::trace("纹理不存在:{}", data.picName);
    }
    if (data.option == "shard")
    {
        buildImage(data.optionData, border, border);
    }
}
