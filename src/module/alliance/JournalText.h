#pragma once

#include "net/protocol/Record.h"

#include <string>

/// The sentence of the alliance's journal for a record of its log: "Ulrich has invited Wendel".
std::string decodeLog(const Record& alliancelogs);
