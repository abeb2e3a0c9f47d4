#include "module/actionClip/LoadingMCGreen.h"

namespace
{

constexpr float framesPerSecond = 8;

} // namespace

void LoadingMCGreen::initUI()
{
    View::initUI();
    addChild<MovieClip>(asset ? asset->textures("LoadingMCGreen") : std::vector<TexturePtr>(),
                        framesPerSecond)
        .setTouchable(false);
}
