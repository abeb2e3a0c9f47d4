#pragma once

#include "module/activity/award/ItemVO.h"
#include "module/comp/RibbonPopup.h"
#include "module/roulette/RouletteShow.h"
#include "net/protocol/Record.h"

#include <vector>

struct Message;

/// A ring of prizes. The server draws one for a lucky card, and the runner stops on it.
class RouletteView : public RibbonPopup
{
public:
    RouletteView();

protected:
    void initUI() override;
    void addListeners() override;
    void removeListeners() override;
    void initData() override;
    void askServer() override;
    void onTriggered(Event& event) override;

private:
    void buildDraw();
    void showPlaceholder();
    void showCards();
    void onPrizes(const Message& reply);
    void onDrawn(const Message& reply);
    void moveRunner(int slot);
    void showHit();
    void celebrate();
    void pulse();
    static Point placeOf(int slot); ///< On the ring.

    std::vector<Record> prizes; ///< By their slots.
    ItemVO hit;
    RouletteShow spin{[this](int slot) { moveRunner(slot); }, [this] { showHit(); }};

    Container* ring = nullptr;
    Container* tileLayer = nullptr;
    Image* runner = nullptr;
    Container* hitPlace = nullptr; ///< About its middle: the prize that was drawn, or a placeholder.
    TextField* hitText = nullptr;
    MovieClip* sparkle = nullptr;
    TextField* cardText = nullptr;
    Button* startBtn = nullptr;
};
