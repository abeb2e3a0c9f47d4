/*
 * Shows a form that sends coins to the owner of the target cell. Send passes the owner's name and
 * the typed amount to MissionLogic; Cancel skips that. Both then raise the cancel event, on which
 * the wizard empties its list of steps and closes.
 */
#include "module/map/field/mission/SendCoin.h"

#include "conf/PlugEventType.h"
#include "module/comp/InputBg.h"
#include "module/comp/Scale9Image.h"
#include "module/comp/TextInput.h"
#include "module/map/field/mission/MissionLogic.h"

namespace mission
{

namespace
{

constexpr float margin = 30;
constexpr float fieldX = 150;
constexpr float fieldHeight = 44;

} // namespace

SendCoin::SendCoin()
{
    // Set before initUI() runs, which places the buttons by it: their y is 400 - 110 = 290 below
    // the top of the background.
    bgH = 400;
}

void SendCoin::initUI()
{
    BaseView::initUI();
    // Builds a label and a field background, and returns the area for the content, 8 in from
    // either side: a width of 256 leaves 240.
    const auto buildField = [this](std::string_view labelId, float y, float width)
    {
        buildText({.text = L(labelId),
                   .area = {bg->x() + margin, y, fieldX - margin, fieldHeight},
                   .color = parchment::label,
                   .align = TextAlign::left});
        addChild<InputBg>(width, fieldHeight).setPosition(bg->x() + fieldX, y);
        return Rect{bg->x() + fieldX + 8, y, width - 16, fieldHeight};
    };
    buildText({.text = MissionLogic::ins().currentData.owername,
               .area = buildField("0150082", bg->y() + 54, 256),
               .color = parchment::value,
               .isOneLine = true});
    // The field takes digits only, which keeps out signs and decimal points.
    amount = &buildInput({.size = 22, .color = parchment::text, .maxChars = 30, .restrict = "0-9"},
                         {.area = buildField("0150083", bg->y() + 116, 148), .name = "input_coins"});
    amount->setText("0");
    Image& coins = buildImage("comp_res_icon_coin_3s");
    coins.setPosition(bg->x() + bg->width() - margin - coins.width(), bg->y() + 62);
    buildText({.text = L("0150084"),
               .area = {bg->x() + margin, bg->y() + 180, bg->width() - 2 * margin, 70},
               .size = 18,
               .align = TextAlign::topLeft});

    constexpr float buttonWidth = 153;
    constexpr float gap = 20;
    const float middle = bg->x() + bg->width() / 2;
    const float y = bg->y() + bgH - 110;
    // The buttons stand on either side of the middle with a gap of 20: this one starts 10 + 153 =
    // 163 to the left of it, the other 10 to the right.
    sendBtn = &buildButton({.picture = "comp_button_blue_153_69",
                            .caption = L("0150085"),
                            .x = middle - gap / 2 - buttonWidth,
                            .y = y,
                            .name = "button_send"});
    cancelBtn = &buildButton({.picture = "comp_button_blue_153_69",
                              .caption = L("0150086"),
                              .x = middle + gap / 2,
                              .y = y,
                              .name = "button_cancel"});
}

void SendCoin::onTriggered(Event& event)
{
    if (event.target != sendBtn && event.target != cancelBtn)
    {
        BaseView::onTriggered(event);
        return;
    }
    playTapSound();
    if (event.target == sendBtn)
    {
        // The text shown in the form, 0150084, also goes along as the message.
        MissionLogic::ins().reqSendCoins(MissionLogic::ins().currentData.owername, amount->number(),
                                         L("0150084"));
    }
    // Reached by both buttons; after Send the form closes without waiting for the server's answer.
    sendEvent(PlugEventType::MAP_FIELD_MISSION_CANCEL);
}

} // namespace mission
