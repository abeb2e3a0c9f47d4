#pragma once

#include "core/view/View.h"

/// The battle of the opening story: a field of fighting figures, each on its spot. Its pictures are in memory
/// only while it exists.
class CgView : public View
{
public:
    void dispose() override;

protected:
    void initUI() override;

private:
    void onLoaded();

    engine::AssetManager pictures;
    bool isLoading = true;
};
