#include "Tour.h"

class MailTour : public Tour
{
protected:
    void openMailbox()
    {
        if (!isSeen("MailView"))
        {
            swipe({540, 910}, {300, 910}); // The button stands further on in the main bar.
            wait(1);
            tap("button_mail");
            waitFor("MailView");
            wait(1);
        }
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
              waitUntilGone("ReadMail");
          });
    visit("marks",
          [&]
          {
              openMailbox();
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
              swipe({288, 230}, {288, 230});
              wait(1);
              picture("report");
              touchIfOpen("button_detail");
              wait(1);
              picture("details");
          });
}
