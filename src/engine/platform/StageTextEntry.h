#pragma once

#include "engine/platform/MemoryTextEntry.h"

namespace engine
{

class Container;
struct TouchEvent;

/// The entry that players see: drawn above everything else on the stage, typed into with the device's
/// keyboard.
class StageTextEntry : public MemoryTextEntry
{
public:
    ~StageTextEntry() override;

    void open(const Tracked& newOwner, const TextEntrySettings& settings, TextCallback changed,
              TextCallback done) override;
    void close() override;
    void setVisible(bool isShown) override;
    void press(EditKey key) override;

protected:
    void showText() override;

private:
    void onTouch(const TouchEvent& event);

    TextEntrySettings settings;
    std::shared_ptr<Container> box; ///< Null while it is closed.
    TextField* field = nullptr;
};

} // namespace engine
