/*
 * Builds the page of rankings from what AlliancePointLogic holds at that moment. From the top down
 * come the event's period, yesterday's best with links to their prizes, the player's own alliance,
 * and the lists of alliances and lords. The blocks sit at fixed heights; buildTableHead draws the
 * same kind of head for the last three and tells where their rows begin. The links are answered by
 * AlliancePointView, not here.
 */
#include "module/act/PointRankPage.h"

#include "Assets.h"
#include "display/RowList.h"
#include "module/act/ActLink.h"
#include "module/act/ActLogic.h"
#include "module/act/AlliancePointLogic.h"
#include "module/act/ListBox.h"
#include "module/act/PointPrizePage.h"
#include "module/player/PlayerInfoLogic.h"
#include "utils/NumUtil.h"

#include <algorithm>

namespace
{

constexpr float bandHeight = 36;

// From the top of the page.
constexpr float yesterdayTop = 32;
constexpr float ownTop = 254;
// The 226 between this table and the next hold a title band of 36, the caption band, a gap of 2
// and a list of 140. That leaves 48 for the caption band and the space below the list.
constexpr float alliancesTop = 364;
constexpr float lordsTop = 590;

} // namespace

void PointRankPage::initUI()
{
    View::initUI();
    buildText({.text = ActLogic::ins().periodOf(ActInfo::alliancePoint),
               .area = {bandX, 2, bandWidth - 10, 24},
               .size = 18,
               .color = parchment::label,
               .align = TextAlign::right});
    buildYesterday();
    buildOwnAlliance(ownTop);
    const AlliancePointLogic& logic = AlliancePointLogic::ins();
    buildRanking(alliancesTop, "0122007", {"0122009", "0122010", "0122011"}, logic.allianceRankObj.rank);
    buildRanking(lordsTop, "0122008", {"0122013", "0122014", "0122011"}, logic.individualRankObj.rank);
}

void PointRankPage::buildYesterday()
{
    const AlliancePointLogic& logic = AlliancePointLogic::ins();
    buildImage(Assets::getTexture("red_line"), bandX, yesterdayTop, bandWidth);
    buildText({.text = L("0122002"),
               .area = {bandX, yesterdayTop, bandWidth, bandHeight},
               .size = 22,
               .color = wood::title});
    buildBest(bandX, PointPrizePage::alliances, "0122004", logic.allianceRankObj.yesterdayRank);
    // The second panel starts at 528 / 2 + 6 = 270, just right of the middle.
    buildBest(width / 2 + 6, PointPrizePage::lords, "0122005", logic.individualRankObj.yesterdayRank);
}

/// The first three, and the way to what they have won.
void PointRankPage::buildBest(float x, std::size_t ranking, std::string_view title,
                              const std::vector<Record>& best)
{
    constexpr std::size_t places = 3;
    constexpr float lineHeight = 32;
    constexpr float panelTop = yesterdayTop + 62;
    const Image& panel = buildImage(Assets::getTexture("rangBG"), x, panelTop);
    buildText({.text = L(title),
               .area = {x, yesterdayTop + bandHeight, panel.width(), 26},
               .size = 18,
               .color = parchment::label});
    float y = panelTop + 7;
    // With fewer than three entries the lower lines stay empty, and entries after the third are
    // left out. The names stand at 101, 133 and 165.
    for (std::size_t place = 0; place < std::min(best.size(), places); ++place)
    {
        buildText({.text = best[place].getText("name"),
                   .area = {x + 14, y, panel.width() - 28, lineHeight},
                   .color = parchment::value,
                   .align = TextAlign::left,
                   .isOneLine = true});
        y += lineHeight;
    }
    // The link carries the ranking's number, 0 for alliances and 1 for lords, which
    // AlliancePointView turns back into a PointPrizePage::Ranking.
    auto& link = addChild<ActLink>(L("0122006"), ranking);
    link.setPosition(x + panel.width() - link.width(), panelTop + panel.height());
}

float PointRankPage::buildTableHead(float y, std::string_view title, const Captions& captions)
{
    buildImage("comp_hr_item", bandX, y - 4, bandWidth);
    buildImage(Assets::getTexture("purple_line"), bandX, y, bandWidth);
    buildText(
        {.text = L(title), .area = {bandX, y, bandWidth, bandHeight}, .size = 22, .color = wood::title});
    const Image& heads = buildImage(Assets::getTexture("brown_line"), bandX, y + bandHeight, bandWidth);
    addChild<ListBox>(ListBox::Texts{L(captions[0]), L(captions[1]), L(captions[2])}, wood::label)
        .setPosition(bandX, heads.y());
    // The height comes from the picture, so the rows follow if it changes. For a title at 254 the
    // captions are at 290, and the rows start 2 below their band.
    return heads.y() + heads.height() + 2;
}

void PointRankPage::buildOwnAlliance(float y)
{
    constexpr int lastPlace = 10; // The others aren't told.
    const PointRanking& own = AlliancePointLogic::ins().allianceRankObj;
    // The dashes remain for a player without an alliance, whose familyID is 0.
    ListBox::Texts texts{"-", "-", "-"};
    if (PlayerInfoLogic::ins().playerInfo.familyID != 0)
    {
        texts = {own.aName, NumUtil::withCommas(own.aPoint),
                 own.aRank <= lastPlace ? std::to_string(own.aRank) : L("0122012")};
    }
    const float top = buildTableHead(y, "0122003", {"0122009", "0122010", "0122011"});
    addChild<ListBox>(texts).setPosition(bandX, top);
}

void PointRankPage::buildRanking(float y, std::string_view title, const Captions& captions,
                                 const std::vector<Record>& rank)
{
    constexpr float listHeight = 140;
    const float top = buildTableHead(y, title, captions);
    // A height of 140 has room for four rows of 35.
    auto& list = addChild<RowList>(Point{bandWidth, listHeight}, ListBox::height);
    list.setPosition(bandX, top);
    // The place is the position in the list, not a field of the record: the list must come sorted,
    // and equal points still get different places.
    for (int place = 1; const Record& each : rank)
    {
        auto& row = list.addRow<ListBox>(ListBox::Texts{
            each.getText("name"), NumUtil::withCommas(each.getInt("point")), std::to_string(place++)});
        auto& rule = row.addChild<Image>(Picture("comp_hr_item"));
        // At 30 it lies right below the text's area and within the row's 35.
        rule.setPosition(0, 30);
        rule.setWidth(bandWidth);
    }
}
