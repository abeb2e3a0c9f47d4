#include "module/player/VipBar.h"

#include "Assets.h"
#include "config/VipLevels.h"
#include "module/player/PlayerInfoLogic.h"

#include <algorithm>

namespace
{

constexpr float fullWidth = 404;
constexpr float fillLeft = 10;

} // namespace

VipBar::Progress VipBar::progress(int paidCents)
{
    const int paid = std::max(paidCents, 0);
    const int level = vipLevelOf(paid);
    const auto next = vipLevelCents.begin() + level + 1;
    if (next == vipLevelCents.end())
    {
        return {level, fullWidth};
    }
    const int reached = *std::prev(next);
    return {level, fullWidth * static_cast<float>(paid - reached) / static_cast<float>(*next - reached)};
}

void VipBar::initUI()
{
    View::initUI();
    const Progress now = progress(PlayerInfoLogic::ins().payNum);
    const Image& ground = buildImage(Assets::getTexture("vip_Progress_bar_bg"));
    if (now.width > 0)
    {
        buildImage(Assets::getTexture("vip_Progress_bar_greed"), fillLeft, 3, now.width);
    }
    Button& button =
        buildButton(Assets::getTexture("button_vip_up"), Assets::getTexture("button_vip_down"), "", 0, -5);
    button.setName("button_vip");
    button.setX(now.width > button.width() ? fillLeft + now.width - button.width() : fillLeft - 5);
    Image& badge = buildImage(Assets::getTexture("f_vip" + std::to_string(now.level)), 0, 0, -1, -1, &button);
    badge.setPosition((button.width() - badge.width()) / 2, (button.height() - badge.height()) / 2 - 3);
    buildButton("comp_button_plus_green_up", "comp_button_plus_green_down", "", ground.width() + 4, -6)
        .setName("button_pay");
}
