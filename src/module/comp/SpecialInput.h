#pragma once

#include "core/view/SingleView.h"

#include <memory>

class ClipboardBar;
class InputBg;
class TextInput;

/// The editor behind every TextInput: the platform's own text field over a darkened stage. Only its OK ends
/// it, unless the entry leaves the stage: then nobody would take what is typed.
class SpecialInput : public SingleView<SpecialInput>
{
public:
    SpecialInput();

    /// Opens the editor for an entry.
    void update(TextInput& text);
    void close() override;

protected:
    void initUI() override;
    void addListeners() override;
    void onRemoveFromStage() override;
    void onTriggered(Event& event) override;

private:
    void onPopup(Event& event);
    void showField();
    void openField(const TextInput& text);

    std::weak_ptr<TextInput> target;
    InputBg* entryBox = nullptr;
    InputBg* pageBox = nullptr; ///< For several lines.
    ClipboardBar* bar = nullptr;
};
