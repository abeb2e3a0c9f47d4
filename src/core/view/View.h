#pragma once

#include "core/notice/Dispatcher.h"
#include "core/view/Builders.h"
#include "engine/display/Stage.h"
#include "engine/platform/Log.h"

#include <any>
#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

class DragButton;
class ResManager;
class SelectButton;
class SelectGroup;
class TextInput;
struct TextInputSettings;

/// Base of every screen, dialog and composite widget.
///
/// `engine::make<FalconView>(id)` or `addChild<FalconView>(id)` makes one: the constructor only stores its
/// arguments, then `initUI()` builds the children once. Each time the view comes onto the stage it runs
/// `addListeners()`, `initData()` and `askServer()`; when it leaves, `removeListeners()`, and its handlers on
/// the bus end.
class View : public Container, protected BusAccess
{
public:
    /// The pictures of "asset/texture/", set when they have been loaded.
    inline static engine::AssetManager* asset = nullptr;
    /// The building pictures, which also answer touch tests.
    inline static ResManager* res = nullptr;
    inline static int stageW = 576;
    inline static int stageH = 960;

    /// Puts the view onto the layer that `layerType` names.
    virtual void show();
    virtual void close() {}

    /// Asks the server for what the view shows: when it comes onto the stage, again after each login, for a
    /// lost connection takes answers with it, and when a new day begins.
    virtual void askServer() {}

    /// Whether nobody has to close it: a tip, or the sign that something is awaited.
    virtual bool goesByItself() const { return false; }

    /// Runs a call after some time of the frame clock, unless the view has been disposed of by then.
    std::shared_ptr<engine::DelayedCall> delayCall(double seconds, std::function<void()> call);

    /// While a view leaves it still takes the touches on it, for they must not reach what lies below, but it
    /// answers none.
    void setLeaving(bool isNowLeaving);
    bool isLeaving() const { return leaving; }

    /// Holds something as long as the view lives, such as the pictures of its folder.
    void keep(std::shared_ptr<const void> thing) { kept.push_back(std::move(thing)); }

    DisplayObject* hitTest(Point local) override;

protected:
    virtual void initUI(); ///< The base's own makes `flattenCtn`, below all that follows.
    virtual void addListeners();
    virtual void removeListeners();
    virtual void initData() {}

    virtual void onAddToStage();
    virtual void onRemoveFromStage();

    /// The end of closing. A view that somebody keeps for the next time only leaves its layer.
    virtual void onClosed() { dispose(); }

    /// Hears every button inside the view, and the select buttons that it built. The event's target tells
    /// which.
    virtual void onTriggered(Event&) {}

    /// Hears touches anywhere on the stage, also on other views, until this one leaves it. For
    /// addListeners():
    ///
    ///     listenToStage(UiEvent::touch, this, &FalconView::onTouchAnywhere);
    template<class T, class Method>
    void listenToStage(std::string_view type, T* object, Method method)
    {
        stage()->addEventListener(type, object, method);
        heardStage = stage()->weak_from_this();
    }

    /// An interface text, its placeholders {0}, {1} … filled; empty when there is none.
    template<class... Values>
    std::string L(std::string_view id, const Values&... values) const
    {
        return fill(interfaceText(id), {engine::log::text(values)...});
    }

    void playTapSound();
    void playSound(std::string_view name);

    /// Static decoration, merged into one batch each time the view comes onto the stage.
    void addFlatten(std::shared_ptr<DisplayObject> child);

    // Builders; core/view/Builders.h shows how to use them.
    TextField& buildText(TextSettings settings);

    /// The name of a screen or dialog, in letters of its own.
    TextField& buildTitle(TitleSettings settings);
    Image& buildImage(const ImageSettings& settings);
    Image& buildImage(const Picture& picture, float x = 0, float y = 0, float width = ImageSettings::ownSize,
                      float height = ImageSettings::ownSize);
    Button& buildButton(const ButtonSettings& settings);

    /// For rows of scrolling lists. `data`: see DragButton.
    DragButton& buildDragButton(const ButtonSettings& settings, std::any data = {});

    /// Its "change" reaches onTriggered.
    SelectButton& buildSelectButton(const SelectSettings& settings);
    SelectGroup& buildTabBar(const TabSettings& settings);
    TextInput& buildInput(const TextInputSettings& settings, const InputPlace& place);

    std::string layerType; ///< One of LayerType; set it in the constructor of a view that is shown.
    std::string fontName;  ///< Of the texts and buttons that the builders make.
    std::shared_ptr<Container> flattenCtn;

private:
    void onMade() final;
    void onStageChanged(bool isOnStage) final;

    static std::string interfaceText(std::string_view id);
    static std::string fill(std::string text, std::initializer_list<std::string> values);

    bool isMade = false;
    bool leaving = false;
    std::weak_ptr<DisplayObject> heardStage;
    std::vector<std::shared_ptr<const void>> kept;
};
