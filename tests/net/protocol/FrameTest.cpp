/*
 * Checks how messages become bytes and bytes become messages, down to damaged and oversized input.
 * A frame is a two-byte length that counts itself, a head of 16 bytes and a body of nested
 * records, with the high byte first. writeFrame() includes the length while readReply() and
 * readRequest() expect it gone, so the tests cut off two bytes in between. FrameStream does this
 * cutting for bytes that arrive in pieces.
 */
#include "net/ProtocolCode.h"
#include "net/protocol/FrameReader.h"
#include "net/protocol/FrameStream.h"
#include "net/protocol/FrameWriter.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include <stdexcept>

using testing::ElementsAre;
using testing::ElementsAreArray;
using testing::IsEmpty;

namespace
{

using Bytes = std::vector<std::uint8_t>;

Bytes frameOf(const Message& message)
{
    Bytes frame;
    EXPECT_TRUE(writeFrame(message, frame));
    return frame;
}

/// What arrives when only the first bytes of the message do.
ReadMessage readCut(const Message& message, std::size_t missingBytes)
{
    const Bytes frame = frameOf(message);
    // The two bytes of the length are skipped in front and the missing ones left off at the end.
    // value() throws if not even the head can be read.
    return readReply(std::span(frame).subspan(2, frame.size() - 2 - missingBytes)).value();
}

/// A reply whose body follows the head as given.
ReadMessage readBody(int code, const Bytes& body)
{
    // The code is split into its high and low byte, so 1700 becomes 6 and 164. The rest of the
    // head is filled with zeros, and the body may be as malformed as a test likes.
    Bytes payload{0, 16, 0, 1, static_cast<std::uint8_t>(code >> 8), static_cast<std::uint8_t>(code), 0, 1};
    payload.resize(16);
    payload.insert(payload.end(), body.begin(), body.end());
    return readReply(payload).value();
}

} // namespace

TEST(Frame, requestIsWrittenByteForByte)
{
    Message request = Message::request(ProtocolCode::GetCurrentCityInfo);
    request.body.set("user", Record::defaults("usersign").set("id", 7).set("key", "")).set("cityid", 12);
    // The frame counts 0x24 = 36 bytes: 2 for the length, 16 for the head and 18 for the body. The
    // body's own length 0x12 again includes everything in it, with the user's record of 10 bytes
    // inside.
    EXPECT_THAT(frameOf(request),
                ElementsAreArray({0x00, 0x24, 0x00, 0x10, 0x00, 0x01, 0x03, 0xEB, 0x00, 0x01, 0x00, 0x00,
                                  0x00, 0x00, 0x00, 0x00, 0x00, 0x00, 0x00, 0x12, 0x00, 0x01, 0x00, 0x0A,
                                  0x00, 0x01, 0x00, 0x00, 0x00, 0x07, 0x00, 0x00, 0x00, 0x00, 0x00, 0x0C}));
}

TEST(Frame, refusalHoldsNothingButItsReason)
{
    // The 4 behind the code marks a refusal. Its body is a bare result of 10 bytes, without the
    // record that surrounds it in a normal reply. 0x03EC appears twice, as the code and as the
    // reason 1004.
    const Bytes payload{0x00, 0x10, 0x00, 0x01, 0x03, 0xEC, 0x00, 0x04, 0x00, 0x00, 0x00, 0x00, 0x00,
                        0x00, 0x00, 0x00, 0x00, 0x0A, 0x00, 0x01, 0x00, 0x00, 0x03, 0xEC, 0x00, 0x00};
    const Message refusal = readReply(payload).value().message;
    EXPECT_EQ(refusal.head.id, ProtocolCode::CancelTask);
    EXPECT_EQ(refusal.resultCode(), 1004U);
    EXPECT_FALSE(refusal.isSuccess());

    const Bytes written = frameOf(Message::refuse(ProtocolCode::CancelTask, 1004));
    EXPECT_THAT(std::span(written).subspan(2), ElementsAreArray(payload));
}

TEST(Frame, everyMessageComesBackAsItWasSent)
{
    for (const auto& [code, message] : Schema::ins().messages())
    {
        SCOPED_TRACE(code);
        const Bytes frame = frameOf(Message::reply(code));
        const ReadMessage read = readReply(std::span(frame).subspan(2)).value();
        // Codes without a reply layout can still be read: they count as success, and writing them
        // again gives the same bytes.
        EXPECT_EQ(read.reading, message.reply ? Reading::complete : Reading::unknownCode);
        EXPECT_TRUE(read.message.isSuccess());
        EXPECT_EQ(frameOf(read.message), frame);
    }
}

