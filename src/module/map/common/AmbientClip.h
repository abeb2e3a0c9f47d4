#pragma once

#include "core/view/View.h"

#include <span>
#include <string_view>
#include <vector>

/// One looping animation of a clip.
struct ClipPart
{
    std::string_view frames; ///< The beginning of the pictures' names.
    float fps;
    float x;
    float y;
    float scaleX = 1; ///< Negative: mirrored.
    float scaleY = 1;
    float rotation = 0;
    float alpha = 1;
};

/// Water, flags, fire and the like: pictures that move on a map or a building. Touches pass through.
class AmbientClip : public Container
{
public:
    explicit AmbientClip(std::span<const ClipPart> clipParts);

protected:
    void onMade() override;

private:
    std::vector<ClipPart> parts;
};

/// The clips of both maps.
namespace AmbientClips
{

std::span<const ClipPart> townHall();
std::span<const ClipPart> barracks();
std::span<const ClipPart> wallFires();
std::span<const ClipPart> wallFlags();
std::span<const ClipPart> academy();
std::span<const ClipPart> workshop();
std::span<const ClipPart> faqSign();
std::span<const ClipPart> fountains();
std::span<const ClipPart> townSurf();
std::span<const ClipPart> waterfalls();
std::span<const ClipPart> splashes();
std::span<const ClipPart> citySurf();
std::span<const ClipPart> cityTown();
std::span<const ClipPart> furnaceFire();
std::span<const ClipPart> tribeFlag();

} // namespace AmbientClips
