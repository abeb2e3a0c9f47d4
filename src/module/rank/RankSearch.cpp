/*
 * Turns what is typed into a request for the page of a ranking that holds it, by name or by place
 * as the radio buttons say. For alliances a name takes two steps: the server is asked for the
 * alliance, and the rank in its answer gives the page. The pages themselves aren't handled here;
 * the screen calls searchIn when the ranking changes and reads sought to scroll to the entry.
 */
#include "module/rank/RankSearch.h"

#include "module/comp/InputBg.h"
#include "module/comp/SelectGroup.h"
#include "module/comp/TextInput.h"
#include "module/rank/RankChoice.h"
#include "module/rank/Ranklogic.h"
#include "net/ProtocolCode.h"
#include "net/ServerEventType.h"
#include "net/protocol/Message.h"
#include "net/requests/MessageSender.h"
#include "utils/Names.h"
#include "utils/TextUtil.h"

namespace
{

constexpr int byName = 0; ///< In the order of the radio buttons.

} // namespace

void RankSearch::initUI()
{
    View::initUI();
    constexpr float choiceWidth = 104;
    const std::vector<RankChoice::Line> ways{{"0109010", "search_by_name"}, {"0109011", "search_by_rank"}};
    searchBar = &addChild<RankChoice>(ways, choiceWidth).radios();
    // Set before the listener is added and without an event, because searchChange would use `t`,
    // which doesn't exist yet.
    searchBar->setIndex(byName, Announce::no);
    searchBar->addEventListener(UiEvent::change, this, &RankSearch::searchChange);
    constexpr float entryX = 2 * choiceWidth + 4;
    addChild<InputBg>(208.F, 44.F).setPosition(entryX, 3);
    t = &buildInput({.size = 26, .color = parchment::text, .maxChars = 20},
                    {.area = {entryX + 4, 4, 200, 41}, .name = "input_search"});
    cancelBtn = &buildButton({.picture = "button_delete_red", .x = entryX + 214, .name = "button_clear"});
    searchBtn = &buildButton({.picture = "comp_button_search", .x = entryX + 268, .name = "button_search"});
}

void RankSearch::addListeners()
{
    View::addListeners();
    addListener(ServerEventType::GETALLIANCEINFO, this, &RankSearch::onAlliance);
}

void RankSearch::searchIn(int ranking)
{
    cuP = ranking;
    clear();
}

void RankSearch::showEntry(bool isShown)
{
    // Only the text field is hidden; its text and the buttons stay.
    t->setVisible(isShown);
}

const std::string& RankSearch::sought() const
{
    return t->text();
}

void RankSearch::searchChange(Event& event)
{
    event.stop(); // The screen around has tabs of its own.
    clear();
}

void RankSearch::clear()
{
    t->setText("");
    // An answer still on its way is ignored from now on, so it can't turn pages after the ranking
    // or the way of searching has changed.
    wantedAlliance.clear();
}

void RankSearch::onTriggered(Event& event)
{
    if (event.target == cancelBtn)
    {
        playTapSound();
        clear();
    }
    else if (event.target == searchBtn)
    {
        playTapSound();
        cuP == ProtocolCode::GetAllianceList ? searchAlliance() : search();
    }
}

void RankSearch::search()
{
    constexpr int anyOrder = 0;
    constexpr int findName = 102;
    if (searchBar->selectIndex() == byName)
    {
        MessageSender::ins().GetUserRank(cuP, findName, 1, regularName(t->text()));
    }
    else
    {
        Ranklogic::reqPage(cuP, anyOrder, t->number());
    }
}

/// Their list knows only places, so the server tells that of a name first.
void RankSearch::searchAlliance()
{
    if (searchBar->selectIndex() == byName)
    {
        constexpr int unknownId = 0;
        wantedAlliance = t->text();
        MessageSender::ins().GetAllianceInfo(unknownId, t->text());
    }
    else
    {
        // Place 37 is on page 4, which is asked for by its first place, 31.
        Ranklogic::reqPage(cuP, 0, RankPages::firstPlace(RankPages::pageOf(t->number())));
    }
}

/// The cards of lords ask for alliances, too.
void RankSearch::onAlliance(const Message& reply)
{
    const Record& info = reply.getRecord("info");
    // An empty name means that no search is running.
    if (!wantedAlliance.empty() && reply.isSuccess() && isSameName(info.getText("name"), wantedAlliance))
    {
        // Forgotten before the page is asked for, so that a card of the same alliance doesn't turn
        // the page later.
        wantedAlliance.clear();
        Ranklogic::reqPage(cuP, 0, RankPages::firstPlace(RankPages::pageOf(info.getInt("rank"))));
    }
}
