#pragma once

#include "core/Singleton.h"
#include "core/notice/Dispatcher.h"
#include "core/view/Display.h"

#include <memory>
#include <string>

class View;

/// Puts every view that is shown onto its layer. Sub screens slide in from below and out again, and hide
/// the home screen meanwhile.
class LayerManager : public Dispatcher, public Singleton<LayerManager>
{
public:
    void init(Container& root);

    /// The layer that was last used, empty before the first view. A popup that closes does not change it.
    std::string currentLayer;

    bool hasSubScreen() const { return !subScreen.expired(); }

    /// Whether a dialog waits for an answer. What comes and goes by itself does not count.
    bool hasDialog() const { return hasDialogFrom(0); }

    /// Whether one lies above a popup that is shown.
    bool hasDialogAbove(const DisplayObject& popup) const;

private:
    void onShow(Event& event);
    void onLog(Event& event);
    void onExitGame();
    void askForAll();
    bool hasDialogFrom(std::size_t index) const;

    void openSub(const std::shared_ptr<View>& view);
    void closeSub();

    std::shared_ptr<Container> homeLayer;
    std::shared_ptr<Container> subLayer;
    std::shared_ptr<Container> popupLayer;
    std::shared_ptr<Container> logLayer; ///< Made when it is first needed, above all others.
    std::weak_ptr<View> subScreen;       ///< The one that the player is on; others may still be sliding out.
};
