/*
 * Shows the player's Q-Cash and opens the pay view on a tap. The number comes from QCashLogic:
 * refresh() reads it once in initData() and again at each Q_CASH_INFO event.
 */
#include "module/comp/QCashButton.h"

#include "conf/LogicEventType.h"
#include "module/pay/PayView.h"
#include "module/player/QCashLogic.h"

#include <string>

void QCashButton::initUI()
{
    View::initUI();
    buildButton({.picture = "home_headbar_qcash_button", .name = "button_qcash"});
    buildImage("home_headbar_qcash_circle", 90, 9);
    buildImage("comp_qcash_coin", 92, 13);
    buildText({.text = "Q-Cash", .area = {11, 10, 1, 1}, .size = 18, .color = wood::gain});
    balance = &buildText({.text = "-", .area = {11, 36, 1, 1}, .size = 16, .color = wood::gain});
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
    // -1 stands for a balance that isn't there yet; the dash, or the last number shown, then
    // stays.
    if (const int cash = QCashLogic::ins().qcash(); cash != -1)
    {
        balance->setText(std::to_string(cash));
    }
}

void QCashButton::onTriggered(Event& event)
{
    // Keeps the tap from views further up, which would otherwise get it as one of their own.
    event.stop();
    playTapSound();
    engine::make<PayView>()->show();
}
