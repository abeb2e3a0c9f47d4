#pragma once

#include "utils/HashMap.h"
#include "utils/Table.h"

/// Reads a table of records that are looked up by a number of theirs.
template<class Record, class Owner>
HashMap<int, Record> readRecords(std::string_view table, Record (*read)(const TableRow&), int Owner::*key)
{
    HashMap<int, Record> records;
    for (const TableRow& row : Table(table))
    {
        Record record = read(row);
        const int number = record.*key;
        records.put(number, std::move(record));
    }
    return records;
}
