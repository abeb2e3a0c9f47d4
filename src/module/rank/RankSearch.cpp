#include "module/rank/RankSearch.h"

#include "engine/text/Letters.h"
#include "module/comp/InputBg.h"
#include "module/comp/RadioLines.h"
#include "module/comp/TextInput.h"
#include "module/rank/Ranklogic.h"
#include "net/ProtocolCode.h"
#include "net/ServerEventType.h"
#include "net/protocol/Message.h"
#include "net/requests/MessageSender.h"
#include "utils/TextUtil.h"

#include <algorithm>
#include <utility>

namespace
{

constexpr int byName = 0; ///< In the order of the radio buttons.

} // namespace

void RankSearch::initUI()
{
    View::initUI();
    constexpr Point choice{104, height};
    const std::vector<RadioLine> lines{{"search_by_name", {0, 0, choice.x, choice.y}},
                                       {"search_by_rank", {choice.x, 0, choice.x, choice.y}}};
    searchBar = &addRadios(*this, lines);
    searchBar->setIndex(byName, Announce::no);
    searchBar->addEventListener(UiEvent::change, this, &RankSearch::searchChange);
    for (const auto& [textId, line] : {std::pair("0109010", 0), {"0109011", 1}})
    {
        buildText({.text = L(textId),
                   .area = {lines[line].area.x + 42, 0, choice.x - 46, choice.y},
                   .size = 18,
                   .color = wood::text,
                   .align = TextAlign::left,
                   .isOneLine = true});
    }
    constexpr float entryX = 2 * choice.x + 4;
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
    t->setVisible(isShown);
}

void RankSearch::searchChange(Event& event)
{
    event.stop(); // The screen around has tabs of its own.
    clear();
}

void RankSearch::clear()
{
    t->setText("");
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
        wantedAlliance = engine::toLowerCase(t->text());
        MessageSender::ins().GetAllianceInfo(unknownId, t->text());
    }
    else
    {
        Ranklogic::reqPage(cuP, 0, RankPages::firstPlace(RankPages::pageOf(t->number())));
    }
}

/// The cards of lords ask for alliances, too.
void RankSearch::onAlliance(const Message& reply)
{
    const Record& info = reply.getRecord("info");
    if (!wantedAlliance.empty() && reply.isSuccess() &&
        engine::toLowerCase(info.getText("name")) == wantedAlliance)
    {
        wantedAlliance.clear();
        Ranklogic::reqPage(cuP, 0, RankPages::firstPlace(RankPages::pageOf(info.getInt("rank"))));
    }
}
