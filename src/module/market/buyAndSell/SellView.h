#pragma once

#include "module/market/buyAndSell/TradeForm.h"

class GoodsChoice;
class NumberChoice;

/// The form that posts an offer.
class SellView : public TradeForm
{
public:
    /// What the whole amount costs, in coins: begun ones count. `price`: hundredths of a coin for each.
    static std::int64_t totalPrice(int amount, int price);

protected:
    void initUI() override;
    void submit() override;

private:
    TextField& buildBox(std::string_view captionId, float x, float y);
    void refresh();

    TextField* limitText = nullptr;
    TextField* stockText = nullptr;
    TextField* totalText = nullptr;
    GoodsChoice* goods = nullptr;
    NumberChoice* price = nullptr;
};
