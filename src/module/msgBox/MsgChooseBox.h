#pragma once

#include "core/view/SingleView.h"
#include "module/msgBox/BoxView.h"

#include <functional>
#include <string>

/// Asks before something is lost. Cancel only closes the box; OK also runs the action, which carries copies
/// of what it needs, for whoever asked may be gone by then. Another question replaces this one and its
/// action.
///
///     confirm("Release this falcon?", [id = selectedFalconId] { FalconLogic::ins().release(id); });
void confirm(const std::string& question, std::function<void()> action);

/// For an action that needs whoever asked: it doesn't run once the owner is gone.
///
///     confirm(*this, "Discard your letter?", [this] { close(); });
void confirm(const engine::Tracked& owner, const std::string& question, std::function<void()> action);

/// The box of `confirm`.
class MsgChooseBox : public SingleView<MsgChooseBox, BoxView>
{
public:
    static constexpr std::string_view CANCELEVENT = "cancelevent";

    MsgChooseBox();

    void ask(const std::string& question, std::function<void()> action);

protected:
    void onTriggered(Event& event) override;
    void onClosed() override;

private:
    void build();

    TextField* message = nullptr;
    Button* okBtn = nullptr;
    Button* cancelBtn = nullptr;
    std::function<void()> onConfirmed;
};
