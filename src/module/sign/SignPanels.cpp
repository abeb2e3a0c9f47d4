/*
 * Builds the panels of the sign-in screen and turns taps into events for whoever shows them. Each
 * initUI draws its band first, because this sets the top edge from which most other positions are
 * measured. A button's name is the event it sends, so the shared tap handler needs no list of
 * buttons; server buttons are the exception, as their names carry a zone. The panels don't sign in
 * themselves: the owner reads the typed values, locks the panel while waiting and unlocks it
 * afterwards.
 */
#include "module/sign/SignPanels.h"

#include "module/actionClip/LoadingMCWaiting.h"
#include "module/comp/InputBg.h"
#include "module/comp/TextInput.h"
#include "module/msgBox/MsgBox.h"
#include "module/sign/CaptchaImage.h"

#include <algorithm>

namespace
{

constexpr float bandAlpha = 0.6F;

constexpr int longestAccount = 30;
constexpr float entryHeight = 35;
constexpr float entryMargin = 18; ///< Of the ground around an entry.
constexpr float labelHeight = 28;

TextInputSettings entrySettings(int maxChars, std::string allowed)
{
    return {.size = 22,
            .color = parchment::text,
            .maxChars = maxChars,
            .restrict = std::move(allowed),
            .hAlign = engine::HorizontalAlign::left,
            .vAlign = engine::VerticalAlign::top};
}

// Passwords take letters and digits only, whereas account names also allow @ and the dot. Both end
// at 30 characters.
TextInputSettings passwordSettings()
{
    TextInputSettings settings = entrySettings(longestAccount, "a-zA-Z0-9");
    settings.masked = true;
    return settings;
}

} // namespace

void SignPanel::setLocked(bool isLocked)
{
    // Null on panels that name no main button, such as the retry and server panels, and before
    // initUI. Other buttons, such as the one for going back, stay enabled.
    if (mainButton)
    {
        mainButton->setEnabled(!isLocked);
    }
}

void SignPanel::onTriggered(Event& event)
{
    // The name of a button is what it asks for.
    event.stop();
    playTapSound();
    // A copy, so that the name outlives the button if a listener takes the panel away during the
    // dispatch.
    const std::string action = event.target->name();
    dispatchEvent(action, {}, true);
}

void SignPanel::buildBand(float height)
{
    const auto width = static_cast<float>(stageW);
    // Centres the band: a height of 220 on a stage 800 high starts at 290.
    bandTop = (static_cast<float>(stageH) - height) / 2;
    auto band = engine::make<Quad>(width, height, engine::black);
    band->setY(bandTop);
    band->setAlpha(bandAlpha);
    addFlatten(band);

    Image& above = buildImage({.picture = "decoration", .parent = flattenCtn.get()});
    above.setY(bandTop - above.height());
    Image& below = buildImage({.picture = "decoration", .parent = flattenCtn.get()});
    // Mirrored upside down, the picture extends upwards from its y, which is why its own height is
    // added below. For a band from 290 to 510 and a picture 40 high, y is 550 and the picture
    // covers 510 to 550.
    below.setScale(1, -1);
    below.setY(bandTop + height + above.height());
}

void SignPanel::buildReturn()
{
    buildButton({.picture = "comp_button_back", .x = 10, .y = 10, .name = std::string(back)});
}

Button& SignPanel::buildAction(std::string_view action, const std::string& picture, const std::string& text,
                               Point place, float size)
{
    Button& button = buildButton(
        {.picture = picture, .caption = text, .y = place.y, .size = size, .name = std::string(action)});
    // The width is known only once the button is built, so centring comes last: at x 320, a button
    // 200 wide moves to 220.
    button.setX(place.x - button.width() / 2);
    return button;
}

void SignRetryPanel::initUI()
{
    SignPanel::initUI();
    buildBand(220);
    const auto width = static_cast<float>(stageW);
    buildText({.text = reason, .area = {88, bandTop + 20, width - 176, 80}, .color = wood::text});
    buildAction(retry, "comp_button_blue_167_69", L("0135014"), {width / 2, bandTop + 120}, 22);
}

