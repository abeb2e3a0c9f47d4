/*
 * Shows one hero at a time: a head with portrait, name, talent and city, nine values with what
 * equipment adds, and a training area, above a row of heroes to choose from. Nearly all of it goes
 * through choose(), which a new list and the row's "change" both call; it rebuilds portrait and
 * training and rewrites the texts. heroes is the list behind the row, and chosen, null when there
 * is nobody to show, is what the buttons act on.
 */
#include "module/hero/HeroInfo.h"

#include "conf/LogicEventType.h"
#include "conf/PlugEventType.h"
#include "core/view/TextLook.h"
#include "module/comp/DragButton.h"
#include "module/comp/Panels.h"
#include "module/comp/PlaceRow.h"
#include "module/equipment/EquipmentLogic.h"
#include "module/guide/GuideScript.h"
#include "module/hero/HeroLogic.h"
#include "module/hero/HeroPlaces.h"
#include "module/hero/HeroTips.h"
#include "module/hero/HeroTrainView.h"
#include "module/msgBox/MsgTips.h"
#include "module/player/PlayerInfoLogic.h"
#include "module/props/PropsView.h"
#include "net/ServerEventType.h"
#include "net/protocol/Message.h"

#include <algorithm>
#include <array>

namespace
{

constexpr float panelX = 24;
constexpr float left = 48;
constexpr float textX = 165;
constexpr float rightColumn = 300;
constexpr float plusX = 484;
constexpr float lineHeight = 44;
constexpr float skillsY = 302;
constexpr float rowY = 814;

/// A value in two columns, five lines each.
struct Skill
{
    std::string_view labelId;
    int line;
    bool isRight;
    int HeroBaseInfo::*value; ///< Null: experience, which is written in its own way.
    std::string_view
        bonusName; ///< What the server calls it on a piece of equipment; empty: nothing adds to it.
};
// skillTexts and bonusTexts are filled in the order of this table and read by the same index, so
// the three must stay in step.
constexpr std::array skills{
    Skill{"0110011", 0, false, &HeroBaseInfo::leader, ""},
    Skill{"0110012", 1, false, &HeroBaseInfo::nearattack, "Attack"},
    Skill{"0110013", 2, false, &HeroBaseInfo::neardefence, "Defense"},
    Skill{"0110014", 3, false, &HeroBaseInfo::speed, "Speed Up"},
    Skill{"0110015", 4, false, &HeroBaseInfo::afford, "Load"},
    Skill{"0110016", 0, true, &HeroBaseInfo::level, ""},
    Skill{"0110017", 1, true, &HeroBaseInfo::agility, ""},
    Skill{"0110005", 2, true, &HeroBaseInfo::strength, ""},
    Skill{"0110004", 3, true, nullptr, ""},
};

constexpr float lineY(int line)
{
    return skillsY + static_cast<float>(line) * lineHeight;
}

std::string talentOf(int gift)
{
    // Widened before it is multiplied, so that a large gift can't overflow an int. A gift of 57
    // reads "570".
    return std::to_string(std::int64_t{gift} * 10);
}

std::string cityName(int cityId)
{
    const auto& cities = PlayerInfoLogic::ins().playerInfo.cityArr;
    // Without cities begin() equals end(), so even city 0 ends up as an empty name, just like an
    // unknown id.
    const auto city = cityId == 0 ? cities.begin() : std::ranges::find(cities, cityId, &SimpleCity::id);
    return city == cities.end() ? "" : city->name;
}

} // namespace

void HeroInfo::initUI()
{
    View::initUI();
    addPagePanel(*this, top);
    buildHead();
    buildImage("comp_hr_item", panelX, 294);
    buildSkills();
    buildImage("comp_hr_item", panelX, lineY(5) + 6);
    trainingGround = &addChild<Container>();
    row = &addChild<PlaceRow>(PlaceRow::Shape{.pitch = 110});
    row->setY(rowY);
    row->addEventListener(UiEvent::change, this, &HeroInfo::choose);
    // Has to be last: it leads to choose(), which writes to the texts, buttons, containers and row
    // made above.
    takeHeroes();
}

void HeroInfo::buildHead()
{
    constexpr float headY = 176;
    constexpr float headLine = 36;
    constexpr float width = plusX - textX - 10;
    buildImage("comp_item_bg2", left, headY);
    portrait = &addChild<Container>();
    portrait->setPosition(left, headY);
    nameText = &buildFact("0110008", {textX, headY - 4, width, headLine}, "hero_name");
    talentText = &buildFact("0110009", {textX, headY + 33, width, headLine}, "hero_talent");
    cityText = &buildFact("0110010", {textX, headY + 70, width, headLine}, "hero_city");
    talentBtn = &buildPlus(headY + 29, "button_talent");
}

