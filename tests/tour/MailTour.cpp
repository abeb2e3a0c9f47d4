/*
 * Walks through the mailbox as a player would: letters are read, answered, claimed and deleted,
 * and reports are opened one kind after another. The fixture looks into the lord's mails on the
 * server to work out where a report stands in the list, and then gets there by touch alone. Where
 * luck would decide what a report shows, the result is rewritten in the stored text before the
 * mailbox is opened. The second test enters as oldtown, whose mails have to hold a report of each
 * kind it looks for.
 */
#include "Traveller.h"
#include "server/features/Mails.h"

#include <algorithm>

class MailTour : public Traveller
{
protected:
    // A reference to the list on the server, so a change made through it is a change to the lord's
    // real mails.
    std::vector<practice::Mail>& mails() { return lord().states.get<practice::Mails>().mails; }

    // Searches the raw content, not the title. Names in it such as CConveyPara tell the kinds of
    // report apart.
    static bool holds(const practice::Mail& mail, std::string_view words)
    {
        return mail.content.find(words) != std::string::npos;
    }

    /// Opens the newest report with such words in it, as the server has written it down.
    void openReport(std::string_view words)
    {
        constexpr int rowsOnPage = 10;
        int place = 0; // The newest is the first in the list and the last on the server.
        // Counts just the reports that are newer than the one looked for; other mails are passed
        // over, as the tab of reports doesn't list them. With 23 newer reports, two pages are
        // turned, the top row is opened and button_next is tapped three times.
        for (auto mail = mails().rbegin(); mail != mails().rend() && !holds(*mail, words); ++mail)
        {
            place += mail->type == practice::Mail::report ? 1 : 0;
        }
        for (int page = 0; page < place / rowsOnPage; ++page)
        {
            tap("button_page_next");
            wait(1);
        }
        // Start and end are the same, so this is a touch on the top row of the page. The rows
        // below it are reached from inside the report.
        swipe({288, 230}, {288, 230});
        waitFor("ReadReport");
        for (int row = 0; row < place % rowsOnPage; ++row)
        {
            tap("button_next");
            wait(0.2);
        }
        wait(0.5);
    }

    /// What luck has decided otherwise each time.
    static void setResult(practice::Mail& report, char result)
    {
        // The colon belongs to the name, so the character right behind it is the value. One
        // character replaces one other, hence the result must be a single digit and the report
        // must already have this field.
        constexpr std::string_view name = "\"iWarResult\":";
        report.content.at(report.content.find(name) + name.size()) = result;
    }

    void closeReport()
    {
        tap("button_back");
        waitUntilGone("ReadReport");
        wait(0.5);
    }
};

TEST_F(MailTour, writesAndIsAnswered)
{
    enterTown();
    visit("letters",
          [&]
          {
              openMailbox();
              picture("inbox");
              tap("mail_A question");
              wait(1);
              picture("question");
              tap("button_reply");
              wait(1);
              picture("reply");
              // Nothing has been written yet, so the message has to come, and the form stays open
              // for the text typed next.
              tap("button_send");
              waitForText("Please fill in every field.");
              tap("button_msg_ok");
              type("input_content", "Inside. They are afraid of owls.\nHow is the bridge?");
              picture("letter");
              tap("button_send");
              waitUntilGone("WriteMail");
              tap("tab_sent");
              wait(1);
              picture("sent");
              // The answer comes some time after the letter, so the inbox is opened only after a
              // long wait.
              wait(20);
              tap("tab_inbox");
              wait(1);
              tap("mail_Re: A question");
              wait(1);
              picture("answer");
              tap("button_forward");
              wait(1);
              picture("forwarded");
              tap("button_back");
              waitUntilGone("WriteMail");
          });
    visit("lost on the way",
          [&]
          {
              openMailbox();
              // This comes before the tap, because the tap is what asks for the letter. After the
              // drop nobody taps again, and still the letter has to appear.
              server.game.trouble.silences.insert(ProtocolCode::GetMailDetails);
              tap("mail_A question");
              wait(1);
              server.game.drop();
              waitForText("A question"); // The letter's own title.
              picture("the letter comes after all");
              tap("button_back");
              waitUntilGone("ReadMail");
          });
    visit("gift",
          [&]
          {
              openMailbox();
              tap("mail_For your new house");
              wait(1);
              picture("gift");
              tap("button_claim");
              waitFor("button_msg_ok");
              picture("claimed");
              tap("button_msg_ok");
              // Nobody taps button_back here: the letter has to close by itself once the message
              // is confirmed.
              waitUntilGone("ReadMail");
          });
    visit("marks",
          [&]
          {
              openMailbox();
              tap("button_empty");
              picture("is everything to go");
              // The answer is no, so there are still letters to mark and delete below.
              tap("button_choose_cancel");
              tap("button_edit");
              tap("check_all");
              wait(0.5);
              picture("marked");
              tap("button_delete");
              wait(1);
              picture("empty");
          });
}

TEST_F(MailTour, readsReports)
{
    enterTown("oldtown");
    visit("reports",
          [&]
          {
              openMailbox();
              tap("tab_reports");
              wait(1);
              picture("reports");
              struct Case
              {
                  const char* name;
                  const char* words;
                  // Whether button_detail has to be there. Its absence is checked as well, and
                  // then the details are skipped.
                  bool hasTable;
              };
              for (const Case& c :
                   {Case{"battle at a camp", "CWhopRandom", true},
                    Case{"battle at a city", "CAttackParForMail", true},
                    Case{"transport", "CConveyPara", true}, Case{"new city", "CExploitPara", false},
                    Case{"guards", "CUnitePara", false}})
              {
                  openReport(c.words);
                  picture(c.name);
                  EXPECT_EQ(isSeen("button_detail"), c.hasTable) << c.name;
                  if (c.hasTable)
                  {
                      tap("button_detail");
                      wait(1);
                      picture(std::string(c.name) + ", details");
                      tap("button_close");
                      waitUntilGone("ReportDetail");
                  }
                  closeReport();
              }
          });
    visit("draw",
          [&]
          {
              const auto battle = std::ranges::find_if(mails(), [](const practice::Mail& mail)
                                                       { return holds(mail, "\"CWhopRandom\""); });
              ASSERT_NE(battle, mails().end());
              // This has to come before the rotation, after which the iterator may stand at
              // another mail.
              setResult(*battle, '2');
              // If the battle is A in the order A, B, C, the new order is B, C, A. The others keep
              // their order, and openReport finds the battle without turning a page.
              std::rotate(battle, battle + 1, mails().end()); // To the top of the list.
              openMailbox();
              tap("tab_reports");
              wait(1);
              openReport("CWhopRandom");
              picture("draw");
          });
    visit("scouts",
          [&]
          {
              // Searched from the newest, as openReport does, so the report changed here is the
              // one that is opened below.
              const auto report =
                  std::ranges::find_if(mails().rbegin(), mails().rend(),
                                       [](const practice::Mail& mail) { return holds(mail, "stSpyCity"); });
              ASSERT_NE(report, mails().rend());
              const bool isAboutUs = report->title.find("Oldtown") != std::string::npos;
              setResult(*report, isAboutUs ? '1' : '0'); // Whoever wins may see the table.
              openMailbox();
              tap("tab_reports");
              wait(1);
              openReport("stSpyCity");
              picture("scouts");
              tap("button_detail");
              wait(1);
              picture("what they have seen");
              // The end isn't looked for, only swiped towards: eight times 600 makes up to 4,800.
              for (int time = 0; time < 8; ++time)
              {
                  swipe({288, 800}, {288, 200});
                  wait(0.3);
              }
              picture("to the end");
          });
}
