#include "module/market/buyAndSell/TradeForm.h"

#include "module/comp/Panels.h"
#include "module/market/buyAndSell/TradePage.h"

void TradeForm::initUI()
{
    View::initUI();
    addPagePanel(*this, tradePageTop);
}

void TradeForm::buildCaption(std::string_view textId, float x, float y)
{
    buildText({.text = L(textId),
               .area = {x, y, 230, 30},
               .size = 18,
               .color = parchment::label,
               .align = TextAlign::left});
}

void TradeForm::buildSubmitButton(const std::string& caption, const std::string& name)
{
    buildImage("comp_hr_item", 24, 842);
    submitBtn = &buildButton({.picture = "comp_button_blue_247_69",
                              .caption = caption,
                              .x = (static_cast<float>(stageW) - 247) / 2,
                              .y = 856,
                              .isOrder = true,
                              .name = name});
}

void TradeForm::onTriggered(Event& event)
{
    if (event.target == submitBtn)
    {
        event.stop();
        playTapSound();
        submit();
    }
}
