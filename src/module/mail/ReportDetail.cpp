#include "module/mail/ReportDetail.h"

#include "Assets.h"
#include "display/Slip.h"
#include "module/comp/Scale9Image.h"
#include "module/mail/ReportTables.h"

#include <utility>

ReportDetail::ReportDetail(Report shown) : report(std::move(shown))
{
    constexpr double seconds = 0.5;
    keep(Assets::hold(Assets::mail));
    bgH = static_cast<float>(stageH) - 40;
    opening = {.seconds = seconds, .easing = Easing::easeOutBack};
    closing = {.seconds = seconds, .easing = Easing::easeInBack};
}

void ReportDetail::initUI()
{
    PopupFrameView::initUI();
    if (const std::shared_ptr<View> table = makeTable())
    {
        const float top = bg->y() + 34;
        const float height = bgH - 80;
        auto& list = addChild<Slip>(Slip::DIRECTION_VERTICAL, Rect{0, 0, ReportTable::width, height});
        list.setPosition(bg->x() + 8, top);
        list.addItem(table);
        if (table->height() > height)
        {
            // What is cut off there goes on when the list is scrolled.
            buildImage("mission_hr", bg->x() + 10, top - 4, bg->width() - 20);
            buildImage("mission_hr", bg->x() + 10, top + height, bg->width() - 20);
        }
    }
}

std::shared_ptr<View> ReportDetail::makeTable() const
{
    switch (report.kind)
    {
    case Report::CWhopRandom:
    case Report::CAttackParForMail:
        return engine::make<DetailUnit>(report);
    case Report::CSpyWarPara:
        return engine::make<DetailScout>(report);
    case Report::CConveyPara:
        return engine::make<DetailsTransport>(report);
    default:
        return nullptr;
    }
}

void ReportDetail::onTriggered(Event& event)
{
    event.stop();
    PopupFrameView::onTriggered(event);
}
