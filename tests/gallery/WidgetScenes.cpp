/*
 * Builds the scenes for the game's own widgets: buttons, pickers, bars, frames, a long list and
 * troops. Each function places its widgets at fixed coordinates on the Room, and the frames come
 * first because later children lie above them. Values are chosen at the ends of their ranges as
 * well as in between. Three scenes also get a touch step, which runs after the widgets have come
 * to rest and leaves a finger down for the picture.
 */
#include "Room.h"
#include "display/RowList.h"
#include "engine/display/Stage.h"
#include "module/comp/DragButton.h"
#include "module/comp/DragSelect.h"
#include "module/comp/InputBg.h"
#include "module/comp/PageControl.h"
#include "module/comp/Pager.h"
#include "module/comp/ProcessBar.h"
#include "module/comp/ProgressBar.h"
#include "module/comp/QCashButton.h"
#include "module/comp/ResInfoItem.h"
#include "module/comp/Scale9Image.h"
#include "module/comp/SelectButton.h"
#include "module/comp/SelectGroup.h"
#include "module/comp/Sheep.h"
#include "module/comp/TextInput.h"
#include "module/comp/TimeBar.h"
#include "module/comp/TurnPageLogic.h"
#include "module/comp/TurnPageView.h"
#include "module/comp/ValueBar.h"
#include "module/hero/HeroField.h"
#include "module/map/field/mission/TroopList.h"
#include "module/map/town/TownLogic.h"
#include "module/player/QCashLogic.h"
#include "net/ServerEventType.h"
#include "net/protocol/Message.h"

