#pragma once

#include "engine/display/Keys.h"
#include "engine/display/Stage.h"

#include <memory>
#include <vector>

namespace ui
{

class Button;
class ButtonGroup;

/// Whether and when the Tab key comes to an object. Plain display objects have the same settings as
/// components; containers let it in until they are closed.
struct TabSettings
{
    static constexpr int none = -1;

    bool isEnabled = false;
    bool letsIn = true; ///< To what a container holds.
    int index = none;   ///< Smaller ones come first; 0 is never reached once anybody has a greater one.
};

TabSettings tabSettings(const engine::DisplayObject& object);
void setTabSettings(const engine::DisplayObject& object, const TabSettings& settings);

/// Something that belongs to a group, of which Tab only visits the selected one.
class IFocusManagerGroup
{
public:
    virtual std::shared_ptr<ButtonGroup> group() const = 0;
    virtual bool isSelected() const = 0;

protected:
    ~IFocusManagerGroup() = default;
};

/// Leads the keyboard through a screen: Tab and Shift+Tab go from one component to the next, a touch brings
/// the keyboard along, and Enter clicks the default button. Each stage with a component has one.
class FocusManager : public engine::Tracked, public std::enable_shared_from_this<FocusManager>
{
public:
    /// That of a stage, which owns it.
    static std::shared_ptr<FocusManager> of(engine::Stage& stage);

    explicit FocusManager(engine::Container& served);

    void activate();
    void deactivate();

    /// Where Tab leads from here; null when there is nowhere to go.
    std::shared_ptr<engine::DisplayObject> getNextFocusManagerComponent(bool backward = false) const;

    /// The component that has the keyboard.
    engine::DisplayObject* getFocus() const;

    /// The object itself or the nearest one around it that takes keys; the object when there is none.
    static engine::DisplayObject* findFocusManagerComponent(engine::DisplayObject* object);
    static void setFocus(engine::DisplayObject& object);

    /// What it serves; null when that has gone.
    std::shared_ptr<engine::DisplayObject> form() const { return servedForm.lock(); }

    /// Enter clicks it, or the focused button while there is a default one.
    void setDefaultButton(const std::shared_ptr<Button>& button);
    std::shared_ptr<Button> defaultButton() const { return standing.lock(); }
    void sendDefaultButtonEvent() const;

    bool defaultButtonEnabled = true;

    /// Components get no numbers by themselves: the order of the tree is theirs.
    static constexpr int nextTabIndex = 0;

    /// Whether components show that they have the keyboard: after a key they do, after a touch they don't.
    bool showFocusIndicator = true;

private:
    using Objects = std::vector<std::shared_ptr<engine::DisplayObject>>;

    Objects candidates() const;
    static void gather(engine::DisplayObject& object, bool isOpen, Objects& found);
    static bool isReachedByTab(engine::DisplayObject& object);
    bool isValid(engine::DisplayObject& object, const ButtonGroup* leaving) const;

    void onKeyDown(const engine::KeyEvent& key);
    void onTouch(const engine::TouchEvent& event);
    void onFocusIn(engine::Event& event);
    void onActivate();

    engine::Stage* stage() const;

    std::weak_ptr<engine::DisplayObject> servedForm;
    std::weak_ptr<engine::DisplayObject> lastFocus;
    std::weak_ptr<Button> standing; ///< The default button.
    std::weak_ptr<Button> present;  ///< What Enter clicks now.
    bool activated = false;
    bool wasActivatedLast = false; ///< The application has just come to the front.
};

} // namespace ui
