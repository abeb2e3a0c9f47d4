#include "module/sign/SignPanels.h"

#include "module/actionClip/LoadingMCWaiting.h"
#include "module/comp/InputBg.h"
#include "module/comp/TextInput.h"
#include "module/comp/TouchImage.h"
#include "module/msgBox/MsgBox.h"

#include <algorithm>

namespace
{

constexpr float bandAlpha = 0.6F;
constexpr engine::Color labelColor = 0xE8D4A6;

constexpr int longestAccount = 30;
constexpr float entryHeight = 35;
constexpr float labelWidth = 172;
constexpr float entryLeft = 212;

TextInputSettings entrySettings(int maxChars, std::string allowed)
{
    return {.size = 22,
            .color = parchment::text,
            .maxChars = maxChars,
            .restrict = std::move(allowed),
            .hAlign = engine::HorizontalAlign::left,
            .vAlign = engine::VerticalAlign::top};
}

TextInputSettings passwordSettings()
{
    TextInputSettings settings = entrySettings(longestAccount, "a-zA-Z0-9");
    settings.masked = true;
    return settings;
}

} // namespace

void SignPanel::setLocked(bool isLocked)
{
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
    const std::string action = event.target->name();
    dispatchEvent(action, {}, true);
}

void SignPanel::buildBand(float height)
{
    const auto width = static_cast<float>(stageW);
    bandTop = (static_cast<float>(stageH) - height) / 2;
    auto band = engine::make<Quad>(width, height, engine::black);
    band->setY(bandTop);
    band->setAlpha(bandAlpha);
    addFlatten(band);

    Image& above = buildImage({.picture = "decoration", .parent = flattenCtn.get()});
    above.setY(bandTop - above.height());
    Image& below = buildImage({.picture = "decoration", .parent = flattenCtn.get()});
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
    button.setX(place.x - button.width() / 2);
    return button;
}

void SignHomePanel::initUI()
{
    SignPanel::initUI();
    buildBand(330);
    const float middle = static_cast<float>(stageW) / 2;
    mainButton = &buildAction(playNow, "comp_button_yellow", L("0135003"), {middle, bandTop + 20}, 36);
    buildAction(openSignIn, "comp_button_redbig", L("0135001"), {middle, bandTop + 130}, 36);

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
    buildTitle({.text = L("0135005"), .area = {0, bandTop + 15, width, 40}, .size = 26});
    const auto chosen = std::ranges::find(servers, chosenZone, &ServerEntry::ServerId);
    if (chosen != servers.end())
    {
        buildServer(*chosen, {35, bandTop + 62});
    }
    buildTitle({.text = L("0135006"), .area = {0, 305, width, 40}, .size = 26});

    constexpr std::size_t serversInRow = 3;
    constexpr Point cell{168, 80}; // A button, and the gap below it.
    for (std::size_t index = 0; index < servers.size(); ++index)
    {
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
    badge.setPosition(place.x + button.width() - badge.width(), place.y - badge.height() + 6);
}

void SignServerPanel::onTriggered(Event& event)
{
    const std::string& name = event.target->name();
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
    buildAccount(bandTop + 115, bandTop + 215);
    mainButton = &buildAction(signIn, "comp_button_redbig", L("0135001"), {middle, bandTop + 340}, 36);
    buildAction(openRegister, "comp_button_plus_135_63", L("0135010"),
                {static_cast<float>(stageW) - 80, bandTop + 12}, 20);
}

void SignAccountPanel::buildAccount(float nameY, float passwordY)
{
    nameEntry = &buildEntry("0135008", "input_name", nameY, entrySettings(longestAccount, "a-zA-Z0-9@."));
    passwordEntry = &buildEntry("0135009", "input_password", passwordY, passwordSettings());
    nameEntry->setText(account.name);
    passwordEntry->setText(account.password);
}

TextInput& SignAccountPanel::buildEntry(std::string_view labelId, const std::string& name, float y,
                                        const TextInputSettings& settings, float width)
{
    buildText({.text = L(labelId),
               .area = {8, y, labelWidth, 44},
               .size = 22,
               .color = labelColor,
               .align = TextAlign::right});
    auto& ground = addChild<InputBg>(width + 36, 44.0F);
    ground.setPosition(entryLeft - 18, y);
    ground.setTouchable(false);
    return buildInput(settings, {.area = {entryLeft, y + 8, width, entryHeight}, .name = name});
}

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
    buildAccount(bandTop + 105, bandTop + 190);
    repeatEntry = &buildEntry("0135012", "input_repeat", bandTop + 275, passwordSettings());
    captchaEntry = &buildEntry("0135013", "input_captcha", bandTop + 360, entrySettings(4, "0-9"), 130);

    auto& picture = addChild<TouchImage>(nullptr);
    picture.setName("captcha");
    picture.setPosition(entryLeft + 190, bandTop + 360);
    captchaPicture = &picture;
    mainButton = &buildAction(registerAccount, "comp_button_redbig", L("0135002"),
                              {static_cast<float>(stageW) / 2, bandTop + 470}, 36);
}

void SignRegisterPanel::addListeners()
{
    SignAccountPanel::addListeners();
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

void SignRegisterPanel::loadCaptcha()
{
    LoadingMCWaiting::ins().init();
    SignService::captcha(*this, [this](const TexturePtr& picture, const std::string& error)
                         { onCaptcha(picture, error); });
}

void SignRegisterPanel::onCaptcha(const TexturePtr& picture, const std::string& error)
{
    LoadingMCWaiting::ins().closeView();
    if (!picture)
    {
        MsgBox::ins().showMsg(L("0100037") + error);
        return;
    }
    constexpr Point room{168, 44}; // Up to the edge of the stage.
    captchaPicture->setTexture(picture);
    captchaPicture->setScale(std::min(room.x / picture->width(), room.y / picture->height()));
}

void SignRegisterPanel::setLocked(bool isLocked)
{
    SignAccountPanel::setLocked(isLocked);
    repeatEntry->setTouchable(!isLocked);
    captchaEntry->setTouchable(!isLocked);
}
