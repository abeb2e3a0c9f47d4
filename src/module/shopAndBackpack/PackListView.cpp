#include "module/shopAndBackpack/PackListView.h"

#include "core/view/Placing.h"
#include "module/comp/DragButton.h"
#include "module/comp/Scale9Image.h"

namespace
{

constexpr Point size{552, 138};
constexpr float textX = 134;
constexpr float buttonWidth = 138;
constexpr float buttonX = size.x - buttonWidth - 16;

} // namespace

void PackListView::initUI()
{
    View::initUI();
    summaryGround = &buildGround("sub_button_information_up");
    detailGround = &buildGround("sub_button_information_down");
    ground = &buildDragButton(
        {.up = Texture::fromColor(size.x, size.y, 0), .name = "row_" + std::to_string(entry.id)});
    buildPicture();
    buildSummary();
    const float textWidth = (entry.action == PackEntry::none ? size.x - 16 : buttonX) - textX - 8;
    detail = &buildText({.text = entry.description,
                         .area = {textX, 10, textWidth, size.y - 20},
                         .size = 18,
                         .align = TextAlign::left,
                         .name = "description"});
    buildAction();
    showDetail();
}

Scale9Image& PackListView::buildGround(std::string_view picture)
{
    auto& image = addChild<Scale9Image>(Picture(picture), Rect{60, 40, 1, 1});
    image.setSize(size.x, size.y);
    image.setTouchable(false);
    return image;
}

void PackListView::buildPicture()
{
    Image& frame = buildImage("comp_item_bg", 18, 18);
    for (const std::string& name : {entry.picture, entry.overlay})
    {
        if (!name.empty())
        {
            centerOn(buildImage(name), frame);
        }
    }
    addChild(frame.shared_from_this());
}

void PackListView::buildSummary()
{
    summary = &addChild<Container>();
    summary->setTouchable(false);
    buildText({.text = entry.name,
               .area = {textX, 20, buttonX - textX - 8, 52},
               .size = 22,
               .color = parchment::value,
               .align = TextAlign::topLeft,
               .parent = summary});
    buildText({.text = entry.line,
               .area = {textX, 76, buttonX - textX - 8, 52},
               .size = 18,
               .color = parchment::label,
               .align = TextAlign::topLeft,
               .parent = summary});
}

void PackListView::buildAction()
{
    if (entry.action == PackEntry::none)
    {
        return;
    }
    const bool isSold = entry.action == PackEntry::buy;
    buildDragButton({.picture = isSold ? "comp_button_green_138_69" : "comp_button_blue_135_69",
                     .caption = L(isSold ? "0111004" : "0111005"),
                     .x = buttonX,
                     .y = isSold ? 20.F : 34.F,
                     .isOrder = true,
                     .name = (isSold ? "buy_" : "use_") + std::to_string(entry.id)},
                    entry.id);
    if (isSold)
    {
        buildPrice();
    }
}

/// Coin and number stand together under the middle of the button.
void PackListView::buildPrice()
{
    constexpr float coinWidth = 29; // With the gap beside it.
    const TextField& price = buildText({.text = std::to_string(entry.price),
                                        .area = {buttonX + coinWidth / 2, 94, buttonWidth, 28},
                                        .color = parchment::value,
                                        .parent = summary});
    buildImage({.picture = "comp_qcash_coin",
                .x = price.x() + price.textBounds().x - coinWidth,
                .y = 95,
                .parent = summary})
        .setScale(0.6F);
}

void PackListView::onTriggered(Event& event)
{
    if (event.target == ground)
    {
        event.stop(); // The list hears only the buttons.
        playTapSound();
        if (openEntries.erase(entry.id) == 0)
        {
            openEntries.insert(entry.id);
        }
        showDetail();
    }
}

void PackListView::showDetail()
{
    const bool isShown = openEntries.contains(entry.id);
    summaryGround->setVisible(!isShown);
    detailGround->setVisible(isShown);
    summary->setVisible(!isShown);
    detail->setVisible(isShown);
}
