/*
 * Keeps each lord's mailbox as one vector, oldest mail first, in which the type of a mail tells
 * its list. A letter passes the checks in sendMail or sendToAlliance, leaves a copy with its
 * writer in keepCopy, and reaches other lords through deliver, which also pushes the new unread
 * counts; a neighbour gets it through thinkOfAnswer instead. Gifts leave the mailbox through
 * takeOut, which pays their prizes. Invitations are fetched from the alliances when asked for.
 * Paging and the dropping of old mails both rely on new mails being added at the end.
 */
#include "server/features/Mails.h"

#include "conf/GameDefine.h"
#include "net/ProtocolCode.h"
#include "server/features/Heroes.h"
#include "server/features/Neighbours.h"
#include "server/features/Penfriends.h"
#include "server/features/Prizes.h"
#include "server/features/alliances/Admission.h"
#include "server/features/alliances/Alliance.h"
#include "server/game/Letters.h"
#include "server/world/Fate.h"
#include "server/world/Players.h"
#include "utils/Commas.h"

#include <nlohmann/json.hpp>

#include <algorithm>
#include <array>
#include <ranges>
#include <utility>

namespace practice
{

namespace
{

constexpr std::size_t mailsOnPage = 10;
constexpr int mostLetters = 100; ///< In each list.

constexpr std::string_view king = "The king";

/// The letters that a host has written to the whole alliance on one day.
struct Circulars
{
    std::int64_t day = 0;
    int count = 0;

