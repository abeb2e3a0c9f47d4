/*
 * Runs the first screen, on which one panel at a time takes the player's input. The notice and the
 * server list are asked for side by side, and the list decides whether the home panel or the retry
 * panel comes up. Panels send events; the handlers here swap panels or begin an attempt to sign
 * in, and typed carries the account from one panel to the next. The chosen server is kept as an id
 * and looked up in the list, so the list has to be filled before the home panel or an attempt.
 */
#include "module/sign/Signview.h"

#include "module/actionClip/LoadingMCWaiting.h"
#include "module/msgBox/MsgBox.h"
#include "module/msgBox/MsgChooseBox.h"
#include "module/msgBox/NoticeBox.h"
#include "module/optioin/CookieLogic.h"

#include <nlohmann/json.hpp>

#include <algorithm>
#include <utility>

namespace
{

constexpr int lockoutMilliseconds = 3000;
// The type that opens no box; an answer without a type is taken for this one.
constexpr int noNotice = 1;

} // namespace

Signview::Signview() : currZonId(CookieLogic::ins().zoneId())
{
}

// Disposes of the old panel before the next one is made, so nothing passed in may belong to the
// old one. The reference returned is good until the next panel replaces this one.
template<class Panel, class... Arguments>
Panel& Signview::showPanel(Arguments&&... arguments)
{
    if (panel)
    {
        panel->dispose();
    }
    const auto next = engine::make<Panel>(std::forward<Arguments>(arguments)...);
    panel = next;
    addChild(next);
    return *next;
}

void Signview::initUI()
{
    View::initUI();
    buildCastle(0.6F);
    loadNotice();
    loadServers();
}

void Signview::addListeners()
{
    View::addListeners();
    addEventListener(SignPanel::playNow, this, &Signview::onPlayNow);
    addEventListener(SignPanel::signIn, this, &Signview::onSignIn);
    addEventListener(SignPanel::registerAccount, this, &Signview::onRegister);
    addEventListener(SignPanel::openSignIn, this, &Signview::showSignIn);
    addEventListener(SignPanel::openRegister, this, &Signview::showRegister);
    addEventListener(SignPanel::openServers, this, &Signview::showServers);
    addEventListener(SignPanel::chooseServer, this, &Signview::onServerChosen);
    addEventListener(SignPanel::back, this, &Signview::onBack);
    addEventListener(SignPanel::retry, this, &Signview::onRetry);
}

void Signview::loadNotice()
{
    SignService::getNotice(*this, {[this](const nlohmann::json& answer)
                                   {
                                       // Set before the fields are read: a notice with an odd
                                       // field isn't asked for again on a retry, while one that
                                       // never came is.
                                       isNoticeKnown = true;
                                       const auto type = answer.value("type", noNotice);
                                       if (type != noNotice)
                                       {
                                           NoticeBox::ins().showMsg(answer.value("content", ""),
                                                                    static_cast<unsigned>(type),
                                                                    answer.value("ext", ""));
                                       }
                                   },
                                   {}});
}

void Signview::loadServers()
{
    LoadingMCWaiting::ins().init();
    SignService::getServerInfo(*this, {[this](const nlohmann::json& answer) { onServers(answer); },
                                       [this]
                                       {
                                           LoadingMCWaiting::ins().closeView();
                                           showPanel<SignRetryPanel>(L("0100035"));
                                       }});
}

void Signview::onServers(const nlohmann::json& answer)
{
    LoadingMCWaiting::ins().closeView();
    currserverArr = readServers(answer);
    // An empty list counts as a failure, since showHome needs at least one server to fall back on.
    if (currserverArr.empty())
    {
        MsgBox::ins().showMsg(L("0100032"));
        showPanel<SignRetryPanel>(L("0100032"));
        return;
    }
    showHome();
}

void Signview::onRetry()
{
    // From here until the list or its failure comes in there is no panel, which is why showPanel
    // checks for one.
    panel->dispose();
    panel.reset();
    if (!isNoticeKnown)
    {
        loadNotice();
    }
    loadServers();
}

// Null when the id isn't in the list. The pointer leads into currserverArr and is void once a new
// list is read.
const ServerEntry* Signview::chosenServer() const
{
    const auto chosen = std::ranges::find(currserverArr, currZonId, &ServerEntry::ServerId);
    return chosen == currserverArr.end() ? nullptr : &*chosen;
}