TextField& HeroInfo::buildFact(std::string_view labelId, const Rect& area, const std::string& name)
{
    TextField& line = buildText(
        {.area = area, .color = parchment::value, .align = TextAlign::left, .isOneLine = true, .name = name});
    showFact(line, L(labelId), "");
    return line;
}

Button& HeroInfo::buildPlus(float y, const std::string& name)
{
    return buildButton({.picture = "comp_button_plus", .x = plusX, .y = y, .name = name});
}

void HeroInfo::buildSkills()
{
    for (const Skill& skill : skills)
    {
        const float x = skill.isRight ? rightColumn : left;
        TextField& text =
            buildFact(skill.labelId, {x, lineY(skill.line), plusX - rightColumn - 8, lineHeight}, "");
        skillTexts.push_back(&text);
        // A null holds the place of a skill without a bonus, so that the indexes go on matching.
        // The x given here is provisional, since showSkill() moves the text behind its value.
        bonusTexts.push_back(skill.bonusName.empty()
                                 ? nullptr
                                 : &buildText({.area = {x, lineY(skill.line), 60, lineHeight},
                                               .color = parchment::gain,
                                               .align = TextAlign::left,
                                               .isOneLine = true,
                                               .name = "bonus_" + std::string(skill.bonusName)}));
    }
    energyBtn = &buildPlus(lineY(2), "button_energy");
    experienceBtn = &buildPlus(lineY(3), "button_experience");
    detailsBtn =
        &buildButton({.picture = "comp_button_deail", .x = plusX, .y = lineY(4), .name = "button_details"});
}

void HeroInfo::addListeners()
{
    View::addListeners();
    addListener(LogicEventType::HERO_INFO_REFRESH, this, &HeroInfo::takeHeroes);
    // After these orders the row merely starts over. A new talent leaves the shown hero in place,
    // and a fed hero needs a new list as well, so those have handlers of their own.
    for (const std::string_view order :
         {ServerEventType::HERO_ACTIVE, ServerEventType::HERO_TREA_DROP, ServerEventType::HERO_RENAME,
          ServerEventType::HERO_TRAINNING, ServerEventType::HERO_CHANGE_MODE})
    {
        addListener(order, this, &HeroInfo::onOrder);
    }
    addListener(ServerEventType::HERO_RESET_INTELLGENCE, this, &HeroInfo::onTalentChanged);
    addListener(ServerEventType::HERO_ADD_ENERGY, this, &HeroInfo::onFed);
    addListener(ServerEventType::HERO_ADD_EXP, this, &HeroInfo::onFed);
}

void HeroInfo::takeHeroes()
{
    heroes = HeroLogic::ins().allHero;
    // update() returns the index to show, which goes straight into choose().
    choose(row->update(placesOf(heroes)));
}

/// The first hero is shown again, as soon as the heroes have come.
void HeroInfo::onOrder(const Message& reply)
{
    if (reply.isSuccess())
    {
        row->startOver();
    }
}

void HeroInfo::choose(int index)
{
    // An index at or beyond the end, such as 0 with an empty list, means nobody. The index must
    // not be negative.
    const HeroPtr next = index < static_cast<int>(heroes.size()) ? heroes[index] : nullptr;
    // Has to be asked before anything is cleared, as it compares with the old chosen and reads the
    // mark from the old training.
    const int markedLine = next ? lineToMark(*next) : 0;
    portrait->disposeChildren();
    trainingGround->disposeChildren();
    // It pointed to a child that has just been disposed of; null keeps train() and
    // chooseTraining() away from it.
    training = nullptr;
    chosen = next;
    // Done before the return below, so that the buttons are also switched off when there is
    // nobody.
    for (Button* const plus : {talentBtn, energyBtn, experienceBtn})
    {
        setUsable(*plus, chosen != nullptr);
    }
    if (!chosen)
    {
        clear();
        return;
    }
    // Later children are drawn over earlier ones, so the two pictures below lie on top of the
    // portrait.
    buildDragButton({.up = "hero_" + std::to_string(chosen->photoid),
                     .x = 6,
                     .y = 6,
                     .name = "button_hero_settings",
                     .parent = portrait});
    buildImage({.picture = "comp_item_bg", .parent = portrait});
    buildImage({.picture = "trea_hero_setting", .x = 68, .y = 68, .parent = portrait});
    showFact(*nameText, L("0110008"), chosen->name);
    showTalent(chosen->gift);
    showFact(*cityText, L("0110010"), cityName(chosen->city));
    showSkills(*chosen);
    training = &trainingGround->addChild<HeroTrainView>(chosen, markedLine);
    row->choose(index);
}

/// News of a hero leave the training that the player has marked. Whoever trains already has none to mark:
/// there the second line only asks a question. The guide is about to show the first one.
int HeroInfo::lineToMark(const HeroBaseInfo& next) const
{
    if (training && next.heroid == chosen->heroid && next.trainmode == 0 && chosen->trainmode == 0)
    {
        return training->marked();
    }
    return GuideScript::isDue(GuideScript::heroLesson) ? -1 : 0;
}

