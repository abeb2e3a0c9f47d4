#pragma once

#include "core/view/Display.h"

/// Whether the only finger on the screen has just come down beside `part`, which closes then. While an answer
/// is awaited, the waiting cover takes every touch, also those on the part: they close nothing.
bool isTouchedBeside(const TouchEvent& event, const DisplayObject& part);
