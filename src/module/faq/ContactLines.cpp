#include "module/faq/ContactLines.h"

#include "conf/Settings.h"
#include "core/view/TextLook.h"
#include "module/msgBox/WebPage.h"

namespace
{

constexpr float lineHeight = 30;

} // namespace

void ContactLines::initUI()
{
    View::initUI();
    if (const std::string mail = Settings::text("supportMail"); !mail.empty())
    {
        showFact(buildText({.area = {0, 0, lineWidth, lineHeight},
                            .size = letterSize,
                            .color = parchment::value,
                            .align = TextAlign::left,
                            .isOneLine = true,
                            .name = "text_support"}),
                 L("0130007") + " ", mail);
    }
    if (const std::string page = Settings::text("socialPage"); !page.empty())
    {
        buildPageLink(page);
    }
}

void ContactLines::buildPageLink(const std::string& address)
{
    constexpr float arrowSize = 28;
    constexpr float gap = 6;
    Button& link = buildButton({.up = Texture::fromColor(lineWidth, lineHeight + gap, 0),
                                .caption = address,
                                .y = lineHeight,
                                .color = parchment::value,
                                .name = std::string(pageButton)});
    TextField& caption = link.captionField();
    link.setCaptionStyle(
        {.font = fontName, .size = letterSize, .color = parchment::value, .bold = true, .underline = true});
    caption.setSize(lineWidth - arrowSize - gap, lineHeight + gap);
    caption.setX(0);
    keepInOneLine(caption);
    const float textEnd = caption.textBounds().right();
    buildImage({.picture = "returnBBS",
                .x = textEnd + gap,
                .y = (lineHeight + gap - arrowSize) / 2,
                .width = arrowSize,
                .height = arrowSize,
                .parent = &link});
}

void ContactLines::onTriggered(Event&)
{
    playTapSound();
    openWebPage(Settings::text("socialPage"));
}
