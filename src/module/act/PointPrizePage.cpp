/*
 * Builds the page with the prizes of the first three places of one ranking. It reads
 * AlliancePointLogic while it is being built, so a later reply shows only on a page built after
 * it. The tips button is answered here; the return and quests buttons are left to the screen,
 * which knows them by returnName and questsName.
 */
#include "module/act/PointPrizePage.h"

#include "Assets.h"
#include "module/act/ActLogic.h"
#include "module/act/AlliancePointLogic.h"
#include "module/act/PointRankPage.h"
#include "module/act/PrizeRow.h"
#include "module/msgBox/MsgBox.h"

namespace
{

constexpr float pageWidth = PointRankPage::width;
constexpr float bandX = PointRankPage::bandX;
constexpr float bandWidth = PointRankPage::bandWidth;

} // namespace

void PointPrizePage::initUI()
{
    View::initUI();
    const AlliancePointLogic& logic = AlliancePointLogic::ins();
    const bool isOfLords = ranking == lords;
    // Both rankings have the same fields, so just the source and the titles differ.
    const PointRanking& shown = isOfLords ? logic.individualRankObj : logic.allianceRankObj;
    buildHead();
    buildTier(0, isOfLords ? "0122022" : "0122019", shown.onePrize);
    buildTier(1, isOfLords ? "0122023" : "0122020", shown.twoPrize);
    buildTier(2, isOfLords ? "0122024" : "0122021", shown.threePrize);
    buildFoot();
}

void PointPrizePage::buildHead()
{
    buildButton({.picture = "comp_button_return", .x = bandX, .y = 0, .name = std::string(returnName)});
    tipsBtn = &buildButton({.up = Picture("comp_button_task_to_finish"), .name = "button_tips"});
    // Placed after it is built, because its own width decides where it must start to end flush
    // with the band.
    tipsBtn->setPosition(bandX + bandWidth - tipsBtn->width(), 4);
    buildText({.text = ActLogic::ins().periodOf(ActInfo::alliancePoint),
               .area = {tipsBtn->x() - 210, 4, 200, tipsBtn->height()},
               .size = 18,
               .color = parchment::label,
               .align = TextAlign::right});
}

void PointPrizePage::buildTier(int tier, std::string_view title, const std::vector<Record>& prizes)
{
    constexpr float distance = 200;
    // The tiers start at 74, 274 and 474, above the foot at 670.
    const float y = 74 + distance * static_cast<float>(tier);
    const Image& band = buildImage(Assets::getTexture("red_line"), bandX, y, bandWidth);
    buildText(
        {.text = L(title), .area = {bandX, y, bandWidth, band.height()}, .size = 22, .color = wood::title});
    // PrizeRow spreads its tiles about its own x, hence the middle of the page.
    addChild<PrizeRow>(prizes).setPosition(pageWidth / 2, y + 110);
}

void PointPrizePage::buildFoot()
{
    constexpr float y = 670;
    buildImage("comp_hr_item", bandX, y, bandWidth);
    buildButton({.picture = "comp_button_blue_167_69",
                 .caption = L("0122015"),
                 .x = (pageWidth - 167) / 2,
                 .y = y + 12,
                 .name = std::string(questsName)});
    // Built before the text beside it, which takes its place from this one's width.
    const TextField& note = buildText({.text = L("0122016"),
                                       .area = {bandX + 10, y + 94, 1, 26},
                                       .size = 18,
                                       .color = parchment::label,
                                       .align = TextAlign::topLeft});
    buildText({.text = L("0122017") + "\n" + L("0122018"),
               .area = {note.x() + note.width() + 10, note.y(), 400, 56},
               .size = 18,
               .align = TextAlign::topLeft});
}

void PointPrizePage::onTriggered(Event& event)
{
    if (event.target == tipsBtn)
    {
        // Keeps the tap from the screen, which has no case of its own for this button.
        event.stop();
        MsgBox::ins().showMsg(L("0122025"));
    }
}
