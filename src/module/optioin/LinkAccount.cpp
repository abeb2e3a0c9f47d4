/*
 * Builds the form in which a guest picks a name and password, and hands the entries to
 * OptionLogic. The form exists only for a guest; for anybody else its pointers stay null and the
 * page has just the return button. Opening the page asks for a captcha, whose picture comes back
 * as WEB_CAPTCHA. A tap on the link button checks the entries here first, then sends them, and
 * WEB_FULL_MEMBER leads back to the menu. No event comes after a refusal, so the page stays open
 * with what was typed.
 */
#include "module/optioin/LinkAccount.h"

#include "conf/LogicEventType.h"
#include "module/comp/InputBg.h"
#include "module/comp/TextInput.h"
#include "module/msgBox/MsgBox.h"
#include "module/optioin/OptionLogic.h"
#include "module/sign/CaptchaImage.h"
#include "module/sign/SignPlug.h"
#include "module/sign/SignService.h"

namespace
{

constexpr float columnWidth = 320;

} // namespace

void LinkAccount::initUI()
{
    OptionBase::initUI();
    backBtn = &buildReturn();
    if (SignPlug::ins().isSysID == 1)
    {
        buildForm();
    }
}

void LinkAccount::buildForm()
{
    // buildEntry() moves nextY on by 84 each time, so the order of the calls below is the order on
    // the page. With the frame at its default of 85 the first label stands at 147, the second at
    // 231, and the text after the five entries starts from 567.
    nextY = buildFrame(L("0156001")).y() + 62;
    const TextInputSettings word{
        .size = 20, .color = parchment::text, .maxChars = 30, .restrict = "a-zA-Z0-9"};
    TextInputSettings secret = word;
    secret.masked = true;
    TextInputSettings digits = word;
    digits.maxChars = 4;
    digits.restrict = "0-9";
    TextInputSettings address = word;
    address.restrict = "a-z0-9@.";

    account = &buildEntry(L("0119003"), "input_name", word);
    password = &buildEntry(L("0119004"), "input_password", secret);
    repeated = &buildEntry(L("0119005"), "input_repeat", secret);
    captcha = &buildEntry(L("0119006"), "input_captcha", digits, 200);
    captchaImage = &addChild<CaptchaImage>();
    // Ends at the right edge of the column. The captcha's field is 200 wide instead of 320 to
    // leave room for it.
    captchaImage->setPosition((static_cast<float>(stageW) + columnWidth) / 2 - CaptchaImage::blankSize.x,
                              captcha->y());
    captchaImage->addEventListener(UiEvent::triggered, this, &LinkAccount::renewCaptcha);
    mail = &buildEntry("E-Mail", "input_mail", address);
    buildText(
        {.text = L("0156008"), .area = {60, nextY + 5, static_cast<float>(stageW) - 120, 110}, .size = 18});

    const auto buildAction = [this](std::string_view textId, float x, std::string name)
    {
        return &buildButton({.picture = "comp_button_blue_153_69",
                             .caption = L(textId),
                             .x = x,
                             .y = 760,
                             .name = std::move(name)});
    };
    cancelBtn = buildAction("0156006", 100, "button_cancel");
    linkBtn = buildAction("0156007", 323, "button_link");
}

TextInput& LinkAccount::buildEntry(const std::string& label, const std::string& name,
                                   const TextInputSettings& rules, float width)
{
    const float x = (static_cast<float>(stageW) - columnWidth) / 2;
    buildText({.text = label, .area = {x, nextY, width, 28}, .size = 18});
    addChild<InputBg>(width, 44.F).setPosition(x, nextY + 28);
    TextInput& entry = buildInput(rules, {.area = {x, nextY + 28, width, 44}, .name = name});
    // 28 for the label, 44 for the field and a gap of 12.
    nextY += 84;
    return entry;
}

void LinkAccount::addListeners()
{
    OptionBase::addListeners();
    addListener(LogicEventType::WEB_CAPTCHA, this, &LinkAccount::onCaptcha);
    addListener(LogicEventType::WEB_FULL_MEMBER, this, &LinkAccount::onLinked);
}

void LinkAccount::initData()
{
    if (captchaImage)
    {
        OptionLogic::ins().reqCaptcha();
    }
}

void LinkAccount::renewCaptcha()
{
    // False means that a picture is still on its way. The present one then stays until that
    // arrives.
    if (OptionLogic::ins().reqCaptcha())
    {
        captchaImage->wipe();
    }
}

void LinkAccount::onCaptcha(const TexturePtr& picture)
{
    // The listener is added even when no form was built.
    if (captchaImage)
    {
        captchaImage->showDigits(picture);
    }
}

void LinkAccount::onTriggered(Event& event)
{
    event.stop();
    if (event.target == linkBtn)
    {
        playTapSound();
        link();
    }
    else if (event.target == backBtn || event.target == cancelBtn)
    {
        // Plays the tap sound itself, so none is played here.
        open(OptionPage::menu);
    }
}

// Reports one mistake at a time, the first that it meets. The mail address isn't checked, so it
// may stay empty.
std::string_view LinkAccount::findMistake() const
{
    if (account->text().empty() || password->text().empty() || repeated->text().empty() ||
        captcha->text().empty())
    {
        return "0114018";
    }
    // Comes before the comparison of the two passwords: a name or password that SignService
    // objects to is reported even when the repetition differs as well.
    if (const auto mistake = SignService::findMistake({account->text(), password->text()}); !mistake.empty())
    {
        return mistake;
    }
    return password->text() == repeated->text() ? "" : "0119010";
}

void LinkAccount::link()
{
    if (const std::string_view mistake = findMistake(); !mistake.empty())
    {
        MsgBox::ins().showMsg(L(mistake));
        return;
    }
    OptionLogic::ins().reqFullMember(account->text(), password->text(), captcha->text(), mail->text());
}

void LinkAccount::onLinked()
{
    // OptionLogic sets isSysID to 0 before it sends the event, so the new menu no longer offers to
    // link.
    open(OptionPage::menu);
}
