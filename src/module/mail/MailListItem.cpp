#include "module/mail/MailListItem.h"

#include "Assets.h"
#include "conf/PlugEventType.h"
#include "module/comp/DragButton.h"
#include "module/comp/SelectButton.h"
#include "module/mail/MailLogic.h"
#include "utils/NumUtil.h"

#include <utility>

namespace
{

constexpr float markX = 14;
constexpr float textX = 66;
constexpr float textRight = 468;
constexpr float summaryY = 36;
constexpr float summaryHeight = 60;
constexpr float ruleWidth = 480;
constexpr float ruleX = (MailListItem::width - ruleWidth) / 2;
constexpr float middle = summaryY + summaryHeight / 2; ///< What stands beside the summary, too.
constexpr engine::AlphaColor pressed = 0x30A06A2C;

} // namespace

MailListItem::MailListItem(MailItem mail) : data(std::move(mail))
{
}

void MailListItem::initUI()
{
    buildDragButton({.up = Texture::fromColor(width, H, 0),
                     .down = Texture::fromColor(width, H, pressed),
                     .name = (data.type == MailItem::report ? "report_" : "mail_") + data.title});
    buildText({.text = NumUtil::second2Date(data.time),
               .area = {ruleX + ruleWidth - 200, 10, 200, 26},
               .size = 18,
               .color = parchment::label,
               .align = TextAlign::right});
    TextField& summary = buildText({.text = (data.name.empty() ? "" : "(" + data.name + ") ") + data.title,
                                    .area = {textX, summaryY, textRight - textX, summaryHeight},
                                    .size = 22,
                                    .color = data.isUnread ? parchment::value : parchment::text,
                                    .align = TextAlign::left,
                                    .name = "mail_summary"});
    summary.setCutOff(true); // Nobody's subject covers the mails of others.
    if (data.isUnread)
    {
        engine::TextStyle style = summary.style();
        style.bold = true;
        summary.setStyle(style);
    }
    unreadMark = &buildImage(Assets::getTexture("mail_icon_close"), markX, middle - 15);
    mark = &addChild<SelectButton>(Picture("comp_button_check_up"), Picture("comp_button_check_down"));
    mark->setPosition(markX, middle - 18);
    mark->setTouchable(false);
    buildImage("comp_arrow_right_2s", width - 36, middle - 14);
    buildImage("popup_hr", ruleX, H - 3);
    showMark(MailLogic::ins().isEditList);
}

void MailListItem::addListeners()
{
    View::addListeners();
    addListener(PlugEventType::MAIL_LIST_ENTER_EDIT, this, &MailListItem::onEnterEdit);
    addListener(PlugEventType::MAIL_LIST_QUIT_EDIT, this, &MailListItem::onQuitEdit);
    addListener(PlugEventType::MAIL_LIST_SELECTE_ALL, this, &MailListItem::onSelectAll);
}

bool MailListItem::isSelected() const
{
    return mark->isSelected();
}

void MailListItem::setSelected(bool isMarked)
{
    mark->setSelected(isMarked);
}

void MailListItem::showMark(bool isShown)
{
    mark->setVisible(isShown);
    unreadMark->setVisible(!isShown && data.isUnread);
}

void MailListItem::onEnterEdit()
{
    showMark(true);
}

void MailListItem::onQuitEdit()
{
    setSelected(false);
    showMark(false);
}

void MailListItem::onSelectAll(double isMarked)
{
    setSelected(isMarked != 0);
}
