#pragma once

#include "engine/display/Container.h"
#include "uicomponents/Style.h"

#include <set>
#include <vector>

/// A small kit of components that any screen can add like other children. It needs nothing but the display
/// engine: a look comes from styles and skins, the keyboard walks from one component to the next.
namespace ui
{

class FocusManager;

/// Base of every component: it has a size of its own and is laid out once before a frame, however much has
/// changed until then.
///
/// `engine::make` and `addChild` make one in two steps: the constructor keeps its arguments, `onMade()`
/// builds.
class Component : public engine::Container
{
public:
    // What can have changed.
    static constexpr std::string_view ALL = "all";
    static constexpr std::string_view STATE = "state"; ///< How it looks.
    static constexpr std::string_view SIZE = "size";   ///< Where its parts are.

    static constexpr std::string_view RESIZE = "resize";
    static constexpr std::string_view MOVE = "move";

    /// Without a size the component is as large as what it shows.
    void setSize(float width, float height) override;
    void setWidth(float width) override;
    void setHeight(float height) override;
    engine::Rect ownBounds() const override;

    /// To whole points.
    void move(float x, float y);

    /// Stands in for another object: takes its place, size, rotation and parent.
    void setRectTarget(DisplayObject& placeholder);

    bool isEnabled() const { return enabled; }
    virtual void setEnabled(bool isEnabledNow);

    void setStyle(StylePtr newStyle);
    const StylePtr& style() const { return look; }

    /// What the style holds under that name, of whatever kind.
    std::optional<Style::Value> getStyleProp(std::string_view name) const;

    /// The kit's style for components of this name; null when there is none.
    static StylePtr getDefaultStyle(std::string_view className);
    void setDefaultStyle(std::string_view className) { setStyle(getDefaultStyle(className)); }

    /// The skin lies below everything else. An empty class takes it away; an empty skin changes nothing.
    void setSkinClass(const DisplayClass& skinClass);
    virtual void setSkin(std::shared_ptr<DisplayObject> newSkin);

    /// Marks something as changed; it is drawn before the next frame, or with the next `drawNow()`.
    void invalidate(std::string_view flag = ALL, bool isDeferred = true);
    void validateNow(); ///< Draws everything at once.
    void drawNow();     ///< Draws what is marked at once.

    /// While components carry out what they put off; what they ask for now waits for the frame after.
    static bool inCallLaterPhase() { return isCallingLater; }

    /// Whether a finger would reach it; keys press only what a tap would.
    bool isWithinReach() const;

    // The keyboard.

    /// Whether it can come here at all; most components only show something.
    virtual bool takesKeys() const { return false; }
    bool isFocusEnabled() const { return focusEnabled; }
    void setFocusEnabled(bool canHaveFocus) { focusEnabled = canHaveFocus; }
    bool isMouseFocusEnabled() const { return mouseFocusEnabled; }
    void setMouseFocusEnabled(bool takesFocus) { mouseFocusEnabled = takesFocus; }

    /// What `tabSettings` knows of it.
    bool isTabEnabled() const;
    int tabIndex() const;

    void setFocus();

    /// Who hears the keyboard now; null off the stage, too.
    DisplayObject* getFocus() const;
    void drawFocus(bool isShown);
    bool isFocused() const { return showsFocus; }

    /// Whoever serves this component or the nearest one around it.
    std::shared_ptr<FocusManager> focusManager() const;
    void setFocusManager(std::shared_ptr<FocusManager> manager) { ownFocusManager = std::move(manager); }

protected:
    /// An operation that waits for the next frame.
    using Operation = void (Component::*)();

    void onMade() override;
    void onStageChanged(bool isOnStage) override;

    virtual void configUI() {}
    virtual void configStyle();
    virtual void draw();
    virtual void drawBackground() {}
    virtual void drawLayout();

    /// Whether the component has the keyboard when that object has it.
    virtual bool isOurFocus(const DisplayObject& object) const { return &object == this; }

    bool isInvalid(std::string_view flag) const;
    void callLater(Operation operation);

    /// The size it has, or the one that its content asks for.
    engine::Point size() const;
    bool hasSize() const { return nominalWidth || nominalHeight; }
    const std::shared_ptr<DisplayObject>& skin() const { return skinMc; }

private:
    void awaitFrame();
    void onRender();
    void onEnterFrame();
    void onFocusIn(engine::Event& event);
    void onFocusOut(engine::Event& event);

    std::optional<float> nominalWidth;
    std::optional<float> nominalHeight;
    std::set<std::string, std::less<>> invalidHash;
    std::vector<Operation> callLaterMethods;
    StylePtr look;
    std::shared_ptr<DisplayObject> skinMc;
    std::shared_ptr<FocusManager> ownFocusManager;
    bool enabled = true;
    bool focusEnabled = true;
    bool mouseFocusEnabled = true;
    bool showsFocus = false;

    inline static bool isCallingLater = false;
};

} // namespace ui
