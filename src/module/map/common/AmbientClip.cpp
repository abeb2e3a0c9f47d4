/*
 * Turns tables of ClipPart into looping clips under one container that takes no touches, and
 * supplies the tables for both maps. A function in AmbientClips hands out a span over data that
 * lives as long as the program; an AmbientClip copies that span when it is built and makes its
 * children in onMade. The waterfalls are worked out from rectangles, the other tables are
 * constants. The address of a table matters too, as MapView::clip finds a running clip by the
 * pointer to its first part.
 */
#include "module/map/common/AmbientClip.h"

#include <array>

// Copies the parts, since a span owns nothing: makeBuildingSite passes a local array that is gone
// once it returns.
AmbientClip::AmbientClip(std::span<const ClipPart> clipParts) : parts(clipParts.begin(), clipParts.end())
{
}

void AmbientClip::onMade()
{
    setTouchable(false);
    for (const ClipPart& part : parts)
    {
        auto& clip = addChild<MovieClip>(View::asset->textures(part.frames), part.fps);
        clip.setPosition(part.x, part.y);
        // A negative scaleX flips the clip about its own x, so it then reaches to the left of that
        // point.
        clip.setScale(part.scaleX, part.scaleY);
        clip.setRotation(part.rotation);
        clip.setAlpha(part.alpha);
    }
}

namespace
{

constexpr std::array townHallParts{
    ClipPart{.frames = "TownHall", .fps = 5, .x = 20, .y = 33},
    ClipPart{.frames = "TownHall", .fps = 5, .x = 138, .y = 93},
    ClipPart{.frames = "TownHall", .fps = 5, .x = 285, .y = 16},
    ClipPart{.frames = "sheep_builder_leftUp", .fps = 6, .x = 260, .y = 180},
};

constexpr std::array barracksParts{ClipPart{.frames = "Barracks", .fps = 5, .x = 40, .y = 70}};
constexpr std::array academyParts{ClipPart{.frames = "Academy", .fps = 5, .x = 40, .y = 70}};
constexpr std::array workshopParts{ClipPart{.frames = "Workshop", .fps = 5, .x = -25, .y = -70}};
constexpr std::array faqParts{
    ClipPart{.frames = "FAQmc", .fps = 4.5F, .x = -9, .y = -35, .scaleX = 2, .scaleY = 2}};

constexpr std::array wallFireParts{
    ClipPart{.frames = "Wall", .fps = 5, .x = 507, .y = -20, .scaleX = 1.5F, .scaleY = 1.5F},
    ClipPart{.frames = "Wall", .fps = 5, .x = 690, .y = 652, .scaleX = 1.5F, .scaleY = 1.5F},
    ClipPart{.frames = "Wall", .fps = 5, .x = 947, .y = 530, .scaleX = 1.5F, .scaleY = 1.5F},
};
constexpr std::array wallFlagParts{
    ClipPart{.frames = "Flag", .fps = 5, .x = 210, .y = 380},
    ClipPart{.frames = "Flag", .fps = 5, .x = 328, .y = 440},
};

constexpr std::array fountainParts{
    ClipPart{.frames = "pq", .fps = 5, .x = 693, .y = 437, .alpha = 0.7F},
    ClipPart{.frames = "pq", .fps = 5, .x = 832, .y = 503, .alpha = 0.7F},
};

constexpr ClipPart water(std::string_view frames, float x, float y, float scale, float rotation, float alpha)
{
    return {.frames = frames,
            .fps = 5,
            .x = x,
            .y = y,
            .scaleX = scale,
            .scaleY = scale,
            .rotation = rotation,
            .alpha = alpha};
}

constexpr ClipPart surf(float x, float y, float scale, float rotation, float alpha)
{
    return water("wave", x, y, scale, rotation, alpha);
}

// The four waves climb to the right, from y 1130 at x 700 to y 910 at x 1280, the last at half the
// scale of the others.
constexpr std::array townSurfParts{surf(700, 1130, 2, -0.2F, 0.3F), surf(900, 1040, 2, -0.2F, 0.3F),
                                   surf(1100, 960, 2, -0.2F, 0.3F), surf(1280, 910, 1, -0.2F, 0.3F)};

/// Along the beaches of both bays and out on the water.
constexpr std::array citySurfParts{
    surf(1252, 720, 2, 0.04F, 0.3F), surf(1081, 745, 2, 0.01F, 0.3F), surf(914, 783, 2, -0.05F, 0.3F),
    surf(742, 841, 2, -0.16F, 0.3F), surf(700, 975, 2, -1.00F, 0.3F), surf(700, 1100, 2, -1.45F, 0.3F),
    surf(200, 905, 2, 0.1F, 1),      surf(160, 738, 2, 0.1F, 0.7F),   surf(20, 733, 2, 0.05F, 1),
    surf(-10, 1000, 2, -0.05F, 1),
};

constexpr ClipPart splash(float x, float y, float scale, float rotation, float alpha)
{
    return water("waterPow", x, y, scale, rotation, alpha);
}

constexpr std::array splashParts{splash(50, 400, 0.5F, 0, 0.5F),       splash(650, 275, 0.4F, 0, 0.5F),
                                 splash(1200, 500, 0.5F, -2.8F, 0.4F), splash(1220, 550, 1, -2.7F, 0.4F),
                                 splash(1120, 275, 0.9F, -0.3F, 0.8F), splash(1050, 240, 0.9F, -0.4F, 0.8F)};

constexpr std::array cityTownParts{
    ClipPart{.frames = "Wall", .fps = 5, .x = -2, .y = 35},
    ClipPart{.frames = "Wall", .fps = 5, .x = 142, .y = 105},
    ClipPart{.frames = "Wall", .fps = 5, .x = 265, .y = 47},
};
constexpr std::array furnaceParts{
    ClipPart{.frames = "TownHall", .fps = 5, .x = 70, .y = -70, .scaleX = 2, .scaleY = 2}};
constexpr std::array tribeParts{ClipPart{.frames = "Flag", .fps = 5, .x = 48, .y = -18}};

/// A curtain of water: crests along its upper edge, streams below them, mist at its foot.
void addWaterfall(std::vector<ClipPart>& parts, const Rect& area, int crests, int streams, int clouds,
                  float alpha)
{
    // Spreads the pictures evenly, the first starting at the left edge of the area and the last
    // ending at its right edge. The width is the drawn one, with the scale of 2 already in it. The
    // count must be at least 2, because the free space is divided by count - 1.
    const auto add =
        [&parts, &area](std::string_view frames, int count, float width, float y, float partAlpha)
    {
        // For the crests of the first waterfall this is (109 - 48) / 3, about 20.3: they begin at
        // 1359, 1379.3, 1399.7 and 1420, and the last ends at 1468, the right edge.
        const float distance = (area.width - width) / static_cast<float>(count - 1);
        for (int index = 0; index < count; ++index)
        {
            // Every second one is mirrored, so that nobody sees how alike they are.
            const bool isMirrored = index % 2 == 1;
            // A mirrored picture is drawn leftwards from its x, so x moves right by the width to
            // cover the same strip: crest 1 of the first waterfall gets 1427.3 and fills 1379.3 to
            // 1427.3.
            parts.push_back({.frames = frames,
                             .fps = 5,
                             .x = area.x + distance * static_cast<float>(index) + (isMirrored ? width : 0),
                             .y = y,
                             .scaleX = isMirrored ? -2.0F : 2.0F,
                             .scaleY = 2,
                             .alpha = partAlpha});
        }
    };
    // The order decides what covers what: streams go over the crests, and mist over both. For the
    // area from y 697 to 802 the rows start at 693, 688 and 768.
    add("waterfall_top", crests, 48, area.y - 4, 0.4F);
    add("waterfall_body", streams, 48, area.bottom() - 114, alpha);
    add("waterfall_bottom", clouds, 72, area.bottom() - 34, 0.7F);
}

std::vector<ClipPart> waterfallParts()
{
    std::vector<ClipPart> parts;
    addWaterfall(parts, {1359, 697, 109, 105}, 4, 4, 2, 0.7F);
    addWaterfall(parts, {1018, 256, 145, 132}, 7, 7, 5, 0.5F);
    return parts;
}

} // namespace

