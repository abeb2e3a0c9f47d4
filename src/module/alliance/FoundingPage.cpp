#include "module/alliance/FoundingPage.h"

#include "conf/PlugEventType.h"
#include "module/alliance/AllianceLogic.h"
#include "module/alliance/RowActions.h"
#include "module/comp/ColumnList.h"
#include "module/comp/InputBg.h"
#include "module/comp/Panels.h"
#include "module/comp/TextInput.h"
#include "module/msgBox/MsgBox.h"
#include "module/sub/TabScreen.h"
#include "net/ProtocolCode.h"
#include "net/RequestEvents.h"
#include "net/ServerEventType.h"
#include "net/protocol/Message.h"
#include "net/requests/MessageSender.h"
#include "utils/NumUtil.h"
#include "utils/Split.h"
#include "utils/TextUtil.h"

#include <array>
#include <charconv>
#include <string_view>

namespace
{

constexpr float left = 48;
constexpr float entryTop = 176;
constexpr float listTop = 294;
constexpr float hintTop = 674;
constexpr float hintHeight = 34;

// Invitations are mails of their own kind.
constexpr int invitationType = 7;
constexpr int invitationSubtype = 9;
constexpr int firstPage = 0;

/// A piece of a hint: an interface text, or a level as it stands.
struct HintPiece
{
    std::string_view text;
    bool isImportant = false;
};
using Hint = std::array<HintPiece, 5>;

constexpr std::array hints{
    Hint{{{"0113015"}, {"0113016", true}, {"0113017"}, {"Lv.1", true}, {"0113018"}}},
    Hint{{{"0113015"}, {"0113019", true}, {"0113020"}, {"Lv.3", true}}},
    Hint{{{"0113015"}, {"0113021", true}, {"0113022"}}},
    Hint{{{"0113023"}, {"Lv.5", true}}},
};

/// The title's pieces stand between apostrophes.
std::string pieceOf(std::string_view title, std::size_t index)
{
    const std::vector<std::string_view> pieces = split(title, '\'');
    return index < pieces.size() ? std::string(pieces[index]) : "";
}

int wholeNumber(const std::string& digits)
{
    int number = 0;
    const char* const end = digits.data() + digits.size();
    return std::from_chars(digits.data(), end, number).ptr == end ? number : 0;
}

} // namespace

FoundingPage::Invitation::Invitation(const Record& mailitem)
    : mail(mailitem), alliance(pieceOf(mail.title, 3)), allianceId(wholeNumber(pieceOf(mail.title, 7)))
{
}

void FoundingPage::initUI()
{
    View::initUI();
    addPagePanel(*this, TabScreen::pageTop);
    buildEntry();
    list = &addChild<ColumnList>(
        ColumnList::Settings{.top = listTop,
                             .height = 300,
                             .rowHeight = 85,
                             .columns = {{L("0113014"), 10, 206}, {"", 220, 114}},
                             .buildRow = [this](std::size_t index, ColumnRow& row) { buildRow(index, row); },
                             .hasPager = false,
                             .parchmentAbove = 0});
    buildImage("comp_hr_item", 24, list->bottom() + 4, 528);
    buildHints();
}

void FoundingPage::buildEntry()
{
    buildText({.text = L("0113013"),
               .area = {left, entryTop, 480, 28},
               .color = parchment::label,
               .align = TextAlign::left});
    constexpr float width = 310;
    constexpr float y = entryTop + 42;
    addChild<InputBg>(width, 44.F).setPosition(left, y);
    input = &buildInput(
        {.size = 22, .color = parchment::text, .maxChars = 20, .hAlign = engine::HorizontalAlign::left},
        {.area = {left + 12, y, width - 24, 44}, .name = "input_alliance"});
    createBtn = &buildButton({.picture = "comp_button_blue_153_69",
                              .caption = L("0113012"),
                              .x = 375,
                              .y = y - 12,
                              .name = "button_create"});
}

