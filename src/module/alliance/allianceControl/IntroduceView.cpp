#include "module/alliance/allianceControl/IntroduceView.h"

#include "module/alliance/AllianceLogic.h"
#include "module/alliance/TextFrame.h"
#include "module/comp/Panels.h"
#include "module/comp/TextInput.h"
#include "module/msgBox/MsgBox.h"
#include "net/ProtocolCode.h"
#include "net/RequestEvents.h"
#include "net/ServerEventType.h"
#include "net/protocol/Message.h"
#include "net/requests/MessageSender.h"

#include <utility>

IntroduceView::IntroduceView() : SidePanel("0113029")
{
}

void IntroduceView::initUI()
{
    SidePanel::initUI();
    addPagePanel(*this, pageTop);
    addSketch(*this, 928, Sketch::harbour);
    introduction.field = &buildField("0113137", pageTop + 16, "input_introduction");
    announcement.field = &buildField("0113138", pageTop + 196, "input_announcement");
    okBtn = &buildButton({.picture = "comp_button_blue_247_69",
                          .caption = L("0113136"),
                          .x = (static_cast<float>(stageW) - 247) / 2,
                          .y = pageTop + 388,
                          .name = "button_ok"});
}

TextInput& IntroduceView::buildField(std::string_view captionId, float y, std::string name)
{
    constexpr float height = 130;
    constexpr float marginX = 14;
    constexpr float marginY = 12;
    const Rect frame{left + 10, y + 32, width - 20, height};
    buildText({.text = L(captionId),
               .area = {frame.x, y, frame.width, 30},
               .color = parchment::value,
               .align = TextAlign::left});
    addChild<TextFrame>(Point{frame.width, frame.height}).setPosition(frame.x, frame.y);
    TextInput& field = buildInput({.size = 22,
                                   .color = parchment::text,
                                   .maxChars = 20,
                                   .hAlign = engine::HorizontalAlign::left,
                                   .vAlign = engine::VerticalAlign::top},
                                  {.area = {frame.x + marginX, frame.y + marginY, frame.width - 2 * marginX,
                                            frame.height - 2 * marginY},
                                   .name = std::move(name)});
    // Other hands may have written more than the entry takes.
    field.setWordWrap(true);
    field.setShrinkToFit(false);
    field.setCutOff(true);
    fix(field);
    return field;
}

void IntroduceView::addListeners()
{
    SidePanel::addListeners();
    addListener(ServerEventType::GETALLIANCEDESC, this, &IntroduceView::updata);
    addListener(ServerEventType::UPDATEALLIANCEDESC, this, &IntroduceView::onChange);
    addListener(refusalOf(ProtocolCode::UpdateAllianceDesc), this, &IntroduceView::onChange);
    addListener(lossOf(ProtocolCode::UpdateAllianceDesc), this, &IntroduceView::onAnswersLost);
}

void IntroduceView::askServer()
{
    MessageSender::ins().GetAllianceDesc(AllianceLogic::ownId());
}

/// The profile below asks for the same now and then. What has been written meanwhile stays.
void IntroduceView::updata(const Message& reply)
{
    if (!reply.isSuccess())
    {
        return;
    }
    introduction.saved = reply.getText("desc");
    announcement.saved = reply.getText("info");
    if (!std::exchange(hasTexts, true))
    {
        introduction.field->setText(introduction.saved);
        announcement.field->setText(announcement.saved);
    }
    if (std::exchange(areAnswersLost, false) && !isAnyChanged())
    {
        finish();
    }
}

/// What the server has saved all the same comes with the texts, which have been asked for again.
void IntroduceView::onAnswersLost()
{
    areAnswersLost = true;
    sent.clear();
}

bool IntroduceView::Text::isChanged() const
{
    return field->text() != saved;
}

void IntroduceView::onButton(DisplayObject& button)
{
    if (&button == okBtn && hasTexts)
    {
        save();
    }
}

/// Each order changes the text that its mask names, though both carry both. A text that is as it was would be
/// refused.
void IntroduceView::save()
{
    constexpr int noClub = 0;
    const bool isAll = !isAnyChanged();
    isAnyRefused = false;
    for (Text* const text : {&introduction, &announcement})
    {
        if (isAll || text->isChanged())
        {
            sent.push_back(text);
            MessageSender::ins().UpdateAllianceDesc(AllianceLogic::ownId(), text->mask, noClub,
                                                    introduction.field->text(), announcement.field->text());
        }
    }
}

void IntroduceView::onChange(const Message& reply)
{
    if (sent.empty())
    {
        return;
    }
    Text& text = *sent.front();
    sent.pop_front();
    if (reply.isSuccess())
    {
        text.saved = text.field->text();
    }
    isAnyRefused |= !reply.isSuccess();
    if (sent.empty() && !isAnyRefused)
    {
        finish();
    }
}

void IntroduceView::finish()
{
    close(Animation::none);
    MsgBox::ins().showMsg(L("0113139"));
    AllianceLogic::ins().reqOwnInfo();
}
