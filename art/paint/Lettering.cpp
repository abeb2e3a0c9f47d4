/*
 * Turns a line of text into a picture of its own. The text is first measured on a throwaway
 * canvas, then drawn as one path that is stroked for the outline and filled through a mask with
 * the colour ramp. Font faces come from a cache that belongs to the thread, so a thread reads a
 * font file once for each name. Sizes are in points, and the scale turns them into pixels.
 */
#include "art/paint/Lettering.h"

#include "art/paint/Material.h"
#include "art/paint/Sources.h"

#include <cairo-ft.h>

#include <cmath>
#include <map>
#include <stdexcept>

namespace art
{
namespace
{

/// The fonts of one thread: FreeType's faces must not be shared.
class Fonts
{
public:
    Fonts() { FT_Init_FreeType(&library); }
    ~Fonts()
    {
        for (const auto& [name, face] : faces)
        {
            cairo_font_face_destroy(face);
        }
    }
    Fonts(const Fonts&) = delete;
    Fonts& operator=(const Fonts&) = delete;

    cairo_font_face_t* find(const std::string& name)
    {
        if (const auto known = faces.find(name); known != faces.end())
        {
            return known->second;
        }
        // Names other than "title" all get the second face, each cached under its own name.
        const char* path = name == "title" ? "cinzel/800ExtraBold/Cinzel_800ExtraBold.ttf"
                                           : "cabin/700Bold/Cabin_700Bold.ttf";
        FT_Face face = nullptr;
        if (FT_New_Face(library, sources::file(path).c_str(), 0, &face) != 0)
        {
            throw std::runtime_error("cannot read the font " + sources::file(path).string());
        }
        return faces[name] = cairo_ft_font_face_create_for_ft_face(face, 0);
    }

private:
    FT_Library library = nullptr;
    std::map<std::string, cairo_font_face_t*> faces;
};

void selectFont(cairo_t* context, const Lettering& style)
{
    thread_local Fonts fonts;
    cairo_set_font_face(context, fonts.find(style.font));
    cairo_set_font_size(context, style.size);
}

/// The size of a text, and that of its font.
std::pair<cairo_text_extents_t, cairo_font_extents_t> measured(const std::string& text, double scale,
                                                               const Lettering& style)
{
    std::pair<cairo_text_extents_t, cairo_font_extents_t> result;
    // This tiny canvas is there for its context alone and the mask is dropped. It has the scale of
    // the later picture, so measuring and drawing agree.
    static_cast<void>(Canvas(1, 1, scale)
                          .drawMask(
                              [&](cairo_t* context)
                              {
                                  selectFont(context, style);
                                  cairo_text_extents(context, text.c_str(), &result.first);
                                  cairo_font_extents(context, &result.second);
                              }));
    return result;
}

} // namespace

Canvas lettering(const std::string& text, double scale, const Lettering& style)
{
    const auto [extents, font] = measured(text, scale, style);
    // The stroke reaches `outline` points beyond the letters, and one more leaves room for soft
    // edges: an outline of 2 gives a margin of 3.
    const double margin = style.outline + 1;
    Canvas picture(extents.width + 2 * margin, font.ascent + font.descent + 2 * margin, scale);
    const auto trace = [&, &extents = extents, &font = font](cairo_t* context)
    {
        selectFont(context, style);
        cairo_move_to(context, margin - extents.x_bearing, margin + font.ascent);
        cairo_text_path(context, text.c_str());
    };
    if (style.outline > 0)
    {
        picture.paint(style.outlineColour, picture.drawMask(
                                               [&](cairo_t* context)
                                               {
                                                   trace(context);
                                                   cairo_set_line_join(context, CAIRO_LINE_JOIN_ROUND);
                                                   // A stroke lies half on either side of its path,
                                                   // hence twice the width. The inner half vanishes
                                                   // under the letters, which must be painted
                                                   // afterwards.
                                                   cairo_set_line_width(context, style.outline * 2);
                                                   cairo_stroke(context);
                                               }));
    }
    const Mask letters = picture.drawMask(
        [&](cairo_t* context)
        {
            trace(context);
            cairo_fill(context);
        });
    // The fill runs from the top of the letters to their foot.
    Mask heights(letters.size());
    // The bearing is negative above the baseline: with margin 3, ascent 20 and bearing -16 the ink
    // starts at 7.
    const double top = margin + font.ascent + extents.y_bearing;
    for (int y = 0; y < heights.rows; ++y)
    {
        // The lower limit of 1 avoids a division by zero for a text without ink, such as a blank.
        heights.row(y) = ((y + 0.5) / scale - top) / std::max(1.0, extents.height);
    }
    picture.paint(colourise(heights, style.fill), letters);
    return picture;
}

Canvas letteringWithin(const std::string& text, double width, double scale, Lettering style)
{
    // Drawn at scale 1 just to learn the width in points. The factor goes on the font size alone:
    // 200 points into 150 turn size 24 into 18, while the outline keeps its thickness.
    const double natural = lettering(text, 1, style).width();
    if (natural > width)
    {
        style.size *= width / natural;
    }
    return lettering(text, scale, style);
}

} // namespace art
