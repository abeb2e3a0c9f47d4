#include "module/mail/WriteMail.h"

#include "conf/LogicEventType.h"
#include "module/comp/Panels.h"
#include "module/comp/RadioLines.h"
#include "module/comp/SelectButton.h"
#include "module/comp/SelectGroup.h"
#include "module/comp/TextInput.h"
#include "module/mail/MailLogic.h"
#include "module/msgBox/MsgBox.h"

namespace
{

constexpr float fieldWidth = 511;
constexpr float lineHeight = 46;
constexpr float textSize = 28;
constexpr float margin = 12;

} // namespace

void WriteMail::initUI()
{
    MailPaper::initUI();
    sendBtn = &buildButton({.picture = "comp_button_blue_167_69",
                            .caption = L("0114013"),
                            .x = static_cast<float>(stageW) - 167 - 13,
                            .y = 9,
                            .name = "button_send"});
    float y = headHeight + 10;
    buildLabel("0114016", y);
    to = &buildField(y + 30, lineHeight, {.size = textSize, .color = parchment::text, .maxChars = 20},
                     "input_to");
    buildKinds(y + 88);
    y += 140;
    buildLabel("0114017", y);
    subject = &buildField(y + 30, lineHeight, {.size = textSize, .color = parchment::text, .maxChars = 50},
                          "input_subject");
    y += 92;
    content = &buildField(y, static_cast<float>(stageH) - 20 - y,
                          {.size = textSize,
                           .color = parchment::text,
                           .maxChars = 2000,
                           .vAlign = engine::VerticalAlign::top,
                           .severalLines = true},
                          "input_content");
    content->setCutOff(true);
}

void WriteMail::buildLabel(std::string_view textId, float y)
{
    buildText({.text = L(textId),
               .area = {(static_cast<float>(stageW) - fieldWidth) / 2, y, 300, 30},
               .color = wood::label,
               .align = TextAlign::left});
}

TextInput& WriteMail::buildField(float y, float height, const TextInputSettings& rules,
                                 const std::string& name)
{
    constexpr float edge = 12; // The ends of the ground.
    const float x = (static_cast<float>(stageW) - fieldWidth) / 2;
    auto& ground = addChild<Container>();
    ground.setPosition(x, y);
    buildImage({.picture = "mail_write_bg_top", .parent = &ground});
    buildImage({.picture = "mail_write_bg_mid",
                .y = edge,
                .width = fieldWidth,
                .height = height - 2 * edge,
                .parent = &ground});
    buildImage({.picture = "mail_write_bg_bottom", .y = height - edge, .parent = &ground});
    stain(ground, fieldWidth, edge / 2, height - edge / 2);
    TextInputSettings fromLeft = rules;
    fromLeft.hAlign = engine::HorizontalAlign::left;
    const float inner = rules.severalLines ? edge : 0;
    return buildInput(fromLeft, {.area = {x + margin, y + inner, fieldWidth - 2 * margin, height - 2 * inner},
                                 .name = name});
}

void WriteMail::buildKinds(float y)
{
    const auto build = [this, y](std::string_view textId, float x, std::string name) -> SelectButton&
    {
        auto& button =
            addChild<SelectButton>(Picture("comp_button_radio_up"), Picture("comp_button_radio_green_down"));
        button.setPosition(x, y);
        button.setName(std::move(name));
        widen(button, 236, 48);
        buildText({.text = L(textId),
                   .area = {x + 46, y, 190, 36},
                   .color = wood::text,
                   .align = TextAlign::left,
                   .isOneLine = true});
        return button;
    };
    SelectButton& personal = build("0114014", 34, "radio_personal");
    SelectButton& alliance = build("0114015", 290, "radio_alliance");
    kind = &addChild<SelectGroup>(SelectGroup::Tabs{personal, alliance});
    kind->setIndex(0, Announce::no);
}

void WriteMail::addListeners()
{
    MailPaper::addListeners();
    addListener(LogicEventType::MAIL_SEND_MAIL, this, &WriteMail::slideOut);
}

void WriteMail::update(const LetterDraft& draft)
{
    const auto fill = [](TextInput& field, const std::string& text)
    {
        if (!text.empty())
        {
            field.setText(text);
        }
    };
    fill(*to, draft.to);
    fill(*subject, draft.subject);
    fill(*content, draft.content);
}

void WriteMail::onButton(const DisplayObject& button)
{
    if (&button == sendBtn)
    {
        send();
    }
}

void WriteMail::send()
{
    constexpr int toLord = 1;
    constexpr int toAlliance = 2;
    constexpr int byName = 0;
    if (content->text().empty() || subject->text().empty() || to->text().empty())
    {
        MsgBox::ins().showMsg(L("0114018"));
        return;
    }
    MailLogic::ins().reqSendMail(content->text(), subject->text(),
                                 kind->selectIndex() == 0 ? toLord : toAlliance, byName, to->text());
}
