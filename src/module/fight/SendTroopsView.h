#pragma once

#include "module/comp/PopupFrameView.h"

#include <string>
#include <vector>

class HeroField;
class TroopList;

/// Base of the dialogs that send a hero and soldiers of the city into a battle. Who may go, and what happens
/// then, is up to each:
///
///     void FurnaceTroopView::onStart()
///     {
///         if (heroId() == 0)
///         {
///             MsgBox::ins().showMsg(L("0153000"));
///         }
///         else if (hasSoldiers(500))
///         {
///             FurnaceLogic::ins().reqAttack(heroId(), soldiers());
///         }
///     }
class SendTroopsView : public PopupFrameView
{
protected:
    struct Texts
    {
        std::string title;
        std::string hero;   ///< Before the hero's name.
        std::string nobody; ///< In its place as long as none is chosen.
        std::string start;
    };

    /// `orders`: the codes of the requests that send the troops.
    SendTroopsView(Texts words, std::vector<int> orders);

    void initUI() override;
    void addListeners() override;
    void onTriggered(Event& event) override;

    /// The button was tapped. The dialog stays open.
    virtual void onStart() = 0;

    /// The answer to an order was lost with the connection: the battle may have been fought. Whoever taps
    /// again would fight it twice.
    virtual void onOrderLost() { close(); }

    void setTitle(const std::string& text);

    /// For dialogs that stay open after a battle: the city may have fewer soldiers now, or new ones.
    void countTroops();

    int heroId() const;                ///< 0: nobody.
    std::vector<int> soldiers() const; ///< A count for each kind.

    /// Tells the player when nobody is chosen, or more than may go; 0 is no limit.
    bool hasSoldiers(int most = 0) const;

private:
    Texts texts;
    const std::vector<int> orderCodes;
    TextField* titleText = nullptr;
    TroopList* troops = nullptr;
    HeroField* hero = nullptr;
    Button* startBtn = nullptr;
};
