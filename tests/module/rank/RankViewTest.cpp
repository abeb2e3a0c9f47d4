/*
 * Drives the ranking screen by its tabs, orders, pager and search field, and reads the requests
 * that it sends. Pages hold ten places and are counted from 0 in replies, while a request names
 * the first place it wants: page 2 begins at 21. A reply decides which list is on show, and the
 * pager then turns that list. Alliances go through requests of their own, with "index" as the
 * first place. Requests are taken from the server in order, so a test has to take the one for the
 * first page before it looks at later ones.
 */
#include "conf/LogicEventType.h"
#include "conf/PlugEventType.h"
#include "module/alliance/AllianceFixture.h"
#include "module/comp/SelectGroup.h"
#include "module/comp/TextInput.h"
#include "module/comp/TurnPageLogic.h"
#include "module/rank/RankPlug.h"
#include "module/rank/RankTipsView.h"
#include "module/rank/Ranklogic.h"

#include <limits>
#include <tuple>

namespace
{

class RankViewTest : public AllianceFixture
{
protected:
    void SetUp() override
    {
        AllianceFixture::SetUp();
        for (const char* picture : {"comp_button_plate_up_106_51", "comp_button_plate_down_106_51"})
        {
            pictures.addTexture(picture, Texture::fromColor(106, 51));
        }
        // Both have to listen before OPEN_RANK is sent, as the event reaches those who are
        // registered at that moment.
        Ranklogic::ins().listen();
        RankPlug::ins().listen();
        Notifier::ins().sendEvent(PlugEventType::OPEN_RANK);
    }

    /// Lets the screen arrive, which has asked for its first page.
    void enter()
    {
        engine::FrameClock::ins().advance(1);
        server.request();
    }

    // Touches the button 10 from its left edge and halfway down, with the position taken on the
    // stage, wherever its parents have put it.
    void choose(std::string_view choice)
    {
        DisplayObject& button = *stage->findByName(choice);
        const Rect area = button.bounds(stage.get());
        for (const TouchPhase phase : {TouchPhase::began, TouchPhase::ended})
        {
            stage->touch(1, phase, {area.x + 10, area.y + area.height / 2});
        }
    }

    // Sends the pager's event directly, so a turn reaches the screen even when the matching button
    // is closed.
    static void turn(std::string_view pagerEvent) { Notifier::ins().sendEvent(pagerEvent); }

    /// A page with one lord or hero on it.
    static Message page(int code, int total, int number, int order = 0)
    {
        const bool isHero = code == ProtocolCode::GetHeroRank;
        // The hero list names its record and fields differently from the other lists. The place
        // follows from the page: page 4 starts at 4 * 10 + 1 = 41.
        Record entry(isHero ? "herorankinfo" : "rankitem2");
        entry.set("seq", number * 10 + 1).set(isHero ? "username" : "name", "Sigrun");
        entry.set(isHero ? "userid" : "id", 8);
        Message reply = Message::reply(code);
        reply.body.set("total", total).set("pagenum", number).set("items", std::vector{entry});
        if (isHero)
        {
            reply.body.set("type", order);
        }
        return reply;
    }

    /// What the game asks for: code, type, key and name.
    std::tuple<int, int, int, std::string> question()
    {
        const Message request = server.request();
        return {request.head.id, request.getInt("type"), request.getInt("key"), request.getText("name")};
    }

    bool isOpen(std::string_view button) const { return stage->findByName(button)->isTouchable(); }
    TextInput& entry() const { return find<TextInput>("input_search"); }
};

} // namespace

TEST_F(RankViewTest, beginsWithPrestigeAndLeadsToCards)
{
    EXPECT_EQ(question(), std::tuple(1031, 101, 1, ""));
    turn(TurnPageLogic::LASTPAGE);
    EXPECT_TRUE(isSilent()) << "nothing is there yet";
    answer(page(1031, 3, 0));
    EXPECT_EQ(textOf("page_text"), "1/1");
    press("lord_Sigrun");
    EXPECT_EQ(server.request().getInt("id"), 8);

    Message lord = Message::reply(ProtocolCode::GetPlayerInfo);
    lord.body.set("simpleplayer", Record("simpleplayer").set("id", 8));
    answer(lord);
    EXPECT_TRUE(isShown("card_mail"));
    // The search field is out of sight while the card is open and comes back once it has closed.
    EXPECT_FALSE(entry().isVisible());
    press("button_close");
    engine::FrameClock::ins().advance(1);
    EXPECT_TRUE(entry().isVisible());
}

TEST_F(RankViewTest, asksForWhatIsChosen)
{
    enter();
    struct Case
    {
        const char* choice;
        int code;
        int type;
    };
    // The lords' lists ask with type 101; heroes and equipment put the chosen order there and
    // begin with 0. An order keeps the code of its tab: order_agility still asks 1047, now with
    // type 3.
    for (const Case& c :
         {Case{"tab_population", 1030, 101}, Case{"tab_wealth", 1038, 101}, Case{"tab_attack", 1033, 101},
          Case{"tab_defence", 1032, 101}, Case{"tab_hero", 1047, 0}, Case{"order_agility", 1047, 3},
          Case{"tab_equipment", 1048, 0}, Case{"order_speed", 1048, 2}, Case{"tab_prestige", 1031, 101}})
    {
        SCOPED_TRACE(c.choice);
        choose(c.choice);
        EXPECT_EQ(question(), std::tuple(c.code, c.type, 1, ""));
        EXPECT_TRUE(isSilent());
    }
    choose("tab_alliance");
    const Message request = server.request();
    EXPECT_EQ(request.head.id, ProtocolCode::GetAllianceList);
    EXPECT_EQ(request.getInt("index"), 1);
}

