/*
 * Shows one alliance: its facts beside the arms, an introduction, a list of its officers and a
 * button to apply. initUI() lays the parts out from top to bottom at fixed heights. A tap sends
 * the request, and the button stays until a successful reply arrives through the listener and
 * hides it.
 */
#include "module/rank/AllianceCard.h"

#include "display/RowList.h"
#include "module/comp/InputBg.h"
#include "module/msgBox/MsgBox.h"
#include "module/player/PlayerInfoLogic.h"
#include "net/ServerEventType.h"
#include "net/protocol/Message.h"
#include "net/requests/MessageSender.h"
#include "utils/NumUtil.h"

#include <algorithm>
#include <iterator>
#include <utility>

namespace
{

constexpr float lineHeight = 38;
// Leaves 135 for the button at the right edge of the card.
constexpr float buttonLeft = AllianceCard::width - 135;

} // namespace

// Plain members are left out here, so the list below meets only the host and other ranks. The
// order of the members is kept.
AllianceCard::AllianceCard(const Record& allianceinfo, const std::vector<AllianceMember>& members)
    : info(allianceinfo)
{
    std::ranges::copy_if(members, std::back_inserter(officers),
                         [](const AllianceMember& each) { return each.role != AllianceMember::member; });
}

void AllianceCard::initUI()
{
    View::initUI();
    buildImage("comp_arms_alliance", 0, 40);
    addFacts({{"0109035", info.getText("name")},
              {"0109036", NumUtil::outOf(info.getInt("membernum"), info.getInt("maxmember"))},
              {"0109037", std::to_string(info.getInt("level"))}},
             0, width);
    // These two lines end 12 before the button, which stands beside them; the three above use the
    // full width.
    addFacts({{"0109038", info.getRecord("owner").getText("name")},
              {"0109039", std::to_string(info.getInt("rank"))}},
             3, buttonLeft - 12);
    // 3.5 lines of 38 put its middle at 133, and half its height of 69 leaves a top of 98.5.
    applyBtn = &buildButton({.picture = "comp_button_blue_135_69",
                             .caption = L("0109025"),
                             .x = buttonLeft,
                             .y = 3.5F * lineHeight - 69.F / 2,
                             .name = "card_apply"});
    applyBtn->setVisible(PlayerInfoLogic::ins().playerInfo.familyID == 0);
    buildIntroduction(200);
    buildOfficers(382);
}

/// Beside the arms, from a line down.
void AllianceCard::addFacts(std::vector<Fact> facts, int firstLine, float right)
{
    constexpr float left = 116;
    addChild<FactList>(std::move(facts), FactList::Look{{right - left, lineHeight}, 20})
        .setPosition(left, static_cast<float>(firstLine) * lineHeight);
}

void AllianceCard::buildIntroduction(float y)
{
    constexpr float height = 130;
    constexpr float margin = 12;
    buildText({.text = L("0109040"),
               .area = {0, y, width, 28},
               .color = parchment::value,
               .align = TextAlign::left});
    addChild<InputBg>(width, height).setY(y + 32);
    TextField& text = buildText({.text = info.getText("memo"),
                                 .area = {margin, y + 32 + margin, width - 2 * margin, height - 2 * margin},
                                 .size = 18,
                                 .align = TextAlign::topLeft});
    // Both settings go together: a long text keeps its size of 18 and loses what doesn't fit into
    // the 106 that the margins leave of the box's height.
    text.setShrinkToFit(false);
    text.setCutOff(true);
}

void AllianceCard::buildOfficers(float y)
{
    constexpr float rowHeight = 40;
    constexpr float headHeight = 38;
    constexpr std::size_t rowsInView = 6;
    // The headings and the rows share these columns, so a change of place or width moves both.
    columns = {{L("0109041"), 20, 166},
               {L("0109042"), 190, 96, TextAlign::right},
               {L("0109043"), 294, 66, TextAlign::center},
               {L("0109044"), 364, 96, TextAlign::center}};
    buildImage("comp_detail_title_bg", 0, y);
    for (const ColumnRow::Column& column : columns)
    {
        buildText({.text = column.heading,
                   .area = {column.x, y, column.width, headHeight},
                   .size = 18,
                   .color = wood::label,
                   .align = column.align,
                   .isOneLine = true});
    }
    auto& list = addChild<RowList>(Point{width, rowsInView * rowHeight}, rowHeight);
    list.setY(y + headHeight + 4);
    // At least six rows are made: two officers leave four empty rows, while nine officers make
    // nine rows, more than the view holds at once.
    for (std::size_t index = 0; index < std::max(officers.size(), rowsInView); ++index)
    {
        auto& row = list.addRow<ColumnRow>(columns, rowHeight);
        if (index < officers.size())
        {
            const AllianceMember& officer = officers[index];
            row.addText(0, officer.name);
            row.addText(1, officer.prestige);
            row.addText(2, officer.cardLevel);
            // Whoever isn't the host gets the other title, since the constructor has already
            // sorted out plain members.
            row.addText(3, L(officer.role == AllianceMember::host ? "0109045" : "0109046"), 18);
        }
    }
}

void AllianceCard::addListeners()
{
    View::addListeners();
    addListener(ServerEventType::JOINALLIANCE, this, &AllianceCard::onApplied);
}

void AllianceCard::onTriggered(Event& event)
{
    if (event.target == applyBtn)
    {
        playTapSound();
        MessageSender::ins().JoinAlliance(info.getInt("id"), info.getText("name"));
    }
}

void AllianceCard::onApplied(const Message& reply)
{
    // A refusal leaves the button in place, so the player can apply again.
    if (reply.isSuccess())
    {
        applyBtn->setVisible(false);
        MsgBox::ins().showMsg(L("0109047"));
    }
}
