// Turns the table of requests into methods, whose parameters have the types of the fields that they fill.

#include "net/protocol/Schema.h"

#include <algorithm>
#include <filesystem>
#include <fstream>
#include <iostream>
#include <stdexcept>

namespace
{

struct Parameter
{
    std::string name;
    std::string byDefault;
};

// One body field and the C++ expression for it. Both are pasted into the generated source as text,
// so the value may be a parameter's name or a constant.
struct Assignment
{
    std::string field;
    std::string value;
};

struct Operation
{
    std::string name;
    std::string message; ///< Its name in the table of messages.
    int code = 0;
    std::vector<Parameter> parameters;
    std::vector<Assignment> fields;
    // A C++ expression as well: it becomes the second argument of newRequest in the generated
    // method.
    std::string tag;
    // The word "always" picks send; any other text picks sendWhenSignedIn.
    std::string sent;
};

// Cuts at each separator and keeps empty parts in the middle, but yields none for an empty text or
// after a trailing separator. "a, b" with ", " finds 1, stores "a" and removes 3 characters; then
// nothing is found, so "b" is stored whole and the min keeps remove_prefix within the text.
std::vector<std::string> split(std::string_view text, std::string_view separator)
{
    std::vector<std::string> parts;
    for (std::size_t end = 0; !text.empty();
         text.remove_prefix(std::min(end + separator.size(), text.size())))
    {
        end = std::min(text.find(separator), text.size());
        parts.emplace_back(text.substr(0, end));
    }
    return parts;
}

/// "count = 1" are two parts, "count" is one and an empty one.
std::pair<std::string, std::string> splitAssignment(std::string_view text)
{
    const std::size_t sign = text.find(" = ");
    return sign == std::string_view::npos
               ? std::pair(std::string(text), std::string())
               : std::pair(std::string(text.substr(0, sign)), std::string(text.substr(sign + 3)));
}

// Searches the schema's rows by name, since they are keyed by code and one row can have several
// names. An unknown name throws, which ends the run with an error.
int codeOf(const std::string& message)
{
    const auto& messages = Schema::ins().messages();
    const auto found = std::ranges::find_if(messages, [&](const auto& row)
                                            { return std::ranges::count(row.second.names, message) > 0; });
    return found == messages.end() ? throw std::runtime_error("there is no message " + message)
                                   : found->first;
}

// The columns are the method's name, message, parameters, fields, tag and when it is sent. Looking
// up the code here makes a misspelt message fail while the table is still being read.
Operation readOperation(const std::string& line)
{
    const std::vector<std::string> cells = split(line, "\t");
    // Empty cells in between count, but split drops an empty last one, so the sixth column must
    // hold text. An empty line has no cells and is refused too.
    if (cells.size() != 6)
    {
        throw std::runtime_error("expected six columns: " + line);
    }

    Operation operation;
    operation.name = cells[0];
    operation.message = cells[1];
    operation.code = codeOf(operation.message);
    operation.tag = cells[4];
    operation.sent = cells[5];
    // The cut is made at a comma followed by a blank, so a default value must not contain that
    // pair itself.
    for (const std::string& text : split(cells[2], ", "))
    {
        auto [name, byDefault] = splitAssignment(text);
        operation.parameters.push_back({name, byDefault});
    }
    for (const std::string& text : split(cells[3], "; "))
    {
        auto [field, value] = splitAssignment(text);
        // A field without a value is filled from the parameter of the same name: "cityid" becomes
        // cityid set to cityid, while "count = 1" always sets count to 1.
        operation.fields.push_back({field, value.empty() ? field : value});
    }
    return operation;
}

// Chooses the C++ type of a parameter from the field it fills. Texts, records and lists are taken
// by view or reference, so the caller's data has to live only until the generated method returns.
std::string typeOf(const FieldDefinition& field)
{
    switch (field.type)
    {
    case FieldType::text:
        return field.isList ? "const std::vector<std::string>&" : "std::string_view";
    case FieldType::record:
    case FieldType::unknown:
        return field.isList ? "const std::vector<Record>&" : "const Record&";
    // Unsigned fields share the signed parameter type of their group, here and for the smaller
    // integers below.
    case FieldType::int64:
    case FieldType::uint64:
        return field.isList ? "const std::vector<std::int64_t>&" : "std::int64_t";
    case FieldType::int8:
    case FieldType::uint8:
    case FieldType::int16:
    case FieldType::uint16:
    case FieldType::int32:
    case FieldType::uint32:
        return field.isList ? "const std::vector<int>&" : "int";
    }
    return "int";
}

// Gives the layout of the request body, or throws when the message has none. The reference points
// into the schema, so it outlives the operation.
const RecordDefinition& layoutOf(const Operation& operation)
{
    const RecordDefinition* const layout = Schema::ins().request(operation.code);
    return layout ? *layout : throw std::runtime_error(operation.name + ": this message has no request");
}

/// Checks every field on the way: a wrong name fails the build instead of the player.
std::string typeOf(const Parameter& parameter, const Operation& operation)
{
    std::string type = "int"; // Of those that only choose something.
    for (const Assignment& assignment : operation.fields)
    {
        const FieldDefinition* const field = layoutOf(operation).find(assignment.field);
        if (!field)
        {
            throw std::runtime_error(operation.name + " has no field " + assignment.field);
        }
        // The value must equal the parameter's name exactly: with "count = amount", the parameter
        // amount gets the type of the field count, whereas an expression such as "amount + 1" does
        // not match and leaves int. If several fields use one parameter, the last decides. The
        // loop goes on after a match so that the remaining field names are checked too.
        type = assignment.value == parameter.name ? typeOf(*field) : type;
    }
    return type;
}

// Used for both the declaration and the definition, so that their types can't drift apart. Only
// the declaration may have the defaults, because C++ forbids repeating them in the definition. An
// int parameter "count = 1" thus gives "int count = 1" in the header and "int count" in the
// source.
std::string signature(const Operation& operation, bool withDefaults)
{
    std::string text;
    for (const Parameter& parameter : operation.parameters)
    {
        text += (text.empty() ? "" : ", ") + typeOf(parameter, operation) + " " + parameter.name;
        text += withDefaults && !parameter.byDefault.empty() ? " = " + parameter.byDefault : "";
    }
    return operation.name + "(" + text + ")";
}

void writeHeader(const std::vector<Operation>& operations, std::ostream& out)
{
    out << "// Written by the build from data/protocol/requests.tsv.\n#pragma once\n\n"
           "#include \"net/requests/RequestBase.h\"\n\n"
           "/// The requests that the table describes completely.\n"
           "class TableRequests : public RequestBase\n{\npublic:\n";
    for (const Operation& operation : operations)
    {
        // layoutOf also throws here for a message without a request, even if the operation has no
        // parameters.
        out << "    /// Request " << operation.code << ", " << layoutOf(operation).name << ".\n    void "
            << signature(operation, true) << ";\n";
    }
    out << "};\n";
}

// Each method creates the request, sets its fields in the order of the table and sends it. The
// message's name is written after ProtocolCode::, so it must also exist there for the result to
// compile.
void writeSource(const std::vector<Operation>& operations, std::ostream& out)
{
    out << "// Written by the build from data/protocol/requests.tsv.\n"
           "#include \"net/requests/TableRequests.h\"\n\n"
           "#include \"net/ProtocolCode.h\"\n";
    for (const Operation& operation : operations)
    {
        out << "\nvoid TableRequests::" << signature(operation, false)
            << "\n{\n    Message request = newRequest(ProtocolCode::" << operation.message << ", "
            << operation.tag << ");\n";
        for (const Assignment& field : operation.fields)
        {
            out << "    request.body.set(\"" << field.field << "\", " << field.value << ");\n";
        }
        out << "    " << (operation.sent == "always" ? "send" : "sendWhenSignedIn") << "(request);\n}\n";
    }
}

// All rows are read before a file is opened, so a malformed row leaves earlier output untouched. A
// wrong field name is noticed only while the header is written, when that file has already been
// emptied.
void generate(const std::filesystem::path& table, const std::filesystem::path& folder)
{
    std::ifstream in(table);
    std::vector<Operation> operations;
    for (std::string line; std::getline(in, line);)
    {
        if (!line.starts_with('#'))
        {
            operations.push_back(readOperation(line));
        }
    }
    std::filesystem::create_directories(folder);
    std::ofstream header(folder / "TableRequests.h");
    writeHeader(operations, header);
    std::ofstream source(folder / "TableRequests.cpp");
    writeSource(operations, source);
}

} // namespace

int main(int count, char** arguments)
{
    // The program's own name counts as the first argument, so two real ones make three.
    if (count != 3)
    {
        std::cerr << "usage: request_generator TABLE FOLDER\n";
        return 1;
    }
    try
    {
        generate(arguments[1], arguments[2]);
        return 0;
    }
    catch (const std::exception& trouble)
    {
        std::cerr << arguments[1] << ": " << trouble.what() << '\n';
        // The exit code tells the build that generating failed; the message begins with the
        // table's path.
        return 1;
    }
}
