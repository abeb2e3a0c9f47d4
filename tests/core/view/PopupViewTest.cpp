/*
 * Checks that popups open and close once, keep taps from what lies below, and take no orders while
 * they leave. Card counts its button taps and arrivals; NewCard is made anew for an opening, while
 * KeptCard is one instance that is shown again. The fixture sends touches through the stage and
 * advances time, so a test can act in the middle of a movement.
 */
#include "core/view/PopupView.h"

#include "StageTest.h"
#include "conf/PlugEventType.h"
#include "core/layer/LayerType.h"
#include "core/view/SingleView.h"

namespace
{

/// A dialog with one button, which closes it.
template<class Base>
class Card : public Base
{
public:
    // Static members belong to one instantiation of Card, so both kinds of card below count into
    // the same numbers.
    inline static int taps = 0;
    inline static int arrivals = 0;

protected:
    void initUI() override
    {
        Base::initUI();
        // The base depends on a template parameter, so its members are found only through this->.
        this->buildButton({.up = Texture::fromColor(100, 50), .x = 200, .y = 100, .name = "button_shut"});
    }

    void onOpened() override { ++arrivals; }

    void onTriggered(Event&) override
    {
        ++taps;
        this->close();
    }
};

class NewCard : public Card<PopupView>
{
};

class KeptCard : public SingleView<KeptCard, Card<PopupView>>
{
};

/// A screen whose button opens a card.
class Screen : public View
{
public:
    Screen() { layerType = LayerType::SUB; }

protected:
    void initUI() override
    {
        View::initUI();
        buildButton({.up = Texture::fromColor(576, 960), .name = "button_open"});
    }

    void onTriggered(Event&) override { engine::make<NewCard>()->show(); }
};

class PopupViewTest : public StageTest
{
protected:
    PopupViewTest() { Card<PopupView>::taps = 0; }

    static int& taps() { return Card<PopupView>::taps; }

    std::size_t cards() const
    {
        std::size_t count = 0;
        const auto& layer = dynamic_cast<const Container&>(stage->childAt(2));
        for (std::size_t index = 0; index < layer.childCount(); ++index)
        {
            count += dynamic_cast<const NewCard*>(&layer.childAt(index)) ? 1 : 0;
        }
        return count;
    }
};

} // namespace

TEST_F(PopupViewTest, opensOnceAndClosesOnce)
{
    engine::make<Screen>()->show();
    pass(0.3);
    tap({10, 10});
    // The second tap meets the card, though it is still opening, and opens no other.
    tap({10, 10});
    EXPECT_EQ(cards(), 1U);
    pass(0.2);

    const Point shut = middleOf(find("button_shut"));
    tap(shut);
    tap(shut);
    pass(0.1);
    tap(shut);
    tap({10, 10});
    EXPECT_EQ(taps(), 1);
    EXPECT_EQ(cards(), 1U) << "nothing below gets the taps";
    pass(0.1);
    EXPECT_EQ(cards(), 0U);
    tap({10, 10});
    EXPECT_EQ(cards(), 1U);
}

TEST_F(PopupViewTest, whatIsTakenAwayOnItsWayNeverArrives)
{
    const auto card = engine::make<NewCard>();
    card->show();
    pass(0.1);
    Notifier::ins().sendEvent(PlugEventType::EXIT_GAME);
    pass(1);
    EXPECT_EQ(Card<PopupView>::arrivals, 0);
}

TEST_F(PopupViewTest, aFingerThatWasDownBeforeItClosedAnswersNoMore)
{
    const auto card = engine::make<NewCard>();
    card->show();
    pass(0.2);
    touch(TouchPhase::began, middleOf(find("button_shut")));
    card->close();
    // The finger went down on a live button, but the card was closed before it was lifted, so the
    // release must not count as a tap.
    touch(TouchPhase::ended, middleOf(find("button_shut")));
    EXPECT_EQ(taps(), 0);
}

TEST_F(PopupViewTest, comesBackWhenItIsShownWhileItCloses)
{
    KeptCard& card = KeptCard::ins();
    card.show();
    pass(0.2);
    const Rect place = card.bounds(nullptr);
    card.close();
    pass(0.1);
    card.show();
    pass(1);
    EXPECT_TRUE(card.isOnStage());
    // The place must match exactly, so the closing that was broken off may leave no shift or scale
    // behind.
    EXPECT_EQ(card.bounds(nullptr), place);
    tap(find("button_shut"));
    EXPECT_EQ(Card<PopupView>::taps, 1);
    pass(0.2);
    EXPECT_FALSE(card.isOnStage());
    // Closing takes the single instance off the stage but keeps it for the next show.
    EXPECT_FALSE(card.isDisposed());
}

TEST_F(PopupViewTest, aScreenThatSlidesAwayTakesNoMoreOrders)
{
    engine::make<Screen>()->show();
    pass(0.3);
    engine::make<Screen>()->show();
    // Old and new screen are changing places here, and neither may open a card.
    tap({10, 10});
    EXPECT_EQ(cards(), 0U);
    pass(0.3);
    tap({10, 10});
    EXPECT_EQ(cards(), 1U);
}
