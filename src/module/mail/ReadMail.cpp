#include "module/mail/ReadMail.h"

#include "Assets.h"
#include "conf/LogicEventType.h"
#include "display/Slip.h"
#include "module/comp/Panels.h"
#include "module/mail/BottomBar.h"
#include "module/mail/MailLogic.h"
#include "module/mail/WriteMail.h"
#include "utils/NumUtil.h"
#include "utils/TextUtil.h"

namespace
{

constexpr float panelTop = 99;
constexpr float left = 48;
constexpr float right = 528;
constexpr float titleHeight = 62; ///< Two lines.
constexpr float factsTop = panelTop + 14 + titleHeight;
constexpr float contentTop = factsTop + 44;

} // namespace

void ReadMail::initUI()
{
    MailPaper::initUI();
    const float foot = static_cast<float>(stageH) - BottomBar::H;
    addPagePanel(*this, panelTop, foot - 12);
    sketch = &addSketch(*this, foot - 36, Sketch::harbour);
    sketch->setVisible(false);
    buildHead();
    paper = &addChild<Slip>(Slip::DIRECTION_VERTICAL,
                            Rect{0, 0, static_cast<float>(stageW) - 80, foot - 24 - contentTop});
    paper->setPosition(40, contentTop);
    paper->setBarEnabled(true);
    buildImage(Assets::getTexture("mail_bottom_bar_bg"), 0, foot, static_cast<float>(stageW));
    buildButtons();
}

void ReadMail::buildHead()
{
    nextBtn = &buildButton({.picture = "comp_button_down", .x = 492, .y = 9, .name = "button_next"});
    previousBtn = &buildButton({.picture = "comp_button_up", .x = 412, .y = 9, .name = "button_previous"});
    buildImage(Assets::getTexture("mail_icon_open"), left, panelTop + 14 + (titleHeight - 42) / 2);
    titleText = &buildText({.area = {left + 56, panelTop + 14, right - left - 56, titleHeight},
                            .size = 22,
                            .color = parchment::title,
                            .align = TextAlign::left,
                            .name = "mail_title"});
    titleText->setCutOff(true);
    nameText = &buildText({.area = {left, factsTop, 260, 30},
                           .color = parchment::value,
                           .align = TextAlign::left,
                           .isOneLine = true,
                           .name = "mail_name"});
    timeText = &buildText({.area = {right - 200, factsTop, 200, 30},
                           .size = 18,
                           .color = parchment::label,
                           .align = TextAlign::right});
    buildImage(Assets::getTexture("mail_hr_2s"), 40, contentTop - 8);
}

void ReadMail::buildButtons()
{
    const float y = static_cast<float>(stageH) - BottomBar::H + 13;
    const auto build = [this, y](std::string picture, std::string caption, std::string name)
    {
        return &buildButton({.picture = std::move(picture),
                             .caption = std::move(caption),
                             .y = y,
                             .size = 20,
                             .name = std::move(name)});
    };
    replyBtn = build("comp_button_blue_135_69", "Reply", "button_reply");
    forwardBtn = build("comp_button_blue_135_69", "Fwd", "button_forward");
    deleteBtn = build("comp_button_blue_135_69", "Delete", "button_delete_mail");
    claimBtn = build("comp_button_green_138_69", "Claim", "button_claim");
    placeButtons(false);
}

void ReadMail::placeButtons(bool canClaim)
{
    claimBtn->setVisible(canClaim);
    spread({replyBtn, forwardBtn, deleteBtn, claimBtn});
}

void ReadMail::addListeners()
{
    MailPaper::addListeners();
    addListener(LogicEventType::MAIL_READ_MAIL, this, &ReadMail::onMail);
}

void ReadMail::onMail(const MailInfo& mail)
{
    letter = MailResultLogic::ins().GetMailContent(mail);
    letter->content = withNewLines(letter->content);
    titleText->setText(letter->title);
    nameText->setText(mail.mailitem.name);
    timeText->setText(NumUtil::second2Date(mail.mailitem.time));
    placeButtons(mail.mailitem.subtype == MailItem::gift);
    showContent();
}

void ReadMail::showContent()
{
    constexpr float margin = 8;
    if (contentText)
    {
        paper->removeItem(*contentText);
    }
    const auto text =
        engine::make<TextField>(static_cast<float>(stageW) - 80 - 2 * margin, 1.0F, letter->content,
                                engine::TextStyle{.font = fontName, .size = 22, .color = parchment::text});
    text->setAutoSize(engine::AutoSize::vertical);
    text->setAlign(engine::HorizontalAlign::left, engine::VerticalAlign::top);
    text->setPosition(margin, margin);
    text->setName("mail_content");
    paper->addItem(text);
    paper->setContentPosition({});
    contentText = text.get();
    sketch->setVisible(contentTop + text->height() < sketch->y());
}

void ReadMail::onButton(const DisplayObject& button)
{
    MailLogic& mails = MailLogic::ins();
    if (&button == previousBtn)
    {
        mails.readPrevMail();
    }
    else if (&button == nextBtn)
    {
        mails.readNextMail();
    }
    else if (&button == replyBtn)
    {
        reply();
    }
    else if (&button == forwardBtn)
    {
        forward();
    }
    else if (letter)
    {
        const std::int64_t mailid = letter->mailiterm.mailid;
        &button == claimBtn ? mails.reqClaim(mailid) : mails.reqDeleteMail({mailid});
        slideOut();
    }
}

void ReadMail::reply()
{
    write({.to = nameText->text(), .subject = L("0114050") + titleText->text()});
}

void ReadMail::forward()
{
    write({.subject = L("0114051") + titleText->text(),
           .content = "\n--------------\n" + (letter ? letter->content : "")});
}

void ReadMail::onLeft()
{
    MailLogic::ins().refreshList();
}
