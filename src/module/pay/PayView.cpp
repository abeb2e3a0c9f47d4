/*
 * Offers the packs of Q-Cash as a column of radio rows and takes the chosen one to payment. The
 * index of a row ties everything together: it picks the pack in qcashPacks, the mark in marks, the
 * picture of the heap and the product in PurchaseLogic::products, so all of these must keep the
 * same order. A tap on the buy button goes through buy(), which may ask first, to pay(), which
 * starts the payment and closes the popup.
 */
#include "module/pay/PayView.h"

#include "conf/BootConf.h"
#include "config/QCashPacks.h"
#include "module/apple/PurchaseLogic.h"
#include "module/comp/Scale9Image.h"
#include "module/comp/SelectGroup.h"
#include "module/msgBox/MsgChooseBox.h"
#include "module/pay/PaymentPage.h"
#include "module/player/PlayerInfoLogic.h"

namespace
{

// Counts from 0, so the fourth pack is chosen at first and wears the badge. There must be at least
// four packs.
constexpr int bestPack = 3;
constexpr float packsTop = 158;
constexpr float packDistance = 110;

} // namespace

PayView::PayView()
{
    bgH = 900;
    opening = {.scale = 1, .alpha = 0.3F, .seconds = 0.3};
    closing.away = {212, -460}; // Up to where the balance stands on every screen.
}

void PayView::initUI()
{
    PopupFrameView::initUI();
    const Image& ribbon = buildImage("sub_buy_bg", bg->x() + 54, bg->y() + 14);
    buildTitle({.text = L("0133002"), .area = {ribbon.x() + 60, ribbon.y() + 2, ribbon.width() - 120, 60}});
    buildText({.text = L("0133003"), .area = {bg->x() + 30, bg->y() + 98, bg->width() - 60, 50}});
    buildPacks();
    buyBtn = &buildButton({.picture = "button_buy_greed_247_69",
                           .caption = L("0133001"),
                           .x = bg->x() + (bg->width() - 247) / 2,
                           .y = bg->y() + 744,
                           .size = 26,
                           .name = "button_buy"});
    addChild(closeBtn->shared_from_this()); // Above the ribbon.
}

void PayView::buildPacks()
{
    SelectGroup::Tabs rows;
    for (std::size_t index = 0; index < qcashPacks.size(); ++index)
    {
        // The rows stand 110 apart: at 158, 268, 378 and so on below the top of the background.
        SelectButton& row =
            buildSelectButton({.up = "buyQcash_bg_up",
                               .down = "buyQcash_bg_down",
                               .x = bg->x() + 24,
                               .y = bg->y() + packsTop + static_cast<float>(index) * packDistance,
                               .name = "pack_" + std::to_string(qcashPacks[index].qcash)});
        buildPack(index, row);
        rows.emplace_back(row);
    }
    packs = &addChild<SelectGroup>(rows);
    // Chosen silently and before the listener is added, so no tap sound is heard on opening. The
    // marks are therefore set by the direct call below.
    packs->setIndex(bestPack, Announce::no);
    packs->addEventListener(UiEvent::change, this, &PayView::onPackChosen);
    markChosen();
}

void PayView::buildPack(std::size_t index, Container& row)
{
    const QCashPack& pack = qcashPacks[index];
    // Has no picture until markChosen() gives it one. Rows are built in the order of their index,
    // which is what makes marks[index] belong to the same pack.
    marks.push_back(&buildImage({.x = 16, .y = 32, .parent = &row}));
    buildImage({.picture = "qcash_heap_" + std::to_string(index + 1), .x = 50, .y = 2, .parent = &row});
    const TextField& amount = buildText({.text = std::to_string(pack.qcash),
                                         .area = {168, 0, 1, 100},
                                         .size = 36,
                                         .color = parchment::value,
                                         .parent = &row});
    // Starts 8 beyond the right edge that the amount reports, instead of at a fixed place.
    buildText({.text = L("0133006"),
               .area = {amount.x() + amount.width() + 8, 6, 80, 100},
               .size = 18,
               .align = TextAlign::left,
               .parent = &row});
    // Prices stand in line, whatever their length.
    const std::string price = "$" + std::string(pack.dollars);
    // Spaces fill the price up to 7 characters: a price of 5 gets two, one of 6 gets one. With its
    // sign it must not be longer than 7, as the count of spaces is unsigned.
    buildText({.text = price + std::string(7 - price.size(), ' ') + L("0133005"),
               .area = {326, 0, 132, 100},
               .size = 22,
               .color = parchment::value,
               .align = TextAlign::right,
               .parent = &row});
    if (index == bestPack)
    {
        const Image& badge = buildImage({.picture = "BestValuue_bg", .x = 340, .y = -34, .parent = &row});
        // Placed from the badge's own position, so the words move along with it.
        buildText({.text = L("0133004"),
                   .area = {badge.x() + 14, badge.y() + 6, badge.width() - 28, 36},
                   .size = 18,
                   .color = wood::text,
                   .parent = &row});
    }
}

void PayView::onPackChosen(Event& event)
{
    event.stop();
    playTapSound();
    markChosen();
}

void PayView::markChosen()
{
    // Goes through all the marks each time, which also clears the one chosen before. The index is
    // raised inside the comparison, once for each mark.
    for (int index = 0; Image* const mark : marks)
    {
        mark->setTexture(Picture(index++ == packs->selectIndex() ? "comp_button_radio_green_down"
                                                                 : "comp_button_radio_up"));
    }
}

void PayView::onTriggered(Event& event)
{
    if (event.target == buyBtn)
    {
        playTapSound();
        buy();
        return;
    }
    PopupFrameView::onTriggered(event);
}

void PayView::buy()
{
    if (PlayerInfoLogic::ins().playerInfo.isPay == 0)
    {
        // Here pay() is only handed over, to run from the question. The return keeps it from
        // running at once as well.
        confirm(*this, L("0100015"), [this] { pay(); });
        return;
    }
    pay();
}

/// A popup that closes takes no more taps, so nothing is paid twice.
void PayView::pay()
{
    // The cast needs a choice to exist; buildPacks() sees to that by choosing one from the start.
    const auto chosen = static_cast<std::size_t>(packs->selectIndex());
    if (BootConf::PAY_TYPE == BootConf::PAY_WEB_PAGE)
    {
        // The stage is taken here, before close(), while the popup still stands on it.
        PaymentPage::ins().open(qcashPacks[chosen], *stage());
    }
    else if (BootConf::PAY_TYPE == BootConf::PAY_DEVICE_STORE)
    {
        PurchaseLogic::ins().buyProduct(*PurchaseLogic::products[chosen]);
    }
    // Doesn't wait for the outcome of the payment.
    close();
}
