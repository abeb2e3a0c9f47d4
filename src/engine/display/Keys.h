#pragma once

namespace engine
{

/// The keys by which one can walk through a screen. Letters go to the text entry.
enum class Key
{
    tab,
    enter,
    space
};

/// Carried by UiEvent::keyDown and keyUp.
struct KeyEvent
{
    Key key = Key::tab;
    bool isRepeated = false; ///< The key is only being held.
    bool withShift = false;
};

} // namespace engine
