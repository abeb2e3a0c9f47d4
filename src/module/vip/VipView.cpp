#include "module/vip/VipView.h"

#include "Assets.h"
#include "config/VipLevels.h"
#include "core/view/Placing.h"
#include "module/comp/Scale9Image.h"
#include "module/pay/PayView.h"

namespace
{

constexpr double turnSeconds = 0.2;
constexpr float faint = 0.2F;
constexpr float headTop = 366;
constexpr float rowsTop = 408;
constexpr float rowHeight = 70;
constexpr float columnsLeft = 110; ///< Right of the badges.
constexpr float columnsWidth = 370;
constexpr float arrowScale = 1.5F;

struct Feature
{
    const char* heading;
    const char* picture;
};
constexpr std::array features{
    Feature{"Super_Hero", "Super_Hero_bg"},
    Feature{"Auto_Transport", "Auto_Transport_bg"},
    Feature{"More_Hero_Seat", "More_Hero_Seat_bg"},
};

/// Visits the levels that have something to offer, with the top of their row.
template<class Visit>
void forEachLevel(Visit visit)
{
    for (std::size_t level = 1; level < vipLevels.size(); ++level)
    {
        visit(level, vipLevels[level], rowsTop + static_cast<float>(level - 1) * rowHeight);
    }
}

} // namespace

VipView::VipView()
{
    bgH = 900;
    opening = closing = {.scale = 1, .alpha = faint, .seconds = turnSeconds};
    keep(Assets::hold(Assets::vip));
    keep(Assets::hold(Assets::playerInfo));
}

void VipView::initUI()
{
    PopupFrameView::initUI();
    const Image& ribbon = buildImage("sub_buy_bg", bg->x() + 54, bg->y() + 14);
    buildTitle({.text = L("0138001"), .area = {ribbon.x() + 60, ribbon.y() + 2, ribbon.width() - 120, 60}});
    buildFeatures();
    payBtn = &buildButton({.up = Assets::getTexture("button_get_vip_up"),
                           .down = Assets::getTexture("button_get_vip_down"),
                           .caption = L("0138007"),
                           .x = bg->x() + (bg->width() - 247) / 2,
                           .y = bg->y() + 282,
                           .name = "button_pay"});
    buildLevels();
    columns = &addChild<Container>();
    columns->setTouchable(false);
    buildPage();
    addChild(closeBtn->shared_from_this()); // Above the ribbon.
}

void VipView::buildFeatures()
{
    constexpr float distance = 162;
    float middle = bg->x() + bg->width() / 2 - distance;
    for (const Feature& feature : features)
    {
        Image& heading = buildImage(Assets::getTexture(feature.heading), 0, bg->y() + 106);
        heading.setX(middle - heading.width() / 2);
        Image& picture = buildImage(Assets::getTexture(feature.picture));
        Image& frame = buildImage("comp_item_bg", middle - 51, bg->y() + 148);
        centerOn(picture, frame);
        middle += distance;
    }
}

void VipView::buildLevels()
{
    buildImage("comp_detail_title_bg", bg->x() + 24, bg->y() + headTop);
    buildText(
        {.text = L("0138002"), .area = {bg->x() + 24, bg->y() + headTop, 84, 38}, .color = wood::label});
    forEachLevel(
        [this](std::size_t level, const VipLevel&, float y)
        {
            constexpr std::size_t firstWithLaurels = 4;
            const Rect badge{bg->x() + 24, bg->y() + y, 84, rowHeight};
            if (level >= firstWithLaurels)
            {
                buildImage(Assets::getTexture("vip_icon_bg"), badge.x, badge.y + 2);
            }
            buildImage(Assets::getTexture("vip_icon"), badge.x + 10, badge.y + 7);
            buildText({.text = "V" + std::to_string(level), .area = badge, .color = wood::value});
            buildImage("popup_hr", bg->x() + 24, badge.y + rowHeight - 2, 450);
        });
    turnBtn = &buildButton({.up = Texture::fromColor(44, 6 * rowHeight, 0),
                            .x = bg->x() + bg->width() - 58,
                            .y = bg->y() + rowsTop,
                            .name = "button_turn"});
    arrow = &buildImage("comp_arrow_right_2s");
    arrow->setPivot(arrow->width() / 2, 0); // It is turned about its middle.
    arrow->setScale(-arrowScale, arrowScale);
    arrow->setPosition(turnBtn->x() + 22, turnBtn->y() + 3 * rowHeight - arrow->height() / 2);
}