void FoundingPage::buildHints()
{
    float y = hintTop;
    for (const Hint& hint : hints)
    {
        std::vector<engine::TextRun> runs;
        for (const HintPiece& piece : hint)
        {
            const std::string text = L(piece.text);
            runs.push_back({.text = text.empty() ? std::string(piece.text) : text,
                            .color = piece.isImportant ? parchment::gain : parchment::text});
        }
        buildText({.area = {left, y, 480, hintHeight}, .align = TextAlign::left, .isOneLine = true})
            .setRuns(std::move(runs));
        y += hintHeight;
    }
    buildText({.text = L("0113024"), .area = {left, y + 24, 480, 60}, .size = 22, .color = parchment::value});
}

void FoundingPage::addListeners()
{
    View::addListeners();
    addListener(ServerEventType::USER_MAIL_LIST, this, &FoundingPage::onInvitations);
    addListener(ServerEventType::USER_MAIL_DELETE, this, &FoundingPage::onRefused);
    addListener(ServerEventType::CREATEALLIANCE, this, &FoundingPage::onFounded);
    addListener(ServerEventType::PROCESSALLIANCEINVITE, this, &FoundingPage::onJoined);
    addListener(refusalOf(ProtocolCode::ProcessAllianceInvite), this, &FoundingPage::askServer);
    addListener(refusalOf(ProtocolCode::DeleteMail), this, &FoundingPage::askServer);
}

void FoundingPage::askServer()
{
    MessageSender::ins().getMailListMsg(invitationType, invitationSubtype, firstPage);
}

// ---- Founding

void FoundingPage::found()
{
    const std::string name = regularName(input->text());
    if (name.empty())
    {
        MsgBox::ins().showMsg(L("0113025"));
        return;
    }
    MessageSender::ins().CreateAlliance(name);
}

void FoundingPage::onFounded(const Message& reply)
{
    if (reply.isSuccess())
    {
        enter(L("0113026"));
    }
}

/// The player has an alliance now.
void FoundingPage::enter(const std::string& news)
{
    sendEvent(PlugEventType::OPEN_HOME);
    MsgBox::ins().showMsg(news);
    AllianceLogic::reqMembership();
}

// ---- Invitations

/// The mailbox asks for its own lists meanwhile.
void FoundingPage::onInvitations(const Message& reply)
{
    if (!reply.isSuccess() || reply.getInt("type") != invitationType ||
        reply.getInt("subtype") != invitationSubtype)
    {
        return;
    }
    const std::vector<Record>& mails = reply.getList("mails");
    invitations = std::vector<Invitation>(mails.begin(), mails.end());
    list->fill(invitations.size());
}

void FoundingPage::buildRow(std::size_t index, ColumnRow& row)
{
    const Invitation& invitation = invitations[index];
    row.addText(0, invitation.alliance);
    row.addText(1, NumUtil::second2Date(invitation.mail.time), 18);
    addAnswers(row, index, invitation.alliance);
}

void FoundingPage::accept(const Invitation& invitation)
{
    constexpr int accepting = 0;
    accepted = invitation.alliance;
    MessageSender::ins().ProcessAllianceInvite(invitation.allianceId, accepting, "");
}

void FoundingPage::onJoined(const Message& reply)
{
    if (reply.isSuccess() && reply.getInt("id") != 0)
    {
        enter(L("0113147", accepted));
    }
}

void FoundingPage::refuse(const Invitation& invitation)
{
    MessageSender::ins().getDelMailMsg({invitation.mail.mailid}, firstPage);
}

void FoundingPage::onRefused(const Message& reply)
{
    if (reply.isSuccess())
    {
        askServer();
    }
}

void FoundingPage::onTriggered(Event& event)
{
    if (event.target == createBtn)
    {
        playTapSound();
        found();
        return;
    }
    if (const auto* const answer = ColumnRow::dataOf<RowAnswer>(event.target))
    {
        playTapSound();
        const Invitation& invitation = invitations.at(answer->index);
        answer->isYes ? accept(invitation) : refuse(invitation);
    }
}
