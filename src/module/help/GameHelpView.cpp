/*
 * Builds the help page from a fixed table: initUI() has makeRow() turn each entry into a row of
 * question, line and answer, and hands it to the list. Heights stand in the table and are not
 * measured, so a text that grows needs a new number there.
 */
#include "module/help/GameHelpView.h"

#include "display/RowList.h"

#include <array>

namespace
{

constexpr float margin = 10;
constexpr float rowWidth = 490;

/// Texts with the heights of their boxes.
struct Entry
{
    std::string_view question;
    float questionHeight;
    std::string_view answer;
    float answerHeight;
};

// The ids of question and answer run side by side, 20 apart: 0131002 is answered by 0131022. The
// order here is the order on the page.
constexpr std::array entries{
    Entry{"0131002", 30, "0131022", 125}, Entry{"0131003", 30, "0131023", 75},
    Entry{"0131004", 30, "0131024", 75},  Entry{"0131005", 30, "0131025", 125},
    Entry{"0131006", 30, "0131026", 75},  Entry{"0131007", 30, "0131027", 100},
    Entry{"0131008", 30, "0131028", 75},  Entry{"0131009", 30, "0131029", 50},
    Entry{"0131010", 30, "0131030", 100}, Entry{"0131011", 30, "0131031", 125},
    Entry{"0131012", 60, "0131032", 150}, Entry{"0131013", 30, "0131033", 100},
    Entry{"0131014", 30, "0131034", 125}, Entry{"0131015", 30, "0131035", 100},
    Entry{"0131016", 60, "0131036", 150}, Entry{"0131017", 30, "0131037", 125},
    Entry{"0131018", 30, "0131038", 125}, Entry{"0131019", 30, "0131039", 100},
    Entry{"0131020", 30, "0131040", 100}, Entry{"0131021", 30, "0131041", 75},
};

} // namespace

void GameHelpView::initUI()
{
    OptionBase::initUI();
    buildReturn();
    buildFrame(L("0131001"));
    auto& list = addChild<RowList>(Point{510, 595});
    list.setPosition(35, 145);
    list.setName("list_help");
    for (std::size_t index = 0; index < entries.size(); ++index)
    {
        list.addRow(makeRow(index));
    }
}

std::shared_ptr<Container> GameHelpView::makeRow(std::size_t index)
{
    constexpr float gap = 2;
    const Entry& entry = entries.at(index);
    // The parts name this row as their parent, so their places count from its own top and not from
    // the page's.
    const auto row = engine::make<Container>();
    buildText({.text = L(entry.question),
               .area = {margin, 0, rowWidth - margin, entry.questionHeight},
               .color = parchment::title,
               .align = TextAlign::topLeft,
               .name = "question_" + std::to_string(index),
               .parent = row.get()});
    buildImage({.picture = "comp_hr_item",
                .x = margin,
                .y = entry.questionHeight,
                .width = rowWidth - margin,
                .parent = row.get()});
    // For a question 30 high the line lies at 30 and the answer begins at 32; with an answer of
    // 125 the row ends at 157.
    buildText({.text = L(entry.answer),
               .area = {margin, entry.questionHeight + gap, rowWidth - margin, entry.answerHeight},
               .size = 18,
               .align = TextAlign::topLeft,
               .parent = row.get()});
    return row;
}

void GameHelpView::onTriggered(Event& event)
{
    // The target is not asked for: whatever triggers here leads back to the menu.
    event.stop();
    open(OptionPage::menu);
}
