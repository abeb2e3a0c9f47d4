#pragma once

#include "core/view/View.h"

/// Shows a part of a picture, from its left.
class ProgressBar : public View
{
public:
    /// `bg` may be missing.
    ProgressBar(std::shared_ptr<Image> bg, std::shared_ptr<Image> front);

    double ratio() const { return shown; }
    void setRatio(double ratio);

    Image& front() { return *fill; }

protected:
    void initUI() override;

private:
    std::shared_ptr<Image> background;
    std::shared_ptr<Image> fill;
    Container* window = nullptr;
    Point fullSize;
    double shown = 0;
};
