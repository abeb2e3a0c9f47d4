#pragma once

#include "engine/platform/EntryFinger.h"
#include "engine/platform/MemoryTextEntry.h"

namespace engine
{

class EntryBox;
class LetterPlaces;
struct TouchEvent;

/// The entry that players see: drawn above everything else on the stage, typed into with the device's
/// keyboard.
class StageTextEntry : public MemoryTextEntry
{
public:
    StageTextEntry();
    ~StageTextEntry() override;

    void open(const Tracked& owner, const TextEntrySettings& settings,
              std::function<void()> changed) override;
    std::string close() override;
    void setVisible(bool isShown) override;
    void press(EditKey key) override;
    void scroll(float turns) override;

protected:
    void showText() override;
    std::optional<std::size_t> placeInLines(CaretMove move) override;
    std::string clipboard() const override;
    void setClipboard(const std::string& text) override;

private:
    void onTouch(const TouchEvent& event);
    void blink();
    std::size_t stepTo(std::size_t (LetterPlaces::*step)(std::size_t, float) const);

    std::shared_ptr<EntryBox> box; ///< Null while it is closed.
    std::optional<EntryFinger> finger;
    bool keepsLines = false;
    float column = 0;           ///< Where steps up and down try to stay.
    std::size_t lastStep = ~0U; ///< Where the last of them led.
    Timer blinking;
    bool isCaretVisible = true;
};

} // namespace engine
