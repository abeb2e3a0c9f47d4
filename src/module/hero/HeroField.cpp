/*
 * Keeps the chosen id and the name on show in step. Entry 0 of the drum is the prompt or heading,
 * and entry n stands for heroes[n - 1]; onDrumTurned() turns the entry into a name and an id and
 * sends the id on as the field's own "change". Touches only open and close the drum.
 */
#include "module/hero/HeroField.h"

#include "module/comp/DragSelect.h"
#include "module/comp/InputBg.h"
#include "module/comp/SoleTouch.h"
#include "module/comp/TouchBeside.h"

#include <utility>

namespace
{

constexpr float fieldHeight = 44;
constexpr float arrowWidth = 55;
constexpr float edge = 14;

} // namespace

HeroField::HeroField(std::string prompt, std::vector<HeroPtr> candidates)
    : nobody(std::move(prompt)), heroes(std::move(candidates))
{
}

// chosen reads heroes and not candidates, which has been moved from by then. This needs heroes to
// be declared before chosen, since members are set up in the order of their declaration.
HeroField::HeroField(std::string none, std::vector<HeroPtr> candidates, std::string drumHeading, float w)
    : nobody(std::move(none)), heroes(std::move(candidates)), heading(std::move(drumHeading)), fieldWidth(w),
      chosen(heroes.empty() ? 0 : heroes.front()->heroid)
{
}

void HeroField::initUI()
{
    View::initUI();
    setName("field_hero");
    addChild<InputBg>(fieldWidth, fieldHeight, true);
    // Until the drum is turned, a chosen hero can only be the first one.
    nameText = &buildText({.text = chosen == 0 ? nobody : heroes.front()->name,
                           .area = {edge, 0, fieldWidth - arrowWidth - edge, fieldHeight},
                           .align = TextAlign::left,
                           .isOneLine = true,
                           .name = "text_hero"});
    std::vector<std::string> names{heading.empty() ? nobody : heading};
    for (const HeroPtr& hero : heroes)
    {
        names.push_back(hero->name);
    }
    drum = &addChild<DragSelect>(std::move(names), fieldWidth);
    drum->setName("drum_heroes");
    drum->setVisible(false);
}

void HeroField::addListeners()
{
    View::addListeners();
    addEventListener(UiEvent::touch, this, &HeroField::onTouch);
    drum->addEventListener(UiEvent::change, this, &HeroField::onDrumTurned);
    listenToStage(UiEvent::touch, this, &HeroField::onTouchAnywhere);
}

void HeroField::onTouch(const TouchEvent& event)
{
    if (soleTouch(event, TouchPhase::began))
    {
        open();
    }
}

void HeroField::open()
{
    drum->setVisible(heading.empty() || !heroes.empty());
}

void HeroField::onTouchAnywhere(const TouchEvent& event)
{
    if (isTouchedBeside(event, *this))
    {
        drum->setVisible(false);
    }
}

void HeroField::onDrumTurned(Event& event)
{
    event.stop();
    const int entry = drum->selectIndex(); // The first stands for nobody, or is only a heading.
    // On the heading the former hero stays chosen, and nobody is told of a change.
    if (entry == 0 && !heading.empty())
    {
        return;
    }
    // Entry 3 is heroes[2], as the drum has one entry more than the list.
    nameText->setText(entry == 0 ? nobody : heroes[entry - 1]->name);
    chosen = entry == 0 ? 0 : heroes[entry - 1]->heroid;
    dispatchEvent(UiEvent::change, engine::Payload(chosen));
}
