#pragma once

#include "engine/platform/TextEntry.h"
#include "engine/platform/TypedText.h"

namespace engine
{

/// An entry that nobody sees: it edits and reports like any other. For tests without a window.
class MemoryTextEntry : public TextEntry, public Tracked
{
public:
    void open(const Tracked& newOwner, const TextEntrySettings& settings, TextCallback changed,
              TextCallback done) override;
    void close() override;
    bool isOpen() const override { return opened; }
    const std::string& text() const override { return typed.text(); }
    void setVisible(bool) override {}
    void type(std::string_view characters) override;
    void press(EditKey key) override;

protected:
    const TypedText& typedText() const { return typed; }

    /// Runs after every edit and every step of the caret.
    virtual void showText() {}

private:
    void edit(const std::function<void(TypedText&)>& change);

    bool opened = false;
    TypedText typed;
    std::weak_ptr<const void> owner;
    TextCallback onChange;
    TextCallback onDone;
};

} // namespace engine
