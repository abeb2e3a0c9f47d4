/*
 * Builds two scenes for the button kit: buttons in all their states, and a list of selectable
 * rows. The helpers at the top give each button a skin of plates with a hidden focus mark, and the
 * scenes then set state, icon and selection. The first scene also has a touch step, which finds
 * the plus button by its name and holds it down.
 */
#include "Room.h"
#include "display/Slip.h"
#include "engine/display/Stage.h"
#include "module/comp/Scale9Image.h"
#include "module/mail/WarResultTechItem.h"
#include "uicomponents/Button.h"
#include "uicomponents/ButtonGroup.h"
#include "uicomponents/FrameSkin.h"

namespace
{

// Only this one pixel stretches; the 20 pixels to the left of it and above it keep their size.
constexpr Rect plateMiddle{20, 20, 1, 1};

std::shared_ptr<Scale9Image> plate(std::string_view picture)
{
    return engine::make<Scale9Image>(Picture(picture), plateMiddle);
}

/// Two colours of plates: blue, and green for those that are selected.
std::shared_ptr<ui::FrameSkin> makeSkin()
{
    const auto skin = engine::make<ui::FrameSkin>();
    for (const std::string color : {"blue", "green"})
    {
        // The order of the frames counts, because they are found by index: 0 to 3 are blue, 4 to 7
        // green. The third of each four is the pressed plate, and the others share one picture.
        for (const std::string_view state : {"_153_69_up", "_153_69_up", "_153_69_down", "_153_69_up"})
        {
            skin->addFrame(plate("comp_button_" + color + std::string(state)));
        }
    }
    skin->childAt(1).setSaturation(0.3F); // The mouse is over it.
    const auto mark = engine::make<Quad>(100.0F, 40.0F, 0xFFDE82);
    // Added after the eight plates, so it lies above them and leaves their indexes alone. It
    // starts hidden and lets touches through to the button.
    mark->setName("focus");
    mark->setAlpha(0.25F);
    mark->setVisible(false);
    mark->setTouchable(false);
    skin->addChild(mark);
    return skin;
}

// Makes a new skin for every button, so that a state or mark shown on one doesn't appear on
// another. The room owns the button; the reference is for further settings.
ui::Button& addButton(Container& room, const std::string& text, Rect area, bool isToggle = false)
{
    auto& button = room.addChild<ui::Button>(text, isToggle);
    button.setSkin(makeSkin());
    button.iconLabel().textField().setStyle({.size = 20, .color = engine::white});
    button.setSize(area.width, area.height);
    button.setPosition(area.x, area.y);
    return button;
}

void buildKitButtons(Room& room)
{
    room.label("All states, not selected and selected", 24, 20);
    float x = 20;
    for (const auto& [name, state] :
         {std::pair("up", ui::MouseState::up), std::pair("over", ui::MouseState::over),
          std::pair("down", ui::MouseState::down), std::pair("disabled", ui::MouseState::disenabled)})
    {
        for (const bool isSelected : {false, true})
        {
            // Each state has a column, with the selected button below the other. The columns start
            // at 20, 156, 292 and 428, which leaves a gap of 8 between buttons 128 wide.
            ui::Button& button = addButton(room, name, {x, isSelected ? 120.0F : 50.0F, 128, 60}, true);
            button.setSelected(isSelected);
            button.setMouseState(state);
            button.setEnabled(state != ui::MouseState::disenabled);
        }
        x += 136;
    }

    room.label("Icon on each side", 24, 200);
    x = 20;
    for (const auto side :
         {ui::IconLabel::LEFT, ui::IconLabel::RIGHT, ui::IconLabel::TOP, ui::IconLabel::BOTTOM})
    {
        ui::Button& button = addButton(room, "Gold", {x, 230, 128, 90});
        button.setIcon(engine::make<Image>(Picture("comp_qcash_coin")));
        button.iconLabel().setIconAlign(side);
        x += 136;
    }

    room.label("Hold the plus; one of three; the keyboard's mark (Tab, Space, Enter)", 24, 350);
    ui::Button& plus = addButton(room, "+", {20, 380, 70, 60});
    plus.autoRepeat = true;
    // The scene's touch step looks for this name. As the finger stays down, autoRepeat can send
    // further presses to the counter.
    plus.setName("plus");
    ui::Button& count = addButton(room, "0", {98, 380, 100, 60});
    count.setFocusEnabled(false);
    struct Counter : engine::Tracked
    {
        explicit Counter(ui::Button& shown) : display(shown) {}
        void count() { display.setLabel(std::to_string(++number)); }
        ui::Button& display;
        int number = 0;
    };
    const auto counter = std::make_shared<Counter>(count);
    plus.addEventListener(ui::Button::PRESS, counter.get(), &Counter::count);
    // The listener above was given only a plain pointer. Without this the counter would be gone at
    // the end of the function.
    room.stage()->keep(counter);

    std::vector<std::shared_ptr<ui::AbstractButton>> sizes;
    x = 220;
    for (const char* const size : {"Small", "Medium", "Large"})
    {
        ui::Button& button = addButton(room, size, {x, 380, 108, 60}, true);
        // The group wants shared pointers to the base class, but addButton returns a reference.
        sizes.push_back(std::dynamic_pointer_cast<ui::AbstractButton>(button.shared_from_this()));
        x += 114;
    }
    ui::ButtonGroup::groupButtons(sizes)->setSelectedButtonIndex(1);
    // Medium is selected while Large carries the mark, so the picture shows that the two are
    // independent.
    sizes.back()->drawFocus(true);
}

void buildKitRows(Room& room)
{
    room.label("Technologies, one selected", 24, 20);
    auto& list = room.addChild<Slip>(Slip::DIRECTION_VERTICAL, Rect{0, 0, 300, 500});
    list.setPosition(24, 50);
    std::vector<std::shared_ptr<ui::AbstractButton>> rows;
    for (const std::string& name : WarResultTechItem::names())
    {
        const auto row = engine::make<WarResultTechItem>();
        row->show({.label = name});
        row->setSize(300, ui::BaseItem::rowHeight);
        row->setSelectedEvent(std::string(UiEvent::triggered)); // A finger that scrolls selects nothing.
        // The row is not in the vector yet, so its size is the index of this row: the first stands
        // at 0, and each later one leaves a gap of one pixel.
        row->setY(static_cast<float>(rows.size()) * (ui::BaseItem::rowHeight + 1));
        list.addItem(row);
        rows.push_back(row);
    }
    // Selects the fourth row, so there must be at least four names.
    ui::ButtonGroup::groupButtons(rows)->setSelectedButtonIndex(3);
}

} // namespace

std::vector<Scene> kitScenes()
{
    return {
        {"kit-buttons", buildKitButtons, [](engine::Stage& stage, Room&) { press(stage, "plus"); }},
        {"kit-rows", buildKitRows},
    };
}