void HeroInfo::chooseTraining()
{
    // Null while there is nobody to train; the call then does nothing.
    if (training)
    {
        training->selectFirst();
    }
}

void HeroInfo::train()
{
    // A renewed list builds a new training view, which may have begun with no line marked.
    chooseTraining(); // News of the heroes may have come meanwhile.
    if (training)
    {
        training->train();
    }
}

// Relies on choose() to have emptied portrait and trainingGround, or the pictures would pile up
// with each call.
void HeroInfo::clear()
{
    buildImage({.picture = "comp_no_hero", .x = 6, .y = 6, .parent = portrait});
    addSketch(*trainingGround, rowY + 16);
    showFact(*nameText, L("0110008"), "");
    showFact(*talentText, L("0110009"), "0");
    showFact(*cityText, L("0110010"), "");
    for (std::size_t index = 0; index < skills.size(); ++index)
    {
        // A null member pointer marks experience, which is written as a pair and so needs two
        // zeros.
        showSkill(index, skills[index].value ? "0" : "0/0", 0);
    }
}

void HeroInfo::showTalent(int gift)
{
    // The grade comes from chosen but the gift from the caller, so chosen must be set, and up to
    // date, before this is called. The grade is an index into the table and has to lie within it.
    const std::string grade(GameDefine::IntelligenceName[chosen->grade]);
    showFact(*talentText, L("0110009"), grade + " " + talentOf(gift));
}

void HeroInfo::showSkills(const HeroBaseInfo& hero)
{
    for (std::size_t index = 0; index < skills.size(); ++index)
    {
        const Skill& skill = skills[index];
        // The bonus is asked for with every skill; where bonusTexts holds null, showSkill() drops
        // it.
        showSkill(index, skill.value ? std::to_string(hero.*skill.value) : experienceText(hero),
                  EquipmentLogic::ins().bonusOf(hero.heroid, skill.bonusName));
    }
}

/// The bonus follows its value.
void HeroInfo::showSkill(std::size_t index, const std::string& value, std::int64_t bonus)
{
    constexpr float gap = 8;
    TextField& text = *skillTexts[index];
    // Must come before the measuring below, as textBounds() has to see the new value.
    showFact(text, L(skills[index].labelId), value);
    if (TextField* const bonusText = bonusTexts[index])
    {
        const Rect written = text.textBounds();
        // For a text at x 48 whose writing starts at 0 and is 100 wide, the bonus goes to 48 + 0 +
        // 100 + 8 = 156.
        bonusText->setX(text.x() + written.x + written.width + gap);
        bonusText->setText("+" + std::to_string(bonus));
    }
}

void HeroInfo::onTriggered(Event& event)
{
    playTapSound();
    // Asked before chosen, since the details can be read without a hero.
    if (event.target == detailsBtn)
    {
        addChild<HeroTips>();
        return;
    }
    if (!chosen)
    {
        return;
    }
    // Each plus opens the list of items of its own type, with the chosen hero's id to use them on.
    for (const auto& [button, use] : {std::pair(talentBtn, PropsLogic::Type_IntelligenceItem),
                                      {energyBtn, PropsLogic::Type_EnergyItem},
                                      {experienceBtn, PropsLogic::Type_AddHeroExp}})
    {
        if (event.target == button)
        {
            PropsView::ins().setListByType(use, {chosen->heroid});
            PropsView::ins().show();
            return;
        }
    }
    // Every trigger that matched no button above ends here, as the portrait's does.
    sendEvent(PlugEventType::OPEN_SUB_HERO_RENAME, chosen->heroid);
}

/// The list may have been renewed since the item was used, and another hero be on show.
void HeroInfo::onTalentChanged(const Message& reply)
{
    const auto hero = std::ranges::find(heroes, reply.getInt("heroid"), &HeroBaseInfo::heroid);
    if (!reply.isSuccess() || hero == heroes.end())
    {
        return;
    }
    // This and isShown must be read before the entry is replaced: the old gift goes with the old
    // record, and chosen would no longer equal the new pointer.
    const int before = (*hero)->gift;
    const int now = reply.getInt("giftid");
    const bool isShown = *hero == chosen;
    *hero = HeroLogic::ins().find((*hero)->heroid); // Which knows it by now.
    if (isShown)
    {
        chosen = *hero;
        showTalent(now);
    }
    // Told even if another hero is on show. A gift that went from 52 to 55 is reported as 520 and
    // 550.
    MsgTips::ins().showMsgTips(L("0110006") + talentOf(before) + L("0110007") + talentOf(now));
}

void HeroInfo::onFed(const Message& reply)
{
    // Makes the row start over before the list is asked for, so that the answer finds it at the
    // beginning. A failed reply changes nothing and asks for nothing.
    onOrder(reply);
    if (reply.isSuccess())
    {
        HeroLogic::ins().reqHeroInfo();
    }
}