TEST(Frame, onlyWholeAnswersAreSuccess)
{
    Message refusedInPassing = Message::reply(ProtocolCode::BuyItem);
    // The frame is a normal reply, but a reason other than 0 inside it keeps it from being a
    // success. It isn't a refusal either.
    refusedInPassing.body.set("result", Record("result").set("id", 5).set("msg", ""));

    struct Case
    {
        const char* name;
        Message message;
        std::size_t missingBytes;
        bool isSuccess;
        bool isRefused;
    };
    // What counts is whether the result arrived: a reply cut after it still succeeds, while one
    // cut within it counts as refused. The refusal that lacks 9 of its 10 body bytes has lost its
    // reason and stays a refusal.
    for (const Case& c :
         {Case{"answer", Message::reply(ProtocolCode::BuyItem), 0, true, false},
          Case{"with a reason against it", refusedInPassing, 0, false, false},
          Case{"cut behind its result", Message::reply(ProtocolCode::BuyItem), 1, true, false},
          Case{"cut inside its result", Message::reply(ProtocolCode::BuyItem), 19, false, true},
          Case{"refusal", Message::refuse(ProtocolCode::BuyItem, 1408001), 0, false, true},
          Case{"refusal without a reason", Message::refuse(ProtocolCode::BuyItem, 1408001), 9, false, true},
          Case{"push that has no result", Message::reply(ProtocolCode::AfterMyInfoChanged), 0, true, false}})
    {
        SCOPED_TRACE(c.name);
        const Message message = readCut(c.message, c.missingBytes).message;
        EXPECT_EQ(message.isSuccess(), c.isSuccess);
        EXPECT_EQ(message.isRefused(), c.isRefused);
    }
}

TEST(Record, fieldsOfOtherRecordsReadAsAbsent)
{
    const Message coinItem = Message::reply(ProtocolCode::UseCoinItem); // Shares its event with 1400.
    // A listener for a shared event may ask for a field that this reply doesn't have, and gets 0,
    // an empty text or an empty list.
    EXPECT_FALSE(coinItem.has("restcount"));
    EXPECT_EQ(coinItem.getInt("restcount"), 0);
    EXPECT_EQ(coinItem.getText("taskid"), "");
    EXPECT_THAT(coinItem.getList("prizes"), IsEmpty());

    EXPECT_THROW(coinItem.getInt("restcuont"), std::logic_error); // Nobody has that.
    // The name exists but belongs to a record, so asking for a text throws as a misspelt name
    // does.
    EXPECT_THROW(coinItem.getText("result"), std::logic_error);
}

TEST(Frame, numbersKeepTheBitsThatFit)
{
    Message request = Message::request(ProtocolCode::GetMailDetails);
    // The upper bits are cut off: 0xFFFFFFFF reads as -1 in a signed 32-bit field, and 2^32 + 300
    // leaves 300. The mail's id is wide enough to keep -2 as it is.
    request.body.set("user", Record("usersign").set("id", 0xFFFFFFFF).set("key", ""))
        .set("id", std::int64_t(-2))
        .set("type", (std::int64_t(1) << 32) + 300);
    const Bytes frame = frameOf(request);
    const Message read = readRequest(std::span(frame).subspan(2)).value().message;
    EXPECT_EQ(read.getRecord("user").getInt("id"), -1);
    EXPECT_EQ(read.getNumber("id"), -2);
    EXPECT_EQ(read.getInt("type"), 300);
}

TEST(Frame, whatCannotBeWrittenIsRefused)
{
    // The key is set so that the user can't be why the messages below fail.
    const Record user = Record("usersign").set("key", "");
    Message noText = Message::request(ProtocolCode::ChangeCityName);
    noText.body.set("user", user).set("cityid", 1);
    Message tooLong = noText;
    // The text alone would fit a two-byte length, but not together with the head and the other
    // fields.
    tooLong.body.set("cityname", std::string(65500, 'x'));
    Message noList = Message::request(ProtocolCode::SetMailRead);
    noList.body.set("user", user);

    Message noReason = Message::request(ProtocolCode::GetAllianceApplyInfo);
    // The body is still that of a request and has no result to send as the reason.
    noReason.head.type = Message::refusal;

    Bytes frame;
    for (const Message& message : {noText, tooLong, noList, noReason})
    {
        EXPECT_FALSE(writeFrame(message, frame));
    }
}

