/*
 * Shows the offer as a list of tiers, each with its range of Q-Cash and its prizes, above a button
 * that leads to the pay screen. buildTiers reads the tiers from SurpriseTopupOfferLogic, makes a
 * range from each threshold and the one after it, and hands the finished texts to a Tier, which
 * only lays them out. Taps on anything but the button go on to EventView.
 */
#include "module/act/SurpriseTopupOfferView.h"

#include "Assets.h"
#include "display/RowList.h"
#include "module/act/ActLogic.h"
#include "module/act/PrizeRow.h"
#include "module/act/SurpriseTopupOfferLogic.h"
#include "module/comp/Scale9Image.h"
#include "module/pay/PayView.h"

namespace
{

constexpr Point listSize{502, 510};

/// An amount of Q-Cash, and what it brings.
class Tier : public View
{
public:
    // Three tiers fill the list's height of 510.
    static constexpr float height = 170;

    Tier(std::string name, std::string amount, std::vector<Record> prizeitems)
        : caption(std::move(name)), range(std::move(amount)), prizes(std::move(prizeitems))
    {
    }

protected:
    void initUI() override
    {
        View::initUI();
        const Image& band = buildImage(Assets::getTexture("purple_line"), 0, 0, listSize.x);
        buildText({.text = caption,
                   .area = {14, 0, 120, band.height()},
                   .color = wood::title,
                   .align = TextAlign::left});
        buildText({.text = range, .area = {0, 0, listSize.x, band.height()}, .color = wood::title});
        // The prizes are given away here, so initUI must run just once.
        addChild<PrizeRow>(std::move(prizes)).setPosition(listSize.x / 2, 100);
    }

private:
    std::string caption;
    std::string range;
    std::vector<Record> prizes;
};

} // namespace

SurpriseTopupOfferView::SurpriseTopupOfferView() : EventView(820, "0124001")
{
}

void SurpriseTopupOfferView::initUI()
{
    EventView::initUI();
    const float left = bg->x() + margin;
    const float width = bg->width() - 2 * margin;
    buildText({.text = L("0124002"),
               .area = {left, bg->y() + 88, width, 52},
               .size = 18,
               .align = TextAlign::topLeft});
    buildText({.text = ActLogic::ins().periodOf(ActInfo::surpriseTopupOffer),
               .area = {left, bg->y() + 134, width, 26},
               .size = 18,
               .color = parchment::label,
               .align = TextAlign::right});
    buildTiers();
    topupBtn = &buildButton({.picture = "comp_button_blue_167_69",
                             .caption = L("0124004"),
                             .x = bg->x() + (bg->width() - 167) / 2,
                             .y = bg->y() + 690,
                             .name = "button_topup"});
    buildText({.text = L("0124003"),
               .area = {left, bg->y() + 766, width, 28},
               .size = 18,
               .color = parchment::label,
               .align = TextAlign::left});
}

void SurpriseTopupOfferView::buildTiers()
{
    const float left = bg->x() + (bg->width() - listSize.x) / 2;
    const float top = bg->y() + 168;
    auto& list = addChild<RowList>(listSize, Tier::height);
    list.setPosition(left, top);
    // The ranges are made from neighbours, so the tiers have to come in rising order of needQcash.
    const std::vector<Record>& tiers = SurpriseTopupOfferLogic::ins().surpriseTopupOfferInfoObj;
    for (std::size_t index = 0; index < tiers.size(); ++index)
    {
        const std::string amount = std::to_string(tiers[index].getInt("needQcash"));
        // 0 means that no tier follows, which leaves the range open at the top.
        const int next = index + 1 < tiers.size() ? tiers[index + 1].getInt("needQcash") : 0;
        // Thresholds of 100, 500 and 1000 give "100 - 500", "500 - 1000" and, for the last, the
        // text 0124006 followed by 1000.
        const std::string range = next == 0 ? L("0124006") + amount : amount + " - " + std::to_string(next);
        list.addRow<Tier>(L("0124005") + std::to_string(index + 1), range + L("0124007"),
                          tiers[index].getList("prizes"));
    }
    buildImage("comp_hr_item", left, top - 4, listSize.x);
    // The list ends at 168 + 510 = 678 from the frame's top, so this line lies at 680, just above
    // the button at 690.
    buildImage("comp_hr_item", left, top + listSize.y + 2, listSize.x);
}

void SurpriseTopupOfferView::onTriggered(Event& event)
{
    if (event.target != topupBtn)
    {
        EventView::onTriggered(event);
        return;
    }
    playTapSound();
    // Closes without an animation, so the pay screen doesn't open over one still moving. Nothing
    // after this call uses the view's members.
    close(Animation::none);
    engine::make<PayView>()->show();
}
