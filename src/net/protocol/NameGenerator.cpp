// Writes the names that the table of messages gives to codes and events.

#include "net/protocol/Schema.h"

#include <filesystem>
#include <fstream>
#include <iostream>

namespace
{

// A message with several names gets one constant for each, all with the same code; one whose list
// of names is empty gets none.
void writeCodes(std::ostream& out)
{
    out << "// Written by the build from data/protocol/codes.tsv.\n#pragma once\n\n"
           "/// The codes of all messages that have a name: a reply carries the code of its request.\n"
           "namespace ProtocolCode\n{\n\n";
    // The map is sorted by code, so the same table yields the same text on every run.
    for (const auto& [code, message] : Schema::ins().messages())
    {
        for (const std::string& name : message.names)
        {
            out << "inline constexpr int " << name << " = " << code << ";\n";
        }
    }
    out << "\n} // namespace ProtocolCode\n";
}

void writeEvents(std::ostream& out)
{
    out << "// Written by the build from data/protocol/codes.tsv.\n#pragma once\n\n"
           "#include <string_view>\n\n"
           "/// What the server says, as events; each carries a Message.\n"
           "namespace ServerEventType\n{\n\n"
           "/// The first connection of a sign-in; carries nothing.\n"
           "inline constexpr std::string_view CONNECTED = \"server_event_connected\";\n\n";
    for (const auto& [code, message] : Schema::ins().messages())
    {
        for (const std::string& name : message.eventNames)
        {
            // The code goes into the literal in decimal: 1400 becomes "server_event_1400", the
            // form under which replies arrive on the event bus.
            out << "inline constexpr std::string_view " << name << " = \"server_event_" << code << "\";\n";
        }
    }
    out << "\n} // namespace ServerEventType\n";
}

} // namespace

int main(int count, char** arguments)
{
    if (count != 2)
    {
        std::cerr << "usage: name_generator FOLDER\n";
        return 1;
    }
    const std::filesystem::path folder = arguments[1];
    // An ofstream makes no folders, so this has to come first. A folder that already exists is no
    // error.
    std::filesystem::create_directories(folder);
    std::ofstream codes(folder / "ProtocolCode.h");
    writeCodes(codes);
    std::ofstream events(folder / "ServerEventType.h");
    writeEvents(events);
    // Flushing forces out buffered text, so a failed write shows here. A stream that never opened
    // also counts as false, and the exit code 1 reports either.
    return codes.flush() && events.flush() ? 0 : 1;
}
