#include "module/comp/QCashButton.h"

#include "conf/LogicEventType.h"
#include "module/player/QCashLogic.h"

#include <string>

namespace
{

constexpr engine::Color textColor = 0xC1EE69;

} // namespace

void QCashButton::initUI()
{
    View::initUI();
    buildButton("home_headbar_qcash_button_up", "home_headbar_qcash_button_down").setName("button_qcash");
    buildImage("home_headbar_qcash_circle", 90, 9);
    buildImage("comp_qcash_coin", 92, 13);
    buildText("Q-Cash", {11, 10, 1, 1}, 18, textColor);
    balance = &buildText("-", {11, 36, 1, 1}, 16, textColor);
}

void QCashButton::addListeners()
{
    View::addListeners();
    addListener(LogicEventType::Q_CASH_INFO, this, &QCashButton::refresh);
}

void QCashButton::initData()
{
    refresh();
}

void QCashButton::refresh()
{
    if (const int cash = QCashLogic::ins().qcash(); cash != -1)
    {
        balance->setText(std::to_string(cash));
    }
}

void QCashButton::onTriggered(Event&)
{
    playTapSound();
}
