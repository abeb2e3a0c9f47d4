#include "ServerTest.h"

using BugReportsTest = ServerTest;

TEST_F(BugReportsTest, onlyCompleteReportsAreKeptAndThreeADay)
{
    const auto report = [this](const std::string& title, const std::string& detail, const std::string& mail)
    {
        return player.call("/bug/bug?UserID=1001&Title=" + title + "&Detail=" + detail + "&Email=" + mail)
            .value("ret", 1);
    };
    EXPECT_EQ(report("", "lost", "a@b.de"), -101);
    EXPECT_EQ(report("Sheep", "", "a@b.de"), -101);
    for (const char* const mail : {"", "a", "a@", "@b.de", "a@b", "a@b.", "a@.", "a@b@c.de"})
    {
        EXPECT_EQ(report("Sheep", "lost", mail), -102) << mail;
    }
    for (const int result : {0, 0, 0, -103})
    {
        EXPECT_EQ(report("Sheep", "lost", "a@b.de"), result);
    }
    server.skip(24 * 3600);
    server.turn();
    EXPECT_EQ(report("Sheep", "lost", "a@b.de"), 0) << "tomorrow again";
}
