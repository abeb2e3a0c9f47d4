/*
 * Slides a panel down over the map for a tapped cell and turns its buttons into missions. initUI()
 * builds the panel and its head; derived classes call it first and then add texts and buttons.
 * buildMission() records each button with its mission in `offers`, where onTriggered() finds it
 * again. openMission() closes the popup and sends the mission with the cell as an event. A touch
 * beside the panel closes it too.
 */
#include "module/map/field/select/SelectView.h"

#include "conf/PlugEventType.h"
#include "module/comp/Panels.h"
#include "module/comp/TouchBeside.h"
#include "utils/Tool.h"

#include <algorithm>
#include <utility>

namespace
{

constexpr float headHeight = 80;
constexpr float bookmarkSize = 56;
constexpr float buttonWidth = 153;
// Indexed by the enum Row, so the order must stay upper, lower.
constexpr std::array rows{212.F, 290.F};

} // namespace

SelectView::SelectView(FolderPictures atlas, GridInfo info)
    : pictures(std::move(atlas)), grid(std::move(info))
{
    constexpr double seconds = 0.5;
    layerType.clear(); // The home screen's bar stays above it.
    // Starts half a stage higher. Scale and alpha of 1 leave the slide as the only movement, and
    // closing runs with the same values.
    opening = {.away = {0, -static_cast<float>(stageH) / 2},
               .scale = 1,
               .alpha = 1,
               .seconds = seconds,
               .easing = Easing::easeOut};
    closing = opening;
}

void SelectView::initUI()
{
    panel = &addChild<Container>();
    Image& ground = buildImage({.picture = pictures->texture("field_select_bg"), .parent = panel});
    ground.setTouchable(true);
    castShadow(*panel, ground.width(), ground.height());
    panel->setPosition((static_cast<float>(stageW) - panelWidth) / 2, top);
    // Calls the pure virtual title(), which is possible here but not in the constructor, where the
    // derived part does not exist yet.
    buildHead();
}

void SelectView::buildHead()
{
    constexpr float bookmarkX = 24;
    constexpr float bookmarkY = 16;
    // 24 + 56 + 12 = 92. Keeping the same room free on the right leaves 560 - 184 = 376 for the
    // title and centres its area in the panel.
    constexpr float titleX = bookmarkX + bookmarkSize + 12;
    Button& bookmark = buildButton({.up = pictures->texture("field_button_bookmark_up"),
                                    .down = pictures->texture("field_button_bookmark_down"),
                                    .x = bookmarkX,
                                    .y = bookmarkY,
                                    .name = "button_bookmark",
                                    .parent = panel});
    // The bookmark is a mission like the others, so a tap on it needs no case of its own in
    // onTriggered().
    offers.push_back({&bookmark, MissionLogic::MISSION_MAP_FIELD_BOOKMARK});
    buildTitle({.text = title(),
                .area = {titleX, bookmarkY, panelWidth - 2 * titleX, bookmarkSize},
                .size = 24,
                .color = parchment::title,
                .parent = panel});
    buildImage({.picture = "popup_hr", .x = (panelWidth - 480) / 2, .y = headHeight, .parent = panel});
}

std::string SelectView::place() const
{
    return Tool::ins().gridId2String(grid.id);
}

void SelectView::buildPicture()
{
    // Centred in the height of the text area, so picture and story share a middle line.
    panel->addChild<CellPicture>(pictures, grid)
        .setPosition(margin, textTop + (textHeight - CellPicture::height) / 2);
}

void SelectView::buildStory(std::vector<engine::TextRun> text)
{
    buildPicture();
    buildText({.area = {textX, textTop, panelWidth - margin - textX, textHeight},
               .align = TextAlign::left,
               .parent = panel})
        .setRuns(std::move(text));
}

Button& SelectView::buildAction(std::string_view textId, const std::string& name, Row row, int column)
{
    // What three buttons of 153 leave between the margins, halved: (560 - 56 - 459) / 2 = 22.5.
    // The columns start at 28, 203.5 and 379, and the last ends at 532, right at the margin.
    constexpr float gap = (panelWidth - 2 * margin - 3 * buttonWidth) / 2;
    return buildButton({.up = pictures->texture("button_blue_153_69_up"),
                        .down = pictures->texture("button_blue_153_69_down"),
                        .caption = L(textId),
                        .x = margin + static_cast<float>(column) * (buttonWidth + gap),
                        .y = rows[row],
                        .size = 18,
                        .name = name,
                        .parent = panel});
}

void SelectView::buildMission(std::string_view textId, MissionLogic::Kind mission, Row row, int column)
{
    // A button made by buildAction() alone is not recorded here; its class must handle the tap
    // itself, as SelectSelf does.
    offers.push_back(
        {&buildAction(textId, "button_mission_" + std::to_string(mission), row, column), mission});
}

// ---- Fingers

void SelectView::addListeners()
{
    PopupView::addListeners();
    // Listens on the stage, because a touch beside the panel need not land on this view.
    listenToStage(UiEvent::touch, this, &SelectView::onTouchAnywhere);
}

void SelectView::onTouchAnywhere(const TouchEvent& event)
{
    if (isTouchedBeside(event, *panel))
    {
        isModal = false; // The land can be dragged at once.
        close();
    }
}

void SelectView::onTriggered(Event& event)
{
    event.stop();
    playTapSound();
    const auto offer = std::ranges::find(offers, event.target, &Offer::button);
    // A button without a mission gets the sound and nothing else.
    if (offer != offers.end())
    {
        openMission(offer->mission);
    }
}

void SelectView::openMission(MissionLogic::Kind mission)
{
    const bool isBookmark = mission == MissionLogic::MISSION_MAP_FIELD_BOOKMARK;
    // A bookmark goes without the pictures; every other mission takes them along.
    const Mission wanted{mission, grid, isBookmark ? nullptr : pictures};
    // Without the animation the panel is gone at once, instead of sliding for half a second while
    // the event is handled.
    close(Animation::none);
    sendEvent(PlugEventType::MAP_FIELD_MISSION, wanted);
}
