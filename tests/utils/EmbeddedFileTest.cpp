#include "utils/EmbeddedFile.h"

#include <gtest/gtest.h>

TEST(EmbeddedFile, readsWholeFilesByTheirPath)
{
    const std::string_view messages = EmbeddedFile::read("protocol/messages.txt");
    EXPECT_TRUE(messages.starts_with("# The records ")) << messages.substr(0, 40);
    EXPECT_TRUE(messages.ends_with("\n"));
    EXPECT_THROW(EmbeddedFile::read("no/such/file"), std::logic_error);
}