TEST_F(RankViewTest, turnsThePagesOfTheListOnShow)
{
    enter();
    // Nobody has chosen the hero tab, yet this reply puts its list and order 2 on show, so the
    // next page is asked for with 1047, type 2 and place 11.
    answer(page(1047, 25, 0, 2));
    turn(TurnPageLogic::NEXTPAGE);
    EXPECT_EQ(question(), std::tuple(1047, 2, 11, ""));
    answer(page(1033, 50, 4)); // Found by a search.
    EXPECT_EQ(textOf("page_text"), "5/5");
    turn(TurnPageLogic::HOMEPAGE);
    EXPECT_EQ(question(), std::tuple(1033, 101, 1, ""));
    // Page one has been asked for but has not come, and the way back is closed already.
    EXPECT_FALSE(isOpen("button_page_prev"));
    answer(page(1033, 50, 3));
    EXPECT_TRUE(isOpen("button_page_prev"));
    EXPECT_TRUE(isOpen("button_page_next"));

    // A refusal keeps the page on show. It is page 3 counted from 0, so the one before starts at 2
    // * 10 + 1 = 21.
    refuse(1033);
    EXPECT_TRUE(isShown("lord_Sigrun"));
    turn(TurnPageLogic::PREVIOUSPAGE);
    EXPECT_EQ(question(), std::tuple(1033, 101, 21, ""));

    constexpr int most = std::numeric_limits<int>::max();
    Message endless = page(1033, most, 0);
    // Set afterwards because page() works out number * 10 + 1, which would overflow for this
    // number.
    endless.body.set("pagenum", most);
    answer(endless);
    // The count rounds up, 2147483647 / 10 to 214748365, and the page number stays in range where
    // adding one to it would overflow.
    EXPECT_EQ(textOf("page_text"), "214748364/214748365");
}

TEST_F(RankViewTest, aPageThatComesAgainKeepsItsPlace)
{
    enter();
    Message full = page(1031, 10, 0);
    // Ten entries make the list long enough to scroll.
    full.body.set("items", std::vector(10, full.getList("items").front()));
    answer(full);
    const float top = topOf("lord_Sigrun");
    scrollDown();
    const float scrolled = topOf("lord_Sigrun");
    EXPECT_LT(scrolled, top);
    // A new connection asks for the same page again. Its reply keeps the scroll position, while
    // the same reply without that reload goes back to the top.
    sendEvent(LogicEventType::CONNECTED);
    EXPECT_EQ(question(), std::tuple(1031, 101, 1, ""));
    answer(full);
    EXPECT_EQ(topOf("lord_Sigrun"), scrolled);
    answer(full); // Looked for.
    EXPECT_EQ(topOf("lord_Sigrun"), top);
}

TEST_F(RankViewTest, findsLordsByNameAndByPlace)
{
    enter();
    choose("tab_attack");
    server.request();
    entry().setText("ali_VELI");
    press("button_search");
    // Type 102 searches by name, with each part of it capitalised: "ali_VELI" goes out as
    // "Ali_Veli". A search by place keeps type 101 and sends the place as the key.
    EXPECT_EQ(question(), std::tuple(1033, 102, 1, "Ali_Veli"));
    choose("search_by_rank");
    EXPECT_EQ(entry().text(), "");
    // Text that is no number becomes place 0, and one too large for an int is held at 2147483647.
    for (const auto& [typed, place] :
         {std::pair("35", 35), {"nobody", 0}, {"99999999999999999999", 2147483647}})
    {
        entry().setText(typed);
        press("button_search");
        EXPECT_EQ(question(), std::tuple(1033, 101, place, "")) << typed;
    }
}

TEST_F(RankViewTest, findsAlliancesByNameAndByPlace)
{
    enter();
    choose("tab_alliance");
    server.request();
    answer(info(other, "Greyfen")); // For somebody's card.
    EXPECT_TRUE(isSilent());
    entry().setText("greyFEN");
    press("button_search");
    Message request = server.request();
    EXPECT_EQ(request.getInt("id"), 0);
    // Unlike a lord's name, the alliance's goes out as it was typed.
    EXPECT_EQ(request.getText("name"), "greyFEN");
    Message profile = info(other, "Greyfen");
    profile.body.set("info", Record(profile.getRecord("info")).set("rank", 28));
    answer(profile);
    // The profile gives rank 28, which lies on the page that starts at (28 - 1) / 10 * 10 + 1 =
    // 21.
    EXPECT_EQ(server.request().getInt("index"), 21);

    choose("search_by_rank");
    entry().setText("20");
    press("button_search");
    // Place 20 is the last of its page: (20 - 1) / 10 gives 1, so the page starts at 11. Without
    // the subtraction it would be 21.
    EXPECT_EQ(server.request().getInt("index"), 11);
}