    SAVED_FIELDS(Circulars, day, count)
};

// Gives the stored vector itself, so changes through it stay with the lord. Adding or erasing
// mails can invalidate references to single ones.
std::vector<Mail>& mailsOf(Lord& lord)
{
    return lord.states.get<Mails>().mails;
}

void start(World& world, Lord& lord)
{
    constexpr int fastTrack = 156;
    deliver(world, lord,
            {.name = std::string(steward),
             .title = "Welcome home",
             .content =
                 "The roof leaks only where it rains. Build a Cottage first, and people will come.\n\n"
                 "Outpost, the little town next door, is yours, too: your grandmother won it at cards. "
                 "The friends on your list are her old neighbors, and they answer letters."});
    deliver(world, lord,
            gift("For your new house",
                 "Every new lord gets help from the palace: masons who don't mind working late.",
                 {{GameDefine::AwardType_Item, fastTrack, 2}}, king));
    // The remainder spreads new lords over the neighbours of their own zone: lords whose ids
    // follow one another hear from different ones. When no such lord is found, the letter is left
    // out.
    if (const Lord* const neighbour =
            world.findLord(neighbourId(zoneOf(lord.id), lord.id % neighboursInZone)))
    {
        deliver(world, lord,
                {.name = neighbour->name,
                 .title = "A question",
                 .content = "Welcome to the neighborhood! Tell me, do you let your chickens sleep inside "
                            "the wall or outside?"});
    }
}

/// Years of letters, with two gifts among them that nobody has claimed yet.
void grow(World& world, Lord& lord)
{
    constexpr int letters = 24;
    constexpr int benno = 400;
    constexpr std::array subjects{
        "The harvest",     "Your goat is in my garden again", "The bridge needs new planks",
        "About the feast", "Wolves in the north wood",        "A recipe for pea soup"};
    const std::int64_t now = world.now;
    std::vector<Mail>& mails = mailsOf(lord);
    for (int number = 0; number < letters; ++number)
    {
        constexpr std::int64_t day = 24 * 3600;
        const Lord* const neighbour = world.findLord(neighbourId(zoneOf(lord.id), number));
        if (!neighbour)
        {
            continue;
        }
        // The clock itself is set back, because deliver stamps mails with world.now. Letter 0 is
        // dated 24 days ago and letter 23 yesterday, so the mailbox stays in order of time.
        world.now = now - (letters - number) * day;
        const std::string subject = subjects[number % subjects.size()];
        mails.push_back({.id = world.nextId(),
                         .type = Mail::sent,
                         .name = neighbour->name,
                         .title = subject,
                         .content = "Dear " + neighbour->name + ", we should talk about this soon.",
                         .time = world.now,
                         .isRead = true});
        writeAnswer(world, lord, {neighbour->name, subject, world.now});
        // Counts on writeAnswer having left the answer as the last mail. Answers 0 to 19 are
        // marked as read, and the last four, 20 to 23, stay unread.
        mails.back().isRead = number < letters - 4;
    }
    // Back to the present before the gift is delivered, or it and all that follows would be dated
    // yesterday.
    world.now = now;
    deliver(world, lord,
            gift("A hero for an old friend", "He asked for a town with a good bakery. I thought of you.",
                 {{GameDefine::AwardType_Hero, benno}, {GameDefine::AwardType_Coin, 0, 5000}}, king));
}

Record describe(const Mail& mail)
{
    return Record::defaults("mailitem")
        .set("mailid", mail.id)
        .set("id", mail.id)
        .set("smailid", std::to_string(mail.id))
        .set("name", mail.name)
        .set("title", mail.title)
        .set("time", mail.time)
        .set("status", mail.isRead ? 1 : 0)
        .set("type", mail.type)
        .set("subtype", mail.subtype);
}

// Takes the very value type of the map in countUnread, const key included, so no pair is copied
// for the call.
Record describeCount(const std::pair<const int, int>& unread)
{
    return Record::defaults("unreadnum").set("type", unread.first).set("count", unread.second);
}

/// Pages are counted from zero, and the newest mail comes first.
void listMails(Call& call)
{
    const int type = call.request.getInt("type");
    // A negative page becomes 0, since the product is unsigned and would wrap to a huge number.
    // Page 2 starts at mail 20.
    const std::size_t first = std::max(call.request.getInt("pos"), 0) * mailsOnPage;
    std::vector<Record> page;
    std::size_t total = 0;
    const std::vector<Mail> invitations = invitationsTo(call.world, call.lord);
    // Both sides are named vectors, so the reference binds without a copy, and the local list of
    // invitations outlives its use below.
    const std::vector<Mail>& mails = type == Mail::invitation ? invitations : mailsOf(call.lord);
    for (const Mail& mail : mails | std::views::reverse)
    {
        if (mail.type != type)
        {
            continue;
        }
        // Here total is the number of newer mails of this type. For page 1, numbers 0 to 9 are
        // passed over and 10 to 19 are taken. The loop then runs on, as the reply needs the full
        // count.
        if (total >= first && page.size() < mailsOnPage)
        {
            page.push_back(describe(mail));
        }
        ++total;
    }
    call.reply.body.set("total", total)
        .set("type", type)
        .set("subtype", call.request.getInt("subtype"))
        .set("pos", call.request.getInt("pos"))
        .set("mails", std::move(page));
}

void readMail(Call& call)
{
    std::vector<Mail>& mails = mailsOf(call.lord);
    const auto mail = std::ranges::find(mails, call.request.body.getNumber("id"), &Mail::id);
    require(mail != mails.end(), Refusal::noSuchMail);
    // Set before the mail is described, so that the reply already shows it as read.
    mail->isRead = true;
    call.reply.body.set("mail", Record::defaults("mailinfo")
                                    .set("mailitem", describe(*mail))
                                    .set("content", mail->content)
                                    .set("attack", ""));
}

bool isNamed(const Call& call, const Mail& mail)
{
    return std::ranges::count(call.request.body.getNumbers("ids"), mail.id) > 0;
}

void markAsRead(Call& call)
{
    for (Mail& mail : mailsOf(call.lord))
    {
        // Never makes a read mail unread. Ids that fit no mail are ignored.
        mail.isRead = mail.isRead || isNamed(call, mail);
    }
}

/// Takes letters out of the mailbox and pays the gifts in them: all of them or, while a hero finds no seat,
/// none.
template<class IsMeant>
std::size_t takeOut(Call& call, IsMeant isMeant)
{
    std::vector<Mail>& mails = mailsOf(call.lord);
    std::vector<Prize> prizes;
    // The filter runs here and again in the erasing below, so it must give the same answer for a
    // mail both times. The prizes are copied, as their mails are gone before they are paid.
    for (const Mail& mail : mails | std::views::filter(isMeant))
    {
        prizes.insert(prizes.end(), mail.prizes.begin(), mail.prizes.end());
    }
    // Stands before the first change, so a refusal leaves the mailbox and the gifts as they were.
    require(hasSeatsFor(call.lord, prizes), Refusal::noSeatForGift);
    const std::size_t count = std::erase_if(mails, isMeant);
    grantAll(call.world, call.lord, prizes); // Last, as it may bring new letters.
    return count;
}

void deleteMails(Call& call)
{
    // A deleted gift is paid, too, not lost. The same ids then go to the invitations, which are
    // not in the mailbox, and the reply counts both. If the gifts are refused, no invitation is
    // declined.
    const std::size_t count = takeOut(call, [&call](const Mail& mail) { return isNamed(call, mail); });
    call.reply.body.set(
        "count", count + declineInvitations(call.world, call.lord, call.request.body.getNumbers("ids")));
}

/// For every list, also where nothing waits: the game would go on showing the count of another one.
std::vector<Record> countUnread(const std::vector<Mail>& mails)
{
    // Two unread letters and nothing else give 0 for sent, 2 for received and 0 for report, in
    // this order, as the map sorts by type. A mail of a further type adds a record of its own.
    std::map<int, int> counts{{Mail::sent, 0}, {Mail::received, 0}, {Mail::report, 0}};
    for (const Mail& mail : mails)
    {
        counts[mail.type] += mail.isRead ? 0 : 1;
    }
    std::vector<Record> records;
    std::ranges::transform(counts, std::back_inserter(records), describeCount);
    return records;
}

void showUnread(Call& call)
{
    call.reply.body.set("mails", countUnread(mailsOf(call.lord)));
}

/// Nobody reads the hundredth.
void dropOld(std::vector<Mail>& mails, Mail::Type type)
{
    // The first match is the oldest, since new mails go to the end. One call removes one mail at
    // most, so it has to follow each addition: the 101st pushes out the first.
    if (std::ranges::count(mails, type, &Mail::type) > mostLetters)
    {
        mails.erase(std::ranges::find(mails, type, &Mail::type));
    }
}

/// Keeps a copy for who wrote the letter. Replies to replies get longer subjects each time, and no message
/// has room for ten endless ones.
Mail keepCopy(Call& call, const std::string& receiver)
{
    constexpr int longestTitle = 200;
    // Both texts are cut here, and the callers send on what this copy holds, so writer and reader
    // see the same. It is returned by value, because dropOld may move or erase mails in the
    // vector.
    const Mail letter{.id = call.world.nextId(),
                      .type = Mail::sent,
                      .name = receiver,
                      .title = firstLetters(call.request.getText("title"), longestTitle),
                      .content = firstLetters(call.request.getText("content"), longestLetter),
                      .time = call.world.now,
                      .isRead = true};
    mailsOf(call.lord).push_back(letter);
    dropOld(mailsOf(call.lord), Mail::sent);
    // The id of the writer's copy. The reader's mail gets another one in deliver.
    call.reply.body.set("mailid", letter.id);
    countDeed(call.world, call.lord, Deed::sendMail);
    return letter;
}

bool hasRoom(Lord& reader)
{
    // With 99 received mails there is room, with 100 there is none. Gifts count here as well, but
    // deliver does not ask, so they can bring the list above 100.
    return std::ranges::count(mailsOf(reader), Mail::received, &Mail::type) < mostLetters;
}

/// To all members, whatever name stands on the letter.
void sendToAlliance(Call& call)
{
    constexpr int mostInADay = 5;
    const Alliance* const alliance = allianceOf(call.world, call.lord);
    require(alliance, Refusal::noAllianceToWriteTo);
    require(alliance->hostId() == call.lord.id, Refusal::onlyHostWritesToAll);
    Circulars& sent = call.lord.states.get<Circulars>();
    const std::int64_t today = dayOf(call.world);
    // The count holds for one day only. After five letters on day 10 the sixth is refused; on day
    // 11 the count starts at 0 again. A letter counts once, however many members read it.
    sent = sent.day == today ? sent : Circulars{.day = today};
    require(sent.count < mostInADay, Refusal::enoughAllianceMail);
    ++sent.count;
    const Mail letter = keepCopy(call, alliance->name);
    for (const Member& member : alliance->members)
    {
        Lord* const reader = call.world.findLord(member.lord);
        // A full mailbox only leaves that member out, where sendMail would refuse the letter: one
        // reader must not stop it for the others.
        if (reader && reader != &call.lord && !isNeighbour(reader->id) && hasRoom(*reader))
        {
            deliver(call.world, *reader,
                    {.name = call.lord.name, .title = letter.title, .content = letter.content});
        }
    }
}

void sendMail(Call& call)
{
    constexpr int toAlliance = 2;
    if (call.request.getInt("type") == toAlliance)
    {
        sendToAlliance(call);
        return;
    }
    Lord* const receiver = call.world.findLord(zoneOf(call.lord.id), call.request.getText("name"));
    require(receiver, Refusal::noLordOfThatName);
    require(receiver != &call.lord, Refusal::mailToOneself);
    require(hasRoom(*receiver), Refusal::inboxFull);
    // From here on nothing is refused, so no copy stays behind for a letter that was not sent. It
    // bears the name of the lord found, not the text of the request.
    const Mail letter = keepCopy(call, receiver->name);
    // Has to branch off here, as deliver drops what is sent to a neighbour.
    if (isNeighbour(receiver->id))
    {
        thinkOfAnswer(call.world, call.lord, letter);
        return;
    }
    deliver(call.world, *receiver,
            {.name = call.lord.name, .title = letter.title, .content = letter.content});
}

void claimGift(Call& call)
{
    const std::int64_t id = call.request.body.getNumber("mailid");
    // Claiming removes the whole mail, so a second claim finds nothing and is refused. The subtype
    // is tested as well, or this request could remove an ordinary letter.
    require(takeOut(call, [id](const Mail& mail) { return mail.id == id && mail.subtype == Mail::gift; }) > 0,
            Refusal::noSuchMail);
}

/// /operator/mail?lord=Wendel&text=Well+done&type=4&id=156&count=2 sends a gift, without a type a letter.
void sendByOperator(const WebCall& call)
{
    constexpr std::string_view title = "News from the palace";
    const std::string text = call.text("text");
    deliver(call.world, call.lord(),
            call.text("type").empty()
                ? Mail{.name = std::string(herald), .title = std::string(title), .content = text}
                : gift(title, text, {prizeIn(call)}));
}

} // namespace

Mail gift(std::string_view title, std::string_view text, std::vector<Prize> prizes, std::string_view sender)
{
    std::string content(text);
    for (const Prize& prize : prizes)
    {
        // The address tells the first prize from the others. Prizes A, twice, and B add "Your
        // gift: A * 2, B" below the text; a count of 1 is not written.
        content += &prize == &prizes.front() ? "\n\nYour gift: " : ", ";
        content += describe(prize).getText("info");
        content += prize.count > 1 ? " * " + withCommas(prize.count) : "";
    }
    // The content of a gift is a JSON object with the text under "desc", while other mails hold
    // plain text. The text must be valid UTF-8, or dump throws. The type stays at received.
    return {.subtype = Mail::gift,
            .name = std::string(sender),
            .title = std::string(title),
            .content = nlohmann::json{{"desc", content}}.dump(),
            .prizes = std::move(prizes)};
}

void deliver(World& world, Lord& lord, Mail mail)
{
    if (isNeighbour(lord.id))
    {
        return;
    }
    // Replaces whatever id and time the caller has set.
    mail.id = world.nextId();
    mail.time = world.now;
    mailsOf(lord).push_back(std::move(mail));
    // Only reports make room for themselves here. Sent letters are trimmed in keepCopy, and
    // received mails are not dropped at all, so a gift waits until it is claimed or deleted.
    dropOld(mailsOf(lord), Mail::report);
    Message counts = Message::reply(ProtocolCode::GetMailUnRead);
    counts.body.set("mails", countUnread(mailsOf(lord)));
    world.push(lord, std::move(counts));
}

Feature mails()
{
    return {.name = "mails",
            .answers = {{ProtocolCode::SendMail, sendMail},
                        {ProtocolCode::DeleteMail, deleteMails},
                        {ProtocolCode::GetMailDetails, readMail},
                        {ProtocolCode::GetMailList, listMails},
                        {ProtocolCode::SetMailRead, markAsRead},
                        {ProtocolCode::GetMailUnRead, showUnread},
                        {ProtocolCode::GetSystemMailPrize, claimGift}},
            .start = start,
            .grow = grow,
            .commands = {{"mail", sendByOperator}}};
}

} // namespace practice
