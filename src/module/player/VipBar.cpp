/*
 * Turns the paid sum into a level and a filling for the bar, and opens the VIP or the payment view
 * on a tap. progress does the sums alone; initUI draws the result as of that moment, and
 * PlayerInfoView makes a new bar when the payments change.
 */
#include "module/player/VipBar.h"

#include "Assets.h"
#include "config/VipLevels.h"
#include "module/pay/PayView.h"
#include "module/player/PlayerInfoLogic.h"
#include "module/vip/VipView.h"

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
    // vipLevels is indexed by level, so the level must be a valid index. The last one has no next
    // row and gets the full bar.
    const auto next = vipLevels.begin() + level + 1;
    if (next == vipLevels.end())
    {
        return {level, fullWidth};
    }
    const int reached = std::prev(next)->cents;
    // With rows at 1000 and 5000 cents, a sum of 2000 gives 404 * 1000 / 4000 = 101.
    return {level,
            fullWidth * static_cast<float>(paid - reached) / static_cast<float>(next->cents - reached)};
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
    Button& button = buildButton({.up = Assets::getTexture("button_vip_up"),
                                  .down = Assets::getTexture("button_vip_down"),
                                  .y = -5,
                                  .name = "button_vip"});
    // The button's right edge follows the end of the filling: a width of 101 and a button of 60
    // give x 51. A filling no wider than the button leaves it at 5.
    button.setX(now.width > button.width() ? fillLeft + now.width - button.width() : fillLeft - 5);
    Image& badge =
        buildImage({.picture = Assets::getTexture("f_vip" + std::to_string(now.level)), .parent = &button});
    badge.setPosition((button.width() - badge.width()) / 2, (button.height() - badge.height()) / 2 - 3);
    buildButton(
        {.picture = "comp_button_plus_green", .x = ground.width() + 4, .y = -6, .name = "button_pay"});
}

void VipBar::onTriggered(Event& event)
{
    event.stop(); // The screen has buttons of its own.
    playTapSound();
    if (event.target->name() == "button_vip")
    {
        engine::make<VipView>()->show();
    }
    else
    {
        engine::make<PayView>()->show();
    }
}
