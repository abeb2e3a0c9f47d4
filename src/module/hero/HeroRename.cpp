#include "module/hero/HeroRename.h"

#include "Assets.h"
#include "conf/PlugEventType.h"
#include "module/comp/Scale9Image.h"
#include "module/comp/TextInput.h"
#include "module/hero/HeroLogic.h"

namespace
{

constexpr int longestName = 14;
constexpr float left = 54;
constexpr float buttonX = 369;
constexpr float buttonHeight = 69;
constexpr float renameY = 349;
constexpr float appointY = 452;
constexpr float dismissY = 555;

} // namespace

HeroRename::HeroRename(int heroid) : heroId(heroid)
{
    bgH = 380;
    opening.alpha = 0.3F;
    keep(Assets::hold(Assets::hero));
}

void HeroRename::initUI()
{
    PopupFrameView::initUI();
    buildText({.text = L("0110039"),
               .area = {left, renameY - 34, 300, 32},
               .size = 22,
               .color = parchment::value,
               .align = TextAlign::left});
    constexpr float inputHeight = 44;
    const Image& ground =
        buildImage("comp_input_bg_256_44", left, renameY + (buttonHeight - inputHeight) / 2);
    input = &buildInput(
        {.size = 28,
         .color = parchment::text,
         .maxChars = longestName,
         .hAlign = engine::HorizontalAlign::left},
        {.area = {ground.x() + 10, ground.y(), ground.width() - 20, ground.height()}, .name = "input_hero"});
    renameBtn = &buildButton({.picture = "comp_button_blue_153_69",
                              .caption = L("0110040"),
                              .x = buttonX,
                              .y = renameY,
                              .name = "button_rename"});
    buildImage("mission_hr", bg->x() + 10, (renameY + buttonHeight + appointY) / 2 - 2, bg->width() - 20);
    buildOrder("0110041", parchment::text, appointY);
    appointBtn = &buildButton({.picture = "comp_button_blue_153_69",
                               .caption = L("0110042"),
                               .x = buttonX,
                               .y = appointY,
                               .name = "button_appoint"});
    buildOrder("0110043", parchment::warning, dismissY);
    dismissBtn = &buildButton({.up = Assets::getTexture("hero_button_red_up"),
                               .down = Assets::getTexture("hero_button_red_down"),
                               .caption = L("0110044"),
                               .x = buttonX,
                               .y = dismissY,
                               .name = "button_dismiss"});
}

void HeroRename::buildOrder(std::string_view noteId, engine::Color color, float y)
{
    buildText({.text = L(noteId),
               .area = {left, y, buttonX - left - 20, buttonHeight},
               .color = color,
               .align = TextAlign::left});
}

void HeroRename::onTriggered(Event& event)
{
    HeroLogic& heroes = HeroLogic::ins();
    playTapSound();
    if (event.target == renameBtn)
    {
        heroes.reqRenameHero(heroId, input->text());
    }
    else if (event.target == appointBtn)
    {
        heroes.reqActiveHero(heroId);
    }
    else if (event.target == dismissBtn)
    {
        heroes.reqDisMissHero(heroId);
    }
    sendEvent(PlugEventType::CLOSE_SUB_HERO_RENAME);
}
