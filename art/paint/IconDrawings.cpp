/*
 * Keeps a few drawings as SVG fragments in the program and finds them by name. The fragments have
 * no svg element of their own; iconMask adds one with a view box of 512 units, so coordinates must
 * fit that square. A name that isn't here gives nullopt, which sends the search on to the icon
 * set.
 */
#include "art/paint/IconDrawings.h"

#include <algorithm>
#include <array>

namespace art
{
namespace
{

// Both views point at string literals, so the table needs no memory of its own for the texts.
struct OwnDrawing
{
    std::string_view name;
    std::string_view shapes;
};

// Parts become separate islands only where empty space divides them. In "battle-chariot" the
// even-odd rule cuts a hole of radius 40 into the body, and a disc of radius 30 in it leaves a
// ring 10 units wide. Wheels stay in one piece because the spokes reach into the rim. Changing a
// shape can change the order of areas, and with it the numbers in IconMaterials.cpp: the three
// discs of "war-wagon" are 5 to 7 there because they are the smallest of its seven islands.
constexpr std::array drawings{
    OwnDrawing{"wheeled-plough", R"(
        <path d="M42 152 L330 262 L318 300 L32 190 Z"/>
        <path d="M340 256 C390 208 424 150 436 80 C440 60 454 50 472 53 L502 59 L496 90 L470 86
                 C454 172 416 244 354 300 L330 308 Z"/>
        <path d="M84 452 L256 332 L346 328 C394 350 410 400 398 452 Z"/>
        <path d="M192 270 L230 285 L204 352 L146 392 Z"/>
        <circle cx="78" cy="332" r="54" fill="none" stroke="#000" stroke-width="22"/>
        <path stroke="#000" stroke-width="14" d="M78 212V380 M30 332H126"/>
        <circle cx="78" cy="332" r="16"/>)"},
    OwnDrawing{"battle-chariot", R"(
        <path fill-rule="evenodd" d="M52 216 C110 232 168 214 192 160 C212 116 246 84 318 78
                 C302 140 306 214 338 282 H72 C60 262 54 240 52 216 Z
                 M208 212 a40 40 0 1 0 80 0 a40 40 0 1 0 -80 0"/>
        <circle cx="248" cy="212" r="30"/>
        <path d="M350 262 L474 196 L500 202 L492 226 L362 290 Z"/>
        <circle cx="190" cy="376" r="68" fill="none" stroke="#000" stroke-width="24"/>
        <path stroke="#000" stroke-width="14" d="M190 308V444 M122 376H258 M142 328L238 424 M142 424L238 328"/>
        <circle cx="190" cy="376" r="22"/>)"},
    OwnDrawing{"field-cannon", R"(
        <path d="M78 176 L360 96 L352 66 L388 56 L416 154 L382 166 L374 148 L112 262 Z"/>
        <circle cx="70" cy="232" r="22"/>
        <path d="M78 290 L136 262 L152 288 L50 440 H10 Z"/>
        <circle cx="258" cy="340" r="84" fill="none" stroke="#000" stroke-width="26"/>
        <path stroke="#000" stroke-width="16" d="M258 256V424 M174 340H342 M199 281L317 399 M199 399L317 281"/>
        <circle cx="258" cy="340" r="26"/>
        <circle cx="410" cy="404" r="34"/>
        <circle cx="472" cy="416" r="24"/>)"},
    OwnDrawing{"war-wagon", R"(
        <path d="M24 96 H92 V134 H146 V96 H214 V134 H298 V96 H366 V134 H420 V96 H488 V180 H24 Z"/>
        <path fill-rule="evenodd" d="M34 194 H478 L464 314 H48 Z
              M98 254 a40 40 0 1 0 80 0 a40 40 0 1 0 -80 0 M216 254 a40 40 0 1 0 80 0 a40 40 0 1 0 -80 0
              M334 254 a40 40 0 1 0 80 0 a40 40 0 1 0 -80 0"/>
        <circle cx="138" cy="254" r="30"/>
        <circle cx="256" cy="254" r="30"/>
        <circle cx="374" cy="254" r="30"/>
        <g fill="none" stroke="#000" stroke-width="22">
            <circle cx="136" cy="396" r="60"/>
            <circle cx="376" cy="396" r="60"/>
        </g>
        <path stroke="#000" stroke-width="12"
              d="M136 340V452 M80 396H192 M96 356L176 436 M96 436L176 356
                 M376 340V452 M320 396H432 M336 356L416 436 M336 436L416 356"/>
        <circle cx="136" cy="396" r="18"/>
        <circle cx="376" cy="396" r="18"/>)"},
};

} // namespace

// The name must match exactly, including case. The shapes are copied into a string that the caller
// owns and may move from.
std::optional<std::string> ownDrawing(std::string_view name)
{
    const auto drawing = std::ranges::find(drawings, name, &OwnDrawing::name);
    return drawing == drawings.end() ? std::nullopt : std::optional<std::string>(drawing->shapes);
}

} // namespace art
