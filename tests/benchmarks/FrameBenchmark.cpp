// Writing and reading a reply, beside the same data as MessagePack.

#include "config/WorkshopConfig.h"
#include "net/ProtocolCode.h"
#include "net/protocol/FrameReader.h"
#include "net/protocol/FrameWriter.h"

#include <benchmark/benchmark.h>
#include <nlohmann/json.hpp>

#include <cstdint>
#include <string>
#include <vector>

namespace
{

using nlohmann::json;

/// The city of a player in the middle of the game.
Message cityReply()
{
    std::vector<Record> buildings;
    for (int position = 1; position <= 30; ++position)
    {
        // The ids go from 2 to 20, then 1 at position 20, and on from 2 to 11, so some buildings
        // occur twice.
        buildings.push_back(Record::defaults("buildinfo")
                                .set("buildid", position % 20 + 1)
                                .set("buildrank", 9)
                                .set("buildpos", position)
                                .set("buildnone", 0));
    }
    Message reply = Message::reply(ProtocolCode::GetCurrentCityInfo);
    Record city = reply.getRecord("cityinfo");
    // Goes by the layout, so that a new single number in the record is filled too. This comes
    // before the named fields below, which then get their own values.
    for (const FieldDefinition& field : city.layout()->fields)
    {
        if (field.type == FieldType::int32 && !field.isList)
        {
            city.set(field.name, 123456);
        }
    }
    city.set("cityname", "Kingsbridge")
        .set("builds", buildings)
        .set("techs", std::vector<int>(60, 7))
        .set("armys", std::vector<int>(13, 25000))
        .set("forts", std::vector<int>(6, 4000))
        .set("buildingqueue", std::vector<std::string>(2, "104,1,12,10,1766400000,1766403600"));
    reply.body.set("cityinfo", city);
    return reply;
}

// Fifty weapons, each with four properties and a gem in every socket: many small records inside
// records, where the city has long lists of numbers.
Message equipmentReply()
{
    Record property = Record::defaults("Property").set("proID", 3).set("name", "attack").set("value", 250);
    Record hole = Record::defaults("EquipmentHoldInfo").set("gemitemid", 703).set("gemproperty", 40);
    std::vector<Record> pieces;
    for (int piece = 1; piece <= 50; ++piece)
    {
        Record weapon = Record::defaults("Weapon");
        weapon.set("weaponid", 910000 + piece)
            .set("configid", 4000 + piece)
            .set("level", 12)
            .set("name", "Sword of the Dragon")
            .set("propertys", std::vector(4, property))
            .set("holeinfos", std::vector(WorkshopConfig::socketCount, hole));
        pieces.push_back(weapon);
    }
    Message reply = Message::reply(ProtocolCode::GetUserWeapons);
    reply.body.set("weapons", pieces);
    return reply;
}

// Turns a record into an object with the same field names by walking its layout, and calls itself
// for records within it. MessagePack therefore carries the names as well as the values.
json toJson(const Record& record)
{
    json object = json::object();
    for (const FieldDefinition& field : record.layout()->fields)
    {
        json& member = object[field.name];
        // Takes a single value as well as a list. The branches that call it read different types,
        // but each call returns nothing, so both fit into one conditional expression.
        const auto copyList = [&member](const auto& list) { member = list; };
        if (field.type == FieldType::record && !field.isList)
        {
            member = toJson(record.getRecord(field.name));
        }
        else if (field.type == FieldType::record)
        {
            // Set before the loop, so that an empty list becomes an empty array and not null.
            member = json::array();
            for (const Record& element : record.getList(field.name))
            {
                member.push_back(toJson(element));
            }
        }
        else if (field.type == FieldType::text)
        {
            field.isList ? copyList(record.getTexts(field.name)) : copyList(record.getText(field.name));
        }
        else
        {
            // Whatever is neither a record nor text is read as a number.
            field.isList ? copyList(record.getInts(field.name)) : copyList(record.getNumber(field.name));
        }
    }
    return object;
}

// Times writing and reading together. The buffer lives outside the loop, so its memory can be used
// again in the next turn.
void frames(benchmark::State& state, const Message& reply)
{
    std::vector<std::uint8_t> frame;
    for (auto turn : state)
    {
        writeFrame(reply, frame);
        // The reader gets the frame without its first two bytes. DoNotOptimize keeps the compiler
        // from dropping a result that nobody uses.
        benchmark::DoNotOptimize(readReply(std::span(frame).subspan(2)));
    }
    // The reply never changes, so the size of the last frame holds for all turns. Each byte counts
    // once, though it is both written and read.
    state.SetBytesProcessed(static_cast<std::int64_t>(state.iterations() * frame.size()));
}

void messagePack(benchmark::State& state, const Message& reply)
{
    // Converted before the loop, so that the time for building the JSON object is not held against
    // MessagePack.
    const json object = toJson(reply.body);
    std::vector<std::uint8_t> bytes;
    for (auto turn : state)
    {
        // to_msgpack appends to what is there. Without this the bytes of earlier turns would
        // remain, and from_msgpack rejects input that goes on after the first value.
        bytes.clear();
        json::to_msgpack(object, bytes);
        benchmark::DoNotOptimize(json::from_msgpack(bytes));
    }
    state.SetBytesProcessed(static_cast<std::int64_t>(state.iterations() * bytes.size()));
}

} // namespace

// The capture evaluates cityReply() whenever the benchmark function is called, but before its
// timed loop. The pairs share their data, so their results can be compared.
BENCHMARK_CAPTURE(frames, city, cityReply());
BENCHMARK_CAPTURE(messagePack, city, cityReply());
BENCHMARK_CAPTURE(frames, equipment, equipmentReply());
BENCHMARK_CAPTURE(messagePack, equipment, equipmentReply());
