#include "module/faq/FaqView.h"

#include "core/logic/LocalLogic.h"
#include "module/comp/Scale9Image.h"
#include "module/faq/ContactLines.h"
#include "module/faq/FaqLogic.h"
#include "module/faq/ReportField.h"
#include "utils/NumUtil.h"

namespace
{

constexpr float fieldWidth = 460;
constexpr float detailsHeight = 150;

// A report travels in a web address, and those have an end.
constexpr int mostInDetails = 600;
constexpr int mostInLine = 60;

} // namespace

FaqView::FaqView()
{
    bgH = 900;
    bgY = (static_cast<float>(stageH) - bgH) / 2 + 30;
    opening = closing = {.scale = 1, .alpha = 0.2F, .seconds = 0.2};
}

void FaqView::initUI()
{
    PopupFrameView::initUI();
    buildHead(L("0130001"));
    const float x = (static_cast<float>(stageW) - fieldWidth) / 2;
    nextY = bg->y() + headHeight + 8;
    buildText({.text = L("0130002"), .area = {x, nextY, fieldWidth, 100}, .align = TextAlign::topLeft});
    nextY += 100;
    subject = &buildField("0130003", "input_subject", L("0130009"));
    time = &buildField("0130004", "input_time", NumUtil::second3Date(LocalLogic::ins().serverTime));
    details = &buildField("0130005", "input_details", L("0130010"), detailsHeight);
    email = &buildField("0130006", "input_email", L("0130011"));
    buildButton({.picture = "comp_button_blue_167_69",
                 .caption = L("0130008"),
                 .x = (static_cast<float>(stageW) - 167) / 2,
                 .y = nextY + 10,
                 .size = 25,
                 .isOrder = true,
                 .name = "button_send"});
    addChild<ContactLines>(fieldWidth, 18.F).setPosition(x, nextY + 100);
}

ReportField& FaqView::buildField(std::string_view labelId, const std::string& name, std::string hint,
                                 float height)
{
    constexpr float labelHeight = 28;
    constexpr float gap = 10;
    const bool isDetails = height == detailsHeight;
    const float x = (static_cast<float>(stageW) - fieldWidth) / 2;
    buildText({.text = L(labelId),
               .area = {x, nextY, fieldWidth, labelHeight},
               .color = parchment::label,
               .align = TextAlign::left});
    auto& field = addChild<ReportField>(ReportField::Settings{
        .name = name,
        .size = {fieldWidth, height},
        .rules = {.size = 22, .wordWrap = isDetails, .maxChars = isDetails ? mostInDetails : mostInLine},
        .hint = std::move(hint)});
    field.setPosition(x, nextY + labelHeight);
    nextY += labelHeight + height + gap;
    return field;
}

void FaqView::onTriggered(Event& event)
{
    if (event.target->name() == "button_send")
    {
        playTapSound();
        send();
    }
    else if (event.target->name() == ContactLines::pageButton)
    {
        close();
    }
    else
    {
        PopupFrameView::onTriggered(event);
    }
}

void FaqView::send()
{
    FaqLogic::ins().reqReport({email->text(), details->text(), subject->text(), time->text()},
                              {.view = *this, .close = [this] { close(); }, .unreadable = L("0100002")});
}
