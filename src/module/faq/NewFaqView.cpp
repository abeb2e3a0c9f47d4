/*
 * Builds a bug report form of four entries and sends what they hold. initUI hangs everything from
 * the top of the frame and keeps a pointer to each entry. A tap arrives in onTriggered, which
 * either goes back to the menu or calls send. send hands the four texts to FaqLogic together with
 * finish, which opens the menu when the request calls it.
 */
#include "module/faq/NewFaqView.h"

#include "core/logic/LocalLogic.h"
#include "module/faq/ContactLines.h"
#include "module/faq/ReportField.h"
#include "utils/NumUtil.h"

namespace
{

constexpr float fieldWidth = 320;
constexpr float lineHeight = 44;
constexpr std::string_view lettersAndDigits = "A-Za-z0-9";

// Reads the server's time at each call. As laterHint it is asked again whenever the entry is
// emptied, instead of repeating the date from when the form was built.
std::string today()
{
    return NumUtil::second3Date(LocalLogic::ins().serverTime);
}

} // namespace

void NewFaqView::initUI()
{
    OptionBase::initUI();
    buildReturn();
    const float top = buildFrame(L("0130001")).y();
    const float x = (static_cast<float>(stageW) - fieldWidth) / 2;

    // y is the top of the entry; the label takes the 28 above it. Counted from top, the details
    // end at 310 + 144 = 454 and the label of the email starts at 510 - 28 = 482.
    const auto build = [this, x](std::string_view labelId, float y, ReportField::Settings settings)
    {
        constexpr float labelHeight = 28;
        buildText({.text = L(labelId),
                   .area = {x, y - labelHeight, fieldWidth, labelHeight},
                   .color = parchment::label,
                   .align = TextAlign::left});
        // Set here for all four entries, so a size or maxChars given in a single call below would
        // be overwritten.
        settings.rules.size = 24;
        settings.rules.maxChars = 30;
        auto& field = addChild<ReportField>(std::move(settings));
        field.setPosition(x, y);
        return &field;
    };
    subject = build("0130003", top + 110,
                    {.name = "input_subject",
                     .size = {fieldWidth, lineHeight},
                     .rules = {.restrict = std::string(lettersAndDigits)},
                     .hint = L("0130009")});
    time = build("0130004", top + 210,
                 {.name = "input_time",
                  .size = {fieldWidth, lineHeight},
                  .rules = {.restrict = "0-9/"},
                  .hint = today(),
                  .laterHint = today});
    details = build("0130013", top + 310,
                    {.name = "input_details",
                     .size = {fieldWidth, 144},
                     .rules = {.restrict = std::string(lettersAndDigits)},
                     .hint = L("0130013"),
                     .laterHint = [hint = L("0130010")] { return hint; }});
    email = build("0130006", top + 510,
                  {.name = "input_email",
                   .size = {fieldWidth, lineHeight},
                   .rules = {.restrict = "a-z0-9@."},
                   .hint = L("0130011")});
    addChild<ContactLines>(fieldWidth, 16.F).setPosition(x, top + 562);
    buildButton({.picture = "comp_button_blue_153_69",
                 .caption = L("0130008"),
                 .x = static_cast<float>(stageW) - 60 - 153,
                 .y = top + 660 + 25,
                 .size = 24,
                 .isOrder = true,
                 .name = "button_send"});
}

void NewFaqView::onTriggered(Event& event)
{
    event.stop();
    if (event.target->name() == "button_send")
    {
        playTapSound();
        send();
    }
    else if (event.target->name() == "button_back")
    {
        open(OptionPage::menu);
    }
}

void NewFaqView::send()
{
    // The request takes email, details, subject and time, which is not the order on the screen.
    // All four are strings, so the compiler would not notice a swap.
    FaqLogic::ins().reqReport({email->text(), details->text(), subject->text(), time->text()},
                              {.view = *this,
                               .close = [this] { finish(); },
                               .unreadable = "Please check your network,and restart the game"});
}

void NewFaqView::finish()
{
    // The call can come when the player has already tapped back; the menu must not be opened a
    // second time then.
    if (!isLeaving())
    {
        open(OptionPage::menu);
    }
}
