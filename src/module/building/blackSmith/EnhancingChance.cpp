#include "module/building/blackSmith/EnhancingChance.h"

#include "config/WorkshopConfig.h"
#include "core/view/TextLook.h"
#include "module/comp/RadioLines.h"
#include "module/msgBox/MsgBox.h"

#include <algorithm>
#include <array>
#include <utility>

namespace
{

constexpr float contentWidth = 480;
constexpr float rightColumn = 252;
constexpr float columnWidth = 230;
constexpr float lineHeight = 44;
constexpr float captionX = 46; // Beside a radio button.
constexpr float wandY = 102;
constexpr float chanceY = 194;
constexpr float aloneY = 283;  ///< Of the chance, when a piece can't grow.
constexpr float unknownY = 44; ///< While there is no piece.

std::string_view stoneNameId(int stone)
{
    constexpr std::array names{std::pair(137, "0106017"), std::pair(138, "0106018"),
                               std::pair(139, "0106019")};
    const auto name = std::ranges::find(names, stone, &std::pair<int, const char*>::first);
    return name == names.end() ? "" : name->second;
}

} // namespace

bool EnhancingChance::canGrow(const Weapon& piece)
{
    return WorkshopConfig::canBeEnhanced(piece.configid) && piece.level < WorkshopConfig::topLevel;
}

void EnhancingChance::initUI()
{
    View::initUI();
    buildStones();
    buildWand();
    chanceText = &buildText({.area = {0, unknownY, contentWidth, 60},
                             .size = 28,
                             .color = parchment::value,
                             .name = "enhancing_chance"});
    showFact(*chanceText, L("0106013"), "-");
}

void EnhancingChance::buildStones()
{
    stonePart = &addChild<Container>();
    stonePart->setVisible(false);
    std::vector<RadioLine> lines;
    for (int index = 0; index < WorkshopConfig::mostStones; ++index)
    {
        const Rect area{index % 2 == 0 ? 0 : rightColumn, static_cast<float>(index / 2) * (lineHeight + 4),
                        columnWidth, lineHeight};
        lines.push_back({"stones_" + std::to_string(index + 1), area});
        stoneTexts.push_back(
            &buildText({.area = {area.x + captionX, area.y, columnWidth - captionX, lineHeight},
                        .color = parchment::value,
                        .align = TextAlign::left,
                        .isOneLine = true,
                        .parent = stonePart}));
    }
    stoneChoice = &addRadios(*stonePart, lines);
    stoneChoice->setIndex(0, Announce::no);
    stoneChoice->addEventListener(UiEvent::change, this, &EnhancingChance::showChance);
}

void EnhancingChance::buildWand()
{
    wandPart = &addChild<Container>();
    wandPart->setVisible(false);
    wand = &buildSelectButton({.up = "comp_button_check_up",
                               .down = "comp_button_check_down",
                               .y = 4,
                               .name = "magic_wand",
                               .parent = wandPart});
    widen(*wand, contentWidth, lineHeight);
    buildText({.text = L("0106012"),
               .area = {captionX, 0, contentWidth - captionX, lineHeight},
               .color = parchment::value,
               .align = TextAlign::left,
               .parent = wandPart});
}

void EnhancingChance::setPiece(const WeaponPtr& newPiece)
{
    const bool isNews = piece && piece->weaponid == newPiece->weaponid &&
                        WorkshopConfig::stoneFor(piece->level) == WorkshopConfig::stoneFor(newPiece->level);
    piece = newPiece;
    const bool isGrowing = canGrow(*piece);
    const std::string_view stoneName =
        isGrowing ? stoneNameId(WorkshopConfig::stoneFor(piece->level)) : std::string_view();
    stonePart->setVisible(!stoneName.empty());
    wandPart->setVisible(isGrowing);
    wandPart->setY(stonePart->isVisible() ? wandY : wandY / 2);
    chanceText->setY(isGrowing ? chanceY : aloneY);
    for (int count = 1; TextField* const text : stoneTexts)
    {
        text->setText(std::to_string(count++) + " " + L(stoneName));
    }
    if (!isNews)
    {
        stoneChoice->setIndex(0, Announce::no);
    }
    showChance();
}

void EnhancingChance::resetStones()
{
    stoneChoice->setSelectIndex(0);
}

int EnhancingChance::stones() const
{
    return stonePart->isVisible() ? stoneChoice->selectIndex() + 1 : 0;
}

bool EnhancingChance::hasWand() const
{
    return wand->isSelected();
}

void EnhancingChance::onTriggered(Event& event)
{
    if (event.target == wand)
    {
        showChance();
    }
}

void EnhancingChance::showChance()
{
    if (!piece)
    {
        MsgBox::ins().showMsg(L("0106021"));
    }
    else if (!WorkshopConfig::canBeEnhanced(piece->configid))
    {
        chanceText->setText(L("0106016"));
    }
    else if (!canGrow(*piece))
    {
        chanceText->setText("");
    }
    else
    {
        const int chance = WorkshopConfig::chance(piece->level, stones(), hasWand());
        showFact(*chanceText, L("0106013"), std::to_string(chance) + "%");
    }
}
