#pragma once

#include "core/view/View.h"

#include <cstdint>
#include <vector>

class RowList;
struct Message;

/// Something that somebody sells.
struct OfferEntry
{
    int id = 0;
    int resource = 0; ///< See MarketResource.
    std::int64_t amount = 0;
    std::int64_t price = 0; ///< For all of it.
    std::string remark;     ///< In the last column.
};

/// Base of the market's lists of offers: a row for each with its prices and a button, which carries the
/// offer's id.
class OfferList : public View
{
public:
    static std::string unitPrice(const OfferEntry& offer);

protected:
    void initUI() override;
    void addListeners() override;
    void onTriggered(Event& event) override;

    virtual void onChosen(int offerId) = 0;

    /// The list stays where the player has scrolled to. Where there are few, ruled lines show the room for
    /// more.
    void showOffers(const std::vector<OfferEntry>& offers);

    /// The player has given an order.
    virtual void startOver();

    int order = 0;              ///< The request that the buttons send, a ProtocolCode,
    std::string_view orderDone; ///< and the event that tells of its answer.
    std::string_view lastColumnId;
    float bottom = 940;    ///< Of the parchment.
    ButtonSettings action; ///< The button of each row.

private:
    float listHeight() const;
    void buildHead();
    Container& addLine();
    void addRow(const OfferEntry& offer);
    void onOrder(const Message& reply);
    void buildNumber(const std::string& number, float x, float width, Container& row);

    RowList* list = nullptr;
    Button* refreshBtn = nullptr;
};