std::span<const ClipPart> AmbientClips::townHall()
{
    return townHallParts;
}
std::span<const ClipPart> AmbientClips::barracks()
{
    return barracksParts;
}
std::span<const ClipPart> AmbientClips::wallFires()
{
    return wallFireParts;
}
std::span<const ClipPart> AmbientClips::wallFlags()
{
    return wallFlagParts;
}
std::span<const ClipPart> AmbientClips::academy()
{
    return academyParts;
}
std::span<const ClipPart> AmbientClips::workshop()
{
    return workshopParts;
}
std::span<const ClipPart> AmbientClips::faqSign()
{
    return faqParts;
}
std::span<const ClipPart> AmbientClips::fountains()
{
    return fountainParts;
}
std::span<const ClipPart> AmbientClips::townSurf()
{
    return townSurfParts;
}
std::span<const ClipPart> AmbientClips::splashes()
{
    return splashParts;
}
std::span<const ClipPart> AmbientClips::citySurf()
{
    return citySurfParts;
}
std::span<const ClipPart> AmbientClips::cityTown()
{
    return cityTownParts;
}
std::span<const ClipPart> AmbientClips::furnaceFire()
{
    return furnaceParts;
}
std::span<const ClipPart> AmbientClips::tribeFlag()
{
    return tribeParts;
}

std::span<const ClipPart> AmbientClips::waterfalls()
{
    // Built once, at the first call, and kept: the span stays valid and its pointer the same, so
    // MapView::clip finds the clip again after a rebuild. A local vector would leave the span
    // dangling.
    static const std::vector<ClipPart> parts = waterfallParts();
    return parts;
}
