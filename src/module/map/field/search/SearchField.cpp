/*
 * Offers three searches, each in a row with its own button, which onTriggered() tells apart.
 * Searches by level and by lord send a request and leave the popup open until FieldLogic's event
 * arrives; camps found are then handed to a SearchFieldResult, while a lord found just closes the
 * popup. A search by cell asks for the field directly and closes at once.
 */
#include "module/map/field/search/SearchField.h"

#include "conf/LogicEventType.h"
#include "module/comp/InputBg.h"
#include "module/comp/Scale9Image.h"
#include "module/comp/TextInput.h"
#include "module/map/field/FieldLogic.h"
#include "module/map/field/search/SearchFieldResult.h"
#include "module/msgBox/MsgBox.h"
#include "net/ErrorTexts.h"

#include <utility>

namespace
{

constexpr float rowHeight = 86;
constexpr float inputX = 214;
constexpr float inputWidth = 212;
constexpr float inputHeight = 44;
constexpr double seconds = 0.5;

bool isOnMap(int coordinate)
{
    // Coordinates start at 1, and X_TOTAL_COUNT itself is already outside.
    return coordinate >= 1 && coordinate < FieldLogic::X_TOTAL_COUNT;
}

} // namespace

SearchField::SearchField(FolderPictures atlas) : pictures(std::move(atlas))
{
    // The three rows and 16 to spare take 274 below the head; a fourth row would need a larger
    // factor here.
    bgH = headHeight + 3 * rowHeight + 16;
    opening = {.seconds = seconds, .easing = Easing::easeOutBack};
    closing = {.seconds = seconds, .easing = Easing::easeInBack};
}

void SearchField::initUI()
{
    // Comes first, because the positions below are counted from `bg`.
    PopupFrameView::initUI();
    buildHead(L("0150003"));
    const float left = bg->x() + inputX;
    float top = bg->y() + headHeight;

    levelBtn = &buildRow("0150004", top, "button_search_level");
    level = &buildEntry({.size = 22, .color = parchment::text, .maxChars = 2, .restrict = "0-9"},
                        {left, top, inputWidth, inputHeight}, "input_level");
    top += rowHeight;
    lordBtn = &buildRow("0150005", top, "button_search_lord");
    lord = &buildEntry({.size = 22, .color = parchment::text, .maxChars = 14},
                       {left, top, inputWidth, inputHeight}, "input_lord");
    top += rowHeight;
    cellBtn = &buildRow("0150006", top, "button_search_cell");
    // Two fields of 100 with 12 between them fill the same 212 as the single fields above.
    constexpr float half = (inputWidth - 12) / 2;
    const auto buildCoordinate = [&](float place, const char* letter, const char* name) -> TextInput&
    {
        // Three digits keep a coordinate below 1000, which the cell number built in searchCell()
        // relies on.
        return buildEntry(
            {.size = 22, .color = parchment::text, .maxChars = 3, .restrict = "0-9", .blankText = letter},
            {place, top, half, inputHeight}, name);
    };
    x = &buildCoordinate(left, "X", "input_x");
    y = &buildCoordinate(left + half + 12, "Y", "input_y");
}

Button& SearchField::buildRow(std::string_view labelId, float top, const std::string& name)
{
    // Label and button are both centred on this line, 43 below the top of the row.
    const float middle = top + rowHeight / 2;
    buildText({.text = L(labelId),
               .area = {bg->x() + 24, middle - 22, inputX - 32, 44},
               .color = parchment::label,
               .align = TextAlign::left});
    // initUI() computes the first top with the very same sum, so this exact comparison of floats
    // leaves out just the first row.
    if (top > bg->y() + headHeight) // The head ends with a rule of its own.
    {
        buildImage("mission_hr", bg->x() + 10, top);
    }
    return buildButton({.up = pictures->texture("button_search_up"),
                        .down = pictures->texture("button_search_down"),
                        .x = bg->x() + inputX + inputWidth + 18,
                        .y = middle - 23,
                        .name = name});
}

TextInput& SearchField::buildEntry(const TextInputSettings& rules, const Rect& area, const std::string& name)
{
    // `area.y` is the top of the row, not of the field: a field of 44 in a row of 86 starts 21
    // lower. The text is inset by 6 on both sides, so that it keeps off the edge of its
    // background.
    const float top = area.y + (rowHeight - area.height) / 2;
    addChild<InputBg>(area.width, area.height).setPosition(area.x, top);
    return buildInput(rules, {.area = {area.x + 6, top, area.width - 12, area.height}, .name = name});
}

void SearchField::addListeners()
{
    PopupFrameView::addListeners();
    // The answers come as events, not as results of the requests, so both handlers must be
    // registered for the popup to close after a search.
    addListener(LogicEventType::FIELD_SEARCH_BY_LEVEL, this, &SearchField::onCampsFound);
    addListener(LogicEventType::FIELD_SEARCH_BY_NAME, this, &SearchField::onLordFound);
}

void SearchField::onTriggered(Event& event)
{
    if (event.target == levelBtn)
    {
        playTapSound();
        searchLevel();
    }
    else if (event.target == lordBtn)
    {
        playTapSound();
        // The popup stays open here; onLordFound() closes it when the event comes.
        FieldLogic::ins().reqGridByPlayerName(lord->text());
    }
    else if (event.target == cellBtn)
    {
        playTapSound();
        searchCell();
    }
    else
    {
        PopupFrameView::onTriggered(event);
    }
}

void SearchField::searchLevel()
{
    constexpr int highest = 15;
    const int wanted = level->number();
    // The field takes two digits, so 0 and 16 to 99 can be typed. They bring a message and no
    // request, and the popup stays open for another try.
    if (wanted < 1 || wanted > highest)
    {
        MsgBox::ins().showMsg(L("0150007"));
        return;
    }
    FieldLogic::ins().reqGridsByLevel(wanted);
}

void SearchField::searchCell()
{
    constexpr std::uint32_t wrongCoordinates = 1006000;
    // With either half missing nothing happens, not even a message.
    if (x->isBlank() || y->isBlank())
    {
        return;
    }
    if (!isOnMap(x->number()) || !isOnMap(y->number()))
    {
        MsgBox::ins().showMsg(ErrorTexts::ins().find(wrongCoordinates));
        return;
    }
    // Packs both coordinates into one number: x 12 and y 34 become 12034. This stays unambiguous
    // only while y is below 1000.
    FieldLogic::ins().reqFieldInfo(x->number() * 1000 + y->number(), true, true);
    close();
}

void SearchField::onCampsFound()
{
    close();
    // The result popup takes its vector by value, so a later search does not change a list that is
    // already on show.
    engine::make<SearchFieldResult>(FieldLogic::ins().foundCamps)->show();
}
