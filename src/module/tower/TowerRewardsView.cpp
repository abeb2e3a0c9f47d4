#include "module/tower/TowerRewardsView.h"

#include "display/Slip.h"
#include "module/comp/Panels.h"
#include "module/sub/TabScreen.h"
#include "module/tower/TowerPrizeTiles.h"

namespace
{

/// All of it, in one piece for the scrolling list.
class Rewards : public View
{
protected:
    void initUI() override
    {
        View::initUI();
        buildLine(L("0155013"), 24);
        buildLine(L("0155014"), 64);
        buildLine(L("0155015", "\n"), 116, 70);
        addPrizeTiles(*this, TowerPrizes::always, {left, 204});
        buildImage("comp_hr_item", 24, 316);
        buildLine(L("0155016"), 338);
        addPrizeTiles(*this, TowerPrizes::further, {left, 392});
    }

private:
    static constexpr float left = 48;

    void buildLine(const std::string& text, float y, float height = 34)
    {
        buildText({.text = text, .area = {left, y, 480, height}, .size = 22, .align = TextAlign::left});
    }
};

} // namespace

void TowerRewardsView::initUI()
{
    constexpr float edge = 10;
    constexpr float bottom = 940;
    View::initUI();
    addPagePanel(*this, TabScreen::pageTop, bottom);
    auto& list = addChild<Slip>(Slip::DIRECTION_VERTICAL, Rect{0, 0, static_cast<float>(stageW),
                                                               bottom - TabScreen::pageTop - 2 * edge});
    list.setY(TabScreen::pageTop + edge);
    list.addItem(engine::make<Rewards>());
}
