#pragma once

#include "core/view/View.h"

/// The framed place where an alliance's own words stand. Lines that don't fit are left out.
class TextFrame : public View
{
public:
    explicit TextFrame(Point frameSize) : size(frameSize) {}

    TextField& text() { return *field; }

protected:
    void initUI() override;

private:
    Point size;
    TextField* field = nullptr;
};
