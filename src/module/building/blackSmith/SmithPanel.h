#pragma once

#include "module/comp/PlaceRow.h"

/// Base of the workshop's panels: parchment with a title, and often a row of places below it.
///
/// While a panel shows off a success, its stores still have the old state. It asks for the new one
/// afterwards, or when the player leaves before:
///
///     isReloadDue = true;
///     delayCall(2, [this] { reload(); });
class SmithPanel : public View
{
protected:
    static constexpr float top = 206;
    static constexpr float panelBottom = 842; ///< Above a row of places.
    static constexpr float titleHeight = 40;
    static constexpr float left = 48;
    static constexpr float rightColumn = 300;
    static constexpr float contentWidth = 480;
    static constexpr float plusX = 484;
    static constexpr int prestigeForGems = 2000; ///< Sockets and gems are for lords of some fame.

    void removeListeners() override;

    TextField& buildPanel(std::string_view titleId, float bottom = panelBottom);
    PlaceRow& buildRow();

    /// Asks the stores for what has changed.
    virtual void askStores() = 0;

    /// Does so, once, if it is due.
    void reload();

    bool isReloadDue = false;
};