void SignHomePanel::initUI()
{
    SignPanel::initUI();
    buildBand(330);
    const float middle = static_cast<float>(stageW) / 2;
    mainButton = &buildAction(playNow, "comp_button_yellow", L("0135003"), {middle, bandTop + 20}, 36);
    buildAction(openSignIn, "comp_button_redbig", L("0135001"), {middle, bandTop + 130}, 36);

    // Not built by buildAction, which takes no separate `up` picture, but its name is still an
    // event, so the shared handler sends it.
    Button& server = buildButton(
        {.up = "serve_bg", .caption = serverName, .y = bandTop + 255, .name = std::string(openServers)});
    server.setX(middle - server.width() / 2);
}

void SignServerPanel::initUI()
{
    SignPanel::initUI();
    buildBand(610);
    buildReturn();
    const auto width = static_cast<float>(stageW);
    buildTitle({.text = L("0135005"), .area = {0, bandTop + 7, width, 40}, .size = 26});
    const auto chosen = std::ranges::find(servers, chosenZone, &ServerEntry::ServerId);
    // If the chosen zone isn't in the list, its place stays empty and the rest is built as usual.
    // Otherwise that server has two buttons of the same name, and both work because taps are
    // matched by name.
    if (chosen != servers.end())
    {
        buildServer(*chosen, {35, bandTop + 62});
    }
    buildTitle({.text = L("0135006"), .area = {0, 297, width, 40}, .size = 26});

    constexpr std::size_t serversInRow = 3;
    constexpr Point cell{168, 80}; // A button, and the gap below it.
    for (std::size_t index = 0; index < servers.size(); ++index)
    {
        // Fills rows of three from the left: index 4 is row 1, column 1, and so stands at x 35 +
        // 168 = 203 and y 360 + 80 = 440.
        const std::size_t row = index / serversInRow;
        buildServer(servers[index], {35 + static_cast<float>(index % serversInRow) * cell.x,
                                     360 + static_cast<float>(row) * cell.y});
    }
}

void SignServerPanel::buildServer(const ServerEntry& server, Point place)
{
    Button& button = buildButton({.picture = "comp_button_server",
                                  .caption = server.serverName,
                                  .x = place.x,
                                  .y = place.y,
                                  .size = 17,
                                  .name = "server_" + std::to_string(server.ServerId)});
    Image& badge = buildImage("NEW", place.x, place.y);
    // Needs both sizes, so it follows the building: the badge ends flush with the button's right
    // edge and reaches 6 below its top.
    badge.setPosition(place.x + button.width() - badge.width(), place.y - badge.height() + 6);
}

void SignServerPanel::onTriggered(Event& event)
{
    const std::string& name = event.target->name();
    // Compares whole names rather than parsing a number out of them, so a button that isn't a
    // server's, such as the one for going back, falls through to the shared handler.
    const auto server = std::ranges::find_if(servers, [&name](const ServerEntry& each)
                                             { return name == "server_" + std::to_string(each.ServerId); });
    if (server == servers.end())
    {
        SignPanel::onTriggered(event);
        return;
    }
    event.stop();
    playTapSound();
    const int zone = server->ServerId;
    dispatchEvent(chooseServer, engine::Payload(zone), true);
}

void SignLoginPanel::initUI()
{
    SignPanel::initUI();
    buildBand(480);
    buildReturn();
    const float middle = static_cast<float>(stageW) / 2;
    buildTitle({.text = L("0135007"), .area = {0, bandTop + 20, static_cast<float>(stageW), 50}, .size = 32});
    buildAccount(bandTop + 95, bandTop + 195);
    // Becomes the main button, so locking stops a second sign-in while the first is under way.
    mainButton = &buildAction(signIn, "comp_button_redbig", L("0135001"), {middle, bandTop + 325}, 36);
    buildAction(openRegister, "comp_button_plus_135_63", L("0135010"),
                {static_cast<float>(stageW) - 80, bandTop + 12}, 20);
}

void SignAccountPanel::buildAccount(float nameY, float passwordY)
{
    nameEntry = &buildEntry("0135008", "input_name", nameY, entrySettings(longestAccount, "a-zA-Z0-9@."));
    passwordEntry = &buildEntry("0135009", "input_password", passwordY, passwordSettings());
    // Starts from the account passed to the constructor; empty strings leave the entries blank.
    nameEntry->setText(account.name);
    passwordEntry->setText(account.password);
}

