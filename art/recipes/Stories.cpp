// The new player's screens, the story and the activities: frames that are drawn lying on their
// side, scenes, gift boxes, medallions.

#include "art/paint/Figures.h"
#include "art/paint/Lettering.h"
#include "art/paint/Parts.h"
#include "art/paint/Sources.h"
#include "art/tool/Recipe.h"

#include <opencv2/core.hpp>

#include <algorithm>
#include <cmath>
#include <numbers>

namespace art
{
namespace
{

/// The program turns some pictures by a quarter counter-clockwise; they are stored the other way round.
Canvas lyingOnItsSide(const Canvas& upright)
{
    // OpenCV allocates the turned picture itself, with rows and columns swapped. The scale goes
    // along unchanged, because a quarter turn changes no lengths. Painters that end here therefore
    // make their canvas with height and width exchanged: an order 400 wide and 300 high is painted
    // on an upright canvas 300 wide and 400 high, and comes back as 400 by 300. The top of the
    // upright picture ends up on the right.
    cv::Mat4f turned;
    cv::rotate(upright.pixels, turned, cv::ROTATE_90_CLOCKWISE);
    return {turned, upright.scale};
}

/// stageframe [window]: a carved frame round the whole stage; with a window, a sheet for text in it.
Canvas paintStageFrame(const Order& order)
{
    Canvas canvas(order.height, order.width, order.scale);
    // Distance to the nearest edge of the picture: 0 at the edge, growing inwards. Wood, ink, gold
    // and shadow below are bands of this one measure, so they run round the corners together and
    // stay parallel.
    const Mask outer = canvas.measure(
        [&](double x, double y) {
            return std::min({x, y, canvas.width() - x, canvas.height() - y});
        });
    constexpr double width = 22;
    const Material material(canvas);
    // The measure is never below 0 on the canvas, so a lower bound of -5 lets the wood run right
    // up to the edge.
    const Mask wood = canvas.band(outer, -5, width);
    // The relief gets a ridge as its height: 0 at the edge, 11 in the middle of the wood, 0 again
    // at 22. Without the outer max, the height would go on falling below 0 across the whole stage.
    canvas.paint(shaded(material.wood(4, 4000) * 1.15,
                        relief(cv::max(cv::min(outer, width - outer), 0), order.scale, 0.06)),
                 wood);
    // The ink goes from 21 to 27.5 and must come before the gold, which covers 22 to 26.5. What
    // remains of it is a dark rim, one point wide, on both sides of the gold.
    canvas.paint(colours::ink, canvas.band(outer, width - 1, width + 5.5));
    parts::goldBevel(canvas, outer, width, width + 4.5);
    parts::goldBevel(canvas, outer, 1.5, 4.5);
    // smoothStep gets its edges from high to low, so it falls from 1 at a distance of 22 to 0 at
    // 40. The shadow thus starts behind the ink at 27.5 and has died away well before the band
    // ends at 60.
    const Mask shadow = canvas.band(outer, width + 5.5, 60).mul(smoothStep(40, width, outer));
    canvas.paint(colours::black, shadow * 0.5);
    parts::cornerMounts(canvas, 0, 92, width + 6);
    if (order.has("window"))
    {
        // The sheet starts at 22 + 12 = 34 and is 68 narrower than the upright canvas, which
        // leaves 34 free on the right as well. It reaches from 200 down to 500, measured before
        // the picture is turned, so it is the order's width that must have room for it.
        canvas.draw(parts::panel(canvas.width() - 2 * width - 24, 300, order.scale,
                                 {.filling = "parchment", .corner = 12, .iron = 0, .rivets = false}),
                    width + 12, 200);
    }
    return lyingOnItsSide(canvas);
}

/// sidefield: a long field for a name.
Canvas paintSideField(const Order& order)
{
    // Height and width are exchanged throughout, since the field is turned at the end. The inset
    // leaves 4 points free on all sides, and the frame, drawn after it at full size, covers its
    // rim.
    Canvas canvas(order.height, order.width, order.scale);
    canvas.draw(parts::lightInset(order.height - 8, order.width - 8, order.scale, 8), 4, 4);
    canvas.draw(parts::frame(order.height, order.width, order.scale, 5, 9), 0, 0);
    return lyingOnItsSide(canvas);
}

/// ornament: a border strip with a shield between laurels.
Canvas paintOrnament(const Order& order)
{
    Canvas canvas = order.canvas();
    const double barHeight = 22;
    // The bar lies along the lower edge; the leaves and the shield rise above it and are drawn
    // later, so that they overlap it.
    const double top = order.height - barHeight;
    canvas.draw(
        parts::strip(order.width, barHeight, order.scale, true, false, {.filling = "dark", .iron = 3}), 0,
        top);
    const double middle = order.width / 2;
    for (const int side : {-1, 1})
    {
        for (int i = 0; i < 5; ++i)
        {
            // Turn and mirroring both change with the side, which makes the left half a mirror
            // image of the right one.
            const IconStyle style{
                .tones = iconTones("gold"), .turnDegrees = side * 78.0, .mirrored = side < 0};
            // From the middle outwards the leaves shrink from 40 to 20 while their centres move
            // from 46 to 166. The outermost one reaches about 176 from the middle, so a strip much
            // narrower than 352 cuts it off.
            const double size = 40 - i * 5.0;
            canvas.drawCentred(icon("curly-wing", size, order.scale, style),
                               {middle + side * (46 + i * 30.0), top + 2});
        }
    }
    const Canvas shield = parts::shield(46, 54, order.scale, buttonTones("red"));
    canvas.drawWithShadow(shield, middle - 23, 2);
    // The shield spans 2 to 56 and has its centre at 29; the castle sits two points higher than
    // that.
    canvas.drawCentred(icon("castle", 28, order.scale), {middle, 27});
    return canvas;
}

/// clash: two swords swing together, sparks fly where they meet.
Canvas paintClash(const Order& order)
{
    Canvas canvas = order.canvas();
    const double time = order.progress();
    // How close the swords are: 1 at half time, 0 when they are farthest apart. At a time of 0.25
    // it is 1 - 0.25 * 2.6 = 0.35. Before about 0.115 and after about 0.885 the clamp holds it at
    // 0, so the swords rest for a moment at both ends of the movement.
    const double near = std::clamp(1 - std::abs(time - 0.5) * 2.6, 0.0, 1.0);
    const Point centre{order.width / 2, order.height * 0.52};
    const double size = order.height * 1.02;
    for (const int side : {-1, 1})
    {
        // Gap and tilt both follow the same closeness. Apart, a sword stands a fifth of the width
        // further out and is turned by 15 degrees; when they meet the gap is gone and the turn has
        // swung through 0 to 10 degrees the other way. The side gives the sign, so the two stay
        // symmetrical.
        const double gap = (1 - near) * order.width * 0.2;
        const IconStyle style{
            .tones = iconTones("steel"), .turnDegrees = side * (-10 + 25 * (1 - near)), .mirrored = side > 0};
        canvas.drawCentred(icon("broadsword", size, order.scale, style),
                           {centre.x + side * (gap + 5), centre.y});
    }
    // Light and sparks show while the time is within about 0.27 of the middle, that is from 0.23
    // to 0.77.
    if (near > 0.3)
    {
        // The glow is 1.3 heights across and starts 0.65 to the left but 0.75 above the meeting
        // point, so its middle lies a tenth of the height higher.
        canvas.drawLight(
            parts::glow(order.height * 1.3, order.height * 1.3, order.scale, Colour(0xFFC850), near),
            centre.x - order.height * 0.65, centre.y - order.height * 0.75);
        for (int spark = 0; spark < 9; ++spark)
        {
            // Nine sparks, 40 degrees apart. Direction and the factor with the sine depend on the
            // spark's number alone, so a spark keeps its way from frame to frame. Only the
            // closeness moves it: outwards until half time, then back in.
            const double angle = spark * 2 * std::numbers::pi / 9 + 0.3;
            const double way = order.height * (0.25 + 0.3 * near) * (0.8 + 0.3 * std::sin(spark * 5.0));
            canvas.drawCentred(parts::glow(11, 11, order.scale, Colour(0xFFF4B8), 1.5),
                               {centre.x + std::cos(angle) * way, centre.y - 8 + std::sin(angle) * way});
        }
    }
    return canvas;
}

/// thronehall: a king hands a sword to a knight.
Canvas paintThroneHall(const Order& order)
{
    Canvas canvas = order.canvas();
    const Material material(canvas);
    canvas.paint(Texture(material.stone(4) * 0.62), Mask::ones(canvas.pixels.size()));
    // Half the pillar's width minus the distance from its middle. Pillars stand at 48, 144, 240
    // and so on: the value is 14 at x = 48, 0 at x = 62 and -34 halfway between two pillars.
    const Mask pillars =
        canvas.measure([](double x, double) { return 14 - std::abs(std::fmod(x, 96) - 48); });
    // A pillar is brightened to 1.5 along its middle, and the wall falls to 0.75 from 8 points
    // beside it. The second smoothStep has its edges reversed, so it grows as the value sinks, and
    // darkens the strip at the pillar's foot line gradually.
    canvas.shade(1 + smoothStep(0, 14, pillars) * 0.5 - smoothStep(3, -8, pillars) * 0.25);
    canvas.drawLight(parts::glow(order.width * 1.1, order.height * 1.2, order.scale, Colour(0xFF9C40), 0.5),
                     -order.width * 0.05, -order.height * 0.25);
    // Banners of 190 centred at 96 hang from just below the upper edge. They come before the
    // people, who stand in front of them.
    for (const double x : {0.12, 0.5, 0.88})
    {
        canvas.drawCentred(
            icon("vertical-banner", 190, order.scale, {.tones = iconTones("red"), .outline = 2}),
            {order.width * x, 96});
    }
    const auto person = [&](const char* name, double height, double x, bool isMirrored)
    {
        Canvas figure = sources::wesnoth("portraits/humans/" + std::string(name)).trimmed();
        // The scale has to be set before the figure is fitted, because heights are given in points
        // and the figure's own height is used below to place it.
        figure.scale = order.scale;
        // The width of 1000 is a loose bound, meant to let the height decide for an upright
        // portrait. The figure is then placed by its finished height, so it stands on the lower
        // edge.
        figure = (isMirrored ? figure.mirrored() : figure).fitted(1000, height).sharpened();
        canvas.drawWithShadow(figure, x, order.height - figure.height(), {.right = 8, .down = 4, .blur = 10});
    };
    person("master-at-arms", 350, 40, false);
    person("general", 350, order.width - 320, true);
    return canvas;
}

/// speech: the box in which people speak.
Canvas paintSpeech(const Order& order)
{
    Canvas canvas = parts::panel(order.width, order.height, order.scale,
                                 {.filling = "parchment", .corner = 14, .iron = 7, .rivets = false});
    parts::cornerMounts(canvas, 14, 54, 12);
    return canvas;
}

/// festive: dark glow with confetti.
Canvas paintFestive(const Order& order)
{
    Canvas canvas = order.canvas();
    const Point centre{order.width / 2, order.height * 0.38};
    // The centre is at 0.38 of the height and the radius is 0.62 of it, so the darkest brown is
    // reached exactly at the lower edge below the centre.
    canvas.paint(
        Material(canvas).radial(centre, order.height * 0.62,
                                {{0, Colour(0x8A5420)}, {0.45F, Colour(0x45230F)}, {1, Colour(0x140A06)}}),
        Mask::ones(canvas.pixels.size()));
    // With a fixed seed the confetti doesn't change from one run to the next. The numbers are
    // drawn in sequence, so one more draw inside the loop would move the pieces that follow.
    cv::RNG random(9);
    const std::array confetti{Colour(0xE8B040), Colour(0xC83828), Colour(0x5C9A30), Colour(0x4A84B8),
                              Colour(0xFFF0C8)};
    for (int i = 0; i < 130; ++i)
    {
        const Point place{random.uniform(0.0, order.width), random.uniform(0.0, order.height)};
        // Just under half a turn is enough, since a rectangle looks the same after a half turn.
        const double turn = random.uniform(0.0, 3.1);
        const double length = random.uniform(4.0, 11.0);
        const Mask piece = canvas.drawMask(
            [&](cairo_t* context)
            {
                // First move, then turn: the rectangle is drawn round the origin, so it turns
                // about its own middle and not about the corner of the picture.
                cairo_translate(context, place.x, place.y);
                cairo_rotate(context, turn);
                cairo_rectangle(context, -length / 2, -1.7, length, 3.4);
                cairo_fill(context);
            });
        // For whole numbers the upper bound is excluded, so this picks 0 to 4. The 5 has to follow
        // the number of colours above.
        canvas.paint(confetti[static_cast<std::size_t>(random.uniform(0, 5))],
                     piece * random.uniform(0.35, 0.9));
    }
    return canvas;
}

/// medallion [lit mirror]: a gem in gold with room for a number.
Canvas paintMedallion(const Order& order)
{
    // The medallion is a square of the order's width; the order's height counts only for the
    // mirror image below.
    const double size = order.width;
    Canvas canvas(size, size, order.scale);
    const bool isLit = order.has("lit");
    if (isLit)
    {
        // The glow must lie under the disc, which takes 0.82 of the size and leaves a margin of
        // 0.09 on each side for the light to show.
        canvas.draw(parts::glow(size, size, order.scale, Colour(0xFFC040), 1), 0, 0);
    }
    canvas.drawCentred(parts::disc(size * 0.82, order.scale, isLit ? "red" : "dark"), {size / 2, size / 2});
    canvas.drawCentred(
        icon("laurels", size * 0.8, order.scale, {.tones = iconTones(isLit ? "gold" : "grey"), .outline = 1}),
        {size / 2, size / 2});
    if (!order.has("mirror"))
    {
        return canvas;
    }
    // The medallion is turned upside down, squeezed to twice the wanted height and cut to its
    // upper half, which shows the lower half of the medallion with its foot on top. For an order
    // of 100 by 30 the square of 100 becomes 100 by 60, and the first 30 are kept.
    Canvas reflection =
        canvas.flipped().resized(order.width, order.height * 2).cropped({0, 0, order.width, order.height});
    // The reflection fades from 0.35 at its top, where it touches the medallion, to nothing at the
    // bottom.
    reflection.keep(reflection.measure([&](double, double y) { return 0.35 * (1 - y / order.height); }));
    return reflection;
}

/// dollframe: a knight in half shadow, with seven places for his equipment round him.
Canvas paintDoll(const Order& order)
{
    Canvas canvas =
        parts::panel(order.width, order.height, order.scale,
                     {.filling = "leather", .corner = 12, .iron = 0, .rivets = false, .brightness = 0.9});
    canvas.drawLight(parts::glow(order.width * 0.9, order.height, order.scale, Colour(0xC88040), 0.4),
                     order.width * 0.05, 0);
    Canvas knight = sources::wesnoth("portraits/humans/royal-guard").trimmed();
    knight.scale = order.scale;
    // Fitted before it is placed, since the next step centres the knight by the width he really
    // has and stands him 4 points above the lower edge.
    knight = knight.fitted(order.width * 0.86, order.height * 0.9).graded(0.35, 0.9, 0.5);
    canvas.draw(knight, (order.width - knight.width()) / 2, order.height - knight.height() - 4, 0.8);
    return canvas;
}

/// slot ICON: the faint outline of what belongs into an empty place.
Canvas paintSlot(const Order& order)
{
    Canvas canvas = order.canvas();
    canvas.paint(Texture(Material(canvas).named("dark") * 1.2),
                 canvas.deeper(canvas.measure(shapes::cut(canvas.box(), 7)), 0.5));
    // The first word of the order names the icon; the low opacity of 0.45 is what makes it faint.
    canvas.drawCentred(
        icon(order.word(0), order.width * 0.74, order.scale, {.tones = iconTones("leather"), .outline = 1}),
        canvas.box().centre(), 0.45);
    return canvas;
}

/// townslot [lit empty]: the place of one of the player's towns.
Canvas paintTownSlot(const Order& order)
{
    // The two words are independent of each other: an empty place is darker stone, and it can be
    // lit as well.
    Canvas canvas = parts::panel(order.width, order.height, order.scale,
                                 {.filling = order.has("empty") ? "stone" : "parchment",
                                  .corner = 9,
                                  .iron = 0,
                                  .rivets = false,
                                  .brightness = order.has("empty") ? 0.6 : 1});
    if (order.has("lit"))
    {
        canvas.draw(parts::frame(order.width, order.height, order.scale, 7, 9), 0, 0);
        // The light comes after the frame so that it brightens the frame too.
        canvas.drawLight(parts::glow(order.width, order.height, order.scale, Colour(0xFFC040), 0.35), 0, 0);
    }
    return canvas;
}

/// townicon: a small walled town.
Canvas paintTownIcon(const Order& order)
{
    Canvas canvas = order.canvas();
    struct House
    {
        const char* name;
        double width;
        Point foot;
    };
    // Widths and feet are shares of the picture. The houses stand in the order of their feet, from
    // 0.72 down to 0.98, so that the nearer ones cover those behind; a new house belongs in the
    // list by its foot.
    for (const House& house : {House{"militarysites/empire/castle", 0.5, {0.5, 0.72}},
                               House{"productionsites/empire/brewery", 0.36, {0.22, 0.86}},
                               House{"warehouses/empire/warehouse", 0.36, {0.78, 0.88}},
                               House{"productionsites/empire/foresters_house", 0.3, {0.5, 0.98}}})
    {
        const Canvas picture =
            figures::building(house.name, order.width * house.width, order.height, order.scale);
        canvas.drawWithShadow(picture, order.width * house.foot.x - picture.width() / 2,
                              order.height * house.foot.y - picture.height(),
                              {.right = 1, .down = 1, .blur = 1});
    }
    return canvas;
}

/// giftbox [open tone=…]
Canvas paintGiftBox(const Order& order)
{
    Canvas canvas = order.canvas();
    const bool isOpen = order.has("open");
    const double size = std::min(order.width, order.height);
    if (isOpen)
    {
        // The glow is raised by 0.12 of the height and drawn first, so the light seems to rise
        // from behind the chest.
        canvas.draw(parts::glow(order.width, order.height, order.scale, Colour(0xFFD060), 1), 0,
                    -order.height * 0.12);
    }
    // In an order of 100 by 120 the icon is 94 wide, starts at x = 3 and y = 25, and ends one
    // point above the lower edge. The tone is red unless the order names another, for the open
    // chest as well as for the closed box.
    canvas.drawWithShadow(icon(isOpen ? "open-treasure-chest" : "present", size * 0.94, order.scale,
                               {.tones = iconTones(order.option("tone", "red")), .outline = 2, .bevel = 2.6}),
                          (order.width - size * 0.94) / 2, order.height - size * 0.95);
    return canvas;
}

/// medal TONES [text]: a medal with laurels, or a plate for a level.
Canvas paintMedal(const Order& order)
{
    Canvas canvas = order.canvas();
    const double size = std::min(order.width, order.height) * 0.86;
    // With the centre at 0.52 of the size and a radius of half of it, the medal almost touches the
    // upper edge and the rest of the height is left to the ribbons.
    const Point centre{order.width / 2, size * 0.52};
    for (const int side : {-1, 1})
    {
        // A ribbon is 14 wide and slants outwards from 3 to 12 points beside the middle. Both
        // start at the height of the medal's centre, so the medal, painted later, hides their
        // upper ends.
        const Shape ribbon = shapes::convex({{centre.x + side * 3 - 7, centre.y},
                                             {centre.x + side * 3 + 7, centre.y},
                                             {centre.x + side * 12 + 7, order.height - 1},
                                             {centre.x + side * 12 - 7, order.height - 1}});
        // A depth of -1 lies one point outside the shape, which leaves an outline when the red is
        // painted over it.
        canvas.paint(colours::ink, canvas.deeper(canvas.measure(ribbon), -1));
        canvas.paint(buttonTones("red").middle, ribbon);
    }
    const Tones& tones = iconTones(order.word(0));
    const Mask distances = canvas.measure(shapes::circle(centre, size / 2));
    canvas.paint(colours::ink, canvas.deeper(distances, 0));
    const Texture metal =
        Material(canvas).slanting({{0, tones.light}, {0.45F, tones.middle}, {1, tones.dark}});
    // The bevel ends at 0.14 of the size and the face starts at 0.16. The ink in between stays
    // visible as a groove, one point wide for a size of 50.
    parts::bevel(canvas, distances, 1, size * 0.14, metal);
    canvas.paint(Texture(metal * 0.92), canvas.deeper(distances, size * 0.16));
    if (const std::string text = order.option("text"); !text.empty())
    {
        canvas.drawCentred(
            lettering(text, order.scale,
                      {.font = "text", .size = size * 0.56, .fill = {{0, colours::cream}}, .outline = 1.4}),
            centre);
    }
    return canvas;
}

/// badge TONES "TEXT": a small cut plate with a word.
Canvas paintBadge(const Order& order)
{
    Canvas canvas = order.canvas();
    const Tones& tones = buttonTones(order.word(0));
    // The layers follow one measure inwards: ink from 0, gold from 0.8 to 2.4, the coloured face
    // from 3. Ink stays visible as a thin rim on both sides of the gold.
    const Mask distances = canvas.measure(shapes::cut(canvas.box(), order.height * 0.22));
    canvas.paint(colours::ink, canvas.deeper(distances, 0));
    parts::goldBevel(canvas, distances, 0.8, 2.4);
    canvas.paint(Material(canvas).vertical({{0, tones.light}, {0.4F, tones.middle}, {1, tones.dark}}),
                 canvas.deeper(distances, 3));
    canvas.drawCentred(
        letteringWithin(
            order.word(1), order.width - 6, order.scale,
            {.font = "text", .size = order.height * 0.62, .fill = {{0, colours::cream}}, .outline = 1}),
        canvas.box().centre());
    return canvas;
}

// Each of these objects ties the name used in an order to its painter. Nothing else here refers to
// them and the painters are hidden in the unnamed namespace, so a new painter also needs an object
// of this kind.
const Recipe stageFrame("stageframe", paintStageFrame);
const Recipe sideField("sidefield", paintSideField);
const Recipe ornament("ornament", paintOrnament);
const Recipe clash("clash", paintClash);
const Recipe throneHall("thronehall", paintThroneHall);
const Recipe speech("speech", paintSpeech);
const Recipe festive("festive", paintFestive);
const Recipe medallion("medallion", paintMedallion);
const Recipe doll("doll", paintDoll);
const Recipe slot("slot", paintSlot);
const Recipe townSlot("townslot", paintTownSlot);
const Recipe townIcon("townicon", paintTownIcon);
const Recipe giftBox("giftbox", paintGiftBox);
const Recipe medal("medal", paintMedal);
const Recipe badge("badge", paintBadge);

} // namespace
} // namespace art