void Signview::showHome()
{
    // With servers 1, 2 and 3 and a remembered zone of 9, server 3 is taken. After this
    // chosenServer() can't be null, which beginAttempt relies on.
    if (!chosenServer())
    {
        currZonId = currserverArr.back().ServerId; // The newest; also when the player's old one has gone.
    }
    showPanel<SignHomePanel>(L("0135004") + chosenServer()->serverName);
}

void Signview::showSignIn()
{
    // A remembered account goes before a typed one; what was typed is shown only when this device
    // has no name saved.
    const SignService::Account saved{CookieLogic::ins().userName(), CookieLogic::ins().password()};
    showPanel<SignLoginPanel>(saved.name.empty() ? typed : saved);
}

void Signview::showRegister()
{
    // Has to come before showPanel, which disposes of the panel that is read here.
    keepTyped();
    showPanel<SignRegisterPanel>(typed).loadCaptcha();
}

void Signview::showServers()
{
    showPanel<SignServerPanel>(currserverArr, currZonId);
}

void Signview::onServerChosen(int zone)
{
    currZonId = zone;
    showHome();
}

void Signview::onBack()
{
    keepTyped();
    if (dynamic_cast<SignRegisterPanel*>(panel.get()))
    {
        showSignIn();
    }
    else
    {
        showHome();
    }
}

void Signview::keepTyped()
{
    // Panels without account fields leave typed as it was, so an account outlasts a detour over
    // them.
    if (const auto* const accountPanel = dynamic_cast<SignAccountPanel*>(panel.get()))
    {
        typed = accountPanel->typed();
    }
}

void Signview::onPlayNow()
{
    beginAttempt().playNow();
}

void Signview::onSignIn()
{
    keepTyped();
    if (const std::string_view mistake = SignService::findMistake(typed); !mistake.empty())
    {
        MsgBox::ins().showMsg(L(mistake));
        return;
    }
    // The account goes along as a copy, since a guest's confirmation may start the attempt later,
    // when typed has changed.
    signInAs([account = typed](SignAttempt& begun) { begun.signIn(account); });
}

void Signview::onRegister()
{
    // Only a register panel may send this event; with another one up the cast throws.
    const auto& registerPanel = dynamic_cast<SignRegisterPanel&>(*panel);
    keepTyped();
    if (typed.password != registerPanel.repeatedPassword())
    {
        MsgBox::ins().showMsg(L("0119010"));
        return;
    }
    signInAs([account = typed, captcha = registerPanel.captcha()](SignAttempt& begun)
             { begun.registerAccount(account, captcha); });
}

void Signview::signInAs(std::function<void(SignAttempt&)> start)
{
    const CookieLogic& cookies = CookieLogic::ins();
    // A guest who types the remembered name stays with the same account and isn't asked.
    if (cookies.isGuest() && cookies.userName() != typed.name)
    {
        confirm(*this, L("0135015"), [this, start = std::move(start)] { start(beginAttempt()); });
        return;
    }
    start(beginAttempt());
}

// Puts up the waiting sign, locks the panel and returns a new attempt, which the caller has to
// start. The attempt and the timer replace those of the try before. The server is used unchecked,
// as showHome has already settled on one from the list.
SignAttempt& Signview::beginAttempt()
{
    LoadingMCWaiting::ins().init();
    panel->setLocked(true);
    lockout = std::make_unique<engine::Timer>(
        lockoutMilliseconds, [this] { unlock(); }, 1);
    lockout->start();
    attempt = std::make_unique<SignAttempt>(*chosenServer(), bCanConnect,
                                            [this](SignAttempt::End how) { onAttemptEnded(how); });
    return *attempt;
}

// Leaves the lock alone, as the timer lifts it. Ends that aren't named here only take down the
// waiting sign.
void Signview::onAttemptEnded(SignAttempt::End how)
{
    LoadingMCWaiting::ins().closeView();
    auto* const registerPanel = dynamic_cast<SignRegisterPanel*>(panel.get());
    if (how == SignAttempt::End::passwordWanted)
    {
        showSignIn();
    }
    else if (how == SignAttempt::End::captchaWanted && registerPanel)
    {
        // Only the picture is fetched anew; the panel and what was typed on it stay.
        registerPanel->loadCaptcha();
    }
    else if (how == SignAttempt::End::captchaWanted)
    {
        MsgBox::ins().showMsg(L("0100032")); // Here nobody asks for digits.
    }
}

// Runs 3000 ms after the attempt began, whether or not it has ended. It unlocks the panel that is
// up by then, which may be a newer one than the panel that was locked.
void Signview::unlock()
{
    panel->setLocked(false);
}
