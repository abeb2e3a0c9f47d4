#pragma once

#include "core/view/Display.h"

#include <string>

// How texts look on their ground. Dark letters stand on parchment and are left alone; light ones stand on
// wood or on coloured plates, where they need a dark rim.

void addRim(TextField& text);

/// For bright letters that stand on parchment all the same: a rim in a dark tone of their own colour.
void addShade(TextField& text);

/// One line from the left, whose letters shrink when there are too many.
void keepInOneLine(TextField& text);

/// "Nation: Swabia": the label is paler than its value, which keeps the colour of the line.
///
///     showFact(buildText({.area = {48, 342, 240, 32}, .color = parchment::value}), L("0115005"), nation);
void showFact(TextField& line, std::string label, std::string value);

/// For a value that not everybody has, such as an alliance.
std::string orDash(const std::string& value);

/// The style of captions on buttons and tabs. Light ones are written in the title font.
engine::TextStyle captionStyle(const std::string& fontName, float size, engine::Color color);

/// The style of titles, whatever they stand on.
engine::TextStyle titleStyle(const std::string& fontName, float size, engine::Color color);
