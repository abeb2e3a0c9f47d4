#pragma once

#include "uicomponents/AbstractButton.h"

namespace ui
{

/// Of several buttons one is selected. The buttons own their group, and it sends "change".
///
///     const auto group = ButtonGroup::groupButtons({small, large});
class ButtonGroup : public engine::Tracked, public std::enable_shared_from_this<ButtonGroup>
{
public:
    using ButtonPtr = std::shared_ptr<AbstractButton>;

    explicit ButtonGroup(bool toggleEnabled = true) : makesToggles(toggleEnabled) {}

    static std::shared_ptr<ButtonGroup> groupButtons(const std::vector<ButtonPtr>& buttons);

    void append(const ButtonPtr& button);
    void appendAll(const std::vector<ButtonPtr>& buttons);
    void remove(const ButtonPtr& button);

    /// Null without a selection.
    ButtonPtr selectedButton() const { return selection.lock(); }
    void setSelectedButton(const ButtonPtr& button);

    /// -1 without a selection; another number than one of a button does nothing.
    int selectedButtonIndex() const;
    void setSelectedButtonIndex(int index);

    int count() const { return static_cast<int>(buttons().size()); }
    std::vector<ButtonPtr> buttons() const;

    /// Whether buttons that join become toggles. Setting it deselects all.
    bool toggleEnabled() const { return makesToggles; }
    void setToggleEnabled(bool isEnabled);

    template<class T, class Method>
    void addEventListener(std::string_view type, T* object, Method method)
    {
        handlers.add(type, engine::Handler(object, method));
    }

private:
    void onChange(engine::Event& event);

    std::vector<std::weak_ptr<AbstractButton>> members;
    std::weak_ptr<AbstractButton> selection;
    bool makesToggles;
    engine::HandlerTable handlers;
};

} // namespace ui
