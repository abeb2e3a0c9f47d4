#pragma once

#include "core/view/View.h"

#include <string>

/// The box of one day: grey until its day comes, and with a check mark once it has been opened.
class GiftBox : public View
{
public:
    /// `boxScale`: boxes grow from day to day.
    GiftBox(std::string dayCaption, float boxScale);

    void setState(bool isEnabled, bool isOpen);

protected:
    void initUI() override;

private:
    std::string caption;
    float scaleOfBox;
    Image* box = nullptr;
    Image* checkMark = nullptr;
};
