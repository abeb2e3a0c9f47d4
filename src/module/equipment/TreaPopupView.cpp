#include "module/equipment/TreaPopupView.h"

#include "Assets.h"
#include "conf/GameDefine.h"
#include "conf/PlugEventType.h"
#include "config/WorkshopConfig.h"
#include "core/view/TextLook.h"
#include "module/comp/Panels.h"
#include "module/equipment/PieceHead.h"
#include "module/hero/HeroLogic.h"
#include "utils/NumUtil.h"

#include <algorithm>
#include <utility>

namespace
{

constexpr Point panel{20, 190};
constexpr float left = 48;
constexpr float rightColumn = 310;
constexpr float headY = 220;
constexpr float linesY = 336;
constexpr float lineHeight = 40;
constexpr float buttonsY = 580; // The guide lights the left one.

/// What a gem in a piece for that place makes better.
std::string_view gemLabelId(int type)
{
    switch (type)
    {
    case 1:
    case 2:
    case 4:
        return "0110013";
    case 3:
    case 5:
    case 6:
        return "0110012";
    default:
        return "0110014";
    }
}

} // namespace

TreaPopupView::TreaPopupView(PieceChoice choice) : piece(std::move(choice.piece)), wearer(choice.heroid)
{
    opening.alpha = 0.3F;
    keep(Assets::hold(Assets::hero));
}

void TreaPopupView::initUI()
{
    View::initUI();
    buildPanel();
    auto& head = addChild<PieceHead>();
    head.setPosition(left, headY);
    head.introduce({piece->photoid, piece->name, "Lv:" + std::to_string(piece->level),
                    piece->level / 2 + piece->level % 2});
    buildText({.text = L("0110032") + std::string(GameDefine::IntelligenceName[piece->grade]) + " Lv:>" +
                       std::to_string(piece->needrank),
               .area = {left + PieceHead::textX, headY + PieceHead::lineY, 360, 32},
               .align = TextAlign::left,
               .isOneLine = true});
    buildFacts();
    buildSockets();

    const bool isWorn = piece->heroid != 0;
    buildButton({.picture = "comp_button_blue_153_69",
                 .caption = L(isWorn ? "0110037" : "0110036"),
                 .x = 109,
                 .y = buttonsY,
                 .name = "button_wear"});
    discardBtn = &buildButton({.picture = "comp_button_blue_153_69",
                               .caption = L("0110038"),
                               .x = 314,
                               .y = buttonsY,
                               .isUsable = !isWorn,
                               .name = "button_discard"});
}

void TreaPopupView::buildPanel()
{
    constexpr float middleHeight = 400;
    auto& ground = addChild<Container>();
    ground.setPosition(panel.x, panel.y);
    ground.setTouchable(false);
    const Image& upper = buildImage({.picture = Assets::getTexture("hero_trea_tips_top"), .parent = &ground});
    const float middleY = upper.height();
    buildImage({.picture = Assets::getTexture("hero_trea_tips_middle"),
                .y = middleY,
                .height = middleHeight,
                .parent = &ground});
    const Image& lower = buildImage({.picture = Assets::getTexture("hero_trea_tips_bottom"),
                                     .y = middleY + middleHeight,
                                     .parent = &ground});
    finishDialogPanel(ground, upper.width(), lower.y() + lower.height());
    closeBtn = &buildButton({.picture = "comp_button_close",
                             .x = panel.x + upper.width() - 42,
                             .y = panel.y - 20,
                             .name = "button_close"});
}

void TreaPopupView::buildLine(std::string label, std::string value, float x, int line)
{
    TextField& text = buildText({.area = {x, linesY + static_cast<float>(line) * lineHeight, 240, lineHeight},
                                 .color = parchment::value,
                                 .align = TextAlign::left,
                                 .isOneLine = true});
    showFact(text, std::move(label), std::move(value));
}

void TreaPopupView::buildFacts()
{
    buildLine(L("0110031"), std::string(GameDefine::EquipmentStatus[piece->grade]), left, 0);
    for (int line = 1; const Property& bonus : piece->propertys)
    {
        buildLine(bonus.name + ":", "+" + std::to_string(bonus.value), left, line++);
    }
}

void TreaPopupView::buildSockets()
{
    const auto count = [this](int least)
    {
        const auto found = std::ranges::count_if(piece->holeinfos, [least](const EquipmentHoldInfo& socket)
                                                 { return socket.gemitemid >= least; });
        return NumUtil::outOf(found, WorkshopConfig::socketCount);
    };
    constexpr int anyGem = 1;
    buildLine(L("0110034"), count(anyGem), rightColumn, 0);
    buildLine(L("0110035"), count(EquipmentHoldInfo::empty), rightColumn, 1);
    for (int line = 2; const EquipmentHoldInfo& socket : piece->holeinfos)
    {
        const bool hasGem = socket.gemitemid >= anyGem;
        buildLine(L(hasGem ? gemLabelId(piece->type) : "0110033"),
                  hasGem ? "+" + std::to_string(socket.gemproperty) : "", rightColumn, line++);
    }
}

void TreaPopupView::onTriggered(Event& event)
{
    playTapSound();
    if (event.target == closeBtn)
    {
        close();
        return;
    }
    HeroLogic& heroes = HeroLogic::ins();
    if (event.target == discardBtn)
    {
        heroes.reqAbandonTrea(piece->weaponid);
    }
    else if (piece->heroid == 0)
    {
        heroes.reqWearTrea(wearer, piece->weaponid);
    }
    else
    {
        heroes.reqTakeoffTrea(piece->heroid, piece->weaponid);
    }
    sendEvent(PlugEventType::CLOSE_SUB_HERO_TREA_POPUP);
}
