#pragma once

#include "engine/clock/FrameClock.h"
#include "engine/display/Button.h"
#include "engine/display/Container.h"
#include "engine/display/Image.h"
#include "engine/display/MovieClip.h"
#include "engine/display/TextField.h"
#include "engine/event/UiEvent.h"
#include "engine/texture/AssetManager.h"

// What screens are made of, by its short names.
using engine::Button;
using engine::Container;
using engine::DisplayObject;
using engine::Easing;
using engine::Event;
using engine::Image;
using engine::MovieClip;
using engine::Point;
using engine::Quad;
using engine::Rect;
using engine::TextField;
using engine::Texture;
using engine::TexturePtr;
using engine::Touch;
using engine::TouchEvent;
using engine::TouchPhase;
namespace UiEvent = engine::UiEvent;