void VipView::buildPage()
{
    columns->disposeChildren();
    page == Page::benefits ? buildBenefits() : buildTopUps();
}

void VipView::buildHeading(std::string_view textId, float x, float width)
{
    buildText({.text = L(textId),
               .area = {bg->x() + columnsLeft + x, bg->y() + headTop, width, 38},
               .color = wood::label,
               .parent = columns});
}

void VipView::buildBenefits()
{
    constexpr float width = columnsWidth / 3;
    buildHeading("0138003", 0, width);
    buildHeading("0138004", width, width);
    buildHeading("0138005", 2 * width, width);
    forEachLevel(
        [&](std::size_t level, const VipLevel& benefits, float y)
        {
            const Rect column{bg->x() + columnsLeft, bg->y() + y, width, rowHeight};
            constexpr float portraitSize = 60;
            constexpr float frameSize = portraitSize + 6;
            buildImage({.picture = Assets::getTexture("get_vip" + std::to_string(level)),
                        .x = column.x + (width - portraitSize) / 2,
                        .y = column.y + 4,
                        .parent = columns});
            buildImage({.picture = "comp_item_bg",
                        .x = column.x + (width - frameSize) / 2,
                        .y = column.y + 1,
                        .width = frameSize,
                        .height = frameSize,
                        .parent = columns});
            buildText({.text = std::to_string(benefits.heroSeats),
                       .area = {column.x + width, column.y, width, rowHeight},
                       .size = 22,
                       .color = parchment::value,
                       .parent = columns});
            buildText({.text = std::to_string(benefits.transports) + L("0138008"),
                       .area = {column.x + 2 * width, column.y, width, rowHeight},
                       .size = 22,
                       .color = parchment::value,
                       .parent = columns});
        });
}

void VipView::buildTopUps()
{
    buildHeading("0138006", 0, columnsWidth);
    forEachLevel(
        [&](std::size_t level, const VipLevel& benefits, float y)
        {
            buildText({.text = L("0138009") + L("0138010") + std::to_string(benefits.cents / 100) +
                               L("0138011") + L("0138002") + " " + std::to_string(level) + L("0138012"),
                       .area = {bg->x() + columnsLeft, bg->y() + y, columnsWidth, rowHeight},
                       .size = 22,
                       .color = parchment::value,
                       .parent = columns});
        });
}

void VipView::onTriggered(Event& event)
{
    if (event.target == turnBtn)
    {
        playTapSound();
        turn();
    }
    else if (event.target == payBtn)
    {
        playTapSound();
        close();
        engine::make<PayView>()->show();
    }
    else
    {
        PopupFrameView::onTriggered(event);
    }
}

void VipView::turn()
{
    constexpr float reach = 120;
    const bool wasFirst = page == Page::benefits;
    page = wasFirst ? Page::topUps : Page::benefits;
    arrow->setScale(wasFirst ? arrowScale : -arrowScale, arrowScale);
    setTouchable(false);
    engine::FrameClock::ins()
        .tween(*columns, turnSeconds)
        .moveToX(wasFirst ? -reach : reach)
        .fadeTo(faint)
        .then(*this, [this] { bringIn(); });
}

void VipView::bringIn()
{
    buildPage();
    columns->setX(page == Page::topUps ? 50 : -70);
    engine::FrameClock::ins()
        .tween(*columns, turnSeconds)
        .moveToX(0)
        .fadeTo(1)
        .then(*this, [this] { setTouchable(true); });
}