TextInput& SignAccountPanel::buildEntry(std::string_view labelId, const std::string& name, float y,
                                        const TextInputSettings& settings, float groundWidth)
{
    // Uses the standard width even for a narrower ground, so that left edges line up. On a stage
    // 640 wide the captcha ground of 190 starts at 172 like the others, which leaves room beside
    // it for the picture.
    const float x = (static_cast<float>(stageW) - entryGround) / 2;
    buildText(
        {.text = L(labelId), .area = {x, y, groundWidth, labelHeight}, .size = 18, .color = wood::label});
    auto& ground = addChild<InputBg>(groundWidth, 44.0F);
    ground.setPosition(x, y + labelHeight);
    // The ground is decoration and takes no taps; the input on top of it does.
    ground.setTouchable(false);
    return buildInput(
        settings, {.area = {x + entryMargin, y + labelHeight + 8, groundWidth - 2 * entryMargin, entryHeight},
                   .name = name});
}

// Needs initUI to have run, as the entries are null until then. The same goes for setLocked.
SignService::Account SignAccountPanel::typed() const
{
    return {nameEntry->text(), passwordEntry->text()};
}

void SignAccountPanel::setLocked(bool isLocked)
{
    SignPanel::setLocked(isLocked);
    nameEntry->setTouchable(!isLocked);
    passwordEntry->setTouchable(!isLocked);
}

void SignRegisterPanel::initUI()
{
    SignPanel::initUI();
    buildBand(610);
    buildReturn();
    buildTitle({.text = L("0135011"), .area = {0, bandTop + 20, static_cast<float>(stageW), 50}, .size = 32});
    buildAccount(bandTop + 80, bandTop + 172);
    repeatEntry = &buildEntry("0135012", "input_repeat", bandTop + 264, passwordSettings());
    captchaEntry = &buildEntry("0135013", "input_captcha", bandTop + 356, entrySettings(4, "0-9"), 190);

    // The input is inset by the margin on both sides, so adding it once reaches the ground's right
    // edge, and 6 more is the gap. On a stage 640 wide that is 190 + 154 + 18 + 6 = 368.
    const float captchaX = captchaEntry->x() + captchaEntry->width() + entryMargin + 6;
    // Leaves 12 free at the right edge of the stage: 640 - 12 - 368 gives the digits 260 to fit
    // into.
    captchaPicture = &addChild<CaptchaImage>(static_cast<float>(stageW) - 12 - captchaX);
    captchaPicture->setName("captcha");
    captchaPicture->setPosition(captchaX, bandTop + 356 + labelHeight);
    mainButton = &buildAction(registerAccount, "comp_button_redbig", L("0135002"),
                              {static_cast<float>(stageW) / 2, bandTop + 470}, 36);
}

void SignRegisterPanel::addListeners()
{
    SignAccountPanel::addListeners();
    // The picture must exist by now, so this has to run after initUI.
    captchaPicture->addEventListener(UiEvent::triggered, this, &SignRegisterPanel::loadCaptcha);
}

std::string SignRegisterPanel::repeatedPassword() const
{
    return repeatEntry->text();
}

std::string SignRegisterPanel::captcha() const
{
    return captchaEntry->text();
}

// Building the panel doesn't load digits: the sheet stays blank until this is called or the
// picture is tapped.
void SignRegisterPanel::loadCaptcha()
{
    LoadingMCWaiting::ins().init();
    SignService::captcha(*this, [this](const TexturePtr& picture, const std::string& error)
                         { onCaptcha(picture, error); });
}

void SignRegisterPanel::onCaptcha(const TexturePtr& picture, const std::string& error)
{
    // Closes the overlay that loadCaptcha opened, on success and failure alike; otherwise it would
    // stay after an error.
    LoadingMCWaiting::ins().closeView();
    // A null picture means failure: the error is shown and the digits so far stay in place.
    if (!picture)
    {
        MsgBox::ins().showMsg(L("0100037") + error);
        return;
    }
    captchaPicture->showDigits(picture);
}

void SignRegisterPanel::setLocked(bool isLocked)
{
    SignAccountPanel::setLocked(isLocked);
    repeatEntry->setTouchable(!isLocked);
    captchaEntry->setTouchable(!isLocked);
}
