#include "module/hero/HeroTrainView.h"

#include "Assets.h"
#include "config/HeroTraining.h"
#include "core/logic/LocalLogic.h"
#include "module/comp/RadioLines.h"
#include "module/comp/TimeBar.h"
#include "module/hero/HeroLogic.h"
#include "module/msgBox/MsgChooseBox.h"
#include "utils/NumUtil.h"

#include <utility>

namespace
{

constexpr float left = 48;
constexpr float headingY = 572;
constexpr float firstLineY = 614;
constexpr float lineHeight = 44;
constexpr float radioX = 47; // The guide lights the first one, and the train button.
constexpr float textX = 94;
constexpr float lineWidth = 380;
constexpr float trainX = 446;
constexpr float trainY = 668;
constexpr float clockY = 730;

constexpr float lineY(int line)
{
    return firstLineY + static_cast<float>(line) * lineHeight;
}

} // namespace

HeroTrainView::HeroTrainView(HeroPtr trainee, int markedLine)
    : hero(std::move(trainee)), firstMarked(markedLine)
{
}

void HeroTrainView::initUI()
{
    View::initUI();
    if (hero->trainmode == 0)
    {
        buildChoices();
    }
    else if (HeroTraining::isForCoins(hero->trainmode))
    {
        buildSwitch();
    }
    else
    {
        buildFixed();
    }
}

void HeroTrainView::buildHeading(std::string_view textId)
{
    buildText({.text = L(textId),
               .area = {left, headingY, lineWidth, 34},
               .size = 22,
               .color = parchment::value,
               .align = TextAlign::left});
}

void HeroTrainView::buildRadios(int count)
{
    std::vector<RadioLine> lines;
    for (int line = 0; line < count; ++line)
    {
        lines.push_back(
            {"training_" + std::to_string(line + 1), {radioX, lineY(line), lineWidth, lineHeight}});
    }
    choices = &addRadios(*this, lines);
    choices->setIndex(firstMarked, Announce::no);
}

void HeroTrainView::buildChoices()
{
    constexpr float iconX = 184;
    constexpr float costX = 216;
    buildHeading("0110030");
    buildRadios(static_cast<int>(HeroTraining::choices.size()));
    for (int line = 0; const HeroTraining& training : HeroTraining::choices)
    {
        const float y = lineY(line++);
        const std::int64_t price = training.premium > 0 ? training.premium : training.coins(hero->level);
        buildText({.text = std::to_string(training.hours) + " " + L("0110018"),
                   .area = {textX, y, iconX - textX, lineHeight},
                   .color = parchment::value,
                   .align = TextAlign::left});
        Image& coin = buildImage(training.premium > 0 ? "comp_qcash_coin" : "comp_res_icon_coin_1s");
        coin.setScale(training.premium > 0 ? 0.5F : 0.8F);
        coin.setPosition(iconX + (24 - coin.width()) / 2, y + (lineHeight - coin.height()) / 2);
        buildText(
            {.text = NumUtil::withCommas(price) + ", +" + std::to_string(training.hourlyExperience) + "EXP/h",
             .area = {costX, y, radioX + lineWidth - costX, lineHeight},
             .color = parchment::value,
             .align = TextAlign::left});
    }
    trainBtn = &buildButton({.up = Assets::getTexture("hero_button_train_up"),
                             .down = Assets::getTexture("hero_button_train_down"),
                             .caption = L("0110019"),
                             .x = trainX,
                             .y = trainY,
                             .size = 18,
                             .isOrder = true,
                             .name = "button_train"});
}

void HeroTrainView::buildSwitch()
{
    buildHeading("0110020");
    buildRadios(2);
    for (const auto& [line, textId, experience] :
         {std::tuple(0, "0110021", HeroTraining::choices.front().hourlyExperience),
          {1, "0110022", HeroTraining::intenseExperience}})
    {
        buildText({.text = L(textId) + "+" + std::to_string(experience) + "EXP/h",
                   .area = {textX, lineY(line), lineWidth, lineHeight},
                   .color = parchment::value,
                   .align = TextAlign::left});
    }
    choices->addEventListener(UiEvent::change, this, &HeroTrainView::onSwitched);
    buildTime();
}

void HeroTrainView::buildFixed()
{
    constexpr engine::Color orange = 0xB4500A;
    buildHeading("0110023");
    for (const auto& [line, textId, color] :
         {std::tuple(0, "0110024", orange), {1, "0110025", parchment::text}})
    {
        buildText({.text = L(textId),
                   .area = {left, lineY(line), 480, lineHeight},
                   .color = color,
                   .align = TextAlign::left});
    }
    buildTime();
}

void HeroTrainView::buildTime()
{
    buildImage("comp_icon_times", left, clockY);
    const std::int64_t start = hero->trainStarTime;
    auto& bar = addChild<TimeBar>(LocalLogic::ins().serverTime - start, hero->traintime - start, false);
    bar.setPosition(left + 10, clockY);
}

void HeroTrainView::selectFirst()
{
    if (choices)
    {
        choices->setSelectIndex(0);
    }
}

int HeroTrainView::marked() const
{
    return choices ? choices->selectIndex() : -1;
}

void HeroTrainView::train()
{
    const int choice = marked();
    if (hero->traintime == 0 && choice >= 0)
    {
        HeroLogic::ins().reqTrainHero(hero->heroid, choice + 1);
    }
    else if (hero->traintime > 0 && choice == 1)
    {
        HeroLogic::ins().reqChangeTrainMode(hero->heroid);
    }
}

/// The training may end while the question is open; the order is still about this hero.
void HeroTrainView::onSwitched(int index)
{
    if (index == 1)
    {
        confirm(L("0110045"), [id = hero->heroid] { HeroLogic::ins().reqChangeTrainMode(id); });
    }
}

void HeroTrainView::onTriggered(Event& event)
{
    if (event.target == trainBtn)
    {
        event.stop();
        playTapSound();
        train();
    }
}
