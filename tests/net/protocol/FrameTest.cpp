#include "net/protocol/FrameReader.h"
#include "net/protocol/FrameStream.h"
#include "net/protocol/FrameWriter.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

using testing::ElementsAreArray;
using testing::IsEmpty;

namespace
{

using Bytes = std::vector<std::uint8_t>;

std::span<const std::uint8_t> withoutLength(const Bytes& frame)
{
    return std::span(frame).subspan(2);
}

Record user(int id)
{
    Record result("usersign");
    result.set("ver", 1).set("id", id).set("key", "");
    return result;
}

} // namespace

TEST(Frame, requestIsWrittenByteForByte)
{
    Message request = Message::request(1003);
    request.body.set("user", user(7)).set("cityid", 12);

    Bytes frame;
    ASSERT_TRUE(writeFrame(request, frame));
    EXPECT_THAT(frame,
                ElementsAreArray({0x00, 0x24, 0x00, 0x10, 0x00, 0x01, 0x03, 0xEB, 0x00, 0x01, 0x00, 0x00,
                                  0x00, 0x00, 0x00, 0x00, 0x00, 0x00, 0x00, 0x12, 0x00, 0x01, 0x00, 0x0A,
                                  0x00, 0x01, 0x00, 0x00, 0x00, 0x07, 0x00, 0x00, 0x00, 0x00, 0x00, 0x0C}));
}

TEST(Frame, refusalIsReadWhateverItsCode)
{
    const Bytes payload{0x00, 0x10, 0x00, 0x01, 0x03, 0xEC, 0x00, 0x04, 0x00, 0x00, 0x00, 0x00, 0x00,
                        0x00, 0x00, 0x00, 0x00, 0x0A, 0x00, 0x01, 0x00, 0x00, 0x03, 0xEC, 0x00, 0x00};
    const auto read = readReply(payload);
    ASSERT_TRUE(read);
    EXPECT_EQ(read->message.head.id, 1004);
    EXPECT_EQ(read->message.resultCode(), 1004U);
    EXPECT_EQ(read->message.getRecord("result").getInt("ver"), 1);
    EXPECT_FALSE(read->message.isSuccess());

    Bytes written;
    ASSERT_TRUE(writeFrame(Message::refuse(1004, 1004), written));
    EXPECT_THAT(withoutLength(written), ElementsAreArray(payload));
}

TEST(Frame, everyMessageComesBackAsItWasSent)
{
    for (const int code : Schema::ins().codes())
    {
        SCOPED_TRACE(code);
        Bytes frame;
        ASSERT_TRUE(writeFrame(Message::reply(code), frame));
        const auto read = readReply(withoutLength(frame));
        ASSERT_TRUE(read);
        EXPECT_EQ(read->reading, Schema::ins().reply(code) ? Reading::complete : Reading::unknownCode);
        EXPECT_TRUE(read->message.isSuccess());

        Bytes again;
        ASSERT_TRUE(writeFrame(read->message, again));
        EXPECT_EQ(again, frame);
    }
}