TEST(Frame, oddRecordsAreReadAsFarAsTheyMakeSense)
{
    // A count of -1 is taken as an empty list, so the number behind it is still found in its
    // place.
    const Bytes negativeCount{0, 1, 0, 1, 0, 0, 0xFF, 0xFF, 0xFF, 0xFF, 0, 0, 0, 9};
    const ReadMessage noTrades = readBody(1700, negativeCount);
    EXPECT_EQ(noTrades.reading, Reading::complete);
    EXPECT_EQ(noTrades.message.getInt("total"), 9);

    // The length 0 stands for an absent record. As an element of a list it ends the reading, so
    // the 9 behind it is not taken for the total.
    const Bytes undefinedElement{0, 1, 0, 1, 0, 0, 0, 0, 0, 1, 0, 0, 0, 9};
    const ReadMessage trades = readBody(1700, undefinedElement);
    EXPECT_EQ(trades.reading, Reading::brokenOff);
    EXPECT_TRUE(trades.message.has("tradeitem"));
    EXPECT_FALSE(trades.message.has("total"));

    // The count claims 2147483647 numbers but only two follow. Those two are kept, and the claim
    // must not decide how much memory is taken.
    const Bytes twoOfBillions{0, 1, 0, 1, 0, 0, 0x7F, 0xFF, 0xFF, 0xFF, 0, 0, 0, 5, 0, 0, 0, 6};
    const ReadMessage steps = readBody(ProtocolCode::GetNewGuidSteps, twoOfBillions);
    EXPECT_EQ(steps.reading, Reading::brokenOff);
    EXPECT_THAT(steps.message.getInts("arrSteps"), ElementsAre(5, 6));

    Message endless = Message::reply(ProtocolCode::AfterMyInfoChanged);
    endless.body.set("changeinfos", std::vector(3850, Record("changeinfoobject")));
    // Of the 3850 elements sent, the reader keeps 2000.
    EXPECT_EQ(readCut(endless, 0).message.getList("changeinfos").size(), 2000U);

    // The layout names the state twice, and the later value wins: 1 is replaced by 3.
    const Bytes twoStates{0, 1, 0, 1, 0, 0, 0, 0, 0, 0,                         // up to the city
                          0, 1, 0, 1, 0, 0, 0, 7, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, // up to its name
                          1, 2, 3};                                             // state, type, state
    const Message city = readBody(ProtocolCode::GetCurrentCityInfo, twoStates).message;
    EXPECT_EQ(city.getRecord("cityinfo").getInt("state"), 3);
    EXPECT_EQ(city.getRecord("cityinfo").getInt("type"), 2);

    // 0xFF can't occur in UTF-8 and is replaced by U+FFFD, whose three bytes the expected text
    // spells out.
    const Bytes brokenText{0, 1, 0, 1, 0, 10, 0, 1, 0, 0, 0, 0, 0, 2, 'a', 0xFF};
    EXPECT_EQ(readBody(ProtocolCode::CheckRoleName, brokenText).message.getRecord("result").getText("msg"),
              "a\xEF\xBF\xBD");
}

TEST(FrameStream, findsFramesHoweverTheyArrive)
{
    // The lengths 0 and 1 are too small to count themselves and are skipped, while 2 is a valid
    // empty frame.
    const Bytes bytes{0, 5, 'a', 'b', 'c', 0, 0, 0, 1, 0, 2, 0, 3, 'd'};
    // Chunks of 1 to 14 bytes put the cuts in different places, also inside a length.
    for (std::size_t chunk = 1; chunk <= bytes.size(); ++chunk)
    {
        SCOPED_TRACE(chunk);
        FrameStream stream;
        std::vector<std::string> frames;
        for (std::size_t begin = 0; begin < bytes.size(); begin += chunk)
        {
            stream.append(std::span(bytes).subspan(begin, std::min(chunk, bytes.size() - begin)));
            // One chunk can complete several frames, so the stream is emptied before more is
            // added.
            while (const auto frame = stream.next())
            {
                frames.emplace_back(frame->begin(), frame->end());
            }
        }
        EXPECT_THAT(frames, ElementsAre("abc", "", "d"));
        EXPECT_EQ(stream.skippedLengths(), 2);
    }
}
