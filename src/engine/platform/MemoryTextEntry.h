#pragma once

#include "engine/OwnedCall.h"
#include "engine/platform/TextEntry.h"
#include "engine/platform/TypedText.h"

#include <optional>

namespace engine
{

/// An entry that nobody sees: it edits and reports like any other. For tests without a window.
class MemoryTextEntry : public TextEntry, public Tracked
{
public:
    void open(const Tracked& owner, const TextEntrySettings& settings,
              std::function<void()> changed) override;
    std::string close() override;
    bool isOpen() const override { return opened; }
    const std::string& text() const override { return typed.text(); }
    std::string selectedText() const override { return typed.selectedText(); }
    void setVisible(bool) override {}

    void type(std::string_view characters) override;
    void compose(std::string_view unfinished) override;
    void press(EditKey key) override;
    void moveCaret(CaretMove move, bool selects = false) override;

    void scroll(float) override {}

    // What a finger does. Places are gaps between the letters.
    void placeCaret(std::size_t place, bool selects = false);
    void selectWord(std::size_t place);

protected:
    const TypedText& typedText() const { return typed; }

    /// Runs after every edit and every step of the caret.
    virtual void showText() {}

    /// Where a move leads that depends on how the text is laid out; otherwise nothing.
    virtual std::optional<std::size_t> placeInLines(CaretMove) { return std::nullopt; }

    virtual std::string clipboard() const { return copied; }
    virtual void setClipboard(const std::string& text) { copied = text; }

private:
    void edit(const std::function<void(TypedText&)>& change);

    bool opened = false;
    TypedText typed;
    OwnedCall onChange;
    std::string copied;
};

} // namespace engine