namespace
{

// One pixel stretches, and the 47 pixels before it in each direction keep their size.
constexpr Rect frameMiddle{47, 47, 1, 1};

Scale9Image& frame(Room& room, const Rect& area)
{
    auto& panel = room.addChild<Scale9Image>(Picture("comp_frame"), frameMiddle);
    panel.setSize(area.width, area.height);
    panel.setPosition(area.x, area.y);
    // The panel is only a ground, so it must not take touches meant for what is behind or around
    // it.
    panel.setTouchable(false);
    return panel;
}

void buildButtons(Room& room)
{
    room.label("Buttons: normal, pressed, disabled", 24, 20);
    float y = 50;
    for (const std::string plate : {"blue_167_69", "green_153_69", "red_247_69"})
    {
        const std::string name = "comp_button_" + plate;
        float x = 20;
        room.buildButton({.picture = name, .caption = "Upgrade", .x = x, .y = y});
        // The conversion to a texture has to be called by name, since the member access alone
        // would not trigger it. The next button starts 10 pixels after the width of the picture.
        x += 10 + Picture(name + "_up").operator const TexturePtr&()->width();
        // Shows the pressed look without a finger, by using the down picture for both states.
        room.buildButton(
            {.up = name + "_down", .down = name + "_down", .caption = "Upgrade", .x = x, .y = y});
        x += 10 + Picture(name + "_up").operator const TexturePtr&()->width();
        room.buildButton({.picture = name, .caption = "Upgrade", .x = x, .y = y}).setEnabled(false);
        y += 80;
    }

    room.label("Button in a list", 24, 300);
    // The touch step of this scene presses the button with this name, so both have to change
    // together.
    room.buildDragButton(
        {.picture = "comp_button_blue_167_69", .caption = "Recruit", .x = 20, .y = 326, .name = "pressed"});
    room.buildButton({.picture = "comp_button_close", .x = 210, .y = 326});

    room.label("Tabs", 24, 420);
    room.buildTabBar({.up = "comp_button_tab_up_1s",
                      .down = "comp_button_tab_down_1s",
                      .tabs = {{"Recruit"}, {"Queue"}, {"Dismiss"}},
                      .x = 18,
                      .y = 446,
                      .size = 22})
        .setSelectIndex(0);

    room.label("Check boxes and radio buttons", 24, 540);
    room.buildSelectButton(
        {.up = "comp_button_check_up", .down = "comp_button_check_down", .x = 24, .y = 566});
    room.buildSelectButton(
            {.up = "comp_button_check_up", .down = "comp_button_check_down", .x = 74, .y = 566})
        .setSelected(true);
    SelectGroup::Tabs marks;
    for (int mark = 0; mark < 3; ++mark)
    {
        marks.push_back(room.buildSelectButton({.up = "comp_button_radio_up",
                                                .down = "comp_button_radio_green_down",
                                                .x = 174 + 50 * static_cast<float>(mark),
                                                .y = 566}));
    }
    // The three marks stand at x 174, 224 and 274. Grouping them comes last, as the group takes
    // the finished vector, and index 1 selects the middle one.
    room.addChild<SelectGroup>(marks).setSelectIndex(1);

    room.label("Heads of the screens", 24, 640);
    QCashLogic::ins().setQcash(12345);
    room.addChild<QCashButton>().setPosition(24, 666);
    for (int index = 0; const char* name : {"food", "wood", "stone", "iron", "coin"})
    {
        auto& item = room.addChild<ResInfoItem>("comp_res_icon_" + std::string(name) + "_1s", wood::text);
        item.setPosition(190 + 75 * static_cast<float>(index), 684);
        // Raises the index only after both uses, so the position above must be set first. The
        // values run 999, 13344, 25689, 38034 and 50379, which tries numbers of three and of five
        // digits.
        item.setValue(999 + 12345 * index++);
    }
}

void buildPickers(Room& room)
{
    frame(room, {24, 20, 528, 300});
    auto& heroes = room.addChild<DragSelect>(
        std::vector<std::string>{"Arthur", "Godfrey", "Matilda", "Saladin", "Eleanor"}, 220.0F);
    heroes.setPosition(60, 140);
    heroes.setSelectIndex(2);
    room.addChild<DragSelect>(std::vector<std::string>{"00", "01", "02", "03"}, 90.0F).setPosition(320, 140);
    room.addChild<DragSelect>(std::vector<std::string>{"00", "15", "30", "45"}, 90.0F).setPosition(430, 140);

    frame(room, {24, 340, 528, 280});
    // An empty, a partly filled and a full bar out of 1000, at y 370, 440 and 510. The text beside
    // each one gives the value it should show.
    for (int index = 0; const double value : {0.0, 600.0, 1000.0})
    {
        auto& bar = room.addChild<ValueBar>();
        bar.setMax(1000);
        bar.setValue(value);
        bar.setPosition(60, 370 + 70 * static_cast<float>(index++));
        room.buildText({.text = std::to_string(static_cast<int>(value)), .area = {430, bar.y() + 5, 90, 44}});
    }

    room.label("Pagers", 24, 640);
    auto& pager = room.addChild<Pager>();
    pager.setTotalPage(12);
    // The first page here and a middle one below, index 2 of 5, show the pagers both at an end and
    // in between.
    pager.setCurrentPage(0);
    pager.setY(666);
    auto& control = room.addChild<PageControl>();
    control.setTotalPage(5);
    control.setCurrentPage(2);
    control.setPosition(80, 750);
    auto& turner = room.addChild<TurnPageView>();
    turner.init(3, 3);
    turner.setY(850);
    // Goes out after init, when the view already knows its pages.
    Notifier::ins().sendEvent(TurnPageLogic::RIGHTHAND);
}

void buildBars(Room& room)
{
    frame(room, {24, 20, 528, 420});
    // Covers both ends, 0 and 1, where a bar must look quite empty and quite full.
    for (int index = 0; const double ratio : {0.0, 0.3, 0.7, 1.0})
    {
        auto& process = room.addChild<ProcessBar>(440.0F);
        process.setPosition(68, 50 + 60 * static_cast<float>(index++));
        process.setRatio(ratio);
    }
    room.addChild<TimeBar>(2400, 7325).setPosition(80, 310);
    room.addChild<TimeBar>(300, 3600, false).setPosition(80, 375);

    frame(room, {24, 460, 528, 420});
    // Puts a ground behind each input and returns the input so that the caller can name it. The
    // settings are a copy, so the size and colour set here override the caller's without changing
    // them.
    const auto entry = [&room](float y, TextInputSettings settings, const char* text)
    {
        auto& ground = room.addChild<InputBg>(440.0F, 44.0F);
        ground.setPosition(68, y);
        ground.setTouchable(false);
        settings.size = 20;
        settings.color = parchment::text;
        TextInput& input = room.buildInput(settings, {68, y, 440, 44});
        // An empty text is not set at all, which leaves the input as it was built, with its
        // blankText.
        if (*text)
        {
            input.setText(text);
        }
        return &input;
    };
    entry(490, {.blankText = "Enter a name"}, "")->setName("entry");
    // The text has 58 characters, far more than maxChars allows.
    entry(550, {.maxChars = 12}, "A very long name of a town that hardly fits into its entry");
    entry(610, {.masked = true}, "secret");
    room.addChild<InputBg>(300.0F, 44.0F, true).setPosition(68, 670);
    room.addChild<InputBg>(440.0F, 120.0F).setPosition(68, 735);
}

void buildFrames(Room& room)
{
    frame(room, {24, 20, 528, 200});
    frame(room, {24, 240, 200, 300});
    // Twice the fixed 47 pixels are 94, so this frame has next to nothing left to stretch, and the
    // one of 60 is smaller still.
    frame(room, {244, 240, 94, 94});
    frame(room, {358, 240, 60, 60});
    frame(room, {438, 240, 114, 300});

    room.label("Walkers", 24, 560);
    frame(room, {24, 590, 528, 300});
    room.addChild<Sheep>(SheepSettings{.way = {{.position = {100, 850}, .direction = 2},
                                               {.position = {300, 750}, .direction = 4},
                                               {.position = {480, 840}, .direction = 1},
                                               {.position = {300, 700}, .direction = 3}},
                                       .leftUpTex = "sheep_soldier_leftUp",
                                       .rightDownTex = "sheep_soldier_rightDown",
                                       .sheepPivotY = 48,
                                       .moveSpeed = 20});
    // With a single point there is nowhere to walk to, so this one needs neither a speed nor a
    // picture for the other direction.
    room.addChild<Sheep>(SheepSettings{.way = {{.position = {450, 700}, .direction = 4}},
                                       .rightDownTex = "sheep_lamb_rightDown",
                                       .sheepPivotY = 26,
                                       .playInterval = 1.5,
                                       .playCount = 2});
}

void buildList(Room& room)
{
    frame(room, {24, 20, 528, 700});
    // Thirty rows of 85 make 2550, about four times the 640 that are visible, so there is enough
    // to scroll and the bar has something to show.
    auto& list = room.addChild<RowList>(Point{480, 640}, 85.0F);
    list.setPosition(48, 50);
    list.setName("list");
    list.setBarEnabled(true);
    for (int index = 0; index < 30; ++index)
    {
        auto& row = list.addRow<Container>();
        // The room's builders do the work, but parent hangs the widget into the row. Its
        // coordinates therefore count from the row's corner, and it scrolls along with it.
        room.buildImage(
            {.picture = "comp_item_bg", .x = 4, .y = 2, .width = 80, .height = 80, .parent = &row});
        room.buildImage(
            {.picture = "comp_res_icon_food_3s", .x = 8, .y = 6, .width = 72, .height = 72, .parent = &row});
        room.buildText(
            {.text = "Wheat, sack " + std::to_string(index + 1), .area = {100, 20, 200, 44}, .parent = &row});
        room.buildDragButton(
            {.picture = "comp_button_blue_153_69", .caption = "Use", .x = 310, .y = 7, .parent = &row});
        room.buildImage({.picture = "comp_hr_item", .y = 82, .width = 480, .parent = &row});
    }
}

void buildTroops(Room& room)
{
    // Has to listen before the event below is sent, or the town would miss the numbers of its
    // troops.
    TownLogic::ins().listen();
    Message city = Message::reply(1003);
    // Two thousand million still fits into a 32-bit int, whose limit is 2147483647, and is about
    // the widest number a troop can show. The small ones beside it make the contrast.
    city.body.set("cityinfo",
                  Record::defaults("cityinfo").set("armys", std::vector{9, 2'000'000'000, 3, 1, 40, 5, 6}));
    Notifier::ins().sendEvent(ServerEventType::CITY_INFO, city);

    frame(room, {24, 20, 528, 900});
    // Built after the event, so that the numbers are there from the start.
    room.addChild<TroopList>(fightingKinds, "home_button_recruit_up", 620.0F).setPosition(24, 170);
    std::vector<HeroPtr> heroes;
    // A very long name and a very short one try how the field copes with both.
    for (const char* name : {"Otto Applecart", "Wilhelmina of the Long Bridge", "Odo"})
    {
        heroes.push_back(
            std::make_shared<const HeroBaseInfo>(Record::defaults("HeroBaseInfo").set("name", name)));
    }
    room.addChild<HeroField>("Choose a hero", heroes).setPosition(190, 100);
}

void dragList(engine::Stage& stage, Room&)
{
    stage.touch(1, TouchPhase::began, {250, 600});
    // Ten moves from y 600 to 240, in steps of 40 as a real finger would make them; the first one
    // covers no distance. No end of the touch follows, so the list is still held when the picture
    // is taken.
    for (float y = 600; y > 200; y -= 40)
    {
        stage.touch(1, TouchPhase::moved, {250, y});
    }
}

} // namespace

std::vector<Scene> widgetScenes()
{
    return {
        {"buttons", buildButtons, [](engine::Stage& stage, Room&) { press(stage, "pressed"); }},
        {"pickers", buildPickers},
        {"bars", buildBars},
        {"frames", buildFrames},
        {"list", buildList, dragList},
        {"troops", buildTroops, [](engine::Stage& stage, Room&) { press(stage, "field_hero"); }},
    };
}
