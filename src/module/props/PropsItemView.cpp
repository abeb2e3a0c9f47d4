/*
 * Draws one item as a row and lets its single button either use or buy it. buildButtons makes the
 * choice once, through canBeUsed, and stores it in the button's name, which onTriggered reads.
 * Buying opens BuyItemBox, using goes through PropsLogic with the type and parameters kept there,
 * and derived rows can override both. The row holds the item by reference, so the item must
 * outlive it.
 */
#include "module/props/PropsItemView.h"

#include "conf/GameDefine.h"
#include "core/view/Placing.h"
#include "core/view/TextLook.h"
#include "core/view/TouchBlocker.h"
#include "model/ItemInfo.h"
#include "module/comp/DragButton.h"
#include "module/item/ItemLogic.h"
#include "module/props/BuyItemBox.h"
#include "module/props/PropsLogic.h"
#include "utils/NumUtil.h"

#include <algorithm>

namespace
{

constexpr float rowWidth = 528;
constexpr float pictureSize = 102;
constexpr float margin = 22;
constexpr float textX = 138;
constexpr float buttonWidth = 138;
constexpr float buttonX = rowWidth - margin - buttonWidth;

} // namespace

void PropsItemView::initUI()
{
    View::initUI();
    setName("item_" + std::to_string(item.itemID));
    addChild<TouchBlocker>(rowWidth, H - 5).setY(5); // The list can be dragged by any part of the row.
    buildImage("mission_hr", 10, H - 4, rowWidth - 20);
    buildPicture();
    buildTexts();
    buildButtons();
}

void PropsItemView::buildPicture()
{
    Image& picture = buildImage("item" + std::to_string(item.itemID), margin, 8);
    Image& frame = buildImage("comp_item_bg", margin, 8);
    centerOn(picture, frame);
    constexpr float reach = 5; // Beyond the picture, for large numbers.
    showFact(buildText({.area = {margin - reach, 8 + pictureSize, pictureSize + 2 * reach, 26},
                        .size = 18,
                        .color = parchment::value,
                        .isOneLine = true}),
             L("0101055"), NumUtil::withCommas(item.count));
}

void PropsItemView::buildTexts()
{
    // The name may run 130 past the button's left edge, because it ends where the button starts,
    // at y 12 + 28 = 40. The note below stops 8 before the button.
    buildText({.text = item.name,
               .area = {textX, 12, buttonX - textX + 130, 28},
               .size = 22,
               .color = parchment::value,
               .align = TextAlign::topLeft});
    buildText({.text = item.note,
               .area = {textX, 44, buttonX - textX - 8, H - 54},
               .size = 18,
               .align = TextAlign::topLeft});
}

// An item the player owns can still be one of those that are only sold, and then gets the buy
// button.
bool PropsItemView::canBeUsed() const
{
    const auto& onlySold = GameDefine::PROPS_CANT_USE_ID_LIST;
    return item.count > 0 && std::ranges::find(onlySold, item.itemID) == onlySold.end();
}

void PropsItemView::buildButtons()
{
    const bool isUsable = canBeUsed();
    DragButton& button =
        buildDragButton({.picture = isUsable ? "comp_button_blue_135_69" : "comp_button_green_138_69",
                         .caption = L(isUsable ? "0101057" : "0101056"),
                         .y = 40,
                         .isOrder = true,
                         .name = isUsable ? "use" : "buy"});
    // Centres the button in its column whatever the width of its picture: one of 130 would start
    // at 368 + 4 = 372.
    button.setX(buttonX + (buttonWidth - button.width()) / 2);
    buildPrice(isUsable ? 0.4F : 1);
}

/// Coin and number stand together under the middle of the button. They are pale while it takes none of them.
void PropsItemView::buildPrice(float alpha)
{
    constexpr float coinWidth = 29; // With the gap beside it.
    // Shifting the text by half the coin's width centres the pair. With a number 40 wide, the coin
    // starts at 402.5 and the number ends at 471.5; their middle is 437, that of the button.
    TextField& price = buildText(
        {.text = std::to_string(item.price), .area = {buttonX + coinWidth / 2, 112, buttonWidth, 26}});
    price.setAlpha(alpha);
    Image& coin = buildImage("comp_qcash_coin", price.x() + price.textBounds().x - coinWidth, 113);
    coin.setScale(0.6F);
    coin.setAlpha(alpha);
}

void PropsItemView::onTriggered(Event& event)
{
    event.stop();
    event.target->name() == "buy" ? buy() : use();
}

void PropsItemView::buy()
{
    BuyItemBox::ins().showBuyItem(item.itemID);
}

void PropsItemView::use()
{
    const PropsLogic& props = PropsLogic::ins();
    props.useProps(item, props.type, props.params);
    // Asks for the items again so that the counts can follow the use.
    ItemLogic::ins().reqItemInfo();
}
