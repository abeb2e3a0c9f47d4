#pragma once

#include "module/comp/RibbonPopup.h"

#include <string>
#include <string_view>
#include <vector>

class GiftBox;
struct Message;

/// A popup with a box for each day. Its button opens the next one; when none waits, it closes the popup.
class GiftBoxesView : public RibbonPopup
{
protected:
    struct Gifts
    {
        std::string_view title;        ///< The number of a text.
        std::string_view newsEvent;    ///< The player's state has changed.
        std::string_view receiveEvent; ///< Brings the prizes of a box.

        // The boxes stand in two rows, the second shorter by one.
        int count;
        float height; ///< Of the frame.
        float top;    ///< Of the first row, below that of the frame.
        float scale;
        float gap;
    };

    explicit GiftBoxesView(const Gifts& giftsForDays);

    void initUI() override;
    void addListeners() override;
    void initData() override { refresh(); }
    void onTriggered(Event& event) override;

    /// Shows how the player stands now.
    virtual void refresh() = 0;

    /// Asks for what is in the next box.
    virtual void receive() = 0;

    /// Of the popup with the prizes. The state is still the one from before.
    virtual std::string rewardTitle() const = 0;

    std::string captionOf(int day) const;

    /// Without a caption nothing waits, and the button closes the popup.
    void offer(const std::string& caption);

    std::vector<GiftBox*> boxes;

private:
    void buildBoxes();
    void onReceived(const Message& reply);

    Gifts gifts;
    Button* button = nullptr;
    bool isGiftWaiting = false;
};
