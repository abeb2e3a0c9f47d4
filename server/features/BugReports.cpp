/*
 * Takes bug reports from a web form and keeps them with the world's saved states. receive hands
 * the call to keep, which checks the fields, stores the report or finds a reason against it, and
 * the page answers with that result as a number. A second page shows a fixed text as the meeting
 * place.
 */
#include "server/features/BugReports.h"

#include <nlohmann/json.hpp>

#include <algorithm>

namespace practice
{

namespace
{

struct BugReport
{
    std::string player; ///< The lord's id, and their name.
    std::string name;
    std::string title;
    std::string detail;
    std::string mail;
    std::string moment; ///< When it happened, in the player's words.
    std::int64_t day = 0;

    SAVED_FIELDS(BugReport, player, name, title, detail, mail, moment, day)
};

struct BugReports
{
    std::vector<BugReport> reports;

    SAVED_FIELDS(BugReports, reports)
};

/// The game has a text for each refusal.
enum Result
{
    received = 0,
    wordsMissing = -101,
    wrongMail = -102,
    enoughToday = -103
};

bool isMailAddress(std::string_view mail)
{
    const std::size_t at = mail.find('@');
    return at != std::string_view::npos && at > 0 && mail.find('@', at + 1) == std::string_view::npos &&
           mail.find('.', at + 2) < mail.size() - 1;
}

Result keep(const WebCall& call)
{
    constexpr int mostInDay = 3;
    std::vector<BugReport>& reports = call.world.states.get<BugReports>().reports;
    const BugReport report{.player = call.text("UserID"),
                           .name = call.text("UserName"),
                           .title = call.text("Title"),
                           .detail = call.text("Detail"),
                           .mail = call.text("Email"),
                           .moment = call.text("OpenTime"),
                           .day = dayOf(call.world)};
    // Title and detail are required and the address is checked below; the other fields may be
    // empty.
    if (report.title.empty() || report.detail.empty())
    {
        return wordsMissing;
    }
    if (!isMailAddress(report.mail))
    {
        return wrongMail;
    }
    // Only stored reports count, so a refused one doesn't use up the day. With three of the same
    // player and day in the list, the fourth is turned away.
    if (std::ranges::count_if(reports, [&report](const BugReport& earlier)
                              { return earlier.player == report.player && earlier.day == report.day; }) >=
        mostInDay)
    {
        return enoughToday;
    }
    reports.push_back(report);
    return received;
}

WebPage receive(const WebCall& call)
{
    // The library writes a plain enum as its number, so a stored report gives {"ret":0}.
    return {nlohmann::json{{"ret", keep(call)}}.dump(), "application/json"};
}

WebPage showMeeting(const WebCall&)
{
    return {"<!doctype html><title>Practice Meadow</title><h1>The players' meeting place</h1>"
            "<p>A real server's players would meet here. On this one there is only you.</p>"};
}

} // namespace

Feature bugReports()
{
    return {.name = "bugReports", .pages = {{"/bug/bug", receive}, {"/meeting", showMeeting}}};
}

} // namespace practice
