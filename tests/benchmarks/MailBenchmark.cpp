// What a frame costs while the long table of a scouting report scrolls, and what visits to the mailbox leave
// in memory.

#include "GameBenchmark.h"
#include "module/mail/MailLogic.h"
#include "module/mail/MailResultLogic.h"
#include "module/mail/ReportDetail.h"

namespace
{

class MailBenchmark : public GameBenchmark
{
protected:
    // Starts and ends in the town, so it can be repeated. The swipe along the bottom bar comes
    // first to bring the mail button within reach.
    void visitMailbox()
    {
        swipe({540, 910}, {300, 910});
        wait(1);
        tap("button_mail");
        waitFor("MailView");
        wait(2);
        tap("button_home");
        waitUntilGone("MailView");
        wait(1);
    }

    /// A city with everything in it.
    static Report report()
    {
        SpyReport seen;
        // Seventeen kinds of building, all at level 30, so the table gets long enough to scroll.
        for (int building = 5; building <= 21; ++building)
        {
            seen.buildings.push_back({building, 30});
        }
        seen.armies.assign(13, 99'999);
        seen.forts.assign(6, 9'999);
        seen.techs.assign(17, 10);
        Report full;
        full.kind = Report::CSpyWarPara;
        full.stSpyCity = std::move(seen);
        return full;
    }
};

} // namespace

TEST_F(MailBenchmark, measure)
{
    enterTown("oldtown");
    visitMailbox();
    // Read after a first visit, so that what is loaded once and kept does not look like growth.
    // Nine more visits follow.
    const double first = megabytes();
    for (int time = 1; time < 10; ++time)
    {
        visitMailbox();
    }
    std::cout << "memory_mb_after_1=" << first << " after_10=" << megabytes() << '\n';

    engine::make<ReportDetail>(report())->show();
    wait(1);
    engine::Stage& stage = app().stage();
    // The finger goes down before the measurement and up after it, so all frames belong to one
    // drag.
    stage.touch(1, engine::TouchPhase::began, {288, 800});
    int step = 0;
    printFrameCost(
        [&]
        {
            constexpr int way = 500;
            // Moves 9 a frame, 500 up and then back. Step 60 gives 540, which is past the turn and
            // becomes 460, so the finger is at 340.
            const int place = ++step * 9 % (2 * way);
            stage.touch(1, engine::TouchPhase::moved,
                        {288, 800 - static_cast<float>(place < way ? place : 2 * way - place)});
        });
    stage.touch(1, engine::TouchPhase::ended, {288, 800});
}
