/*
 * Shows an alliance's introduction and announcement to its members and lets officers change them.
 * A mask in the request tells which of the two texts are meant, and change then compares the
 * chosen text with the stored one, so that just a real difference is saved and noted in the
 * journal.
 */
#include "server/features/alliances/Texts.h"

#include "server/features/alliances/Journal.h"
#include "server/features/alliances/Membership.h"

namespace practice
{

namespace
{

// Bits that can be combined: a mask of 3 changes both texts, and 0 changes neither.
enum Mask
{
    introduction = 1,
    announcement = 2
};

/// The game always sends both, changed or not.
void change(Call& call, Alliance& alliance, std::string& text, std::string_view field, Event event)
{
    // The text is a reference to the alliance's own field, so the assignment below is what stores
    // it. An equal text leaves the journal alone.
    const std::string& wish = call.request.getText(field);
    if (text != wish)
    {
        text = wish;
        note(call.world, alliance, event, {.source = call.lord.name});
    }
}

} // namespace

void showTexts(Call& call)
{
    const Alliance& alliance = ownAlliance(call, Refusal::noAllianceWithTexts);
    call.reply.body.set("id", alliance.id)
        .set("desc", alliance.introduction)
        .set("info", alliance.announcement);
}

void changeTexts(Call& call)
{
    Alliance& alliance =
        ledAlliance(call, Refusal::noAllianceToDescribe, Member::viceHost, Refusal::onlyOfficersDescribe);
    const int mask = call.request.getInt("mask");
    // The bits are tested one by one, not as alternatives, because a single request may carry
    // both.
    if ((mask & introduction) != 0)
    {
        change(call, alliance, alliance.introduction, "desc", Event::changedIntroduction);
    }
    if ((mask & announcement) != 0)
    {
        change(call, alliance, alliance.announcement, "info", Event::changedAnnouncement);
    }
}

} // namespace practice
