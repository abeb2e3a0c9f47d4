/*
 * Builds one row of the event list from a table that gives each kind its picture, name and event.
 * The kind travels with the row's button as its data; when the button is tapped, open() looks the
 * kind up in the same table and sends the event found there.
 */
#include "module/act/ActItem.h"

#include "Assets.h"
#include "conf/PlugEventType.h"
#include "module/comp/DragButton.h"

#include <algorithm>
#include <array>

namespace
{

/// Everything about one kind of event.
struct Look
{
    int kind;
    std::string_view picture;
    std::string_view name;
    std::string_view event; ///< Empty: nothing to open.
};

// The entry for none has to stay last, because lookOf() falls back to the last one: a kind of 1010
// is not listed and so gets "nullBG" and no event.
constexpr std::array looks{
    Look{ActInfo::newSever, "xqhdBG", "0125002", PlugEventType::ACT_NEWSEVER},
    Look{ActInfo::topup, "czslBG", "0125003", ""},
    Look{ActInfo::surpriseTopupOffer, "czslBG", "0125004", PlugEventType::ACT_SURPRISETOPUPOFFER},
    Look{ActInfo::alliancePoint, "lmjfBG", "0125005", PlugEventType::ACT_ALLIANCEPOINT},
    Look{ActInfo::roulette, "lpBG", "0125006", PlugEventType::ACT_ROULETTE},
    Look{ActInfo::none, "nullBG", "0125008", ""},
};

/// A kind that we don't know yet looks like a row without an event.
const Look& lookOf(int kind)
{
    const auto* const look = std::ranges::find(looks, kind, &Look::kind);
    return look == looks.end() ? looks.back() : *look;
}

} // namespace

void ActItem::initUI()
{
    constexpr float margin = 14;
    constexpr float nameWidth = 240;
    constexpr float bandHeight = 38;
    const Look& look = lookOf(data.kind);
    View::initUI();
    buildImage(Assets::getTexture("actBG"));
    buildImage(Assets::getTexture(look.picture), 0, 40);
    buildText({.text = L(look.name),
               .area = {margin, 0, nameWidth, bandHeight},
               .color = wood::title,
               .align = TextAlign::left,
               .isOneLine = true});
    // Takes the rest of the band: 502 - 240 - 28 = 234 points from x 254, so it ends 14 before the
    // edge.
    buildText({.text = data.period(),
               .area = {margin + nameWidth, 0, width - nameWidth - 2 * margin, bandHeight},
               .size = 18,
               .color = wood::text,
               .align = TextAlign::right,
               .isOneLine = true});
    if (data.kind != ActInfo::none)
    {
        // ActView reads the data back as an int; with another type it would not recognise the tap.
        buildDragButton({.picture = "comp_button_blue_167_69",
                         .caption = L("0125007"),
                         .x = width - 167 - margin,
                         .y = 54,
                         .name = "act_" + std::to_string(data.kind)},
                        data.kind);
    }
}

void ActItem::open(int kind)
{
    if (const std::string_view event = lookOf(kind).event; !event.empty())
    {
        Notifier::ins().sendEvent(event);
    }
}
