#include "server/features/Mails.h"

#include "net/ProtocolCode.h"

#include <algorithm>
#include <ranges>
#include <utility>

namespace practice
{

namespace
{

constexpr std::size_t mailsOnPage = 10;

std::vector<Mail>& mailsOf(Lord& lord)
{
    return lord.states.get<Mails>().mails;
}

void welcome(World& world, Lord& lord)
{
    deliver(world, lord,
            {.name = "Your steward",
             .title = "Welcome home",
             .content = "The roof leaks only where it rains. Build a Cottage first, and people will come."});
}

Record describe(const Mail& mail)
{
    return Record::defaults(*Schema::ins().find("mailitem"))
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

Record describeCount(const std::pair<const int, int>& unread)
{
    return Record("unreadnum").set("ver", 1).set("type", unread.first).set("count", unread.second);
}

/// Pages are counted from zero, and the newest mail comes first.
void listMails(Call& call)
{
    const int type = call.request.getInt("type");
    const std::size_t first = std::max(call.request.getInt("pos"), 0) * mailsOnPage;
    std::vector<Record> page;
    std::size_t total = 0;
    for (const Mail& mail : mailsOf(call.lord) | std::views::reverse)
    {
        if (mail.type != type)
        {
            continue;
        }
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
    mail->isRead = true;
    call.reply.body.set("mail", Record("mailinfo")
                                    .set("ver", 1)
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
        mail.isRead = mail.isRead || isNamed(call, mail);
    }
}

void deleteMails(Call& call)
{
    call.reply.body.set("count", std::erase_if(mailsOf(call.lord),
                                               [&call](const Mail& mail) { return isNamed(call, mail); }));
}

void countUnread(Call& call)
{
    std::map<int, int> counts;
    for (const Mail& mail : mailsOf(call.lord))
    {
        counts[mail.type] += mail.isRead ? 0 : 1;
    }
    std::vector<Record> records;
    std::ranges::transform(counts, std::back_inserter(records), describeCount);
    call.reply.body.set("mails", std::move(records));
}

void sendMail(Call& call)
{
    constexpr int personal = 1;
    const std::string& name = call.request.getText("name");
    require(call.request.getInt("type") == personal, Refusal::noAllianceToWriteTo);
    require(name != call.lord.name, Refusal::mailToOneself);
    Lord* const receiver = call.world.findLord(zoneOf(call.lord.id), name);
    require(receiver, Refusal::noLordOfThatName);
    Mail mail{.id = call.world.nextId(),
              .type = Mail::sent,
              .name = name,
              .title = call.request.getText("title"),
              .content = call.request.getText("content"),
              .time = call.world.now,
              .isRead = true};
    mailsOf(call.lord).push_back(mail);
    call.reply.body.set("mailid", mail.id);
    countDeed(call.world, call.lord, Deed::sendMail);
    mail.type = Mail::received;
    mail.name = call.lord.name;
    mail.isRead = false;
    mailsOf(*receiver).push_back(mail);
}

/// They are long, and nobody reads the hundredth.
void dropOldReports(std::vector<Mail>& mails)
{
    constexpr int most = 100;
    if (std::ranges::count(mails, Mail::report, &Mail::type) > most)
    {
        mails.erase(std::ranges::find(mails, Mail::report, &Mail::type));
    }
}

} // namespace

void deliver(World& world, Lord& lord, Mail mail)
{
    if (!isNeighbour(lord.id))
    {
        mail.id = world.nextId();
        mail.time = world.now;
        mailsOf(lord).push_back(std::move(mail));
        dropOldReports(mailsOf(lord));
    }
}

Feature mails()
{
    return {.name = "mails",
            .answers = {{ProtocolCode::SendMail, sendMail},
                        {ProtocolCode::DeleteMail, deleteMails},
                        {ProtocolCode::GetMailDetails, readMail},
                        {ProtocolCode::GetMailList, listMails},
                        {ProtocolCode::SetMailRead, markAsRead},
                        {ProtocolCode::GetMailUnRead, countUnread}},
            .start = welcome};
}

} // namespace practice
