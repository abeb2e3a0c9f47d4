/*
 * Declares a list of offers that keeps all it received and shows one page of them.
 */
#pragma once

#include "module/market/buyAndSell/OfferList.h"
#include "net/protocol/Record.h"

class Pager;

/// What other lords sell, ten offers on a page.
class BuyView : public OfferList
{
public:
    BuyView();

protected:
    void initUI() override;
    void addListeners() override;
    void askServer() override;
    void onChosen(int offerId) override;
    void startOver() override;

private:
    void onOffers(const std::vector<Record>& offers);
    void showPage(Event& event);

    std::vector<Record> totalItem;
    // The page last drawn, from 0; showPage compares it to detect a turn.
    int shownPage = 0;
    Pager* pager = nullptr;
};
